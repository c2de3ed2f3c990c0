import { Share } from 'react-native';

import { openOnce } from '@/shared/lib/open-once';

/** Offers a link, or words that end in one, to other apps. Whoever changes their mind needs no words about it. */
export const shareLink = (text: string): void =>
  void openOnce(text, () => Share.share({ message: text })).catch(() => undefined);
