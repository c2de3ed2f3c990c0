/*
 * Names the sections of the home screen and describes the tab of each, in one list that both the
 * tabs and the mounted panes are built from.
 */
import { CommunityIcon } from '@/shared/ui/icons/community-icon';
import { GlobeIcon } from '@/shared/ui/icons/globe-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { MegaphoneIcon } from '@/shared/ui/icons/megaphone-icon';
import { MusicNoteIcon } from '@/shared/ui/icons/music-note-icon';
import { SparklesIcon } from '@/shared/ui/icons/sparkles-icon';

export type HomeSection = 'overview' | 'ecosystem' | 'community' | 'showcase' | 'news';

type SectionTab = { section: HomeSection; label: string; icon: IconView };

/**
 * The order here is that of the tabs and of the panes among their siblings. `useHomeSections`
 * picks what to mount from this list, so a section that is missing here would stay unmounted even
 * when opened, and the types don't catch that.
 */
export const OVERVIEW_SECTION_TABS: readonly SectionTab[] = [
  { section: 'overview', label: 'Общее', icon: GlobeIcon },
  { section: 'ecosystem', label: 'Экосистема', icon: SparklesIcon },
  { section: 'community', label: 'Коммьюнити', icon: CommunityIcon },
  { section: 'showcase', label: 'Витрина', icon: MusicNoteIcon },
  { section: 'news', label: 'Новости', icon: MegaphoneIcon },
];
