/*
 * Fits a forum to the generic MemberThread, as the direct thread does for conversations, and adds
 * what forums have on top: profiles to open, a linked message to jump to, and changes to sent
 * messages. MemberThread keeps track of what is being replied to, edited or deleted; the rules and
 * the dialog for it come from here.
 */
import { DeleteMessageDialog } from '@/modules/messenger/components/delete-message-dialog';
import { ForumComposer } from '@/modules/messenger/components/forum-composer';
import { ForumMessageItem } from '@/modules/messenger/components/forum-message-item';
import { MemberThread } from '@/modules/messenger/components/member-thread';
import type { RunMember } from '@/modules/messenger/lib/chat-time';
import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import { useForumReactionToggle } from '@/modules/messenger/lib/forum-message-actions';
import { canEditForumMessage, isOwnForumMessage } from '@/modules/messenger/lib/forum-messages';
import { useForumThread } from '@/modules/messenger/lib/forum-queries';
import type { ReactionChoice } from '@/modules/messenger/lib/message-parts';
import { getProfileHref } from '@/modules/public-profile/lib/profile-href';
import type { ForumMessage } from '@/shared/api/generated/endpoints/chat/chat';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';

/**
 * Must stay the same function between renders, hence its place outside the component. Messages
 * without a user share one fallback key, so they count as coming from the same sender.
 */
const describeMessage = ({ id, user, createdAt }: ForumMessage): RunMember => ({
  id,
  senderKey: user?.id ?? '',
  createdAt,
});

type ForumThreadProps = { forumId: string; linkedMessageId: string | undefined };

/** The messages of a forum, and where the next one is written. One's own can be changed and deleted. */
export function ForumThread({ forumId, linkedMessageId }: ForumThreadProps) {
  const myId = useMyUserId();
  const thread = useForumThread(forumId);
  const { toggle, busyMessageIds } = useForumReactionToggle(myId);
  const openInTab = useOpenInTab();

  // The thread reports a message and a choice; the forum id that the toggle also takes is added
  // here.
  const react = ({ id: messageId }: ForumMessage, choice: ReactionChoice) =>
    toggle({ forumId, messageId, ...choice });

  // Gets a trimmed slug that isn't blank, since ForumMessageItem offers no press without one.
  const openProfile = (slug: string) => openInTab(getProfileHref(slug));

  return (
    <MemberThread
      thread={thread}
      myId={myId}
      describe={describeMessage}
      errorFallback="Ошибка загрузки форума"
      linkedMessageId={linkedMessageId}
      busyMessageIds={busyMessageIds}
      onToggleReaction={react}
      renderMessage={(props) => <ForumMessageItem {...props} onOpenProfile={openProfile} />}
      renderComposer={(writing) => <ForumComposer forumId={forumId} myId={myId} {...writing} />}
      changes={{
        // Editing has a rule of its own, while deleting asks just for ownership. A message may
        // therefore offer one without the other.
        canEdit: (message) => canEditForumMessage(message, myId),
        canDelete: (message) => isOwnForumMessage(message, myId),
        // The dialog is given the id alone, so it doesn't depend on the message still being in the
        // loaded list.
        renderDeletion: (messageId, onClose) => (
          <DeleteMessageDialog messageId={messageId} onClose={onClose} />
        ),
      }}
    />
  );
}
