import type { Browser } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { signedInStorage } from '@/journeys/support/signed-in-storage';
import type { DirectConversation } from '@/shared/api/generated/endpoints/direct/direct';

const CONVERSATION = '/api/direct/conversations/conversation-sonya';

/** A browser of somebody's own, and what they do there that has no screen yet. */
async function openBrowserOf(browser: Browser, address: string, email: string) {
  const storageState = await signedInStorage(address, email);
  const token = storageState.origins[0]?.localStorage[0]?.value;
  const context = await browser.newContext({ storageState });
  const headers = { Authorization: `Bearer ${token}` };
  return {
    openApp: async () => {
      const page = await context.newPage();
      await page.goto('/');
      return page.getByRole('tab', { name: 'Сообщения' });
    },
    write: (message: string) =>
      context.request.post(`${CONVERSATION}/messages`, { headers, data: { message } }),
    read: async () => {
      await context.request.post(`${CONVERSATION}/mark-read`, { headers });
      const answer = await context.request.get(`${CONVERSATION}/messages?limit=2`, { headers });
      const { messages } = (await answer.json()).data;
      return messages.map(({ message }: { message: string }) => message);
    },
    findConversation: async () => {
      const answer = await context.request.get('/api/direct/conversations', { headers });
      const { conversations } = (await answer.json()).data;
      return conversations.find(({ id }: DirectConversation) => id === 'conversation-sonya');
    },
  };
}

test('two people in two browsers see at once what the other wrote', async ({
  browser,
  host,
  service,
}) => {
  const artist = await openBrowserOf(browser, host.address, 'artist@example.com');
  const friend = await openBrowserOf(browser, host.address, 'friend@example.com');
  const artistTab = await artist.openApp();
  await expect(artistTab).toHaveAccessibleName('Сообщения, непрочитанных: 3');
  const friendTab = await friend.openApp();
  await expect(friendTab).toHaveAccessibleName('Сообщения');
  await expect
    .poll(async () => (await service.requests('GET /api/realtime/stream')).length)
    .toBe(2);

  await friend.write('Суббота в силе?');
  await expect(artistTab).toHaveAccessibleName('Сообщения, непрочитанных: 4');
  await artist.write('Да, в пять');
  await expect(friendTab).toHaveAccessibleName('Сообщения, непрочитанных: 1');

  const thread = ['Суббота в силе?', 'Да, в пять'];
  expect(await artist.read()).toEqual(thread);
  expect(await artist.findConversation()).toMatchObject({
    lastMessage: 'Да, в пять',
    unreadCount: 0,
  });
  expect(await friend.findConversation()).toMatchObject({ unreadCount: 1 });
  expect(await friend.read()).toEqual(thread);
});

test('a conversation is open to its two members alone', async ({ browser, host }) => {
  const stranger = await openBrowserOf(browser, host.address, 'newcomer@example.com');
  expect((await stranger.write('Привет')).status()).toBe(404);
  expect(await stranger.findConversation()).toBeUndefined();
});
