/*
 * Sets up the general composer for a direct conversation: its draft name, its limits, the quoted
 * message and the way of sending. The message being answered is used twice, as a described preview
 * for the banner and as an id added to what is sent.
 */
import { MessageComposer } from '@/modules/messenger/components/message-composer';
import { describeReplySnippet } from '@/modules/messenger/lib/message-text';
import { describeReplyAuthor } from '@/modules/messenger/lib/people';
import type { ComposerOptions } from '@/modules/messenger/lib/use-composer';
import {
  DIRECT_FILE_MAX_BYTES,
  DIRECT_FILE_TOO_LARGE_MESSAGE,
  useDirectSend,
} from '@/modules/messenger/lib/use-direct-send';
import type { ChatPerson, DirectMessage } from '@/shared/api/generated/endpoints/direct/direct';

/**
 * Kept outside the component, so each render passes the same object.
 */
const FILE_LIMIT = { maxBytes: DIRECT_FILE_MAX_BYTES, message: DIRECT_FILE_TOO_LARGE_MESSAGE };

type DirectComposerProps = Pick<ComposerOptions, 'onCancelReply' | 'onSendStart' | 'onSent'> & {
  conversationId: string;
  myId: string | null;
  peer: ChatPerson;
  replyTo: DirectMessage | null;
};

export function DirectComposer({
  conversationId,
  myId,
  peer,
  replyTo,
  ...events
}: DirectComposerProps) {
  const send = useDirectSend(conversationId);

  // The conversation's id is part of the draft name, which keeps the drafts of different chats
  // apart: id "a1" gives "direct-message:a1". The reply id is written after the spread message, so
  // it wins over a field of the same name, and it is null when nothing is being answered.
  return (
    <MessageComposer
      draftName={`direct-message:${conversationId}`}
      placeholder="Сообщение"
      maxLength={5000}
      fileLimit={FILE_LIMIT}
      reply={
        replyTo && {
          author: describeReplyAuthor(replyTo.senderId, { myId, peer }),
          isOwnMessage: replyTo.senderId === myId,
          snippet: describeReplySnippet(replyTo),
        }
      }
      send={(message) => send({ ...message, replyToMessageId: replyTo?.id ?? null })}
      {...events}
    />
  );
}
