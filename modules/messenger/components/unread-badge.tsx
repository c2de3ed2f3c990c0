/*
 * Draws a count as a small pill. A zero is drawn too, so the caller decides whether to show the
 * badge.
 */
import { View } from 'react-native';

import { formatBadgeCount } from '@/shared/lib/format-badge-count';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { AppText } from '@/shared/ui/app-text';

/**
 * The least width and height, and twice the corner radius: short text sits in a 20 by 20 circle,
 * and longer text stretches it sideways.
 */
const HEIGHT = 20;

export function UnreadBadge({ count }: { count: number }) {
  const styles = useThemedStyles();
  return (
    <View style={styles.pill}>
      <AppText variant="composerCounter" style={styles.count}>
        {formatBadgeCount(count)}
      </AppText>
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  pill: {
    minWidth: HEIGHT,
    minHeight: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: HEIGHT / 2,
    backgroundColor: palette.counterFillSelected,
  },
  count: { color: palette.handwriting },
}));
