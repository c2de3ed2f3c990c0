import { useEffect, useRef, useState } from 'react';

import { ChatThread } from '@/modules/messenger/components/chat-thread';
import { DeleteMessageDialog } from '@/modules/messenger/components/delete-message-dialog';
import { ForumComposer } from '@/modules/messenger/components/forum-composer';
import { ForumMessageItem } from '@/modules/messenger/components/forum-message-item';
import { MessageActionsSheet } from '@/modules/messenger/components/message-actions-sheet';
import { NoMessages } from '@/modules/messenger/components/no-messages';
import type { RunMember } from '@/modules/messenger/lib/chat-time';
import { copyMessageText } from '@/modules/messenger/lib/copy-message-text';
import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import { useForumReactionToggle } from '@/modules/messenger/lib/forum-message-actions';
import { canEditForumMessage, isOwnForumMessage } from '@/modules/messenger/lib/forum-messages';
import { useForumThread } from '@/modules/messenger/lib/forum-queries';
import { offerReactions, type ReactionChoice } from '@/modules/messenger/lib/message-parts';
import { describeReplySnippet, getVisibleText } from '@/modules/messenger/lib/message-text';
import { useMessageFiles } from '@/modules/messenger/lib/use-message-files';
import { useThreadNavigator } from '@/modules/messenger/lib/use-thread-navigator';
import { getProfileHref } from '@/modules/public-profile/lib/profile-href';
import type { ForumMessage } from '@/shared/api/generated/endpoints/chat/chat';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';

const describeMessage = ({ id, user, createdAt }: ForumMessage): RunMember => ({
  id,
  senderKey: user?.id ?? '',
  createdAt,
});

/** What the composer is at: a new message, the answer to one, or a change of the user's own. */
type Writing = { replyTo?: ForumMessage; editingId?: string };

type ForumThreadProps = { forumId: string; linkedMessageId: string | undefined };

/** The messages of a forum, and where the next one is written. */
export function ForumThread({ forumId, linkedMessageId }: ForumThreadProps) {
  const myId = useMyUserId();
  const thread = useForumThread(forumId);
  const messages = thread.data ?? [];
  const navigator = useThreadNavigator({ messages, describe: describeMessage, pager: thread });
  const { toggle, busyMessageIds } = useForumReactionToggle(myId);
  const { openFile, renewLinks } = useMessageFiles(thread.refetch);
  const openInTab = useOpenInTab();
  const [writing, setWriting] = useState<Writing>({});
  const [actionsId, setActionsId] = useState<string | null>(null);
  const [deletingId, setDeletingId] = useState<string | null>(null);
  const find = (id: string | null | undefined) => messages.find((message) => message.id === id);
  const chosen = find(actionsId);
  useLinkedMessage(linkedMessageId, thread.data !== undefined, navigator.jumpTo);

  const openActions = ({ id }: ForumMessage) => setActionsId(id);

  const react = ({ id: messageId }: ForumMessage, choice: ReactionChoice) =>
    toggle({ forumId, messageId, ...choice });

  const openProfile = (slug: string) => openInTab(getProfileHref(slug));

  return (
    <>
      <ChatThread
        navigator={navigator}
        thread={thread}
        errorFallback="Ошибка загрузки форума"
        emptyState={<NoMessages />}
        renderMessage={({ item, isFirstInRun, isLastInRun }) => (
          <ForumMessageItem
            message={item}
            myId={myId}
            isFirstInRun={isFirstInRun}
            isLastInRun={isLastInRun}
            isHighlighted={item.id === navigator.highlightedId}
            areReactionsBusy={busyMessageIds.has(item.id)}
            onOpenActions={openActions}
            onJumpTo={navigator.jumpTo}
            onToggleReaction={react}
            onOpenFile={openFile}
            onFileLinkExpired={renewLinks}
            onOpenProfile={openProfile}
          />
        )}
      />
      <ForumComposer
        forumId={forumId}
        myId={myId}
        replyTo={writing.replyTo ?? null}
        editing={find(writing.editingId) ?? null}
        onCancelReply={() => setWriting({})}
        onCancelEdit={() => setWriting({})}
        onSendStart={navigator.scrollToNewest}
        onSent={navigator.keepNewestInView}
      />
      {chosen ? (
        <MessageActionsSheet
          preview={describeReplySnippet(chosen)}
          copyableText={getVisibleText(chosen)}
          quickReactions={offerReactions(chosen.reactions, myId, (choice) => react(chosen, choice))}
          onReply={() => setWriting({ replyTo: chosen })}
          onCopy={(text) => void copyMessageText(text)}
          onEdit={
            canEditForumMessage(chosen, myId)
              ? () => setWriting({ editingId: chosen.id })
              : undefined
          }
          onDelete={isOwnForumMessage(chosen, myId) ? () => setDeletingId(chosen.id) : undefined}
          onClose={() => setActionsId(null)}
        />
      ) : null}
      {deletingId && !chosen ? (
        <DeleteMessageDialog messageId={deletingId} onClose={() => setDeletingId(null)} />
      ) : null}
    </>
  );
}

/** Leads to the message of a link, once, as soon as there are messages. */
function useLinkedMessage(
  messageId: string | undefined,
  hasLoaded: boolean,
  jumpTo: (messageId: string) => void,
): void {
  const shownId = useRef<string>(undefined);

  useEffect(() => {
    if (!hasLoaded || !messageId || shownId.current === messageId) return;
    shownId.current = messageId;
    jumpTo(messageId);
  }, [hasLoaded, messageId, jumpTo]);
}
