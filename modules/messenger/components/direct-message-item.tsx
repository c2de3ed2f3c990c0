import { memo } from 'react';

import { ChatImage } from '@/modules/messenger/components/chat-image';
import { FileChip } from '@/modules/messenger/components/file-chip';
import { MessageBubble } from '@/modules/messenger/components/message-bubble';
import { ReactionBar } from '@/modules/messenger/components/reaction-bar';
import { ReplyQuote } from '@/modules/messenger/components/reply-quote';
import { formatClock } from '@/modules/messenger/lib/chat-time';
import {
  describeAttachment,
  describePicture,
  type ReactionChoice,
} from '@/modules/messenger/lib/message-parts';
import {
  describeReplySnippet,
  getVisibleText,
  isEmojiOnly,
} from '@/modules/messenger/lib/message-text';
import { describeReplyAuthor, getPersonName } from '@/modules/messenger/lib/people';
import { groupReactions } from '@/modules/messenger/lib/reactions';
import type { ChatPerson, DirectMessage } from '@/shared/api/generated/endpoints/direct/direct';
import { joinSentences } from '@/shared/lib/join-sentences';

type DirectMessageItemProps = {
  message: DirectMessage;
  myId: string | null;
  peer: ChatPerson;
  isFirstInRun: boolean;
  isLastInRun: boolean;
  isHighlighted: boolean;
  areReactionsBusy: boolean;
  onOpenActions: (message: DirectMessage) => void;
  onJumpTo: (messageId: string) => void;
  onToggleReaction: (message: DirectMessage, choice: ReactionChoice) => void;
  onOpenFile: (message: DirectMessage) => void;
  onFileLinkExpired: () => void;
};

const READ_WORDS = { read: 'прочитано', sent: 'не прочитано' };

/** One message between two people. Only those that changed are drawn again. */
export const DirectMessageItem = memo(function DirectMessageItem({
  message,
  myId,
  peer,
  areReactionsBusy,
  onOpenActions,
  onJumpTo,
  onToggleReaction,
  onOpenFile,
  onFileLinkExpired,
  ...place
}: DirectMessageItemProps) {
  const { id, senderId, messageType, fileUrl = null, replyToMessage: parent } = message;
  const isOwn = senderId === myId;
  const readMark = isOwn ? (message.isRead ? 'read' : 'sent') : undefined;
  const text = getVisibleText(message);
  const time = formatClock(message.createdAt);
  const reactions = groupReactions(message.reactions ?? [], myId);
  const spoken = [describeAttachment(message), text, time, readMark && READ_WORDS[readMark]];

  return (
    <MessageBubble
      {...place}
      isOwn={isOwn}
      time={time}
      readMark={readMark}
      accessibilityLabel={`${isOwn ? 'Вы' : getPersonName(peer)}: ${joinSentences(spoken)}`}
      reply={
        parent ? (
          <ReplyQuote
            author={describeReplyAuthor(parent.senderId, { myId, peer })}
            snippet={describeReplySnippet(parent)}
            onPress={() => onJumpTo(parent.id)}
          />
        ) : null
      }
      media={
        messageType === 'image' ? (
          <ChatImage
            url={fileUrl}
            cacheKey={`direct-file-${id}`}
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
        reactions.length > 0 ? (
          <ReactionBar
            groups={reactions}
            authors={{ myId, nameOf: () => getPersonName(peer) }}
            isBusy={areReactionsBusy}
            onToggle={(group) => onToggleReaction(message, group)}
          />
        ) : null
      }
      onOpenActions={() => onOpenActions(message)}
    />
  );
});
