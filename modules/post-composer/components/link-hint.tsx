/*
 * Shows the linked words in a chip, followed by a shortened form of the address they lead to.
 */
import { View } from 'react-native';

import type { LinkRange } from '@/modules/post-composer/lib/post-formatting';
import { toShortAddress } from '@/modules/post-composer/lib/shown-address';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PILL_RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';

/**
 * The range holds positions in this very text, so both must come from the same state of the post;
 * otherwise the chip shows the wrong words.
 */
type LinkHintProps = { text: string; link: LinkRange };

/** Which words are the link at the caret, and where it leads. */
export function LinkHint({ text, link }: LinkHintProps) {
  const styles = useThemedStyles();

  // The end is exclusive. In "Слушай тут" a link from 7 to 10 yields "тут". Both texts keep to one
  // line.
  return (
    <View style={styles.row}>
      <View style={styles.chip}>
        <AppText variant="composerLinkText" numberOfLines={1} style={styles.words}>
          {text.slice(link.start, link.end)}
        </AppText>
        <InnerStroke color={styles.edge.color} radius={PILL_RADIUS} />
      </View>
      <AppText variant="composerLink" numberOfLines={1} style={styles.target}>
        {'ведёт на '}
        <AppText variant="composerLink" style={styles.address}>
          {toShortAddress(link.href)}
        </AppText>
      </AppText>
    </View>
  );
}

/**
 * The chip doesn't shrink, but stops at half of the row, so long words still leave room for the
 * target. The target is the part that gives way, and its end is cut off when space runs out.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  // A long address takes no room from the words that lead there.
  chip: {
    flexShrink: 0,
    maxWidth: '50%',
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.xxs,
    borderRadius: PILL_RADIUS,
    backgroundColor: palette.framedFill,
  },
  words: { color: palette.contentBody },
  edge: { color: palette.composerEdge },
  target: { flexShrink: 1, color: palette.composerQuiet },
  address: { color: palette.handwriting },
}));
