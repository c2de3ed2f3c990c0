/*
 * Turns the route parameters into a forum chat with a header above its thread. The forum id is
 * checked before anything is loaded, and an id that fails leads to UnknownChat. The message id of
 * a link is passed down to the thread untouched.
 */
import { StyleSheet, View } from 'react-native';

import { CHAT_HEADER_AVATAR_SIZE, ChatHeader } from '@/modules/messenger/components/chat-header';
import { ForumAvatar } from '@/modules/messenger/components/forum-avatar';
import { ForumThread } from '@/modules/messenger/components/forum-thread';
import { UnknownChat } from '@/modules/messenger/components/unknown-chat';
import { isChatId } from '@/modules/messenger/lib/chat-id';
import { getForumTitle } from '@/modules/messenger/lib/forum-messages';
import { useForum } from '@/modules/messenger/lib/forum-queries';
import { useForumVisit } from '@/modules/messenger/lib/use-forum-visit';
import { useAddressParams } from '@/shared/navigation/use-address-params';

type ForumParams = {
  forumId: string;
  /** The message that a link leads to. */
  messageId?: string;
};

/**
 * The check has a component to itself because hooks can't be called conditionally: those of
 * ForumChat run just for an id that passed.
 */
export function ForumChatScreen() {
  const { forumId, messageId } = useAddressParams<ForumParams>();
  return isChatId(forumId) ? (
    <ForumChat forumId={forumId} messageId={messageId} />
  ) : (
    <UnknownChat />
  );
}

function ForumChat({ forumId, messageId }: ForumParams) {
  // May be undefined. The header then gets a null icon and no subtitle, while the thread is
  // mounted all the same, as it needs only the id.
  const forum = useForum(forumId);
  useForumVisit(forumId);

  return (
    <View style={styles.fill}>
      <ChatHeader
        avatar={<ForumAvatar icon={forum?.icon ?? null} size={CHAT_HEADER_AVATAR_SIZE} />}
        title={getForumTitle(forum)}
        subtitle={forum?.description?.trim()}
      />
      <ForumThread forumId={forumId} linkedMessageId={messageId} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
