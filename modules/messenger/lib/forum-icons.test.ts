/*
 * Pins how a name finds its icon: outer spaces and separators don't matter, the case of letters
 * inside a piece does, and an unknown, empty or null name ends at the chat icon.
 */
import { getForumIcon } from '@/modules/messenger/lib/forum-icons';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { TrendingUpLineIcon } from '@/shared/ui/icons/line-icons';
import { MicrophoneSolidIcon } from '@/shared/ui/icons/microphone-solid-icon';
import { MusicNoteSolidIcon } from '@/shared/ui/icons/music-note-solid-icon';

it.each([
  [' Mic2 ', MicrophoneSolidIcon],
  ['mic-2', MicrophoneSolidIcon],
  ['trending_up', TrendingUpLineIcon],
  ['music', MusicNoteSolidIcon],
  ['MUSIC', ChatSolidIcon],
  ['rocket-ship', ChatSolidIcon],
  ['', ChatSolidIcon],
  [null, ChatSolidIcon],
])('the icon named %j', (name, icon) => {
  expect(getForumIcon(name)).toBe(icon);
});
