/*
 * Turns a direct conversation into the texts that ConversationRow shows. The peer is found by
 * comparing with the user's own id, and gives the name and the avatar. The same name, preview and
 * time go to the eye and to the screen reader, which also hears what the crossed-out bell and the
 * badge show.
 */
import {
  CONVERSATION_AVATAR_SIZE,
  ConversationRow,
} from '@/modules/messenger/components/conversation-row';
import { PersonAvatar } from '@/modules/messenger/components/person-avatar';
import { formatListTime } from '@/modules/messenger/lib/chat-time';
import { describeLastMessage } from '@/modules/messenger/lib/message-text';
import { getOwnPreviewPrefix, getPeer, getPersonName } from '@/modules/messenger/lib/people';
import { describeUnread } from '@/modules/messenger/lib/unread-label';
import type { DirectConversation } from '@/shared/api/generated/endpoints/direct/direct';
import { joinSentences } from '@/shared/lib/join-sentences';
import { BellSlashSolidIcon } from '@/shared/ui/icons/bell-slash-solid-icon';

type DirectConversationRowProps = {
  conversation: DirectConversation;
  myId: string | null;
  today: Date;
  onPress: (conversation: DirectConversation) => void;
};

export function DirectConversationRow({
  conversation,
  myId,
  today,
  onPress,
}: DirectConversationRowProps) {
  // The default covers a missing count, so the badge and the spoken text both get a number.
  const { lastMessage, lastMessageAt, createdAt, unreadCount = 0 } = conversation;
  const peer = getPeer(conversation, myId);
  const name = getPersonName(peer);
  const preview = getOwnPreviewPrefix(conversation, myId) + describeLastMessage(lastMessage);
  // A conversation without messages has no time of a last one and shows when it was created. Today
  // is passed in, so all rows of a list are dated against the same day.
  const time = formatListTime(lastMessageAt ?? createdAt, today);
  const isMuted = !conversation.notificationsEnabled;

  return (
    <ConversationRow
      avatar={<PersonAvatar person={peer} size={CONVERSATION_AVATAR_SIZE} />}
      title={name}
      titleIcon={isMuted ? BellSlashSolidIcon : undefined}
      time={time}
      preview={preview}
      unreadCount={unreadCount}
      accessibilityLabel={joinSentences([
        name,
        isMuted ? 'Уведомления диалога отключены' : null,
        preview,
        time,
        describeUnread(unreadCount),
      ])}
      onPress={() => onPress(conversation)}
    />
  );
}
