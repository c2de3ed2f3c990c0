/*
 * Taps the sixth track of the chart twice in the gallery build and checks that its button turns to
 * pause and back, then that the run was fetched in one batch request.
 */
import { expect, test } from '@/journeys/support/gallery';

test.use({ webFolder: 'dist/gallery', account: 'artist@example.com' });

test('a tap plays the whole chart from that track on, the next one pauses', async ({
  page,
  service,
}) => {
  await page.goto('/music-chart');
  const track = page.getByRole('button', { name: /^6\. / });
  await track.click();
  await expect(track).toHaveAccessibleName(/^6\. Пауза: Тёплый снег, Мята и Дым/);
  await track.click();
  await expect(track).toHaveAccessibleName(/^6\. Слушать: /);

  const requests = await service.requests('GET /api/player/tracks/batch');
  expect(requests).toHaveLength(1);
  // Separators may be raw or percent-encoded commas; eleven of either give the twelve parts
  // expected here.
  expect(requests[0]?.query.split(/,|%2C/)).toHaveLength(12);
});
