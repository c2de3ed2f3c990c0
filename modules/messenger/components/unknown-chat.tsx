/*
 * Keeps the chat header, without avatar or title, above a notice that the chat was not found.
 */
import { View } from 'react-native';

import { ChatHeader } from '@/modules/messenger/components/chat-header';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

/** What a link opens that names no chat. */
export function UnknownChat() {
  return (
    <View>
      <ChatHeader avatar={null} title="" />
      <QuietEmpty icon={ChatSolidIcon} title="Чат не найден" />
    </View>
  );
}
