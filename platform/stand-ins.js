// Native libraries without a working browser version, and the file that plays each of them there.
// Metro follows this table for the browser build, Jest for the unit tests.
module.exports = {
  // `expo-file-system` lacks only its native half, which its own modules import by these names.
  './ExpoFileSystem': require.resolve('./file-system.ts'),
  '../ExpoFileSystem': require.resolve('./file-system.ts'),
  // The player of `expo-audio` in the browser, by the name under which its own modules import it.
  './AudioPlayer.web': require.resolve('./audio-player.ts'),
  // The view of `expo-video`, by the name under which its own index imports it.
  './VideoView': require.resolve('./video-view.tsx'),
  'expo-notifications': require.resolve('./notifications.ts'),
  'expo-secure-store': require.resolve('./secure-store.ts'),
  'react-native-quick-crypto': require.resolve('./quick-crypto.ts'),

  // React Native's own views where their browser versions lack something. The names are those by
  // which the package imports its own modules.
  './exports/Modal': require.resolve('./react-native/modal.tsx'),
  './exports/Pressable': require.resolve('./react-native/pressable.tsx'),
  './exports/RefreshControl': require.resolve('./react-native/refresh-control.tsx'),
  '../../../exports/RefreshControl': require.resolve('./react-native/refresh-control.tsx'),
  './exports/ScrollView': require.resolve('./react-native/scroll-view.tsx'),
  '../../../exports/ScrollView': require.resolve('./react-native/scroll-view.tsx'),
  '../../../../exports/ScrollView': require.resolve('./react-native/scroll-view.tsx'),
  './exports/Switch': require.resolve('./react-native/switch.tsx'),
  './exports/TextInput': require.resolve('./react-native/text-input.tsx'),
};
