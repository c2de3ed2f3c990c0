/*
 * Shows one support ticket, chosen by the `chatId` in the address, with a header, its messages, a
 * menu and a dialog for renaming. The thread needs only the id, so it is rendered without waiting
 * for the list of chats. The title, the menu and the dialog need the chat's record, which is
 * looked up in that list. Two flags decide which of the menu and the dialog is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CHAT_HEADER_AVATAR_SIZE, ChatHeader } from '@/modules/messenger/components/chat-header';
import { RenameChatDialog } from '@/modules/messenger/components/rename-chat-dialog';
import { SupportAvatar } from '@/modules/messenger/components/support-avatar';
import { SupportChatMenuSheet } from '@/modules/messenger/components/support-chat-menu-sheet';
import { SupportThread } from '@/modules/messenger/components/support-thread';
import { UnknownChat } from '@/modules/messenger/components/unknown-chat';
import { isChatId } from '@/modules/messenger/lib/chat-id';
import { useArchiveSupportChat } from '@/modules/messenger/lib/support-chat-mutations';
import { getSupportChatTitle } from '@/modules/messenger/lib/support-chat-title';
import { useSupportChats } from '@/modules/messenger/lib/support-queries';
import { useOpenChat } from '@/modules/messenger/lib/use-open-chat';
import { useSupportHours } from '@/modules/messenger/lib/use-support-hours';
import { useAddressParams } from '@/shared/navigation/use-address-params';

type SupportParams = {
  chatId: string;
  /** What the message field starts with. */
  draft?: string;
};

export function SupportChatScreen() {
  const { chatId, draft } = useAddressParams<SupportParams>();
  // The id is checked out here because hooks cannot be skipped inside a component: with a bad id,
  // `SupportChat` is not mounted and its queries do not start.
  return isChatId(chatId) ? <SupportChat chatId={chatId} draft={draft} /> : <UnknownChat />;
}

/** One ticket of the user. A closed or archived one can still be written to. */
function SupportChat({ chatId, draft }: SupportParams) {
  const { data: chats } = useSupportChats();
  // Undefined while the list is loading and when it holds no such ticket. The title is then empty
  // and the header gets no menu handler.
  const chat = chats?.find(({ id }) => id === chatId);
  const { note, isOnline } = useSupportHours();
  // `run` takes the state to reach: a chat whose `userArchived` is false is archived with
  // `run(true)`.
  const archiving = useArchiveSupportChat(chatId);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Set from the menu while that may still be open. The dialog also waits for `isMenuOpen` to
  // become false, so the two are not shown over each other.
  const [isRenaming, setIsRenaming] = useState(false);
  const title = chat ? getSupportChatTitle(chat) : '';
  useOpenChat('support', chatId);

  return (
    <View style={styles.fill}>
      <ChatHeader
        avatar={<SupportAvatar size={CHAT_HEADER_AVATAR_SIZE} />}
        title={title}
        subtitle={`Поддержка Vuduvu · ${note}`}
        isOnline={isOnline}
        onOpenMenu={chat && (() => setIsMenuOpen(true))}
      />
      <SupportThread chatId={chatId} draft={draft} />
      {chat && isMenuOpen ? (
        <SupportChatMenuSheet
          title={title}
          isArchived={chat.userArchived}
          onRename={() => setIsRenaming(true)}
          onToggleArchive={() => archiving.run(!chat.userArchived)}
          onClose={() => setIsMenuOpen(false)}
        />
      ) : null}
      {chat && isRenaming && !isMenuOpen ? (
        <RenameChatDialog chat={chat} onClose={() => setIsRenaming(false)} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
