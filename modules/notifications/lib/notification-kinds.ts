/*
 * Decides the icon and the colour that stand for each type of notification. A type leads to a
 * kind, which names a tone instead of a colour; the tone becomes a colour only when a palette is
 * supplied. That keeps the table independent of the theme.
 */
import type { NotificationType } from '@/shared/api/generated/endpoints/notifications/notifications';
import { MODE_COLORS } from '@/shared/theme/mode-colors';
import type { Palette } from '@/shared/theme/palettes';
import { AtSignSolidIcon } from '@/shared/ui/icons/at-sign-solid-icon';
import { BagSolidIcon } from '@/shared/ui/icons/bag-solid-icon';
import { BellSolidIcon } from '@/shared/ui/icons/bell-solid-icon';
import { BoxSolidIcon } from '@/shared/ui/icons/box-solid-icon';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { CircleCheckSolidIcon } from '@/shared/ui/icons/circle-check-solid-icon';
import { CircleInfoSolidIcon } from '@/shared/ui/icons/circle-info-solid-icon';
import { CircleUserPlusSolidIcon } from '@/shared/ui/icons/circle-user-plus-solid-icon';
import { CircleXmarkSolidIcon } from '@/shared/ui/icons/circle-xmark-solid-icon';
import { HeartSolidIcon } from '@/shared/ui/icons/heart-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { LinkSolidIcon } from '@/shared/ui/icons/link-solid-icon';
import { MessageSolidIcon } from '@/shared/ui/icons/message-solid-icon';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { NewspaperSolidIcon } from '@/shared/ui/icons/newspaper-solid-icon';
import { WalletSolidIcon } from '@/shared/ui/icons/wallet-solid-icon';

/**
 * `accent` and `quiet` take their colour from the palette, the other names from the colours for
 * news in the current mode.
 */
type NotificationToneName =
  'accent' | 'quiet' | 'danger' | 'info' | 'warning' | 'money' | 'neutral';

type NotificationKind = { icon: IconView; toneName: NotificationToneName };

/**
 * The `Record` over the generated union makes the compiler demand an entry for every type, so a
 * type added to the API has to be given a look here.
 */
const KINDS: Record<NotificationType, NotificationKind> = {
  release_approved: { icon: CircleCheckSolidIcon, toneName: 'accent' },
  release_rejected: { icon: CircleXmarkSolidIcon, toneName: 'danger' },
  release_status_changed: { icon: BoxSolidIcon, toneName: 'warning' },
  release_artist_request: { icon: CircleUserPlusSolidIcon, toneName: 'accent' },
  ticket_updated: { icon: ChatSolidIcon, toneName: 'info' },
  direct_message: { icon: ChatSolidIcon, toneName: 'info' },
  forum_reply: { icon: MessageSolidIcon, toneName: 'quiet' },
  comment_reply: { icon: MessageSolidIcon, toneName: 'quiet' },
  post_commented: { icon: MessageSolidIcon, toneName: 'quiet' },
  post_liked: { icon: HeartSolidIcon, toneName: 'quiet' },
  mention: { icon: AtSignSolidIcon, toneName: 'quiet' },
  smartlink_updated: { icon: LinkSolidIcon, toneName: 'quiet' },
  artist_new_release: { icon: MusicAlbumSolidIcon, toneName: 'quiet' },
  artist_new_post: { icon: NewspaperSolidIcon, toneName: 'quiet' },
  payment_received: { icon: WalletSolidIcon, toneName: 'money' },
  balance_update: { icon: WalletSolidIcon, toneName: 'money' },
  order_status_changed: { icon: BagSolidIcon, toneName: 'warning' },
  system_notice: { icon: CircleInfoSolidIcon, toneName: 'neutral' },
};

/**
 * Stands in for types that the table does not list, so a row always has something to draw.
 */
const GENERIC_KIND: NotificationKind = { icon: BellSolidIcon, toneName: 'neutral' };

/**
 * Accepts any string because the type comes as data. `Object.hasOwn` looks at the table's own keys
 * only; a plain lookup of `toString` would find the method inherited from `Object.prototype` and
 * return it as a kind.
 */
export const getNotificationKind = (type: string): NotificationKind =>
  Object.hasOwn(KINDS, type) ? KINDS[type as NotificationType] : GENERIC_KIND;

export function getNotificationTone(toneName: NotificationToneName, palette: Palette): string {
  if (toneName === 'accent') return palette.handwriting;
  if (toneName === 'quiet') return palette.composerQuiet;
  // The returns above narrow the name to the remaining five, so the news colours must have an
  // entry for `danger`, `info`, `warning`, `money` and `neutral` in each mode.
  return MODE_COLORS[palette.mode].news[toneName];
}
