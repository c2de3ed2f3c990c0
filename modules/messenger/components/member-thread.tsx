/*
 * Joins a list of messages, a composer and the menu of a message into one thread, for any message
 * type that fits MemberMessage. The callers supply the data and the drawing; the state of
 * replying, editing, choosing and deleting lives here. A press on a message opens the sheet, whose
 * choices set that state, and the composer receives it on the next render. Messages are mostly
 * remembered by id and looked up again in the loaded list, so a refetch or a deletion shows at
 * once.
 */
import { type ReactElement, useEffect, useRef, useState } from 'react';

import { ChatThread } from '@/modules/messenger/components/chat-thread';
import type { MemberMessageProps } from '@/modules/messenger/components/member-bubble';
import { MessageActionsSheet } from '@/modules/messenger/components/message-actions-sheet';
import { NoMessages } from '@/modules/messenger/components/no-messages';
import type { RunMember } from '@/modules/messenger/lib/chat-time';
import { copyMessageText } from '@/modules/messenger/lib/copy-message-text';
import { offerReactions, type ReactionChoice } from '@/modules/messenger/lib/message-parts';
import { describeReplySnippet, getVisibleText } from '@/modules/messenger/lib/message-text';
import type { ComposerOptions } from '@/modules/messenger/lib/use-composer';
import { useMessageFiles } from '@/modules/messenger/lib/use-message-files';
import { useThreadNavigator } from '@/modules/messenger/lib/use-thread-navigator';
import type { MessageReaction } from '@/shared/api/generated/endpoints/direct/direct';
import type { PagedQuery } from '@/shared/api/use-paged-list';

type MemberMessage = {
  id: string;
  message: string;
  messageType: string;
  fileUrl?: string | null;
  reactions?: MessageReaction[];
};

/** What the composer is at, if not at a new message. */
type Writing<Message> = { replyTo?: Message; editingId?: string };

/**
 * What the composer is told. A reply and an edit exclude each other, so at most one of replyTo and
 * editingId is set.
 */
export type MemberWriting<Message> = Pick<
  ComposerOptions,
  'onCancelReply' | 'onSendStart' | 'onSent'
> & {
  replyTo: Message | null;
  /** Names the message that is being changed. */
  editingId: string | null;
  /** Null once it was deleted. */
  editing: Message | null;
  onCancelEdit: () => void;
};

type MemberThreadProps<Message> = {
  thread: PagedQuery<Message[]>;
  myId: string | null;
  /** The same function at every call. */
  describe: (message: Message) => RunMember;
  errorFallback: string;
  /** The message that a link leads to. */
  linkedMessageId?: string;
  busyMessageIds: ReadonlySet<string>;
  onToggleReaction: (message: Message, choice: ReactionChoice) => void;
  renderMessage: (props: MemberMessageProps<Message>) => ReactElement;
  renderComposer: (writing: MemberWriting<Message>) => ReactElement;
  /** Left out: messages stay as they were sent. */
  changes?: {
    /**
     * Asked while the actions sheet is open for a message; false leaves the item out of the menu.
     */
    canEdit: (message: Message) => boolean;
    canDelete: (message: Message) => boolean;
    /**
     * Whatever is rendered must call onClose, as nothing else here clears the id of the message to
     * delete.
     */
    renderDeletion: (messageId: string, onClose: () => void) => ReactElement;
  };
};

/** The messages of members to each other, and where the next one is written. */
export function MemberThread<Message extends MemberMessage>({
  thread,
  myId,
  describe,
  errorFallback,
  linkedMessageId,
  busyMessageIds,
  onToggleReaction,
  renderMessage,
  renderComposer,
  changes,
}: MemberThreadProps<Message>) {
  // Empty both before the first load and in a thread without messages. Where the difference
  // matters, as for the linked message, thread.data is checked instead.
  const messages = thread.data ?? [];
  const navigator = useThreadNavigator({ messages, describe, pager: thread });
  const { openFile, renewLinks } = useMessageFiles(thread.refetch);
  // Replaced as a whole and never merged, so starting a reply ends an edit and the other way
  // round. A reply keeps the message as it was when chosen; an edit keeps its id.
  const [writing, setWriting] = useState<Writing<Message>>({});
  // An id and not the message, so the open sheet follows changes to it, and goes away if the
  // message leaves the list.
  const [actionsId, setActionsId] = useState<string | null>(null);
  const [deletingId, setDeletingId] = useState<string | null>(null);
  // Finds nothing for null or undefined, since ids are strings. That is how an edited message
  // turns to null once deleted.
  const find = (id: string | null | undefined) => messages.find((message) => message.id === id);
  const chosen = find(actionsId);
  // Waits for the first load, because before it there is no message to jump to.
  useLinkedMessage(linkedMessageId, thread.data !== undefined, navigator.jumpTo);

  const openActions = ({ id }: Message) => setActionsId(id);
  const stopWriting = () => setWriting({});

  // Choosing deletion sets deletingId while the sheet may still be closing. The dialog waits for
  // chosen to be gone, so the two are never on screen together.
  return (
    <>
      <ChatThread
        navigator={navigator}
        thread={thread}
        errorFallback={errorFallback}
        emptyState={<NoMessages />}
        renderMessage={({ item, isFirstInRun, isLastInRun }) =>
          renderMessage({
            message: item,
            myId,
            isFirstInRun,
            isLastInRun,
            isHighlighted: item.id === navigator.highlightedId,
            areReactionsBusy: busyMessageIds.has(item.id),
            onOpenActions: openActions,
            onJumpTo: navigator.jumpTo,
            onToggleReaction,
            onOpenFile: openFile,
            onFileLinkExpired: renewLinks,
          })
        }
      />
      {renderComposer({
        replyTo: writing.replyTo ?? null,
        editingId: writing.editingId ?? null,
        editing: find(writing.editingId) ?? null,
        onCancelReply: stopWriting,
        onCancelEdit: stopWriting,
        onSendStart: navigator.scrollToNewest,
        onSent: navigator.keepNewestInView,
      })}
      {chosen ? (
        <MessageActionsSheet
          preview={describeReplySnippet(chosen)}
          copyableText={getVisibleText(chosen)}
          quickReactions={offerReactions(chosen.reactions, myId, (choice) =>
            onToggleReaction(chosen, choice),
          )}
          onReply={() => setWriting({ replyTo: chosen })}
          onCopy={(text) => void copyMessageText(text)}
          onEdit={changes?.canEdit(chosen) ? () => setWriting({ editingId: chosen.id }) : undefined}
          onDelete={changes?.canDelete(chosen) ? () => setDeletingId(chosen.id) : undefined}
          onClose={() => setActionsId(null)}
        />
      ) : null}
      {deletingId && !chosen
        ? changes?.renderDeletion(deletingId, () => setDeletingId(null))
        : null}
    </>
  );
}

/** Leads to the message of a link, once, as soon as there are messages. */
function useLinkedMessage(
  messageId: string | undefined,
  hasLoaded: boolean,
  jumpTo: (messageId: string) => void,
): void {
  // Holds the id last jumped to. A ref, because it has to outlast renders without causing one.
  const shownId = useRef<string>(undefined);

  useEffect(() => {
    // A new jumpTo or a repeated load runs the effect again, but the same id goes no further than
    // this. A link to another message has a different id and does jump.
    if (!hasLoaded || !messageId || shownId.current === messageId) return;
    // Noted before the jump, so that a render set off by jumping already finds it done.
    shownId.current = messageId;
    jumpTo(messageId);
  }, [hasLoaded, messageId, jumpTo]);
}
