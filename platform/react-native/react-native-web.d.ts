// The parts of the browser's React Native that its stand-ins here build on.

declare module 'react-native-web/dist/exports/ActivityIndicator' {
  export { ActivityIndicator as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/Modal' {
  export { Modal as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/Pressable' {
  export { Pressable as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/ScrollView' {
  export { ScrollView as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/StyleSheet' {
  export { StyleSheet as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/Switch' {
  export { Switch as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/TextInput' {
  export { TextInput as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/View' {
  export { View as default } from 'react-native';
}

declare module '*.css';
