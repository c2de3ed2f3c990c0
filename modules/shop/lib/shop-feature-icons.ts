/*
 * Ties the names of icons to their components and checks names that arrive as plain text.
 * `SHOP_FEATURE_ICON` is the single source: the type of the names is derived from its keys, and
 * `isFeatureIcon` looks into the same object at run time, so a changed entry changes both. A name
 * has to pass that check before it serves as a key, as `listFeatures` does it for the shop cards.
 * Keys needn't resemble their components: 'chart-circle-half-dotted' shows the pie chart.
 */
import { CalendarSparkleSolidIcon } from '@/shared/ui/icons/calendar-sparkle-solid-icon';
import { CartPlusSolidIcon } from '@/shared/ui/icons/cart-plus-solid-icon';
import { ChartBarAxisXSolidIcon } from '@/shared/ui/icons/chart-bar-axis-x-solid-icon';
import { ChartCandlestickSolidIcon } from '@/shared/ui/icons/chart-candlestick-solid-icon';
import { ChartPieSolidIcon } from '@/shared/ui/icons/chart-pie-solid-icon';
import { CircleXmarkSolidIcon } from '@/shared/ui/icons/circle-xmark-solid-icon';
import { CreditCardHeartSolidIcon } from '@/shared/ui/icons/credit-card-heart-solid-icon';
import { EarSoundSolidIcon } from '@/shared/ui/icons/ear-sound-solid-icon';
import { Equalizer2SolidIcon } from '@/shared/ui/icons/equalizer-2-solid-icon';
import { EqualizerSolidIcon } from '@/shared/ui/icons/equalizer-solid-icon';
import { EyeOpenSolidIcon } from '@/shared/ui/icons/eye-open-solid-icon';
import { FileSparkleSolidIcon } from '@/shared/ui/icons/file-sparkle-solid-icon';
import { HeadsetSolidIcon } from '@/shared/ui/icons/headset-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { ImageSparkleSolidIcon } from '@/shared/ui/icons/image-sparkle-solid-icon';
import { InsertCryptoSolidIcon } from '@/shared/ui/icons/insert-crypto-solid-icon';
import { LawShieldSolidIcon } from '@/shared/ui/icons/law-shield-solid-icon';
import { MapPinSolidIcon } from '@/shared/ui/icons/map-pin-solid-icon';
import { MicrophoneSolidIcon } from '@/shared/ui/icons/microphone-solid-icon';
import { MusicNoteSolidIcon } from '@/shared/ui/icons/music-note-solid-icon';
import { MusicPlusSolidIcon } from '@/shared/ui/icons/music-plus-solid-icon';
import { NewspaperSolidIcon } from '@/shared/ui/icons/newspaper-solid-icon';
import { PaintbrushSolidIcon } from '@/shared/ui/icons/paintbrush-solid-icon';
import { PaletteSolidIcon } from '@/shared/ui/icons/palette-solid-icon';
import { SquareDashedContentSolidIcon } from '@/shared/ui/icons/square-dashed-content-solid-icon';
import { StopwatchSolidIcon } from '@/shared/ui/icons/stopwatch-solid-icon';
import { SuitcaseSolidIcon } from '@/shared/ui/icons/suitcase-solid-icon';
import { TrainerSolidIcon } from '@/shared/ui/icons/trainer-solid-icon';
import { UserVoiceSolidIcon } from '@/shared/ui/icons/user-voice-solid-icon';
import { UsersSolidIcon } from '@/shared/ui/icons/users-solid-icon';
import { VoiceCaptionSolidIcon } from '@/shared/ui/icons/voice-caption-solid-icon';

/** The icons that the server may name for a feature of a product. */
export const SHOP_FEATURE_ICON = {
  'music-note': MusicNoteSolidIcon,
  'credit-card-heart': CreditCardHeartSolidIcon,
  users: UsersSolidIcon,
  'calendar-sparkle': CalendarSparkleSolidIcon,
  headset: HeadsetSolidIcon,
  'cart-plus': CartPlusSolidIcon,
  'user-voice': UserVoiceSolidIcon,
  'crypto-insert': InsertCryptoSolidIcon,
  microphone: MicrophoneSolidIcon,
  'eye-open': EyeOpenSolidIcon,
  'text-square-dashed': SquareDashedContentSolidIcon,
  'music-plus': MusicPlusSolidIcon,
  stopwatch: StopwatchSolidIcon,
  suitcase: SuitcaseSolidIcon,
  'chart-bar-axis-x': ChartBarAxisXSolidIcon,
  'chart-candlestick': ChartCandlestickSolidIcon,
  'chart-circle-half-dotted': ChartPieSolidIcon,
  'ear-sound': EarSoundSolidIcon,
  equalizer: EqualizerSolidIcon,
  'equalizer-2': Equalizer2SolidIcon,
  palette: PaletteSolidIcon,
  paintbrush: PaintbrushSolidIcon,
  'image-sparkle': ImageSparkleSolidIcon,
  'file-sparkle': FileSparkleSolidIcon,
  'law-shield': LawShieldSolidIcon,
  'voice-caption': VoiceCaptionSolidIcon,
  trainer: TrainerSolidIcon,
  newspaper: NewspaperSolidIcon,
  'map-pin': MapPinSolidIcon,
  'cross-circle': CircleXmarkSolidIcon,
} satisfies Record<string, IconView>;

/**
 * These stay exact names because the object is checked with `satisfies`. Annotated as
 * `Record<string, IconView>`, it would widen this type to `string`, and a mistyped name in the
 * code would compile.
 */
export type ShopFeatureIcon = keyof typeof SHOP_FEATURE_ICON;

/**
 * `listFeatures` puts it where a name is missing or unknown, so no line of a card is without an
 * icon. Being typed as a key, it stops compiling if 'music-note' is taken out of the object.
 */
export const DEFAULT_FEATURE_ICON: ShopFeatureIcon = 'music-note';
/** Marks what the offer does not include. */
export const EXCLUDED_FEATURE_ICON: ShopFeatureIcon = 'cross-circle';

/**
 * Undefined is let in because a product may have more lines than icons: with three lines and two
 * icons, index 2 has none. Only own keys count, so 'constructor' is turned down, while `in` would
 * find it on the prototype and the lookup would give something that is no icon. The match is
 * exact, letter case included.
 */
export const isFeatureIcon = (name: string | undefined): name is ShopFeatureIcon =>
  name !== undefined && Object.hasOwn(SHOP_FEATURE_ICON, name);
