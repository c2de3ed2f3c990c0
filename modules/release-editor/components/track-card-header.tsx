/*
 * Draws the row at the top of a track card: number, title, status, chevron and the arrows for
 * reordering. It holds no state, so expanding and moving are both reported to the parent through
 * callbacks. The toggle area and the arrows are siblings and not nested, so a press on an arrow
 * does not also expand or collapse the card.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { TRACK_STATUS_COLORS, type TrackStatus } from '@/modules/release-editor/lib/track-status';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { IconButton } from '@/shared/ui/icon-button';
import { ArrowDownSolidIcon } from '@/shared/ui/icons/arrow-down-solid-icon';
import { ArrowUpSolidIcon } from '@/shared/ui/icons/arrow-up-solid-icon';
import { ChevronDownIcon } from '@/shared/ui/icons/chevron-down-icon';
import { CircleXmarkSolidIcon } from '@/shared/ui/icons/circle-xmark-solid-icon';

type TrackCardHeaderProps = {
  index: number;
  /**
   * Needed only to tell whether this is the last track, which has no arrow down.
   */
  trackCount: number;
  title: string;
  /**
   * The tone picks the text colour through TRACK_STATUS_COLORS, whose entries must be keys of the
   * palette. The tone 'danger' also adds an icon.
   */
  status: TrackStatus;
  isExpanded: boolean;
  onToggle: () => void;
  /**
   * Takes the zero-based target position, not a direction or the number on screen.
   */
  onMove: (toIndex: number) => void;
};

export function TrackCardHeader({
  index,
  trackCount,
  title,
  status,
  isExpanded,
  onToggle,
  onMove,
}: TrackCardHeaderProps) {
  const palette = usePalette();
  // Indexes are zero-based and the shown number is one higher. With three tracks, index 0 shows
  // "1" and only the arrow down, which calls onMove(1); index 2 shows "3" and only the arrow up,
  // which also calls onMove(1). A single track has no arrows.
  return (
    <View style={styles.header}>
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        aria-label={`Трек ${index + 1}: ${title}. ${status.text}`}
        onPress={onToggle}
        style={styles.toggle}
      >
        <AppText variant="contentMeta" style={[styles.number, { color: palette.composerFaint }]}>
          {index + 1}
        </AppText>
        <View style={styles.texts}>
          <AppText variant="contentName" numberOfLines={1} style={{ color: palette.contentText }}>
            {title}
          </AppText>
          <View style={styles.status}>
            {status.tone === 'danger' ? (
              <CircleXmarkSolidIcon size={12} color={palette.danger} />
            ) : null}
            <AppText
              variant="composerChip"
              numberOfLines={1}
              style={[styles.statusText, { color: palette[TRACK_STATUS_COLORS[status.tone]] }]}
            >
              {status.text}
            </AppText>
          </View>
        </View>
        <View style={isExpanded && styles.turned}>
          <ChevronDownIcon size={16} color={palette.composerFaint} />
        </View>
      </Pressable>
      {index > 0 ? (
        <IconButton
          size="compact"
          icon={ArrowUpSolidIcon}
          iconSize={16}
          accessibilityLabel="Переместить трек выше"
          onPress={() => onMove(index - 1)}
        />
      ) : null}
      {index < trackCount - 1 ? (
        <IconButton
          size="compact"
          icon={ArrowDownSolidIcon}
          iconSize={16}
          accessibilityLabel="Переместить трек ниже"
          onPress={() => onMove(index + 1)}
        />
      ) : null}
    </View>
  );
}

/**
 * The text column takes the width left over, and the status may shrink, so a long status is cut to
 * its one line instead of pushing the chevron out. The minimum width of the number keeps titles
 * aligned while the numbers are narrow.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingRight: SPACE.sm },
  toggle: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.lg,
    paddingLeft: SPACE.md,
    paddingRight: SPACE.sm,
  },
  number: { minWidth: 20, textAlign: 'center' },
  texts: { flex: 1, gap: SPACE.xs },
  status: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  statusText: { flexShrink: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
});
