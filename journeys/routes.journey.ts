/*
 * Checks where two addresses lead when opened directly.
 */
import { expect, test } from '@/journeys/support/journey';

test('no address opens the gallery of controls', async ({ page }) => {
  await page.goto('/dev/primitives?mode=light');
  // Waiting for a tab first makes the absence below that of a drawn screen.
  await expect(page.getByRole('tab').first()).toBeVisible();
  await expect(page.getByText('Тона текста')).toHaveCount(0);
});

test('a link that was shared from here opens what it names', async ({ page }) => {
  await page.goto('/profile/mint-and-smoke');
  await expect(page.getByRole('heading', { name: 'Мята и Дым' })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Обзор', selected: true })).toBeVisible();
});
