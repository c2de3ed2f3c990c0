/*
 * Offers the user's releases in a sheet and reports the id of the chosen one. The catalog comes in
 * pages, and an effect keeps asking for the next while the sheet is mounted, so the list fills
 * without scrolling.
 */
import { useEffect, useEffectEvent } from 'react';

import {
  formatArtists,
  formatVersion,
  getReleaseTitle,
} from '@/modules/releases/lib/release-format';
import { useReleasesCatalog } from '@/modules/releases/lib/releases-catalog';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { useNextPage } from '@/shared/api/use-next-page';
import type { PagedListState } from '@/shared/api/use-paged-list';
import { RADIUS } from '@/shared/theme/tokens';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { RecordOption, RecordPickerSheet } from '@/shared/ui/record-picker-sheet';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { useMenuChoice } from '@/shared/ui/use-menu-choice';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type ReleasePickerSheetProps = {
  onSelect: (releaseId: string) => void;
  onClose: () => void;
};

/** All releases of the user, to choose one. */
export function ReleasePickerSheet({ onSelect, onClose }: ReleasePickerSheetProps) {
  // Visible from the start: the caller opens the sheet by mounting it and has to unmount it on
  // onClose.
  const transition = useOverlayTransition({ isVisible: true, onClose });
  const catalog = useReleasesCatalog({});
  // The selection is handed over as a callback, so this hook decides when it runs in relation to
  // the transition.
  const choose = useMenuChoice(transition);
  useWholeList(catalog);

  return (
    <RecordPickerSheet
      transition={transition}
      title="Выберите релиз"
      list={catalog}
      records={catalog.data?.releases}
      renderRecord={(release) => (
        <ReleaseOption release={release} onPress={() => choose(() => onSelect(release.id))} />
      )}
      empty={<QuietEmpty icon={MusicAlbumSolidIcon} title="Релизов пока нет" />}
      errorMessage="Не удалось загрузить каталог релизов"
    />
  );
}

/** Loads page after page, until one fails. */
function useWholeList(list: PagedListState): void {
  // The effect event sees the latest list, so the effect needn't depend on it.
  const askForNextPage = useEffectEvent(useNextPage(list, true));
  // Turns false while a page loads and true again when it has arrived, and that change starts the
  // next request. A failed page holds it false, or the effect would repeat the failing request
  // without end.
  const canLoad = list.hasNextPage && !list.isFetchingNextPage && !list.isFetchNextPageError;

  useEffect(() => {
    if (canLoad) askForNextPage();
  }, [canLoad]);
}

type ReleaseOptionProps = { release: Release; onPress: () => void };

/**
 * The smaller image is preferred, and an empty key falls back to the full one as well. The version
 * follows in brackets unless it is empty.
 */
export function ReleaseOption({ release, onPress }: ReleaseOptionProps) {
  const version = formatVersion(release.version);

  return (
    <RecordOption
      cover={
        <ReleaseCover
          imageKey={release.imageThumbKey || release.imageKey}
          size={48}
          radius={RADIUS.sm}
        />
      }
      title={getReleaseTitle(release) + (version ? ` (${version})` : '')}
      details={formatArtists(release)}
      onPress={onPress}
    />
  );
}
