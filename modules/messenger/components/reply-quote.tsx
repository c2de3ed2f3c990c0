/*
 * Shows the author and a one-line snippet of a quoted message beside a coloured bar. A press runs
 * the given handler, while a long press opens the actions of the surrounding bubble, taken from
 * its context.
 */
import { Pressable, View } from 'react-native';

import { useBubbleLongPress } from '@/modules/messenger/components/message-bubble';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

type ReplyQuoteProps = {
  author: string;
  snippet: string;
  /** Leads to the quoted message. */
  onPress?: () => void;
};

/** The message that another one answers, at the top of its bubble. */
export function ReplyQuote({ author, snippet, onPress }: ReplyQuoteProps) {
  const styles = useThemedStyles();
  // The quote takes touches away from the bubble, so it has to pass the long press on itself.
  const openActions = useBubbleLongPress();

  // Without onPress the whole control is disabled, its long press included.
  return (
    <Pressable
      role="button"
      aria-label={`Ответ на сообщение. ${author}: ${snippet}`}
      disabled={!onPress}
      onPress={onPress}
      onLongPress={openActions}
      style={({ pressed }) => [styles.quote, pressed && styles.pressed]}
    >
      <View style={styles.bar} />
      <View style={styles.texts}>
        <AppText variant="composerChip" numberOfLines={1} style={styles.author}>
          {author}
        </AppText>
        <AppText variant="composerChip" numberOfLines={1} style={styles.snippet}>
          {snippet}
        </AppText>
      </View>
    </Pressable>
  );
}

/**
 * The bar's margin of -6 cancels the quote's padding of 6, so it runs the full height, and the
 * hidden overflow trims it at the rounded corners.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  quote: {
    flexDirection: 'row',
    gap: SPACE.sm,
    paddingVertical: 6,
    paddingRight: SPACE.md,
    borderRadius: RADIUS.sm,
    backgroundColor: palette.neutralFill,
    overflow: 'hidden',
  },
  pressed: { backgroundColor: palette.neutralFillPressed },
  bar: { width: 2, marginVertical: -6, backgroundColor: palette.handwriting },
  texts: { flexShrink: 1, gap: 2 },
  author: { color: palette.handwriting },
  snippet: { color: palette.composerQuiet },
}));
