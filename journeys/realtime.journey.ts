import { expect, test } from '@/journeys/support/journey';

const STREAM = 'GET /api/realtime/stream';

test('a dropped stream opens again after three seconds', async ({ page, service }) => {
  await page.goto('/');
  await expect.poll(() => service.requests(STREAM)).toMatchObject([{ status: 200 }]);
  const dropped = Date.now();
  await service.dropStreams();
  await expect.poll(() => service.requests(STREAM)).toHaveLength(2);
  expect(Date.now() - dropped).toBeGreaterThanOrEqual(3000);
});
