/*
 * Joins the menu sheet to the commands that archive a conversation and switch notifications. It
 * turns the conversation's fields into flags for the sheet, and a press into a command with the
 * new value. Deletion isn't run here: onDelete goes through to the caller.
 */
import { DirectChatMenuSheet } from '@/modules/messenger/components/direct-chat-menu-sheet';
import {
  useArchiveConversation,
  useConversationNotifications,
  useDirectNotificationSettings,
} from '@/modules/messenger/lib/direct-actions';
import type { DirectConversation } from '@/shared/api/generated/endpoints/direct/direct';

type DirectChatMenuProps = {
  conversation: DirectConversation;
  title: string;
  onDelete: () => void;
  onClose: () => void;
};

/** What can be done with the whole conversation. */
export function DirectChatMenu({ conversation, title, ...events }: DirectChatMenuProps) {
  const { id, archived, notificationsEnabled } = conversation;
  const archiving = useArchiveConversation(id);
  const notifications = useConversationNotifications(id);
  const { settings, update } = useDirectNotificationSettings();

  // Data is undefined until the settings are known, so the strict comparison with false keeps the
  // muted note from flashing up meanwhile. Both toggles pass the opposite of the value drawn: an
  // archived conversation runs with false.
  return (
    <DirectChatMenuSheet
      title={title}
      isArchived={archived}
      areNotificationsEnabled={notificationsEnabled}
      isDirectMuted={settings.data === false}
      onToggleNotifications={() => notifications.run(!notificationsEnabled)}
      onEnableDirect={() => update.run(true)}
      onToggleArchive={() => archiving.run(!archived)}
      {...events}
    />
  );
}
