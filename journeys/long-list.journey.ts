/*
 * Puts a long list in the gallery to the test: how often records are drawn, whether the search
 * keeps its focus, and how a distant record is reached. Records are recognised by their delete
 * buttons, which carry their number.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/gallery';
import { watchDraws } from '@/journeys/support/react-draws';
import { scrollTo } from '@/journeys/support/touch';

test.use({ webFolder: 'dist/gallery' });

/**
 * Without exact, 'Письмо 1' would also match 'Письмо 10'.
 */
const letter = (page: Page, number: number) =>
  page.getByRole('button', { name: `Удалить: Письмо ${number}`, exact: true });

test('each record is drawn once on the way down, and none is skipped where others were deleted', async ({
  page,
}) => {
  const countDraws = await watchDraws(page, ['letter']);
  await page.goto('/list');
  await expect(letter(page, 1)).toBeVisible();
  await letter(page, 2).click();
  await expect(letter(page, 2)).toHaveCount(0);
  // Throws away the draws of the first screen and of the deletion, so that counting starts here.
  await countDraws();
  await scrollTo(letter(page, 21));
  await scrollTo(letter(page, 60));
  // Drawing about 60 records twice would make some 120.
  expect(await countDraws()).toBeLessThan(100);
});

test('the search field keeps its focus, what it finds begins at the top', async ({ page }) => {
  await page.goto('/list');
  await expect(letter(page, 1)).toBeVisible();
  const search = page.getByRole('searchbox', { name: 'Поиск по письмам' });
  await search.focus();
  // A finger would put the keyboard away.
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(letter(page, 50)).toBeInViewport({ timeout: 300 });
  }).toPass({ timeout: 30000 });

  await page.keyboard.type('99');
  await expect(letter(page, 99)).toBeInViewport();
  await expect(search).toBeFocused();
  await page.keyboard.type('x');
  await expect(page.getByText('Писем нет')).toBeVisible();
  await page.keyboard.press('Backspace');
  await expect(letter(page, 99)).toBeInViewport();
  await expect(search).toBeFocused();
});

test('a record far away is loaded, brought to the middle and lit up for a moment', async ({
  page,
}) => {
  await page.goto('/list');
  await expect(letter(page, 1)).toBeVisible();
  await page.getByRole('button', { name: 'К письму 190' }).click();

  await expect(letter(page, 190)).toHaveAttribute('aria-current', 'true', { timeout: 15000 });
  const measureDistance = async () => {
    // A record that is not on the page has no box and counts as 0, 0. In a window 800 high that is
    // a distance of 400, so the poll goes on.
    const { y = 0, height = 0 } = (await letter(page, 190).boundingBox()) ?? {};
    return Math.abs(y + height / 2 - page.viewportSize()!.height / 2);
  };
  await expect.poll(measureDistance).toBeLessThan(60);
  // The highlight must also go away by itself.
  await expect(letter(page, 190)).not.toHaveAttribute('aria-current', 'true');
});
