/*
 * Fills a view with a gradient through the standard CSS property.
 */
import type { ViewStyle } from 'react-native';

export const gradient = (text: string) => ({ backgroundImage: text }) as ViewStyle;
