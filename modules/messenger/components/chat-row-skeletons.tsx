/*
 * Draws four grey rows in place of chats while a list is loading. The avatar size, the gap and the
 * paddings are those of ConversationRow, so a change there reaches the skeleton as well, and the
 * real rows come in along the same lines. To a screen reader the whole block is one progress bar
 * with the given label.
 */
import { View } from 'react-native';

import {
  CONVERSATION_AVATAR_SIZE,
  CONVERSATION_ROW_GAP,
} from '@/modules/messenger/components/conversation-row';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';

const ROWS = [0, 1, 2, 3];

export function ChatRowSkeletons({ accessibilityLabel }: { accessibilityLabel: string }) {
  const styles = useThemedStyles();
  return (
    <View accessible role="progressbar" aria-label={accessibilityLabel}>
      {ROWS.map((row) => (
        <View key={row} style={styles.row}>
          <View style={styles.avatar} />
          <View style={styles.bars}>
            <View style={[styles.bar, styles.title]} />
            <View style={[styles.bar, styles.preview]} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The percentages are of the bars column, which takes the width left beside the avatar, so both
 * bars grow and shrink with the screen.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONVERSATION_ROW_GAP,
    paddingHorizontal: CONTENT_GUTTER,
    paddingVertical: SPACE.md,
  },
  avatar: {
    width: CONVERSATION_AVATAR_SIZE,
    height: CONVERSATION_AVATAR_SIZE,
    borderRadius: CONVERSATION_AVATAR_SIZE / 2,
    backgroundColor: palette.framedFill,
  },
  bars: { flex: 1, gap: SPACE.sm },
  bar: { borderRadius: 4, backgroundColor: palette.framedFill },
  title: { width: '55%', height: 14 },
  preview: { width: '80%', height: 12 },
}));
