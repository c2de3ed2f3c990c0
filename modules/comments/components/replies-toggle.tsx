/*
 * Draws the row under a thread's comments that opens more replies or closes the thread. `kind`
 * alone picks the wording, colour, line and arrow, and the press goes to the caller, which holds
 * how many replies are open.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { CommentElbow } from '@/modules/comments/components/comment-lines';
import { COMMENT_COLUMN } from '@/modules/comments/lib/comment-column';
import type { RepliesToggleRow } from '@/modules/comments/lib/comment-threads';
import { type PluralForms, pluralRu } from '@/shared/lib/plural-ru';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ChevronDownIcon } from '@/shared/ui/icons/chevron-down-icon';

/**
 * Fixes the row's height, so that the elbow can end at half of it, 22, level with the centred
 * label.
 */
const HEIGHT = 44;
/**
 * Forms for 1, 2 and 5, in that order.
 */
const REPLIES: PluralForms = ['ответ', 'ответа', 'ответов'];

type RepliesToggleProps = Pick<RepliesToggleRow, 'kind' | 'count'> & {
  gutter: number;
  onPress: () => void;
};

/** Opens a thread further, or closes it. */
export function RepliesToggle({ kind, count, gutter, onPress }: RepliesToggleProps) {
  const { contentBody, contentMuted } = usePalette();
  // A hide row gets no elbow and a chevron turned by half. The guide line only runs down to a show
  // row, for which `toCommentRows` adds a level-1 entry while replies are hidden.
  const isHiding = kind === 'hide-replies';
  const color = isHiding ? contentMuted : contentBody;
  const replies = `${count}\u00A0${pluralRu(count, REPLIES)}`;
  const text = {
    'show-replies': replies,
    'show-more': `Показать ещё ${replies}`,
    'hide-replies': 'Скрыть',
  };

  return (
    <Pressable
      role="button"
      aria-expanded={isHiding}
      onPress={onPress}
      style={[styles.row, { marginHorizontal: gutter }]}
    >
      {({ pressed }) => (
        <>
          {isHiding ? null : (
            <CommentElbow from={0} x={COMMENT_COLUMN[0].bodyLeft} y={HEIGHT / 2} />
          )}
          <View style={[styles.label, pressed && styles.pressed]}>
            <AppText
              variant="calloutStrong"
              numberOfLines={1}
              ellipsizeMode="clip"
              style={{ color }}
            >
              {text[kind]}
            </AppText>
            <View style={isHiding && styles.turned}>
              <ChevronDownIcon size={12} color={color} />
            </View>
          </View>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { height: HEIGHT, justifyContent: 'center', paddingLeft: COMMENT_COLUMN[0].bodyLeft },
  label: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  pressed: { opacity: 0.6 },
  turned: { transform: [{ rotate: '180deg' }] },
});
