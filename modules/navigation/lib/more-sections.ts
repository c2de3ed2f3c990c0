/*
 * Lists entries that lead out of the current screen, each with a label, an icon and a target.
 * Eight of them open a screen by its path in the app, and the last opens the status page by its
 * URL. The kind of an entry tells the two apart.
 */
import type { Href } from 'expo-router';

import { STATUS_PAGE_URL } from '@/shared/config/status-page';
import { BagSolidIcon } from '@/shared/ui/icons/bag-solid-icon';
import { BookSolidIcon } from '@/shared/ui/icons/book-solid-icon';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { CreditCardSolidIcon } from '@/shared/ui/icons/credit-card-solid-icon';
import { GearSolidIcon } from '@/shared/ui/icons/gear-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { LinkSolidIcon } from '@/shared/ui/icons/link-solid-icon';
import { MegaphoneSolidIcon } from '@/shared/ui/icons/megaphone-solid-icon';
import { MicrophoneSolidIcon } from '@/shared/ui/icons/microphone-solid-icon';
import { PulseSolidIcon } from '@/shared/ui/icons/pulse-solid-icon';

/**
 * The kind settles which field holds the target: "screen" comes with href, "external" with url.
 * Code has to check it before it reads either, and an entry whose target doesn't fit its kind
 * won't compile.
 */
export type MoreSection = { label: string; icon: IconView } & (
  { kind: 'screen'; href: Href } | { kind: 'external'; url: string }
);

/** The parts of the app that have no tab of their own. */
export const MORE_SECTIONS: readonly MoreSection[] = [
  { label: 'Студия', icon: MicrophoneSolidIcon, kind: 'screen', href: '/studio' },
  { label: 'Dorudi Link', icon: LinkSolidIcon, kind: 'screen', href: '/links' },
  { label: 'Промо', icon: MegaphoneSolidIcon, kind: 'screen', href: '/promo' },
  { label: 'Платежи', icon: CreditCardSolidIcon, kind: 'screen', href: '/payments' },
  { label: 'Магазин', icon: BagSolidIcon, kind: 'screen', href: '/shop' },
  { label: 'Настройки', icon: GearSolidIcon, kind: 'screen', href: '/settings' },
  { label: 'База знаний', icon: BookSolidIcon, kind: 'screen', href: '/knowledge' },
  { label: 'Поддержка', icon: ChatSolidIcon, kind: 'screen', href: '/messenger' },
  { label: 'Статус систем', icon: PulseSolidIcon, kind: 'external', url: STATUS_PAGE_URL },
];
