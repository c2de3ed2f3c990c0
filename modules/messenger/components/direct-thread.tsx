/*
 * Fits a direct conversation to the generic MemberThread by supplying the paged messages, the
 * reaction toggle and the ways to draw a message and the composer. MemberThread keeps the reply
 * state and hands it back through renderComposer. As no changes are passed, the messages here can
 * be neither edited nor deleted.
 */
import { DirectComposer } from '@/modules/messenger/components/direct-composer';
import { DirectMessageItem } from '@/modules/messenger/components/direct-message-item';
import { MemberThread } from '@/modules/messenger/components/member-thread';
import type { RunMember } from '@/modules/messenger/lib/chat-time';
import { useReactionToggle } from '@/modules/messenger/lib/direct-actions';
import { useDirectThread } from '@/modules/messenger/lib/direct-queries';
import type { ReactionChoice } from '@/modules/messenger/lib/message-parts';
import type { ChatPerson, DirectMessage } from '@/shared/api/generated/endpoints/direct/direct';

/**
 * Kept outside the component because MemberThread expects the same function at every call; one
 * made during rendering could differ each time.
 */
const describeMessage = ({ id, senderId, createdAt }: DirectMessage): RunMember => ({
  id,
  senderKey: senderId,
  createdAt,
});

type DirectThreadProps = { conversationId: string; myId: string | null; peer: ChatPerson };

/** The messages of a conversation, and where the next one is written. */
export function DirectThread({ conversationId, myId, peer }: DirectThreadProps) {
  const thread = useDirectThread(conversationId);
  const { toggle, busyMessageIds } = useReactionToggle(myId);

  // MemberThread knows nothing of conversations and reports just the message and the choice, so
  // the conversation id is added here.
  const react = ({ id: messageId }: DirectMessage, choice: ReactionChoice) =>
    toggle({ conversationId, messageId, ...choice });

  return (
    <MemberThread
      thread={thread}
      myId={myId}
      describe={describeMessage}
      errorFallback="Ошибка загрузки диалога"
      busyMessageIds={busyMessageIds}
      onToggleReaction={react}
      renderMessage={(props) => <DirectMessageItem {...props} peer={peer} />}
      renderComposer={({ replyTo, onCancelReply, onSendStart, onSent }) => (
        <DirectComposer
          conversationId={conversationId}
          myId={myId}
          peer={peer}
          replyTo={replyTo}
          onCancelReply={onCancelReply}
          onSendStart={onSendStart}
          onSent={onSent}
        />
      )}
    />
  );
}
