/*
 * Draws one tab as a pressable pill with a label, an optional icon and an optional count. The
 * selection comes in as `isSelected` and a press only calls `onPress`, so the look changes once
 * the owner passes a new value. The one flag followed here is the focus, which shows the ring. A
 * colour worked out inside the `Pressable` serves the icon, the label and the badge's text alike.
 */
import { Pressable, StyleSheet } from 'react-native';

import { formatBadgeCount } from '@/shared/lib/format-badge-count';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CountBadge } from '@/shared/ui/count-badge';
import { FocusRing, useFocusFlag } from '@/shared/ui/focus-ring';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { touchSlop, verticalTouchSlop } from '@/shared/ui/touch-slop';

/**
 * The minimum height, the corner radius of half of it (18.5) and the touch slop all come from this
 * number.
 */
export const SEGMENT_TAB_HEIGHT = 37;

/** How far a tab takes touches above and below itself. */
export const TAB_HIT_SLOP = touchSlop(SEGMENT_TAB_HEIGHT);

type SegmentTabProps = {
  label: string;
  icon?: IconView;
  /** Shown in a badge when above 0. */
  count?: number;
  isSelected: boolean;
  /**
   * When it is left out, a press does nothing.
   */
  onPress?: () => void;
};

/** One tab of a row whose view has the role "tablist"; the row's owner keeps the selection. */
export function SegmentTab({ label, icon: Icon, count = 0, isSelected, onPress }: SegmentTabProps) {
  const palette = usePalette();
  const { isFocused, focusHandlers } = useFocusFlag();
  // One null check decides both the drawn badge and the spoken number. With the label `Новые` and
  // the badge text `5`, a screen reader gets `Новые, 5`.
  const badge = count > 0 ? formatBadgeCount(count) : null;

  return (
    <Pressable
      role="tab"
      aria-selected={isSelected}
      aria-label={badge ? `${label}, ${badge}` : label}
      hitSlop={verticalTouchSlop(SEGMENT_TAB_HEIGHT)}
      onPress={() => onPress?.()}
      {...focusHandlers}
      style={[styles.tab, isSelected && { backgroundColor: palette.tabSelected }]}
    >
      {({ pressed }) => {
        // A press darkens or lightens an idle tab alone; a selected one keeps its colour.
        const idleColor = pressed ? palette.contentBody : palette.contentMuted;
        const color = isSelected ? palette.handwriting : idleColor;
        return (
          <>
            {Icon ? <Icon size={15} color={color} /> : null}
            <AppText
              // The selected face is wider: a text laid out anew takes its own room.
              key={isSelected ? 'selected' : 'idle'}
              variant={isSelected ? 'sectionTabSelected' : 'sectionTab'}
              numberOfLines={1}
              ellipsizeMode="clip"
              style={[styles.label, { color }]}
            >
              {label.replaceAll(' ', '\u00A0')}
            </AppText>
            {badge ? (
              <CountBadge
                text={badge}
                color={color}
                fill={isSelected ? palette.tabCountSelected : palette.counterFill}
              />
            ) : null}
            {isFocused ? <FocusRing radius={SEGMENT_TAB_HEIGHT / 2} /> : null}
          </>
        );
      }}
    </Pressable>
  );
}

/**
 * A minimum height, not a fixed one, so that larger text can make the tab taller.
 */
const styles = StyleSheet.create({
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    minHeight: SEGMENT_TAB_HEIGHT,
    paddingHorizontal: 14,
    borderRadius: SEGMENT_TAB_HEIGHT / 2,
  },
  label: { flexShrink: 1 },
});
