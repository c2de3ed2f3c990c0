/*
 * Shows a post's comments as one flat list of rows with a composer below, and ties together the
 * feed, the open state of each thread and the draft. Loaded threads and `shownReplies` go through
 * `toCommentRows` at each render, so opening a thread only changes a number and the rows follow.
 * The draft lives in `writing`, which the caller owns; the reply action, the composer and the
 * own-comment menu act on it. Sending runs through `writing.deliver`, and the id that `create`
 * yields becomes the comment the list leads to.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { type ReactElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { CommentComposer } from '@/modules/comments/components/comment-composer';
import { CommentsEmpty } from '@/modules/comments/components/comments-empty';
import { OwnCommentMenu } from '@/modules/comments/components/own-comment-menu';
import { PostCommentItem } from '@/modules/comments/components/post-comment-item';
import { RepliesToggle } from '@/modules/comments/components/replies-toggle';
import {
  type DiscussionRow,
  findHiddenReply,
  type PostComment,
  type RepliesToggleRow,
  type ShownReplies,
  toCommentRows,
} from '@/modules/comments/lib/comment-threads';
import type { CommentWriting } from '@/modules/comments/lib/use-comment-writing';
import { COMMENT_MAX_LENGTH, usePostComments } from '@/modules/comments/lib/use-post-comments';
import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import type { Post } from '@/modules/posts/lib/post';
import { getPostQueryKey } from '@/modules/posts/lib/post-query';
import { getMentionedProfileHref, getProfileHref } from '@/modules/public-profile/lib/profile-href';
import { getImageVariantUrl } from '@/shared/api/image-url';
import { useCurrentTime } from '@/shared/lib/use-current-time';
import { SPACE } from '@/shared/theme/tokens';
import { ImageViewer } from '@/shared/ui/image-viewer';
import { PagedList } from '@/shared/ui/paged-list';
import { usePanelScroll } from '@/shared/ui/panel-sheet';
import { useRowSearch } from '@/shared/ui/use-row-search';

const CLOCK_MS = 30000;
/** How many replies a press opens. */
const REPLIES_STEP = 10;
/** Where a comment comes to stand that somebody is led to. */
const VIEW_POSITION = 0.3;
/** By then the keyboard has taken its place. */
const REPLY_SCROLL_MS = 350;
const PHOTO_WIDTH = 1600;

type PostDiscussionProps = {
  post: Post;
  writing: CommentWriting;
  /** The side inset of rows and composer. */
  gutter: number;
  /** Scrolls with the comments. */
  header?: ReactElement;
  /** A comment to lead to. */
  highlightCommentId?: string | null;
  /** Whether whatever holds the discussion has finished opening: nothing is drawn before. */
  isOpened?: boolean;
  /** Called before a profile opens. */
  onLeave?: () => void;
};

/** The comments of a post in their threads, and the field to write another. */
export function PostDiscussion({
  post,
  writing,
  gutter,
  header,
  highlightCommentId = null,
  isOpened = true,
  onLeave,
}: PostDiscussionProps) {
  const client = useQueryClient();
  const router = useRouter();
  const now = useCurrentTime(CLOCK_MS);
  const myId = useMyUserId();
  const { isBlocked } = useCommunityAccess();
  const { feed, create, edit, remove, toggleLike } = usePostComments(post);
  const panelScroll = usePanelScroll();

  // A thread absent from the map shows none of its replies, as `toCommentRows` reads a missing
  // count as 0.
  const [shownReplies, setShownReplies] = useState<ShownReplies>(new Map());
  const [chosen, setChosen] = useState<PostComment | null>(null);
  const [photoUrl, setPhotoUrl] = useState<string | null>(null);
  // Id of the last comment created here, copied from `create.result` during render; the comparison
  // there stops the update from repeating itself. Nothing sets it back to null, so once a comment
  // was written it goes before `highlightCommentId`.
  const [writtenId, setWrittenId] = useState<string | null>(null);
  const input = useRef<TextInputInstance>(null);
  const scroller = useRef<FlashListRef<DiscussionRow>>(null);

  const threads = feed.data ?? [];
  const rows = isOpened ? toCommentRows(threads, shownReplies) : [];
  // Builds a new Map, since React skips an update that hands back the same object, and starts from
  // `latest` so that two changes in one batch both count.
  const showReplies = (rootId: string, count: number) =>
    setShownReplies((latest) => new Map(latest).set(rootId, count));

  const { litKey, showRow } = useRowSearch({
    list: feed,
    keys: rows.map(({ key }) => key),
    scroller,
    viewPosition: VIEW_POSITION,
    // A reply in a closed thread has no row to scroll to, so its thread is opened far enough
    // first: the 15th reply needs 20 shown. False means that no loaded thread has it as a reply.
    reveal: (id) => {
      const hidden = findHiddenReply(threads, id, REPLIES_STEP);
      if (hidden) showReplies(hidden.rootId, hidden.shownCount);
      return hidden !== null;
    },
  });
  // Stays the one to lead to while the next one is on its way.
  if (create.result && create.result !== writtenId) setWrittenId(create.result);
  const soughtId = writtenId ?? highlightCommentId;
  // An effect event sees the latest render's `showRow` without being a dependency, so the effect
  // below runs when the target or `isOpened` changes, not at each redraw of the list.
  const seek = useEffectEvent(showRow);
  useEffect(() => {
    if (isOpened && soughtId !== null) seek(soughtId);
  }, [isOpened, soughtId]);

  const scrollToReplied = useEffectEvent((id: string) => {
    // The replied comment may have no row by now, for instance after its thread was closed; -1 is
    // no place to scroll to.
    const index = rows.findIndex(({ key }) => key === id);
    if (index < 0) return;
    void scroller.current?.scrollToIndex({ index, animated: true, viewPosition: VIEW_POSITION });
  });
  const { replyTo, edited } = writing;
  useEffect(() => {
    if (!replyTo) return undefined;
    const timer = setTimeout(scrollToReplied, REPLY_SCROLL_MS, replyTo.id);
    // Choosing another comment, cancelling the reply or unmounting within the delay drops the
    // pending scroll.
    return () => clearTimeout(timer);
  }, [replyTo]);

  const reply = (comment: PostComment) => {
    writing.reply(comment);
    input.current?.focus();
  };

  const { text, photo } = writing;
  const written = {
    text: text.trim(),
    parentCommentId: replyTo?.id ?? null,
    mediaKey: photo.stored?.key ?? null,
  };

  const type = (typed: string) => {
    // `text` is still the value before this change, so this runs when typing starts in an empty
    // field, not at each later keystroke.
    if (!text) create.forgetUnheard();
    writing.type(typed);
  };

  const send = async () => {
    const isSaved = await writing.deliver(() =>
      edited ? edit.run({ commentId: edited.id, text }) : create.run(written),
    );
    // After a failure the draft stays. This `writing` is the one from the press, so `finish` can
    // tell later typing: sent as "Hi" and since grown to "Hi there", the text is kept.
    if (isSaved) writing.finish();
  };

  const openProfile = (href: ReturnType<typeof getProfileHref>) => {
    onLeave?.();
    router.push(href);
  };

  // Both show rows add a step to the count, hiding sets it to 0. With 23 replies the count goes
  // 10, 20, 30; it may exceed the total, as `slice` in `toCommentRows` stops at the last reply.
  const toggleReplies = ({ kind, rootId }: RepliesToggleRow) =>
    showReplies(
      rootId,
      kind === 'hide-replies' ? 0 : (shownReplies.get(rootId) ?? 0) + REPLIES_STEP,
    );

  const drawComment = ({ comment, guides }: Extract<DiscussionRow, { kind: 'comment' }>) => {
    const { publicSlug } = comment.author;
    const isOwn = myId !== null && comment.author.id === myId;
    return (
      <PostCommentItem
        comment={comment}
        guides={guides}
        gutter={gutter}
        now={now}
        isHighlighted={comment.id === litKey}
        onOpenPhoto={(photo) => setPhotoUrl(getImageVariantUrl(photo, PHOTO_WIDTH))}
        {...(!isBlocked && {
          onReply: () => reply(comment),
          onLike: () => toggleLike(comment),
          onOpenActions: isOwn ? () => setChosen(comment) : undefined,
          onOpenAuthor: publicSlug ? () => openProfile(getProfileHref(publicSlug)) : undefined,
          onMentionPress: (handle: string) => openProfile(getMentionedProfileHref(handle)),
        })}
      />
    );
  };

  // Changing between a new comment and an edited one changes the composer's key, so React mounts a
  // fresh composer rather than carrying its local state over. The three kinds of toggle share one
  // item type, which keeps FlashList from recycling a comment's view for a toggle.
  return (
    <View style={styles.fill}>
      <PagedList
        // Without its rows it would ask for page after page.
        list={isOpened ? feed : { ...feed, isPending: true, hasNextPage: false }}
        rows={rows}
        getKey={({ key }) => key}
        getItemType={({ kind }) => (kind === 'comment' ? kind : 'toggle')}
        renderRow={(row) =>
          row.kind === 'comment' ? (
            drawComment(row)
          ) : (
            <RepliesToggle
              kind={row.kind}
              count={row.count}
              gutter={gutter}
              onPress={() => toggleReplies(row)}
            />
          )
        }
        header={header}
        waiting={null}
        empty={
          <View style={styles.empty}>
            <CommentsEmpty />
          </View>
        }
        errorMessage="Не удалось загрузить комментарии"
        onRefresh={() =>
          Promise.all([
            client.invalidateQueries({ queryKey: getPostQueryKey(post.id), exact: true }),
            feed.refetch(),
          ])
        }
        isAboveField={!isBlocked}
        scroller={scroller}
        {...panelScroll}
      />
      {isBlocked ? null : (
        <CommentComposer
          key={edited?.id ?? 'new'}
          writing={writing}
          maxLength={COMMENT_MAX_LENGTH[post.kind]}
          isSending={create.isRunning || edit.isRunning}
          inputRef={input}
          gutter={gutter}
          onChangeText={type}
          onSend={() => void send()}
        />
      )}
      {chosen ? (
        <OwnCommentMenu
          comment={chosen}
          deletion={remove}
          onEdit={() => writing.edit(chosen)}
          onDeleted={() => writing.forget(chosen)}
          onClose={() => setChosen(null)}
        />
      ) : null}
      {photoUrl ? (
        <ImageViewer
          uri={photoUrl}
          cacheKey={photoUrl}
          description="Фото в комментарии"
          onClose={() => setPhotoUrl(null)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  empty: { flexGrow: 1, paddingVertical: SPACE.xxl },
});
