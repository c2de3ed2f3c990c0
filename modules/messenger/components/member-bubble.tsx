/*
 * Draws a message of either kind, direct or forum, by turning its fields into the slots of
 * MessageBubble. The message type decides on a picture or a file chip, while text and reactions
 * are worked out independently of it. What differs between the two kinds, such as names, avatar
 * and quote, is prepared by the caller and passed through. The same pieces are also joined into
 * one label for screen readers.
 */
import type { ComponentProps } from 'react';

import { ChatImage } from '@/modules/messenger/components/chat-image';
import { FileChip } from '@/modules/messenger/components/file-chip';
import { MessageBubble } from '@/modules/messenger/components/message-bubble';
import { ReactionBar } from '@/modules/messenger/components/reaction-bar';
import { formatClock } from '@/modules/messenger/lib/chat-time';
import {
  describeAttachment,
  describePicture,
  type ReactionChoice,
} from '@/modules/messenger/lib/message-parts';
import { getVisibleText, isEmojiOnly } from '@/modules/messenger/lib/message-text';
import { groupReactions } from '@/modules/messenger/lib/reactions';
import type { MessageReaction } from '@/shared/api/generated/endpoints/direct/direct';
import { joinSentences } from '@/shared/lib/join-sentences';

/**
 * The least a message must offer to be drawn here. The component is generic over it, so handlers
 * get back the caller's full message type.
 */
type MemberMessage = {
  id: string;
  message: string;
  messageType: string;
  createdAt: string;
  fileUrl?: string | null;
  reactions?: MessageReaction[];
};

/** What a thread hands to each of its messages. */
export type MemberMessageProps<Message> = {
  message: Message;
  myId: string | null;
  isFirstInRun: boolean;
  isLastInRun: boolean;
  isHighlighted: boolean;
  /**
   * True while the id of this message is in the thread's set of busy ones.
   */
  areReactionsBusy: boolean;
  onOpenActions: (message: Message) => void;
  onJumpTo: (messageId: string) => void;
  onToggleReaction: (message: Message, choice: ReactionChoice) => void;
  onOpenFile: (message: Message) => void;
  /**
   * Takes no message, unlike onOpenFile: the thread renews its links through its own refetch, not
   * one by one.
   */
  onFileLinkExpired: () => void;
};

/**
 * onJumpTo is left out because just the quote uses it, and the quote arrives here already built.
 */
type MemberBubbleProps<Message> = Omit<MemberMessageProps<Message>, 'onJumpTo'> &
  Pick<
    ComponentProps<typeof MessageBubble>,
    'isOwn' | 'readMark' | 'author' | 'hasAvatarSlot' | 'avatar' | 'onOpenAuthor' | 'reply'
  > & {
    /** Who wrote it, for screen readers. */
    speaker: string;
    /** Keeps the picture under one name while its address changes. */
    pictureKey: string;
    /**
     * Resolves the user ids in the reactions to names, for the reaction bar.
     */
    nameOf: (userId: string) => string;
  };

/**
 * Looked up by the read mark. Messages without a mark, such as those of the other person, say
 * nothing about being read.
 */
const READ_WORDS = { read: 'прочитано', sent: 'не прочитано' };

/** What a member wrote to another one or to a forum: text, picture or file, and reactions. */
export function MemberBubble<Message extends MemberMessage>({
  message,
  myId,
  speaker,
  pictureKey,
  nameOf,
  areReactionsBusy,
  onOpenActions,
  onToggleReaction,
  onOpenFile,
  onFileLinkExpired,
  ...bubble
}: MemberBubbleProps<Message>) {
  // A missing address becomes null, and a picture without one is shown as unavailable instead of
  // loading.
  const { messageType, fileUrl = null } = message;
  // Read here for the label but left in bubble, since MessageBubble needs it too.
  const { readMark } = bubble;
  const text = getVisibleText(message);
  const time = formatClock(message.createdAt);
  const reactions = groupReactions(message.reactions ?? [], myId);
  // The order is that of speaking: attachment, text, time, read state. Parts may be missing;
  // without a read mark the last one is undefined, and joinSentences receives the gap.
  const spoken = [describeAttachment(message), text, time, readMark && READ_WORDS[readMark]];

  // A type of "image" fills media, "file" fills attachment, and another type leaves both null. The
  // chip gets the raw message and not the visible text, because it takes the file name from it.
  return (
    <MessageBubble
      {...bubble}
      time={time}
      accessibilityLabel={`${speaker}: ${joinSentences(spoken)}`}
      media={
        messageType === 'image' ? (
          <ChatImage
            url={fileUrl}
            cacheKey={pictureKey}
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
            authors={{ myId, nameOf }}
            isBusy={areReactionsBusy}
            onToggle={(group) => onToggleReaction(message, group)}
          />
        ) : null
      }
      onOpenActions={() => onOpenActions(message)}
    />
  );
}
