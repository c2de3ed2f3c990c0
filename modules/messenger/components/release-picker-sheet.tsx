import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, FlatList, Pressable, View } from 'react-native';

import {
  formatArtists,
  formatVersion,
  getReleaseTitle,
} from '@/modules/releases/lib/release-format';
import { useReleasesCatalog } from '@/modules/releases/lib/releases-catalog';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { useNextPage } from '@/shared/api/use-next-page';
import type { PagedListState } from '@/shared/api/use-paged-list';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { LoadError } from '@/shared/ui/load-error';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { useMenuChoice } from '@/shared/ui/use-menu-choice';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type ReleasePickerSheetProps = {
  onSelect: (releaseId: string) => void;
  onClose: () => void;
};

/** All releases of the user, to choose one. */
export function ReleasePickerSheet({ onSelect, onClose }: ReleasePickerSheetProps) {
  const transition = useOverlayTransition({ isVisible: true, onClose });
  const catalog = useReleasesCatalog({});
  const releases = catalog.data?.releases ?? [];
  const choose = useMenuChoice(transition);
  useWholeList(catalog);

  return (
    <BottomSheet
      transition={transition}
      title="Выберите релиз"
      renderScroller={(scroller) => (
        <FlatList
          {...scroller}
          data={releases}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <ReleaseOption release={item} onPress={() => choose(() => onSelect(item.id))} />
          )}
          ListEmptyComponent={<NoReleases catalog={catalog} />}
          ListFooterComponent={catalog.isFetchingNextPage ? <Spinner /> : undefined}
        />
      )}
    />
  );
}

/** Loads page after page, until one fails. */
function useWholeList(list: PagedListState): void {
  const askForNextPage = useEffectEvent(useNextPage(list, true));
  const canLoad = list.hasNextPage && !list.isFetchingNextPage && !list.isFetchNextPageError;

  useEffect(() => {
    if (canLoad) askForNextPage();
  }, [canLoad]);
}

function NoReleases({ catalog }: { catalog: PagedListState }) {
  if (catalog.isPending) return <Spinner />;
  return catalog.isError ? (
    <LoadError error={catalog.error} fallbackMessage="Не удалось загрузить каталог релизов" />
  ) : (
    <QuietEmpty icon={MusicAlbumSolidIcon} title="Релизов пока нет" />
  );
}

function Spinner() {
  const { spinner } = useThemedStyles();
  return <ActivityIndicator color={spinner.color} style={spinner} />;
}

type ReleaseOptionProps = { release: Release; onPress: () => void };

export function ReleaseOption({ release, onPress }: ReleaseOptionProps) {
  const styles = useThemedStyles();
  const version = formatVersion(release.version);
  const title = getReleaseTitle(release) + (version ? ` (${version})` : '');
  const artists = formatArtists(release);

  return (
    <Pressable
      role="button"
      aria-label={[title, artists.trim()].filter(Boolean).join(', ')}
      onPress={onPress}
      style={({ pressed }) => [styles.option, pressed && styles.pressed]}
    >
      <ReleaseCover
        imageKey={release.imageThumbKey || release.imageKey}
        size={48}
        radius={RADIUS.sm}
      />
      <View style={styles.texts}>
        <AppText variant="contentNameSmall" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <AppText variant="composerChip" numberOfLines={1} style={styles.artists}>
          {artists}
        </AppText>
      </View>
    </Pressable>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  spinner: { marginVertical: SPACE.xl, color: palette.accent },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.sm,
    paddingHorizontal: SHEET_CONTENT_INSET,
    borderRadius: RADIUS.lg,
  },
  pressed: { backgroundColor: palette.neutralFill },
  texts: { flex: 1, gap: SPACE.xxs },
  title: { color: palette.contentBody },
  artists: { color: palette.composerQuiet },
}));
