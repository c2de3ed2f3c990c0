/*
 * Drives the messenger in a browser while a controlled service delays, drops or feeds the event
 * stream behind the chats. What the page shows is set against the service's request log, where a
 * rise in unread-count reads is the sign that the chats were refreshed. Two of the tests go
 * through `start` first, so that the counts they compare begin from one answered stream and one
 * answered read.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import type { ServiceControl } from '@/journeys/support/service-control';

const STREAM = 'GET /api/realtime/stream';
const UNREAD_CHATS = 'GET /api/direct/unread-count';

const count = async (service: ServiceControl, request: string) =>
  (await service.requests(request)).length;

async function start(page: Page, service: ServiceControl): Promise<void> {
  await page.goto('/');
  await expect.poll(() => service.requests(STREAM)).toMatchObject([{ status: 200 }]);
  await expect.poll(() => service.requests(UNREAD_CHATS)).toMatchObject([{ status: 200 }]);
}

test('a message that came before the stream had opened is in the open chat', async ({
  page,
  service,
}) => {
  await service.fault(STREAM, { delay: 4000 });
  await page.goto('/messenger/direct/conversation-sonya');
  await expect(page.getByRole('button', { name: /^Соня Рассвет: / }).first()).toBeVisible();
  await service.writeDirect('friend@example.com', 'conversation-sonya', 'Ты где?');
  await expect(page.getByRole('button', { name: /: Ты где\?/ })).toBeVisible();
});

test('an event reaches the chats, whatever came before it', async ({ page, service }) => {
  await start(page, service);
  const before = await count(service, UNREAD_CHATS);
  // Text that is not valid JSON goes first: a reader that stopped at it would miss the events
  // behind it.
  await service.publishText('{"type":');
  await service.publish({ type: 'direct.message', payload: { conversationId: 'unknown' } });
  await service.publish({
    type: 'direct.message_deleted',
    payload: { conversationId: 'conversation-tim', messageId: 'message-1' },
  });
  await expect.poll(() => count(service, UNREAD_CHATS)).toBeGreaterThan(before);
});

test('a dropped stream opens again after three seconds, and the chats catch up', async ({
  page,
  service,
}) => {
  await start(page, service);
  const before = await count(service, UNREAD_CHATS);
  const dropped = Date.now();
  await service.dropStreams();
  // Two is the first opening plus one reopening. The clock is read after that, so the three
  // seconds are a lower bound.
  await expect.poll(() => count(service, STREAM)).toBe(2);
  expect(Date.now() - dropped).toBeGreaterThanOrEqual(3000);
  await expect.poll(() => count(service, UNREAD_CHATS)).toBeGreaterThan(before);
});
