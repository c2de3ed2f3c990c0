/*
 * Fills CommentFrame with a comment on a post: text, photo, like and reply. It works out what to
 * show from the comment and from which callbacks are given, and keeps no state, so presses go to
 * the owner. One onReply serves both the row and the reply button.
 */
import { Image } from 'expo-image';
import { Pressable, View } from 'react-native';

import { CommentAction } from '@/modules/comments/components/comment-action';
import { CommentFrame } from '@/modules/comments/components/comment-frame';
import type { CommentGuide } from '@/modules/comments/lib/comment-guides';
import type { PostComment } from '@/modules/comments/lib/comment-threads';
import { formatPostTime } from '@/modules/posts/lib/post-format';
import { getImageUrlForSize, type ImageRef } from '@/shared/api/image-url';
import { formatCompactCount } from '@/shared/lib/format-count';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { IconButton } from '@/shared/ui/icon-button';
import { CommentIcon } from '@/shared/ui/icons/comment-icon';
import { DotsVerticalIcon } from '@/shared/ui/icons/dots-vertical-icon';
import { HeartIcon } from '@/shared/ui/icons/heart-icon';
import { HeartSolidIcon } from '@/shared/ui/icons/heart-solid-icon';
import { RichText } from '@/shared/ui/rich-text';

/**
 * Both the size asked of getImageUrlForSize and the size drawn.
 */
const PHOTO_SIZE = 180;

export type PostCommentItemProps = {
  comment: PostComment;
  guides: CommentGuide;
  gutter: number;
  /**
   * Passed in rather than read from the clock here, so rows given the same value count from the
   * same moment.
   */
  now: Date;
  isHighlighted: boolean;
  /** Each of these is absent where the reader may not do it. */
  onReply?: () => void;
  /**
   * Without it the heart is disabled but stays, along with its count.
   */
  onLike?: () => void;
  onOpenActions?: () => void;
  onOpenAuthor?: () => void;
  /**
   * Gets the image reference itself, not the URL sized for the preview.
   */
  onOpenPhoto: (photo: ImageRef) => void;
  onMentionPress?: (handle: string) => void;
};

export function PostCommentItem({
  comment,
  guides,
  gutter,
  now,
  isHighlighted,
  onReply,
  onLike,
  onOpenActions,
  onOpenAuthor,
  onOpenPhoto,
  onMentionPress,
}: PostCommentItemProps) {
  const styles = useThemedStyles();
  const { author, text, imageUrl, isLiked, likesCount, isEdited } = comment;
  // Trimmed for the checks alone; RichText gets the text untrimmed.
  const words = text.trim();
  const lead = words.startsWith('@') ? null : comment.replyToName;
  const photo = getImageUrlForSize(imageUrl, PHOTO_SIZE);
  const time = formatPostTime(comment.createdAt, now);

  // A lead alone is enough to draw the text block, so a reply of just a photo still names whom it
  // answers. Zero likes show no number, though the accessibility label still says 0.
  return (
    <CommentFrame
      guides={guides}
      gutter={gutter}
      name={author.name}
      avatarKey={author.avatarKey}
      badge={author.badge}
      meta={isEdited ? `${time} · изменено` : time}
      isHighlighted={isHighlighted}
      trailing={
        onOpenActions ? (
          <IconButton
            icon={DotsVerticalIcon}
            size="compact"
            accessibilityLabel="Действия с комментарием"
            onPress={onOpenActions}
          />
        ) : null
      }
      onPress={onReply}
      onOpenAuthor={onOpenAuthor}
    >
      {words || lead ? (
        <RichText
          html={text}
          lead={lead}
          variant="contentBodySmall"
          look="content"
          keepsLineBreaks
          highlightsPlainText
          onMentionPress={onMentionPress}
        />
      ) : null}
      {photo && imageUrl ? (
        <Pressable
          role="button"
          aria-label="Фото в комментарии"
          onPress={() => onOpenPhoto(imageUrl)}
          style={styles.photo}
        >
          <Image source={photo} contentFit="cover" style={styles.picture} />
        </Pressable>
      ) : null}
      <View style={styles.actions}>
        <CommentAction
          icon={isLiked ? HeartSolidIcon : HeartIcon}
          accessibilityLabel={`Нравится: ${likesCount}`}
          text={likesCount > 0 ? formatCompactCount(likesCount) : undefined}
          isActive={isLiked}
          onPress={onLike}
        />
        {onReply ? (
          <CommentAction icon={CommentIcon} accessibilityLabel="Ответить" onPress={onReply} />
        ) : null}
      </View>
    </CommentFrame>
  );
}

/**
 * The actions are at least 40 high around icons of 16, so the negative margin takes back part of
 * the empty space above them.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  photo: { alignSelf: 'flex-start', marginTop: SPACE.xs },
  picture: {
    width: PHOTO_SIZE,
    height: PHOTO_SIZE,
    borderRadius: RADIUS.md,
    backgroundColor: palette.neutralFill,
  },
  actions: { flexDirection: 'row', gap: SPACE.lg, marginTop: -SPACE.xs },
}));
