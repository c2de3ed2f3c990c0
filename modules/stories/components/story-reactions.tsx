/*
 * Lays out the row under a story: a reply field look-alike, the like and the comments with their
 * counts, then whatever the caller adds. It holds no state of its own and only reports presses, so
 * the like and the numbers change when the caller passes new ones. The like and comments buttons
 * share one component, which can also be used outside the row.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { StoryLike } from '@/modules/stories/lib/use-story-like-toggle';
import { formatCompactCount } from '@/shared/lib/format-count';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { ICON, RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CommentIcon } from '@/shared/ui/icons/comment-icon';
import { HeartIcon } from '@/shared/ui/icons/heart-icon';
import { HeartSolidIcon } from '@/shared/ui/icons/heart-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';

/**
 * Shared by the reply button and, as a minimum, by the reactions, so they line up and are equally
 * easy to hit.
 */
const REPLY_HEIGHT = 44;

type StoryReactionsProps = {
  /**
   * Supplies both the state of the heart and the number next to it.
   */
  like: StoryLike;
  commentsCount: number;
  /** The reader may neither answer nor like. */
  isReadOnly?: boolean;
  /**
   * Not called in read-only mode, where the like button is disabled.
   */
  onLike: () => void;
  /** `isWriting` asks for the field rather than the list. */
  onOpenComments: (isWriting: boolean) => void;
  /**
   * Comes last in the row, after the comments.
   */
  children?: ReactNode;
};

/** What a reader can do with a story, and how many have done it. */
export function StoryReactions({
  like: { isLiked, likesCount },
  commentsCount,
  isReadOnly = false,
  onLike,
  onOpenComments,
  children,
}: StoryReactionsProps) {
  const styles = useThemedStyles();

  // In read-only mode an empty view takes the place of the reply button and keeps the counters at
  // the right edge. The comments button stays enabled, since reading is still allowed.
  return (
    <View style={styles.row}>
      {isReadOnly ? (
        <View style={styles.rest} />
      ) : (
        <Pressable
          role="button"
          onPress={() => onOpenComments(true)}
          style={({ pressed }) => [styles.rest, styles.reply, pressed && styles.pressedReply]}
        >
          <AppText variant="callout" tone="tertiary" numberOfLines={1}>
            Ответить…
          </AppText>
        </Pressable>
      )}
      <StoryReaction
        icon={isLiked ? HeartSolidIcon : HeartIcon}
        label={isLiked ? 'Убрать лайк' : 'Поставить лайк'}
        count={likesCount}
        isActive={isLiked}
        isDisabled={isReadOnly}
        onPress={onLike}
      />
      <StoryReaction
        icon={CommentIcon}
        label="Комментарии"
        count={commentsCount}
        onPress={() => onOpenComments(false)}
      />
      {children}
    </View>
  );
}

type StoryReactionProps = {
  icon: IconView;
  label: string;
  count: number;
  /**
   * Left undefined for a button that has no on and off state, such as the comments; it then gets
   * the quiet colour and no selected state.
   */
  isActive?: boolean;
  /**
   * Blocks the press and dims the button, while the count stays readable.
   */
  isDisabled?: boolean;
  onPress: () => void;
};

/**
 * The spoken label joins the action and the full count, whereas the visible number is shortened by
 * formatCompactCount.
 */
export function StoryReaction({
  icon: Icon,
  label,
  count,
  isActive,
  isDisabled = false,
  onPress,
}: StoryReactionProps) {
  const styles = useThemedStyles();
  // The colour is taken out of the style because the icon needs it as a prop; the count uses the
  // same one.
  const { color } = isActive ? styles.active : styles.quiet;

  return (
    <Pressable
      role="button"
      aria-label={`${label}: ${count}`}
      aria-selected={isActive}
      disabled={isDisabled}
      hitSlop={SPACE.sm}
      onPress={onPress}
      style={({ pressed }) => [
        styles.reaction,
        pressed && styles.pressed,
        isDisabled && styles.disabled,
      ]}
    >
      <Icon size={ICON.size} color={color} />
      <AppText variant="calloutStrong" style={{ color }}>
        {formatCompactCount(count)}
      </AppText>
    </Pressable>
  );
}

/**
 * The row itself takes no touches, so a press between its controls reaches what lies beneath, such
 * as the area that switches stories.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.lg, pointerEvents: 'box-none' },
  rest: { flex: 1, pointerEvents: 'auto' },
  reply: {
    height: REPLY_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: RADIUS.md,
    borderColor: palette.textTertiary,
  },
  pressedReply: { backgroundColor: palette.neutralFill },
  reaction: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs, minHeight: REPLY_HEIGHT },
  pressed: { opacity: 0.6 },
  disabled: { opacity: palette.disabledOpacity },
  active: { color: palette.accent },
  quiet: { color: palette.textPrimary },
}));
