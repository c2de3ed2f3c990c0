import { useState } from 'react';

import { ChatThread } from '@/modules/messenger/components/chat-thread';
import { DirectComposer } from '@/modules/messenger/components/direct-composer';
import { DirectMessageItem } from '@/modules/messenger/components/direct-message-item';
import { MessageActionsSheet } from '@/modules/messenger/components/message-actions-sheet';
import { NoMessages } from '@/modules/messenger/components/no-messages';
import type { RunMember } from '@/modules/messenger/lib/chat-time';
import { copyMessageText } from '@/modules/messenger/lib/copy-message-text';
import { useReactionToggle } from '@/modules/messenger/lib/direct-actions';
import { useDirectThread } from '@/modules/messenger/lib/direct-queries';
import { offerReactions, type ReactionChoice } from '@/modules/messenger/lib/message-parts';
import { describeReplySnippet, getVisibleText } from '@/modules/messenger/lib/message-text';
import { useMessageFiles } from '@/modules/messenger/lib/use-message-files';
import { useThreadNavigator } from '@/modules/messenger/lib/use-thread-navigator';
import type { ChatPerson, DirectMessage } from '@/shared/api/generated/endpoints/direct/direct';

const describeMessage = ({ id, senderId, createdAt }: DirectMessage): RunMember => ({
  id,
  senderKey: senderId,
  createdAt,
});

type DirectThreadProps = { conversationId: string; myId: string | null; peer: ChatPerson };

/** The messages of a conversation, and where the next one is written. */
export function DirectThread({ conversationId, myId, peer }: DirectThreadProps) {
  const thread = useDirectThread(conversationId);
  const messages = thread.data ?? [];
  const navigator = useThreadNavigator({ messages, describe: describeMessage, pager: thread });
  const { toggle, busyMessageIds } = useReactionToggle(myId);
  const { openFile, renewLinks } = useMessageFiles(thread.refetch);
  const [replyTo, setReplyTo] = useState<DirectMessage | null>(null);
  const [actionsId, setActionsId] = useState<string | null>(null);
  const chosen = messages.find(({ id }) => id === actionsId);

  const openActions = ({ id }: DirectMessage) => setActionsId(id);

  const react = ({ id: messageId }: DirectMessage, choice: ReactionChoice) =>
    toggle({ conversationId, messageId, ...choice });

  return (
    <>
      <ChatThread
        navigator={navigator}
        thread={thread}
        errorFallback="Ошибка загрузки диалога"
        emptyState={<NoMessages />}
        renderMessage={({ item, isFirstInRun, isLastInRun }) => (
          <DirectMessageItem
            message={item}
            myId={myId}
            peer={peer}
            isFirstInRun={isFirstInRun}
            isLastInRun={isLastInRun}
            isHighlighted={item.id === navigator.highlightedId}
            areReactionsBusy={busyMessageIds.has(item.id)}
            onOpenActions={openActions}
            onJumpTo={navigator.jumpTo}
            onToggleReaction={react}
            onOpenFile={openFile}
            onFileLinkExpired={renewLinks}
          />
        )}
      />
      <DirectComposer
        conversationId={conversationId}
        myId={myId}
        peer={peer}
        replyTo={replyTo}
        onCancelReply={() => setReplyTo(null)}
        onSendStart={navigator.scrollToNewest}
        onSent={navigator.keepNewestInView}
      />
      {chosen ? (
        <MessageActionsSheet
          preview={describeReplySnippet(chosen)}
          copyableText={getVisibleText(chosen)}
          quickReactions={offerReactions(chosen.reactions, myId, (choice) => react(chosen, choice))}
          onReply={() => setReplyTo(chosen)}
          onCopy={(text) => void copyMessageText(text)}
          onClose={() => setActionsId(null)}
        />
      ) : null}
    </>
  );
}
