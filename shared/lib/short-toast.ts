import { ToastAndroid } from 'react-native';

export const showShortToast = (text: string): void => ToastAndroid.show(text, ToastAndroid.SHORT);
