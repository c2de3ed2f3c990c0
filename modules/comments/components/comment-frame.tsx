/*
 * Lays out one comment row: a highlight at the back, thread lines and avatar placed absolutely,
 * then a column with the header, the caller's body and a corner slot. The depth in guides picks
 * the column measures, and the same guides go to CommentLines, so lines and avatar agree on where
 * they meet. Presses on the row and on the author go out through separate callbacks.
 */
import { type ReactNode, useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { CommentLines } from '@/modules/comments/components/comment-lines';
import { COMMENT_BODY_TOP, COMMENT_COLUMN } from '@/modules/comments/lib/comment-column';
import type { CommentGuide } from '@/modules/comments/lib/comment-guides';
import type { ImageRef } from '@/shared/api/image-url';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { UserBadgeCode } from '@/shared/ui/parse-user-badge';
import { UserAvatar } from '@/shared/ui/user-avatar';
import { UserBadge } from '@/shared/ui/user-badge';

/**
 * Used only on the way out; lighting up has no animation.
 */
const HIGHLIGHT_FADE = { duration: 600, easing: Easing.out(Easing.cubic) };

type CommentFrameProps = {
  guides: CommentGuide;
  /** The side inset of the row. */
  gutter: number;
  name: string;
  avatarKey: ImageRef | null;
  badge?: UserBadgeCode | null;
  /** When it was written. */
  meta: string;
  isHighlighted?: boolean;
  /** Stands in the top right corner. */
  trailing?: ReactNode;
  children: ReactNode;
  /**
   * Without it the row itself does not respond, while the controls inside keep their own handlers.
   */
  onPress?: () => void;
  /**
   * Serves both the avatar and the name; without it the name also loses its link role.
   */
  onOpenAuthor?: () => void;
};

/** One comment of any discussion: its author, its place in the thread, and its body. */
export function CommentFrame({
  guides,
  gutter,
  name,
  avatarKey,
  badge,
  meta,
  isHighlighted = false,
  trailing,
  children,
  onPress,
  onOpenAuthor,
}: CommentFrameProps) {
  const styles = useThemedStyles();
  // The avatar is absolute and takes no room in the layout, so bodyLeft has to be wide enough to
  // keep the text clear of it.
  const { avatarLeft, avatarSize, avatarTop, bodyLeft } = COMMENT_COLUMN[guides.depth];

  // The gutter is padding of the outer Pressable, so the highlight, absolute inside it, covers the
  // row from edge to edge, while the inner View starts after the gutter and gives lines and avatar
  // their zero point.
  return (
    <Pressable
      // Its controls are reached one by one.
      accessible={false}
      tabIndex={-1}
      onPress={onPress}
      disabled={!onPress}
      style={({ pressed }) => [{ paddingHorizontal: gutter }, pressed && styles.pressed]}
    >
      <Highlight isShown={isHighlighted} />
      <View>
        <CommentLines {...guides} />
        <View aria-hidden style={[styles.avatar, { left: avatarLeft, top: avatarTop }]}>
          <Pressable
            tabIndex={-1}
            disabled={!onOpenAuthor}
            hitSlop={SPACE.sm}
            onPress={onOpenAuthor}
          >
            <UserAvatar name={name} imageKey={avatarKey} size={avatarSize} />
          </Pressable>
        </View>
        <View style={[styles.content, { paddingLeft: bodyLeft }]}>
          <View style={styles.body}>
            <View style={styles.header}>
              <AppText
                variant="contentMeta"
                numberOfLines={1}
                role={onOpenAuthor && 'link'}
                onPress={onOpenAuthor}
                style={styles.name}
              >
                {name}
              </AppText>
              <UserBadge badge={badge} size={14} />
              <AppText variant="contentMeta" numberOfLines={1} style={styles.meta}>
                {`· ${meta}`}
              </AppText>
            </View>
            {children}
          </View>
          {trailing ? <View style={styles.trailing}>{trailing}</View> : null}
        </View>
      </View>
    </Pressable>
  );
}

/** Lights up at once, and fades. */
function Highlight({ isShown }: { isShown: boolean }) {
  const styles = useThemedStyles();
  const opacity = useSharedValue(0);
  // Jumps to 1 when isShown turns true and stays there; the 600 ms fade starts when isShown turns
  // false. A row mounted unlit animates from 0 to 0, which shows nothing.
  useEffect(() => {
    opacity.set(isShown ? 1 : withTiming(0, HIGHLIGHT_FADE));
  }, [isShown, opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[styles.highlight, fade]} />;
}

/**
 * The body takes whatever width the trailing slot leaves, which keeps that slot at the right.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  pressed: { backgroundColor: palette.neutralFill },
  highlight: {
    ...StyleSheet.absoluteFill,
    backgroundColor: palette.accentSoft,
    pointerEvents: 'none',
  },
  avatar: { position: 'absolute' },
  content: { flexDirection: 'row', alignItems: 'flex-start', paddingTop: COMMENT_BODY_TOP },
  body: { flex: 1, gap: 3 },
  header: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  name: { flexShrink: 1, color: palette.textSecondary },
  // A long name gives way first.
  meta: { flexShrink: 0, maxWidth: '75%', color: palette.contentMuted },
  // Into the corner of the row.
  trailing: { marginTop: -COMMENT_BODY_TOP, marginRight: -COMMENT_BODY_TOP },
}));
