// Native libraries without a working browser version, and the file that plays each of them there.
// Metro follows this table for the browser build, Jest for the unit tests.
module.exports = {
  // `expo-file-system` lacks only its native half, which its own modules import by these names.
  './ExpoFileSystem': require.resolve('./file-system.ts'),
  '../ExpoFileSystem': require.resolve('./file-system.ts'),
  'expo-notifications': require.resolve('./notifications.ts'),
  'expo-secure-store': require.resolve('./secure-store.ts'),
};
