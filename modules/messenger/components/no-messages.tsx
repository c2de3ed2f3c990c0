/*
 * Shows a chat icon and a fixed title for emptiness.
 */
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

export const NoMessages = () => <QuietEmpty icon={ChatSolidIcon} title="Нет сообщений" />;
