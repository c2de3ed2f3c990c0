/*
 * Shows the comments of one story in a panel, with a field to write, answer and delete. The data
 * and both commands come from the controller; the sheet itself keeps only the typed text, the id
 * of the comment being answered and the comment about to be deleted. Pressing a row sets the reply
 * target and focuses the field, sending passes the trimmed text with that target to the add
 * command, and deleting goes through a confirmation dialog first.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { CommentAction } from '@/modules/comments/components/comment-action';
import { CommentBanner } from '@/modules/comments/components/comment-banner';
import { CommentField } from '@/modules/comments/components/comment-field';
import { CommentFrame } from '@/modules/comments/components/comment-frame';
import { CommentsEmpty } from '@/modules/comments/components/comments-empty';
import { type CommentGuide, getCommentGuides } from '@/modules/comments/lib/comment-guides';
import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import type { StoryCommentRow } from '@/modules/stories/lib/story-comment-rows';
import {
  STORY_COMMENT_MAX_LENGTH,
  type StoryCommentsController,
} from '@/modules/stories/lib/use-story-discussion';
import { formatRelativeTime } from '@/shared/lib/format-relative-time';
import { useCurrentTime } from '@/shared/lib/use-current-time';
import { useRefusedDraft } from '@/shared/lib/use-refused-draft';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CommandDialog } from '@/shared/ui/command-dialog';
import { IconButton } from '@/shared/ui/icon-button';
import { CommentIcon } from '@/shared/ui/icons/comment-icon';
import { ReplySolidIcon } from '@/shared/ui/icons/reply-solid-icon';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { PANEL_GUTTER, PanelScrollView, PanelSheet } from '@/shared/ui/panel-sheet';
import { QueryView } from '@/shared/ui/query-view';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

/**
 * Passed to useCurrentTime. All rows get the same resulting time, so their ages are measured from
 * one moment.
 */
const CLOCK_MS = 30000;

type StoryCommentsSheetProps = {
  /**
   * Decides which story is discussed: the sheet never learns the story's id.
   */
  controller: StoryCommentsController;
  /** Whether it opens to write rather than to read. */
  isComposerFocused: boolean;
  /** For the author of the story. */
  canDeleteAnyComment?: boolean;
  /**
   * Takes away the field and the replies, but not deletion: readers keep the trash button on their
   * own comments.
   */
  isReadOnly?: boolean;
  onClose: () => void;
};

/** The discussion of any story, over the story. */
export function StoryCommentsSheet({
  controller: { comments, add, remove },
  isComposerFocused,
  canDeleteAnyComment = false,
  isReadOnly = false,
  onClose,
}: StoryCommentsSheetProps) {
  // Always visible while mounted, so the parent has to unmount the sheet once onClose is called.
  const transition = useOverlayTransition({ isVisible: true, onClose });
  const now = useCurrentTime(CLOCK_MS);
  const myId = useMyUserId();
  const [text, setText] = useState('');
  // Only the id is kept. The comment itself is looked up in the current list on each render, so
  // the banner and placeholder drop it as soon as it leaves the list.
  const [replyToId, setReplyToId] = useState<string | null>(null);
  // The comment whose deletion waits for confirmation; the dialog is there while this is set.
  const [doomed, setDoomed] = useState<StoryCommentRow | null>(null);
  const input = useRef<TextInputInstance>(null);
  // What is gone can't be answered any more.
  const replyTo = comments.data?.find(({ id }) => id === replyToId);

  // The target is set before the focus moves. Without a field there is nothing to focus, but
  // read-only rows get no reply handler anyway.
  const reply = ({ id }: StoryCommentRow) => {
    setReplyToId(id);
    input.current?.focus();
  };

  // Text and reply target make up one draft and come back together when a sending is refused. The
  // field counts as free only when both are empty, so a chosen target with no text yet is also
  // something to protect.
  const deliver = useRefusedDraft(`story-comment:${add.id}`, {
    draft: { text, replyToId },
    isFree: text === '' && replyToId === null,
    // Restores the id as it was. If that comment has gone since, the lookup above finds nothing
    // and the text is left as an ordinary comment.
    take: (refused) => {
      setText(refused.text);
      setReplyToId(refused.replyToId);
    },
  });

  // Takes the id from the comment that was found, not from replyToId. If the answered comment has
  // vanished, parentCommentId is null and the text goes out as a comment of its own.
  const written = { text: text.trim(), parentCommentId: replyTo?.id ?? null };

  // Works with the text and replyToId of the render in which it was pressed, which are the values
  // that were sent. When deliver gives a false result, neither is cleared here.
  const send = async () => {
    if (!(await deliver(() => add.run(written)))) return;
    // What was typed or chosen meanwhile stays.
    setText((typed) => (typed === text ? '' : typed));
    // The updaters compare the latest state with what was sent, so only an unchanged value is
    // cleared. If "hi" was sent and the field now says "hi there", the text stays; a target
    // switched from one comment to another during the wait stays as well.
    setReplyToId((latest) => (latest === replyToId ? null : latest));
  };

  // There are just two depths, 0 for a comment and 1 for a reply, however deep the answer: one
  // comment with two replies gives 0, 1, 1. Guides are computed for the whole list and matched by
  // position, so the rows must not be filtered or sorted between the two steps.
  const drawRows = (rows: StoryCommentRow[]) => {
    const guides = getCommentGuides(rows.map(({ isReply }) => (isReply ? 1 : 0)));
    return rows.map((comment, place) => (
      <StoryComment
        key={comment.id}
        comment={comment}
        guides={guides[place]!}
        now={now}
        onReply={isReadOnly ? undefined : () => reply(comment)}
        onDelete={
          canDeleteAnyComment || comment.authorId === myId ? () => setDoomed(comment) : undefined
        }
      />
    ));
  };

  return (
    <PanelSheet title="Комментарии" count={comments.data?.length} transition={transition}>
      <PanelScrollView
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.list}
      >
        <QueryView query={comments} errorMessage="Не удалось загрузить комментарии">
          {(rows) =>
            rows.length > 0 ? (
              drawRows(rows)
            ) : (
              <View style={styles.empty}>
                <CommentsEmpty />
              </View>
            )
          }
        </QueryView>
      </PanelScrollView>
      {isReadOnly ? null : (
        <CommentField
          value={text}
          placeholder={replyTo ? `Ответить ${replyTo.authorName}...` : 'Написать комментарий...'}
          maxLength={STORY_COMMENT_MAX_LENGTH}
          canSend={text.trim() !== '' && !add.isRunning}
          isSending={add.isRunning}
          isFocusedAtStart={isComposerFocused}
          inputRef={input}
          banner={
            replyTo ? (
              <CommentBanner
                icon={ReplySolidIcon}
                text={`Ответ для ${replyTo.authorName}`}
                cancelLabel="Отменить ответ"
                gutter={PANEL_GUTTER}
                onCancel={() => setReplyToId(null)}
              />
            ) : null
          }
          gutter={PANEL_GUTTER}
          onChangeText={(typed) => {
            // Here text is still the value before this change, so this runs when typing starts in
            // an empty field and not on every key.
            if (!text) add.forgetUnheard();
            setText(typed);
          }}
          onSend={() => void send()}
        />
      )}
      {doomed ? (
        <CommandDialog
          command={remove}
          variables={doomed.id}
          note="Удаление"
          title="Удалить комментарий?"
          text="Ответы на него тоже удалятся."
          confirmLabel="Удалить"
          confirmingLabel="Удаляем…"
          confirmVariant="softDanger"
          onClose={() => {
            // The command belongs to the controller and outlives the dialog, so it is reset before
            // the dialog goes and another comment can be chosen.
            remove.forget();
            setDoomed(null);
          }}
        />
      ) : null}
    </PanelSheet>
  );
}

type StoryCommentProps = {
  /**
   * The row as the list holds it, with the name of whoever it answers already worked out.
   */
  comment: StoryCommentRow;
  /**
   * Worked out from the whole list, so it fits the row only at its present place.
   */
  guides: CommentGuide;
  now: Date;
  /** Each of these is absent where the reader may not do it. */
  onReply?: () => void;
  /**
   * Independent of onReply: a read-only reader can still delete a comment of their own.
   */
  onDelete?: () => void;
};

/**
 * With onReply, both the row and the small button under the text answer the comment. Without it
 * the button is gone and the row gets no press handler.
 */
function StoryComment({ comment, guides, now, onReply, onDelete }: StoryCommentProps) {
  const colors = useThemedStyles();
  const { authorName, avatarKey, createdAt, replyToName, text } = comment;

  return (
    <CommentFrame
      guides={guides}
      gutter={PANEL_GUTTER}
      name={authorName}
      avatarKey={avatarKey}
      meta={formatRelativeTime(createdAt, now)}
      trailing={
        onDelete ? (
          <IconButton
            icon={TrashSolidIcon}
            size="compact"
            accessibilityLabel="Удалить"
            onPress={onDelete}
          />
        ) : null
      }
      onPress={onReply}
    >
      <AppText variant="contentBodySmall" style={colors.text}>
        {replyToName ? (
          <AppText variant="contentBodySmall" style={colors.replyTo}>{`${replyToName} `}</AppText>
        ) : null}
        {text}
      </AppText>
      {onReply ? (
        <CommentAction icon={CommentIcon} accessibilityLabel="Ответить" onPress={onReply} />
      ) : null}
    </CommentFrame>
  );
}

/**
 * Growing to the full height lets the empty state sit in the middle of the panel; minHeight keeps
 * room for it when the panel is low.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingBottom: SPACE.lg },
  empty: { flexGrow: 1, justifyContent: 'center', minHeight: 200 },
});

/**
 * Holds only the colours that depend on the palette.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  text: { color: palette.contentBody },
  replyTo: { color: palette.handwriting },
}));
