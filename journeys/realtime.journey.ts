import { expect, test } from '@/journeys/support/journey';

const STREAM = 'GET /api/realtime/stream';

test('events reach the app, whatever else the stream carries', async ({ page, service }) => {
  await page.goto('/');
  await expect.poll(() => service.requests(STREAM)).toMatchObject([{ status: 200 }]);
  await service.publishText('{"type":');
  await service.publish({ type: 'direct.message', payload: {} });
  await expect(page.getByText('direct.message')).toBeVisible();
});

test('a dropped stream opens again after three seconds', async ({ page, service }) => {
  await page.goto('/');
  await expect.poll(() => service.requests(STREAM)).toMatchObject([{ status: 200 }]);
  const dropped = Date.now();
  await service.dropStreams();
  await expect(page.getByText('reconnected')).toBeVisible();
  expect(Date.now() - dropped).toBeGreaterThanOrEqual(3000);
  expect(await service.requests(STREAM)).toHaveLength(2);
});
