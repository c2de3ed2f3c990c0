/*
 * Offers two switches that decide whether reposts and stories appear in the feed. It keeps no copy
 * of the choices: values come in as props, and each switch reports straight to the caller, so
 * there is nothing to apply or discard on closing.
 */
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { CircleMusicNoteSolidIcon } from '@/shared/ui/icons/circle-music-note-solid-icon';
import { RepostIcon } from '@/shared/ui/icons/repost-icon';
import { SettingsSection, SettingsToggleRow } from '@/shared/ui/settings-list';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

/**
 * Both flags are controlled: a switch moves only when the caller passes the new value back.
 */
type CommunityFiltersSheetProps = {
  areRepostsShown: boolean;
  areStoriesShown: boolean;
  onRepostsShownChange: (areShown: boolean) => void;
  onStoriesShownChange: (areShown: boolean) => void;
  onClose: () => void;
};

/** What the feed of the community shows. A change counts at once. */
export function CommunityFiltersSheet({
  areRepostsShown,
  areStoriesShown,
  onRepostsShownChange,
  onStoriesShownChange,
  onClose,
}: CommunityFiltersSheetProps) {
  // Visible from the moment it mounts, so the caller opens the sheet by rendering it and must stop
  // rendering it in `onClose`.
  const transition = useOverlayTransition({ isVisible: true, onClose });
  return (
    <BottomSheet transition={transition} title="Фильтры">
      <SettingsSection title="что показывать в ленте" gutter={SHEET_CONTENT_INSET}>
        <SettingsToggleRow
          icon={RepostIcon}
          title="Репосты"
          meta="Посты, которыми поделились другие"
          isEnabled={areRepostsShown}
          onChange={onRepostsShownChange}
        />
        <SettingsToggleRow
          icon={CircleMusicNoteSolidIcon}
          title="Истории"
          meta="Кружки историй над лентой"
          isEnabled={areStoriesShown}
          onChange={onStoriesShownChange}
        />
      </SettingsSection>
    </BottomSheet>
  );
}
