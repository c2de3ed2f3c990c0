/*
 * Joins the messages of one support chat, the composer and the actions sheet of a chosen message.
 * The navigator is built from the loaded messages and their pager, and serves the list as well as
 * the composer, which calls it when sending starts and when it has succeeded. Asking for actions
 * stores a message in `chosen` and so opens the sheet. Choosing to reply puts that message into
 * `replyTo`, which the composer quotes and later clears.
 */
import { useState } from 'react';

import { ChatThread } from '@/modules/messenger/components/chat-thread';
import { MessageActionsSheet } from '@/modules/messenger/components/message-actions-sheet';
import { SupportComposer } from '@/modules/messenger/components/support-composer';
import { SupportHoursNote } from '@/modules/messenger/components/support-hours-note';
import { SupportMessageItem } from '@/modules/messenger/components/support-message-item';
import type { RunMember } from '@/modules/messenger/lib/chat-time';
import { copyMessageText } from '@/modules/messenger/lib/copy-message-text';
import {
  describeReplySnippet,
  getVisibleText,
  parseKnowledgeArticle,
} from '@/modules/messenger/lib/message-text';
import { useOpenSupportFile } from '@/modules/messenger/lib/use-open-support-file';
import { useSupportThread } from '@/modules/messenger/lib/use-support-thread';
import { useThreadNavigator } from '@/modules/messenger/lib/use-thread-navigator';
import type { SupportMessage } from '@/shared/api/generated/endpoints/support/support';

/**
 * Tells the navigator who a message counts as coming from. The type is checked before the sender,
 * so moderator, system, moderator gives the keys support, system, support, and the outer two are
 * not neighbours of the same sender. Being outside the component, the function keeps its identity
 * between renders.
 */
function describeMessage({
  id,
  messageType,
  isFromModerator,
  createdAt,
}: SupportMessage): RunMember {
  const sender = isFromModerator ? 'support' : 'self';
  return { id, senderKey: messageType === 'system' ? 'system' : sender, createdAt };
}

type SupportThreadProps = { chatId: string; draft: string | undefined };

/** The messages of a support chat, and where the next one is written. */
export function SupportThread({ chatId, draft }: SupportThreadProps) {
  const thread = useSupportThread(chatId);
  // Data that has not arrived counts as no messages, so the navigator can be set up from the first
  // render.
  const messages = thread.data ?? [];
  const navigator = useThreadNavigator({ messages, describe: describeMessage, pager: thread });
  const { openFile, openingMessageId } = useOpenSupportFile();
  // Holds the whole message and not its id, so the quote keeps its content even if the list
  // changes meanwhile.
  const [replyTo, setReplyTo] = useState<SupportMessage | null>(null);
  // Separate from `replyTo`, because closing the sheet clears only this one and the reply has to
  // outlive it.
  const [chosen, setChosen] = useState<SupportMessage | null>(null);

  // `setChosen`, `jumpTo` and `openFile` are passed on as they are: an arrow function around them
  // would be new on each render and defeat the `memo` of `SupportMessageItem`. A message that
  // holds an article gives an empty `copyableText`, matching the bubble, which shows no text for
  // it either.
  return (
    <>
      <ChatThread
        navigator={navigator}
        thread={thread}
        errorFallback="Ошибка загрузки чата"
        emptyState={<SupportHoursNote />}
        renderMessage={({ item, isFirstInRun, isLastInRun }) => (
          <SupportMessageItem
            message={item}
            isFirstInRun={isFirstInRun}
            isLastInRun={isLastInRun}
            isHighlighted={item.id === navigator.highlightedId}
            openingFileId={openingMessageId}
            onOpenActions={setChosen}
            onJumpTo={navigator.jumpTo}
            onOpenFile={openFile}
          />
        )}
      />
      <SupportComposer
        chatId={chatId}
        linkedText={draft}
        replyTo={replyTo}
        onCancelReply={() => setReplyTo(null)}
        onSendStart={navigator.scrollToNewest}
        onSent={navigator.keepNewestInView}
      />
      {chosen ? (
        <MessageActionsSheet
          preview={describeReplySnippet(chosen)}
          copyableText={parseKnowledgeArticle(chosen.message) ? '' : getVisibleText(chosen)}
          onReply={() => setReplyTo(chosen)}
          onCopy={(text) => void copyMessageText(text)}
          onClose={() => setChosen(null)}
        />
      ) : null}
    </>
  );
}
