import type { ViewStyle } from 'react-native';

/** The style that fills a view with a gradient of the palette. */
export const gradient = (text: string): ViewStyle => ({ experimental_backgroundImage: text });
