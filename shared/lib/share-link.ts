import { Share } from 'react-native';

/** The phone takes the sheet for shown while it is still on its way, and a quick second tap opens another over it. */
const OPENING_MS = 600;

let openedAt = -Infinity;

/** Offers a link, or words that end in one, to other apps. Whoever changes their mind needs no words about it. */
export function shareLink(text: string): void {
  const now = performance.now();
  if (now - openedAt < OPENING_MS) return;
  openedAt = now;
  void Share.share({ message: text }).catch(() => undefined);
}
