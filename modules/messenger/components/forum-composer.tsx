import { MessageComposer } from '@/modules/messenger/components/message-composer';
import { useEditForumMessage } from '@/modules/messenger/lib/forum-message-actions';
import { describeForumAuthor, isOwnForumMessage } from '@/modules/messenger/lib/forum-messages';
import { describeReplySnippet, getVisibleText } from '@/modules/messenger/lib/message-text';
import type { ComposerOptions } from '@/modules/messenger/lib/use-composer';
import {
  FORUM_FILE_MAX_BYTES,
  FORUM_FILE_TOO_LARGE_MESSAGE,
  useForumSend,
} from '@/modules/messenger/lib/use-forum-send';
import type { ForumMessage } from '@/shared/api/generated/endpoints/chat/chat';

const FIELD = {
  placeholder: 'Сообщение в форум',
  maxLength: 1000,
  fileLimit: { maxBytes: FORUM_FILE_MAX_BYTES, message: FORUM_FILE_TOO_LARGE_MESSAGE },
};

type ForumComposerProps = Pick<ComposerOptions, 'onCancelReply' | 'onSendStart' | 'onSent'> & {
  forumId: string;
  myId: string | null;
  replyTo: ForumMessage | null;
  editing: ForumMessage | null;
  onCancelEdit: () => void;
};

/** Writes a new message or, in a field of its own, changes one. */
export const ForumComposer = ({ editing, onCancelEdit, ...writing }: ForumComposerProps) =>
  editing ? (
    <EditComposer key={editing.id} message={editing} onCancel={onCancelEdit} />
  ) : (
    <NewMessageComposer {...writing} />
  );

function NewMessageComposer({
  forumId,
  myId,
  replyTo,
  ...events
}: Omit<ForumComposerProps, 'editing' | 'onCancelEdit'>) {
  const send = useForumSend(forumId);

  return (
    <MessageComposer
      {...FIELD}
      draftName={`forum-message:${forumId}`}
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

const ignore = () => undefined;

function EditComposer({ message, onCancel }: { message: ForumMessage; onCancel: () => void }) {
  const edit = useEditForumMessage();

  return (
    <MessageComposer
      {...FIELD}
      draftName={`forum-message-edit:${message.id}`}
      initialText={getVisibleText(message)}
      editing={{ snippet: describeReplySnippet(message), onCancel }}
      send={async ({ text }) => ({
        isTextSent: await edit({ messageId: message.id, text }),
        unsentAttachments: [],
      })}
      onCancelReply={ignore}
      onSendStart={ignore}
      onSent={ignore}
    />
  );
}
