import { expect, test } from '@/journeys/support/journey';

test('no address opens the gallery of controls', async ({ page }) => {
  await page.goto('/dev/primitives?mode=light');
  await expect(page.getByRole('tab').first()).toBeVisible();
  await expect(page.getByText('Тона текста')).toHaveCount(0);
});
