/*
 * Draws the row of actions under a post: like, comments and repost, then views and sharing at the
 * right edge. It keeps no state: the counts come from `post` and the presses go out through
 * callbacks, except sharing, which builds the address and calls `shareLink` here. Blocked
 * community access disables the like and removes the repost, while comments and sharing stay.
 */
import { Pressable, View } from 'react-native';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import type { Post } from '@/modules/posts/lib/post';
import { formatCompactCount } from '@/shared/lib/format-count';
import { isViewsCountShown } from '@/shared/lib/overview-format';
import { shareLink } from '@/shared/lib/share-link';
import { SITE_LINKS } from '@/shared/lib/site-links';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SPACE, TOUCH_TARGET } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CommentIcon } from '@/shared/ui/icons/comment-icon';
import { EyeIcon } from '@/shared/ui/icons/eye-icon';
import { HeartIcon } from '@/shared/ui/icons/heart-icon';
import { HeartSolidIcon } from '@/shared/ui/icons/heart-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { RepostIcon } from '@/shared/ui/icons/repost-icon';
import { ShareIcon } from '@/shared/ui/icons/share-icon';

const ICON_SIZE = 16;

/**
 * The kind goes along with the id: for id 42 and kind 'ecosystem' the address ends in
 * `/post/42?type=ecosystem`. Nothing is escaped here, so both values have to fit a URL as they
 * are.
 */
export const getPostShareUrl = ({ id, kind }: Pick<Post, 'id' | 'kind'>): string =>
  `${SITE_LINKS.cabinet}/post/${id}?type=${kind}`;

type PostActionsProps = {
  post: Post;
  /**
   * Picks the heart and its colour, while the number beside it is `post.likesCount`: whoever
   * passes the two has to keep them in step.
   */
  isLiked: boolean;
  isRepostDisabled: boolean;
  /**
   * Side padding of the row, and also how far the touch area of the share button reaches to the
   * right, so that it runs up to the edge of the row.
   */
  gutter?: number;
  onLike: () => void;
  onRepost: () => void;
  /** Absent where the discussion stands right below. */
  onOpenComments?: () => void;
};

/** What a reader can do with a post, and how many have done it. */
export function PostActions({
  post,
  isLiked,
  isRepostDisabled,
  gutter = CONTENT_GUTTER,
  onLike,
  onRepost,
  onOpenComments,
}: PostActionsProps) {
  const styles = useThemedStyles();
  const { isBlocked } = useCommunityAccess();

  return (
    <View style={[styles.row, { paddingHorizontal: gutter }]}>
      <PostAction
        icon={isLiked ? HeartSolidIcon : HeartIcon}
        count={post.likesCount}
        label="Нравится"
        isActive={isLiked}
        isDisabled={isBlocked}
        onPress={onLike}
      />
      <PostAction
        icon={CommentIcon}
        count={post.commentsCount}
        label="Комментарии"
        onPress={onOpenComments}
      />
      {isBlocked ? null : (
        <PostAction
          icon={RepostIcon}
          count={post.repostsCount}
          label={post.isReposted ? 'Убрать репост' : 'Репостнуть'}
          isActive={post.isReposted}
          isDisabled={isRepostDisabled}
          onPress={onRepost}
        />
      )}
      <View style={styles.end}>
        <PostViews count={post.viewsCount} />
        <Pressable
          role="button"
          aria-label="Поделиться"
          hitSlop={{ left: SPACE.lg, right: gutter }}
          onPress={() => shareLink(getPostShareUrl(post))}
          style={({ pressed }) => [styles.share, pressed && styles.pressed]}
        >
          <ShareIcon size={ICON_SIZE} color={styles.quiet.color} />
        </Pressable>
      </View>
    </View>
  );
}

type PostActionProps = {
  icon: IconView;
  count: number;
  label: string;
  isActive?: boolean;
  isDisabled?: boolean;
  /**
   * Left out, the button is disabled but keeps its look and its count, as the comments do where
   * the discussion is already on the screen.
   */
  onPress?: () => void;
};

/**
 * Draws one counted button. The label carries the exact count, while the text shows the compact
 * form, so a screen reader tells more than the eye sees. `isActive` sets the colour and the
 * selected state; a different icon or label for it is up to the caller.
 */
export function PostAction({
  icon: Icon,
  count,
  label,
  isActive = false,
  isDisabled = false,
  onPress,
}: PostActionProps) {
  const styles = useThemedStyles();
  // One colour for both the icon and the number, so the two can't drift apart.
  const { color } = isActive ? styles.active : styles.quiet;

  return (
    <Pressable
      role="button"
      aria-label={`${label}: ${count}`}
      aria-selected={isActive}
      disabled={isDisabled || !onPress}
      hitSlop={{ left: SPACE.sm, right: SPACE.sm }}
      onPress={onPress}
      style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    >
      <Icon size={ICON_SIZE} color={color} />
      <AppText variant="contentStatSmall" style={{ color }}>
        {formatCompactCount(count)}
      </AppText>
    </Pressable>
  );
}

/** How often a post was read, once that is worth telling. */
export function PostViews({ count }: { count: number }) {
  const styles = useThemedStyles();
  // Has to stay below the hook: a return above it would change the order of hooks once the count
  // becomes worth showing.
  if (!isViewsCountShown(count)) return null;

  return (
    <View accessible role="img" aria-label={`Просмотры: ${count}`} style={styles.views}>
      <EyeIcon size={ICON_SIZE} color={styles.faint.color} />
      <AppText variant="contentMeta" style={styles.faint}>
        {formatCompactCount(count)}
      </AppText>
    </View>
  );
}

/**
 * The least width of `action` leaves out the `hitSlop` on its two sides: with a touch target of 44
 * and a slop of 8 it would be 28, and 28 + 2 × 8 makes 44 again. Change the slop in `PostAction`
 * and this has to follow. `marginLeft: 'auto'` keeps `end` at the right edge, also when it wraps
 * onto a line of its own.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  // With large texts it takes two lines.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: SPACE.lg },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: TOUCH_TARGET,
    minWidth: TOUCH_TARGET - 2 * SPACE.sm,
  },
  end: { flexDirection: 'row', alignItems: 'center', gap: SPACE.lg, marginLeft: 'auto' },
  views: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  share: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  pressed: { opacity: 0.6 },
  active: { color: palette.handwriting },
  quiet: { color: palette.contentMuted },
  faint: { color: palette.contentFaint },
}));
