/*
 * Declares the app's notification channels and registers them with the system.
 */
import { AndroidImportance, setNotificationChannelAsync } from 'expo-notifications';

/**
 * Android doesn't let an app raise the importance of an existing channel, so a higher value takes
 * effect only where the channel is new.
 */
const { HIGH, DEFAULT, LOW } = AndroidImportance;

/** The server names one of these ids in each push. */
export const PUSH_CHANNELS = [
  { id: 'messages', name: 'Личные сообщения и форумы', importance: HIGH },
  { id: 'support', name: 'Ответы поддержки', importance: HIGH },
  { id: 'releases', name: 'Статус релизов', importance: HIGH },
  { id: 'community', name: 'Комментарии и упоминания', importance: DEFAULT },
  { id: 'payments', name: 'Заказы и платежи', importance: DEFAULT },
  { id: 'general', name: 'Другие уведомления', importance: DEFAULT },
  { id: 'following', name: 'Новые релизы и посты', importance: LOW },
];

export async function ensurePushChannels(): Promise<void> {
  // One failed channel rejects the whole call, though the others have been requested by then.
  await Promise.all(
    PUSH_CHANNELS.map(({ id, ...channel }) => setNotificationChannelAsync(id, channel)),
  );
}
