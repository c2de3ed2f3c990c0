/*
 * Shows a bottom sheet listing the people who opened one story, with the time of each view and a
 * heart for those who liked it. The sheet loads the rows by story id, and QueryView hands them to
 * the render function once there is data, which draws either the rows or a line saying nobody has
 * looked yet. A press on a row passes that viewer's profile key up to the caller, which decides
 * where to go.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import type { UserStoryViewerRow } from '@/modules/user-stories/lib/user-story-mappers';
import { useUserStoryViewers } from '@/modules/user-stories/lib/user-story-queries';
import { formatRelativeTime } from '@/shared/lib/format-relative-time';
import { useCurrentTime } from '@/shared/lib/use-current-time';
import { usePalette } from '@/shared/theme/appearance';
import { LIST_ROW_HEIGHT, SMALL_ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { HeartSolidIcon } from '@/shared/ui/icons/heart-solid-icon';
import { QueryView } from '@/shared/ui/query-view';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';
import { UserAvatar } from '@/shared/ui/user-avatar';

/**
 * Thirty seconds in milliseconds, handed to the clock hook that supplies the time the labels are
 * counted from.
 */
const CLOCK_MS = 30000;

type UserStoryViewersSheetProps = {
  storyId: string;
  viewsCount: number;
  onOpenProfile: (profileKey: string) => void;
  onClose: () => void;
};

/** Who has seen a story of one's own. */
export function UserStoryViewersSheet({
  storyId,
  viewsCount,
  onOpenProfile,
  onClose,
}: UserStoryViewersSheetProps) {
  // Visibility is constantly true here, so the caller opens the sheet by mounting it and has to
  // unmount it in answer to onClose.
  const transition = useOverlayTransition({ isVisible: true, onClose });
  const viewers = useUserStoryViewers(storyId);
  // One clock reading serves the whole list, so the relative times of all rows are measured from
  // the same moment.
  const now = useCurrentTime(CLOCK_MS);

  // The title takes its number from the caller and the rows come from the query, so the heading
  // can say 5 before a single row has loaded, and the two may differ.
  return (
    <BottomSheet transition={transition} title={`Смотрели ${viewsCount}`}>
      <View style={styles.content}>
        <QueryView
          query={viewers}
          errorMessage="Не удалось загрузить просмотры"
          errorStyle={styles.failure}
        >
          {(rows) =>
            rows.length > 0 ? (
              rows.map((viewer) => (
                <ViewerRow
                  key={viewer.userId}
                  viewer={viewer}
                  now={now}
                  onOpenProfile={onOpenProfile}
                />
              ))
            ) : (
              <AppText tone="secondary" style={styles.empty}>
                Историю ещё никто не открывал
              </AppText>
            )
          }
        </QueryView>
      </View>
    </BottomSheet>
  );
}

type ViewerRowProps = {
  viewer: UserStoryViewerRow;
  now: Date;
  onOpenProfile: (profileKey: string) => void;
};

function ViewerRow({ viewer, now, onOpenProfile }: ViewerRowProps) {
  const { accent, neutralFill } = usePalette();
  const { name, avatarKey, profileKey, viewedAt, hasLiked } = viewer;
  const time = formatRelativeTime(viewedAt, now);

  // The label replaces the texts inside for a screen reader, so it repeats the name and time and
  // puts the like into words, which the heart shows only as a picture.
  return (
    <Pressable
      role="link"
      aria-label={hasLiked ? `${name}, ${time}, с лайком` : `${name}, ${time}`}
      onPress={() => onOpenProfile(profileKey)}
      style={({ pressed }) => [styles.row, pressed && { backgroundColor: neutralFill }]}
    >
      <UserAvatar name={name} imageKey={avatarKey} size={36} />
      <AppText numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      <AppText variant="callout" tone="tertiary">
        {time}
      </AppText>
      {hasLiked ? <HeartSolidIcon size={SMALL_ICON.size} color={accent} /> : null}
    </Pressable>
  );
}

/**
 * The content already carries the sheet inset, so the failure style drops its own horizontal
 * padding. The name takes the free width, which keeps the time and heart at the right edge.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: SHEET_CONTENT_INSET },
  failure: { paddingHorizontal: 0 },
  empty: { paddingVertical: SPACE.xl, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, minHeight: LIST_ROW_HEIGHT },
  name: { flex: 1 },
});
