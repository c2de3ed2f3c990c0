import { expect, test } from '@/journeys/support/journey';
import type { ServiceControl } from '@/journeys/support/service-control';

const STREAM = 'GET /api/realtime/stream';
const UNREAD_CHATS = 'GET /api/direct/unread-count';

const count = async (service: ServiceControl, request: string) =>
  (await service.requests(request)).length;

test.beforeEach(async ({ page, service }) => {
  await page.goto('/');
  await expect.poll(() => service.requests(STREAM)).toMatchObject([{ status: 200 }]);
  await expect.poll(() => service.requests(UNREAD_CHATS)).toMatchObject([{ status: 200 }]);
});

test('an event reaches the chats, whatever came before it', async ({ service }) => {
  await service.publishText('{"type":');
  await service.publish({ type: 'direct.message', payload: { conversationId: 'unknown' } });
  await service.publish({
    type: 'direct.message_deleted',
    payload: { conversationId: 'conversation-tim', messageId: 'message-1' },
  });
  await expect.poll(() => count(service, UNREAD_CHATS)).toBe(2);
});

test('a dropped stream opens again after three seconds, and the chats catch up', async ({
  service,
}) => {
  const dropped = Date.now();
  await service.dropStreams();
  await expect.poll(() => count(service, STREAM)).toBe(2);
  expect(Date.now() - dropped).toBeGreaterThanOrEqual(3000);
  await expect.poll(() => count(service, UNREAD_CHATS)).toBe(2);
});
