/*
 * Switches between a composer for new messages and replies and another for changing a sent
 * message, each with a draft under its own name. ForumComposer picks one by the message being
 * edited and moves text between the drafts. An editingId without its message means that the
 * message is gone.
 */
import { useEffect } from 'react';

import type { MemberWriting } from '@/modules/messenger/components/member-thread';
import { MessageComposer } from '@/modules/messenger/components/message-composer';
import { useEditForumMessage } from '@/modules/messenger/lib/forum-message-actions';
import { describeForumAuthor, isOwnForumMessage } from '@/modules/messenger/lib/forum-messages';
import { describeReplySnippet, getVisibleText } from '@/modules/messenger/lib/message-text';
import { returnText } from '@/modules/messenger/lib/return-text';
import {
  FORUM_FILE_MAX_BYTES,
  FORUM_FILE_TOO_LARGE_MESSAGE,
  useForumSend,
} from '@/modules/messenger/lib/use-forum-send';
import type { ForumMessage } from '@/shared/api/generated/endpoints/chat/chat';
import { dropDraft, useSharedDraft } from '@/shared/lib/use-draft';

const FIELD = {
  placeholder: 'Сообщение в форум',
  maxLength: 1000,
  fileLimit: { maxBytes: FORUM_FILE_MAX_BYTES, message: FORUM_FILE_TOO_LARGE_MESSAGE },
};

const getDraftName = (forumId: string) => `forum-message:${forumId}`;
/**
 * With null this gives "forum-message-edit:null", a name no edit uses; it lets the draft hook
 * below run on renders without an edit.
 */
const getEditDraftName = (messageId: string | null) => `forum-message-edit:${messageId}`;

type ForumComposerProps = MemberWriting<ForumMessage> & { forumId: string; myId: string | null };

/** Writes a new message or, in a field of its own, changes one. */
export function ForumComposer({
  editing,
  editingId,
  onCancelEdit,
  ...writing
}: ForumComposerProps) {
  const { forumId } = writing;
  // The same name as the draft of EditComposer, so the typed text can still be reached here once
  // that composer is gone.
  const [changedText] = useSharedDraft(getEditDraftName(editingId), '');
  const isDeleted = editingId !== null && editing === null;

  // Starting an edit discards the unsent new message. This effect must stay above the next one: if
  // both run together, the drop comes first and can't wipe the text that is returned. A later
  // deletion leaves editingId as it is and doesn't run this again.
  useEffect(() => {
    if (editingId !== null) dropDraft(getDraftName(forumId));
  }, [forumId, editingId]);

  // Somebody deleted the message meanwhile: what was typed may still become one of its own.
  useEffect(() => {
    if (!isDeleted || !changedText) return;
    // Dropped before the text is handed over, so that a later run finds no changed text and
    // doesn't return it twice.
    dropDraft(getEditDraftName(editingId));
    returnText(getDraftName(forumId), changedText);
  }, [forumId, editingId, isDeleted, changedText]);

  // The key mounts a fresh composer when another message is chosen, so the state of one edit
  // doesn't carry over to the next.
  return editing ? (
    <EditComposer key={editing.id} forumId={forumId} message={editing} onCancel={onCancelEdit} />
  ) : (
    <NewMessageComposer {...writing} />
  );
}

function NewMessageComposer({
  forumId,
  myId,
  replyTo,
  ...events
}: Omit<ForumComposerProps, 'editing' | 'editingId' | 'onCancelEdit'>) {
  const send = useForumSend(forumId);

  return (
    <MessageComposer
      {...FIELD}
      draftName={getDraftName(forumId)}
      reply={
        replyTo && {
          author: describeForumAuthor(replyTo, myId),
          isOwnMessage: isOwnForumMessage(replyTo, myId),
          snippet: describeReplySnippet(replyTo),
        }
      }
      send={(message) => send({ ...message, replyToMessageId: replyTo?.id ?? null })}
      {...events}
    />
  );
}

/**
 * For an edit the reply and sending events lead nowhere. The thread thus isn't scrolled to the
 * newest message, as it is when a new one is sent.
 */
const ignore = () => undefined;

type EditComposerProps = { forumId: string; message: ForumMessage; onCancel: () => void };

function EditComposer({ forumId, message, onCancel }: EditComposerProps) {
  const edit = useEditForumMessage(forumId);
  const draftName = getEditDraftName(message.id);

  // Without the drop, the abandoned text would stay under the name of this message and could come
  // back at its next edit.
  const cancel = () => {
    dropDraft(draftName);
    onCancel();
  };

  // The result of send tells the composer what to keep: if the edit fails with a falsy result, the
  // whole text comes back as unsent. An edit takes just the text, so no attachments are ever
  // returned.
  return (
    <MessageComposer
      {...FIELD}
      draftName={draftName}
      initialText={getVisibleText(message)}
      editing={{ snippet: describeReplySnippet(message), onCancel: cancel }}
      send={async ({ text }) => ({
        unsentText: (await edit({ messageId: message.id, text })) ? '' : text,
        unsentAttachments: [],
      })}
      onCancelReply={ignore}
      onSendStart={ignore}
      onSent={ignore}
    />
  );
}
