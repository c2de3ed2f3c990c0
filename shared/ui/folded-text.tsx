import { useLayoutState } from '@shopify/flash-list';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { Pressable, ScrollView, useWindowDimensions, View, type ViewInstance } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { AppText } from '@/shared/ui/app-text';

const FOLDED_LINES = 6;
/** A text with only one line more stays whole. */
const WHOLE_LINES = FOLDED_LINES + 1;
const FADED_LINES = 3;

/** What readers have unfolded: a row of a list that comes back has its height at once. */
const unfolded = new Set<string>();

type FoldedTextProps = {
  /** Tells the text from others. */
  id: string;
  lineHeight: number;
  children: ReactNode;
};

/** A long text shows its first lines until the reader asks for the rest. */
export function FoldedText({ id, lineHeight, children }: FoldedTextProps) {
  const { handwriting } = usePalette();
  const { fontScale } = useWindowDimensions();
  const text = useRef<ViewInstance>(null);
  // A list around it measures its rows again with each change.
  const [isLong, setIsLong] = useLayoutState(false);
  const [isUnfolded, setIsUnfolded] = useLayoutState(() => unfolded.has(id));
  const line = lineHeight * fontScale;
  const isFolded = isLong && !isUnfolded;

  // Ahead of the first paint, on the phone too: nothing moves under the reader.
  useLayoutEffect(() => {
    const height = text.current?.offsetHeight ?? 0;
    // Half a line of room: the phone rounds every line up to whole pixels.
    const isLongNow = height > (WHOLE_LINES + 0.5) * line;
    if (isLongNow !== isLong) setIsLong(isLongNow);
  });

  return (
    <View>
      <ScrollView
        scrollEnabled={false}
        fadingEdgeLength={isFolded ? { start: 0, end: FADED_LINES * line } : 0}
        style={isFolded && { maxHeight: FOLDED_LINES * line }}
      >
        <View ref={text}>{children}</View>
      </ScrollView>
      {isFolded ? (
        <Pressable
          role="button"
          accessibilityHint="Показать текст целиком"
          hitSlop={14}
          onPress={() => {
            unfolded.add(id);
            setIsUnfolded(true);
          }}
        >
          <AppText variant="contentNameSmall" style={{ color: handwriting }}>
            ещё
          </AppText>
        </Pressable>
      ) : null}
    </View>
  );
}
