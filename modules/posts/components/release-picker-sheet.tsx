/*
 * Lists the attachable releases in a sheet and passes the chosen one to its owner. One transition
 * is shared by the sheet and the choice handler, so picking a release and leaving for the release
 * editor both go through the same closing sheet. Having no releases is treated as a normal state
 * with its own way forward, apart from a failed load.
 */
import { useRouter } from 'expo-router';

import { useAttachableReleases } from '@/modules/posts/lib/attachable-releases';
import { getReleaseTypeLabel } from '@/modules/releases/lib/release-type-label';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { getCalendarYear } from '@/shared/lib/calendar-year';
import { RADIUS } from '@/shared/theme/tokens';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { RecordOption, RecordPickerSheet } from '@/shared/ui/record-picker-sheet';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { useMenuChoice } from '@/shared/ui/use-menu-choice';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

/**
 * Empty parts are filtered out before joining, so no separator is left dangling: without an artist
 * the line begins with the year. An unknown type still reads 'Релиз', so the line is never blank.
 */
const describeRelease = ({ mainArtist, releaseDate, type }: Release): string =>
  [mainArtist, getCalendarYear(releaseDate), getReleaseTypeLabel(type) ?? 'Релиз']
    .filter(Boolean)
    .join(' · ');

type ReleasePickerSheetProps = {
  onSelect: (release: Release) => void;
  /** Called once the sheet has left the screen. */
  onClose: () => void;
};

/** The releases that may go with a post, to choose one. */
export function ReleasePickerSheet({ onSelect, onClose }: ReleasePickerSheetProps) {
  // Visible from the start: the owner opens the sheet by mounting it and should unmount it in
  // onClose, not earlier, or the way out is cut short.
  const transition = useOverlayTransition({ isVisible: true, onClose });
  const releases = useAttachableReleases(true);
  // Takes an action to run for a choice. Both the rows and the upload button use it instead of
  // acting directly, which keeps the action tied to this sheet's transition.
  const choose = useMenuChoice(transition);
  const router = useRouter();

  // The thumbnail key is preferred, and an empty one falls through to the full image as a missing
  // one does.
  return (
    <RecordPickerSheet
      transition={transition}
      title="Выберите релиз"
      list={releases}
      records={releases.data}
      renderRecord={(release) => (
        <RecordOption
          cover={
            <ReleaseCover
              imageKey={release.imageThumbKey || release.imageKey}
              size={48}
              radius={RADIUS.sm}
            />
          }
          title={release.name || 'Релиз'}
          details={describeRelease(release)}
          onPress={() => choose(() => onSelect(release))}
        />
      )}
      empty={
        <QuietEmpty
          icon={MusicAlbumSolidIcon}
          title="Одобренных релизов пока нет"
          text="Прикрепить можно только релиз, который прошёл модерацию"
        >
          <PillAction
            isInline
            tone="accent"
            label="Загрузить релиз"
            onPress={() => choose(() => router.push('/release-editor/new'))}
          />
        </QuietEmpty>
      }
      errorMessage="Не удалось загрузить релизы"
    />
  );
}
