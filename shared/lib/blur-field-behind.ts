import { Keyboard } from 'react-native';

/** Closes the keyboard of the field that an opening overlay covers. */
export const blurFieldBehind = () => Keyboard.dismiss();
