import { execFileSync } from 'node:child_process';

it("brings the app's own modules into the Android app, and keeps no other library out", () => {
  const ask = (command: string) =>
    JSON.parse(
      execFileSync('npx', ['expo-modules-autolinking', command, '-p', 'android', '--json'], {
        encoding: 'utf8',
      }),
    );
  const modules = JSON.stringify(ask('resolve').modules);
  expect(modules).toContain('.VuduvuAudioConverter"');
  expect(modules).toContain('.VuduvuVideoFrames"');
  // Folders beside a native module can pass for packages of the same name.
  expect(ask('react-native-config').reactNativePath).toMatch(/node_modules.react-native$/);
});
