import { memo } from 'react';

import { ChatImage } from '@/modules/messenger/components/chat-image';
import { FileChip } from '@/modules/messenger/components/file-chip';
import { MessageBubble } from '@/modules/messenger/components/message-bubble';
import { PersonAvatar } from '@/modules/messenger/components/person-avatar';
import { ReactionBar } from '@/modules/messenger/components/reaction-bar';
import { ReplyQuote } from '@/modules/messenger/components/reply-quote';
import { formatClock } from '@/modules/messenger/lib/chat-time';
import {
  describeForumAuthor,
  describeForumQuote,
  isOwnForumMessage,
} from '@/modules/messenger/lib/forum-messages';
import {
  describeAttachment,
  describePicture,
  type ReactionChoice,
} from '@/modules/messenger/lib/message-parts';
import { getVisibleText, isEmojiOnly } from '@/modules/messenger/lib/message-text';
import { getPersonName } from '@/modules/messenger/lib/people';
import { groupReactions } from '@/modules/messenger/lib/reactions';
import type { ForumMessage } from '@/shared/api/generated/endpoints/chat/chat';
import { joinSentences } from '@/shared/lib/join-sentences';

type ForumMessageItemProps = {
  message: ForumMessage;
  myId: string | null;
  isFirstInRun: boolean;
  isLastInRun: boolean;
  isHighlighted: boolean;
  areReactionsBusy: boolean;
  onOpenActions: (message: ForumMessage) => void;
  onJumpTo: (messageId: string) => void;
  onToggleReaction: (message: ForumMessage, choice: ReactionChoice) => void;
  onOpenFile: (message: ForumMessage) => void;
  onFileLinkExpired: () => void;
  onOpenProfile: (slug: string) => void;
};

/** One message of a forum. Only those that changed are drawn again. */
export const ForumMessageItem = memo(function ForumMessageItem({
  message,
  myId,
  areReactionsBusy,
  onOpenActions,
  onJumpTo,
  onToggleReaction,
  onOpenFile,
  onFileLinkExpired,
  onOpenProfile,
  ...place
}: ForumMessageItemProps) {
  const { id, user, messageType, fileUrl = null, replyToMessage: parent, reactions = [] } = message;
  const isOwn = isOwnForumMessage(message, myId);
  const slug = user?.publicSlug?.trim();
  const text = getVisibleText(message);
  const time = formatClock(message.createdAt);
  const groups = groupReactions(reactions, myId);
  const spoken = joinSentences([describeAttachment(message), text, time]);

  return (
    <MessageBubble
      {...place}
      isOwn={isOwn}
      time={time}
      accessibilityLabel={`${describeForumAuthor(message, myId)}: ${spoken}`}
      author={!isOwn && place.isFirstInRun ? getPersonName(user) : undefined}
      hasAvatarSlot={!isOwn}
      avatar={<PersonAvatar person={user} size={32} />}
      onOpenAuthor={slug ? () => onOpenProfile(slug) : undefined}
      reply={
        parent ? (
          <ReplyQuote
            author={describeForumAuthor(parent, myId)}
            snippet={describeForumQuote(parent)}
            onPress={() => onJumpTo(parent.id)}
          />
        ) : null
      }
      media={
        messageType === 'image' ? (
          <ChatImage
            url={fileUrl}
            cacheKey={`forum-file-${id}`}
            description={describePicture(message)}
            isLoading={false}
            isUnavailable={!fileUrl}
            onLoadFailed={onFileLinkExpired}
          />
        ) : null
      }
      attachment={
        messageType === 'file' ? (
          <FileChip text={message.message} onPress={() => onOpenFile(message)} />
        ) : null
      }
      text={text}
      isEmojiOnly={isEmojiOnly(text)}
      footer={
        groups.length > 0 ? (
          <ReactionBar
            groups={groups}
            authors={{
              myId,
              nameOf: (userId) =>
                getPersonName(reactions.find((each) => each.userId === userId && each.user)?.user),
            }}
            isBusy={areReactionsBusy}
            onToggle={(group) => onToggleReaction(message, group)}
          />
        ) : null
      }
      onOpenActions={() => onOpenActions(message)}
    />
  );
});
