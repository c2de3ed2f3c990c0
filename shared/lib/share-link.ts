import { Share } from 'react-native';

/** Offers a link to other apps. Whoever changes their mind needs no words about it. */
export const shareLink = (url: string): void =>
  void Share.share({ message: url }).catch(() => undefined);
