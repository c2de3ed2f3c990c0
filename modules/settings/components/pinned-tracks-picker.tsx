/*
 * Lets the user tick tracks to pin, in a list that scrolls inside the page. The selection belongs
 * to the parent: rows work out their state from `selectedIds` and report a tick through
 * `onToggle`, and the new ids come back as props. With no tracks at all, a hint and a way to
 * create a release take the list's place.
 */
import { FlashList } from '@shopify/flash-list';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { UserTrack } from '@/shared/api/generated/endpoints/user/user';
import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Checkbox } from '@/shared/ui/checkbox';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { useEdgeFade } from '@/shared/ui/use-edge-fade';

const COVER_SIZE = 40;
/**
 * The cover plus the row's padding above and below. The list's height is counted from it, so a
 * change to the padding in `styles.track` has to be made here too.
 */
const ROW_HEIGHT = COVER_SIZE + 2 * SPACE.sm;
/** A label has thousands of tracks: they scroll by themselves, and the page goes on below them. */
const ROWS_IN_SIGHT = 7.5;

type PinnedTracksPickerProps = {
  tracks: UserTrack[];
  /** Tracks that are gone from the list count as well. */
  selectedIds: string[];
  limit: number;
  /**
   * Gets the state wanted for the track, not a request to flip it.
   */
  onToggle: (id: string, isPinned: boolean) => void;
};

export function PinnedTracksPicker({
  tracks,
  selectedIds,
  limit,
  onToggle,
}: PinnedTracksPickerProps) {
  // The list reports its content height, its visible height and its scroll offset to this hook,
  // which answers with the length of the faded edge.
  const { fadingEdgeLength, setContentLength, setViewportLength, setScrollOffset } = useEdgeFade(
    SPACE.xl,
  );
  // Has to stay below the hook: returning earlier would change the number of hooks once tracks
  // arrive.
  if (tracks.length === 0) return <NoTracks />;
  // The list needs a fixed height to scroll within the page. Three tracks take three rows; twenty
  // take 7.5, and the half row shows that there is more. `extraData` makes the rows redraw when
  // only the selection has changed, since `tracks` stays the same then.
  return (
    <View style={{ height: Math.min(tracks.length, ROWS_IN_SIGHT) * ROW_HEIGHT }}>
      <FlashList
        nestedScrollEnabled
        fadingEdgeLength={fadingEdgeLength}
        onContentSizeChange={(_, height) => setContentLength(height)}
        onLayout={({ nativeEvent }) => setViewportLength(nativeEvent.layout.height)}
        onScroll={({ nativeEvent }) => setScrollOffset(nativeEvent.contentOffset.y)}
        keyboardShouldPersistTaps="handled"
        data={tracks}
        extraData={selectedIds}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => {
          const isPinned = selectedIds.includes(item.id);
          // At the limit only unpinned rows are disabled, so a pinned one can still be released.
          // With a limit of 3 and three ids, one of them gone from the list, two ticks are visible
          // and the rest is locked.
          return (
            <TrackRow
              track={item}
              isPinned={isPinned}
              isDisabled={!isPinned && selectedIds.length >= limit}
              onToggle={onToggle}
            />
          );
        }}
      />
    </View>
  );
}

function NoTracks() {
  const router = useRouter();
  return (
    <View style={styles.empty}>
      <AppText variant="callout" tone="secondary">
        Закрепить можно вышедшие релизы — пока таких нет
      </AppText>
      <QuietChip
        isInline
        label="Создать релиз"
        icon={PlusSolidIcon}
        onPress={() => router.push('/release-editor/new')}
      />
    </View>
  );
}

type TrackRowProps = Pick<PinnedTracksPickerProps, 'onToggle'> & {
  track: UserTrack;
  isPinned: boolean;
  isDisabled: boolean;
};

function TrackRow({ track, isPinned, isDisabled, onToggle }: TrackRowProps) {
  const { contentText, composerQuiet, disabledOpacity } = usePalette();
  // An empty title gets the fallback as well. The spoken label leaves out a missing artist, so no
  // stray comma follows the title.
  const title = track.title || 'Без названия';
  return (
    <View style={isDisabled && { opacity: disabledOpacity }}>
      <Checkbox
        isChecked={isPinned}
        isDisabled={isDisabled}
        accessibilityLabel={[title, track.artistName].filter(Boolean).join(', ')}
        onChange={(isChecked) => onToggle(track.id, isChecked)}
      >
        <View style={styles.track}>
          <ReleaseCover
            imageKey={track.coverKey ?? track.coverUrl}
            size={COVER_SIZE}
            radius={RADIUS.sm}
          />
          <View style={styles.texts}>
            <AppText variant="contentNameSmall" numberOfLines={1} style={{ color: contentText }}>
              {title}
            </AppText>
            <AppText variant="composerChip" numberOfLines={1} style={{ color: composerQuiet }}>
              {track.artistName}
            </AppText>
          </View>
        </View>
      </Checkbox>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: 'flex-start', gap: SPACE.md },
  track: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, paddingVertical: SPACE.sm },
  texts: { flex: 1, gap: SPACE.xxs },
});
