// The parts of the browser's React Native that its stand-ins here build on.

declare module 'react-native-web/dist/exports/ActivityIndicator/index' {
  export { ActivityIndicator as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/Appearance/index' {
  export { Appearance as default } from 'react-native';
}

/**
 * Typed as the object itself, so `openURL` can be bound and replaced with the signature it has on
 * the phone.
 */
declare module 'react-native-web/dist/exports/Linking/index' {
  export { Linking as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/Modal/index' {
  export { Modal as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/Pressable/index' {
  export { Pressable as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/ScrollView/index' {
  export { ScrollView as default } from 'react-native';
}

/**
 * These are the phone's style types: values that belong to CSS, such as `outlineStyle: 'none'`,
 * need a cast where styles are written.
 */
declare module 'react-native-web/dist/exports/StyleSheet/index' {
  export { StyleSheet as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/Switch/index' {
  export { Switch as default } from 'react-native';
}

declare module 'react-native-web/dist/exports/TextInput/index' {
  export { TextInput as default } from 'react-native';
}

/**
 * Refs are typed as the phone's `ViewInstance`, though a DOM element arrives; code that listens on
 * it or moves it casts through `unknown`.
 */
declare module 'react-native-web/dist/exports/View/index' {
  export { View as default } from 'react-native';
}

declare module 'react-native-web/dist/modules/createDOMProps/index' {
  /** What a React element of that type gets for the properties of a view. */
  export default function createDOMProps(
    type: string,
    props: object,
  ): { className?: string; style?: object };
}

/**
 * Lets a style sheet be imported for its effect alone, as `text-input.css` is.
 */
declare module '*.css';

declare module 'react-native-web/dist/exports/AppState/index' {
  export { AppState as default } from 'react-native';
}
