// Native libraries without a working browser version, and the file that plays each of them there.
// Metro follows this table for the browser build, Jest for the unit tests.

// React Native's own modules where their browser versions lack something. Each is imported by a name
// of its own: by the app, by the package's index and by its other modules. (The stand-ins reach the
// original by yet another, which ends in "/index".)
const reactNativeModules = Object.fromEntries(
  Object.entries({
    Appearance: require.resolve('./react-native/appearance.ts'),
    AppState: require.resolve('./react-native/app-state.ts'),
    BackHandler: require.resolve('./react-native/back-handler.ts'),
    Linking: require.resolve('./react-native/linking.ts'),
    Modal: require.resolve('./react-native/modal.tsx'),
    Pressable: require.resolve('./react-native/pressable.tsx'),
    RefreshControl: require.resolve('./react-native/refresh-control.tsx'),
    ScrollView: require.resolve('./react-native/scroll-view.tsx'),
    Switch: require.resolve('./react-native/switch.tsx'),
    TextInput: require.resolve('./react-native/text-input.tsx'),
  }).flatMap(([name, file]) =>
    ['react-native-web/dist', '.', '../../..', '../../../..'].map((folder) => [
      `${folder}/exports/${name}`,
      file,
    ]),
  ),
);

module.exports = {
  // `expo-file-system` lacks only its native half, which its own modules import by these names.
  './ExpoFileSystem': require.resolve('./file-system.ts'),
  '../ExpoFileSystem': require.resolve('./file-system.ts'),
  // The players of `expo-audio` in the browser, by the names under which its own modules import them.
  './AudioPlayer.web': require.resolve('./audio-player.ts'),
  './AudioPlaylist.web': require.resolve('./audio-playlist.ts'),
  './ExponentImagePicker': require.resolve('./image-picker.ts'),
  // The player and the view of `expo-video`, by the names under which its own index imports them.
  './VideoPlayer': require.resolve('./video-player.ts'),
  './VideoView': require.resolve('./video-view.tsx'),
  '@react-native-community/datetimepicker': require.resolve('./date-time-picker.ts'),
  'expo-notifications': require.resolve('./notifications.ts'),
  'expo-secure-store': require.resolve('./secure-store.ts'),
  'react-native-keyboard-controller': require.resolve('./keyboard-controller.ts'),
  'react-native-quick-crypto': require.resolve('./quick-crypto.ts'),

  ...reactNativeModules,
};
