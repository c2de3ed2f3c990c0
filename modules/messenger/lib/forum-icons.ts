/*
 * Turns the icon name of a forum into an icon component. A fixed map holds the known names,
 * written without separators and with a capital at the start of each word. A name is looked up as
 * it stands and, if that finds nothing, once more after its pieces have been joined in that
 * spelling. Several names may share one icon, as Lightbulb and Sparkles do.
 */
import { ArtPaletteSolidIcon } from '@/shared/ui/icons/art-palette-solid-icon';
import { BellSolidIcon } from '@/shared/ui/icons/bell-solid-icon';
import { BookOpenSolidIcon } from '@/shared/ui/icons/book-open-solid-icon';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { EnvelopeSolidIcon } from '@/shared/ui/icons/envelope-solid-icon';
import { GearSolidIcon } from '@/shared/ui/icons/gear-solid-icon';
import { GlobeSolidIcon } from '@/shared/ui/icons/globe-solid-icon';
import { HeadsetSolidIcon } from '@/shared/ui/icons/headset-solid-icon';
import { HeartSolidIcon } from '@/shared/ui/icons/heart-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { LightbulbSolidIcon } from '@/shared/ui/icons/lightbulb-solid-icon';
import {
  CodeLineIcon,
  CoffeeLineIcon,
  DiscLineIcon,
  FlameLineIcon,
  GraduationCapLineIcon,
  HelpCircleLineIcon,
  PlayCircleLineIcon,
  RadioLineIcon,
  RocketLineIcon,
  StarLineIcon,
  TargetLineIcon,
  TrendingUpLineIcon,
  ZapLineIcon,
} from '@/shared/ui/icons/line-icons';
import { MegaphoneSolidIcon } from '@/shared/ui/icons/megaphone-solid-icon';
import { MicrophoneSolidIcon } from '@/shared/ui/icons/microphone-solid-icon';
import { MusicNoteSolidIcon } from '@/shared/ui/icons/music-note-solid-icon';
import { NewspaperSolidIcon } from '@/shared/ui/icons/newspaper-solid-icon';
import { TrophyIcon } from '@/shared/ui/icons/trophy-icon';
import { UsersSolidIcon } from '@/shared/ui/icons/users-solid-icon';

/** By the names under which the server knows them. */
const FORUM_ICONS: ReadonlyMap<string, IconView> = new Map<string, IconView>([
  ['MessageCircle', ChatSolidIcon],
  ['Users', UsersSolidIcon],
  ['Music', MusicNoteSolidIcon],
  ['Mic2', MicrophoneSolidIcon],
  ['Headphones', HeadsetSolidIcon],
  ['Radio', RadioLineIcon],
  ['Disc', DiscLineIcon],
  ['PlayCircle', PlayCircleLineIcon],
  ['TrendingUp', TrendingUpLineIcon],
  ['Target', TargetLineIcon],
  ['Lightbulb', LightbulbSolidIcon],
  ['Code', CodeLineIcon],
  ['Palette', ArtPaletteSolidIcon],
  ['Megaphone', MegaphoneSolidIcon],
  ['Newspaper', NewspaperSolidIcon],
  ['Sparkles', LightbulbSolidIcon],
  ['Star', StarLineIcon],
  ['Heart', HeartSolidIcon],
  ['Trophy', TrophyIcon],
  ['Flame', FlameLineIcon],
  ['Zap', ZapLineIcon],
  ['Rocket', RocketLineIcon],
  ['Coffee', CoffeeLineIcon],
  ['BookOpen', BookOpenSolidIcon],
  ['GraduationCap', GraduationCapLineIcon],
  ['HelpCircle', HelpCircleLineIcon],
  ['Settings', GearSolidIcon],
  ['Globe', GlobeSolidIcon],
  ['Mail', EnvelopeSolidIcon],
  ['Bell', BellSolidIcon],
]);

/** "mic-2" is Mic2; the other letters keep their case. */
const joinPieces = (name: string) =>
  name
    .split(/[-_\s]+/)
    .map((piece) => piece.charAt(0).toUpperCase() + piece.slice(1))
    .join('');

/**
 * Callers need no check of their own: whatever the name, the result is an icon that can be drawn.
 */
export function getForumIcon(name: string | null | undefined): IconView {
  // A missing name becomes an empty text, which is no key of the map and so falls through to the
  // chat icon.
  const trimmed = name?.trim() ?? '';
  // "trending_up" misses at first, is joined to TrendingUp and then found. "MUSIC" is a single
  // piece whose first letter is already a capital, so it stays as it is, misses twice and gets the
  // chat icon.
  return FORUM_ICONS.get(trimmed) ?? FORUM_ICONS.get(joinPieces(trimmed)) ?? ChatSolidIcon;
}
