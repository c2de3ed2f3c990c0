/*
 * Looks for words split across lines on a narrow screen, by measuring the text as the browser has
 * laid it out. `findBrokenWords` returns the split words, so an empty list means success. Each
 * test waits for a known text before measuring, because a page that has not loaded has no words to
 * break. Two tests put longer words into real answers to strain the layout.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

/** Words that go on in another line without a hyphen, an address or the like. */
const findBrokenWords = (page: Page) =>
  page.evaluate(() => {
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const broken: string[] = [];
    while (texts.nextNode()) {
      const { currentNode: node } = texts;
      // Text that is hidden, or wholly transparent, cannot look broken to anybody.
      if (!node.parentElement!.checkVisibility({ opacityProperty: true })) continue;
      // A word is a run of letters and digits. A hyphen, dot or slash ends it, so a line may break
      // there without being reported.
      for (const { 0: word, index } of node.textContent!.matchAll(/[\p{L}\d]+/gu)) {
        const range = document.createRange();
        range.setStart(node, index);
        range.setEnd(node, index + word.length);
        // A range yields a rectangle for each line it touches. Tops are rounded so that 100.2 and
        // 100.4 count as one line, while 100 and 120 make two.
        const lines = new Set([...range.getClientRects()].map(({ top }) => Math.round(top)));
        if (lines.size > 1) broken.push(word);
      }
    }
    return broken;
  });

// The size is set before any page opens, so each screen is laid out narrow from the start.
test.beforeEach(({ page }) => page.setViewportSize({ width: 320, height: 640 }));

test('no word is broken on the smallest phone', async ({ page }) => {
  const screens = {
    '/promo': 'Отправлено на питчинг',
    '/studio': 'Прослушивания всего по каталогу',
    '/notifications': 'Уведомления',
    '/releases/release-paper-boats': 'Бумажные кораблики',
    '/settings': 'База знаний',
    '/settings/general': 'Telegram',
    '/settings/notifications': 'Новости и маркетинг',
    '/settings/releases': 'Показать',
    '/payments': 'Профи',
    '/news': 'Статистика обновляется дважды в день',
    '/knowledge': 'Как выбрать дату релиза',
  };
  for (const [address, words] of Object.entries(screens)) {
    await page.goto(address);
    await expect(page.getByText(words, { exact: true }).first()).toBeVisible();
    // The address is passed as the message, so a failure tells which screen it was.
    expect(await findBrokenWords(page), address).toEqual([]);
  }
});

test('names and playlists of long words are shown in whole ones', async ({ page }) => {
  await page.route('**/api/showcase**', async (route) => {
    const answer = await route.fetch();
    // The names are swapped in the raw JSON. The quotes in the second pattern limit it to strings
    // that consist of exactly that title.
    const body = (await answer.text())
      .replaceAll('Лея Норд', 'Александра Серебрякова')
      .replaceAll('"Зимний вечер"', '"Импровизационные вечера"');
    await route.fulfill({ response: answer, body });
  });
  await page.goto('/home');
  await page.getByRole('tab', { name: 'Витрина' }).click();
  await expect(page.getByRole('link', { name: 'Александра Серебрякова' })).toBeVisible();
  await expect(page.getByRole('link', { name: /^Импровизационные/ }).first()).toBeVisible();
  expect(await findBrokenWords(page)).toEqual([]);
});

test('a link of a long word is named in a whole one', async ({ page }) => {
  const title = 'Достопримечательности';
  await page.route('**/api/v1/links/link-paper-boats', async (route) => {
    const answer = await route.fetch();
    // With a string as its pattern, `replace` changes the first occurrence only.
    const body = (await answer.text()).replace('Бумажные кораблики', title);
    await route.fulfill({ response: answer, body });
  });
  await page.goto('/links/link-paper-boats');
  await expect(page.getByRole('heading', { name: title })).toBeVisible();
  expect(await findBrokenWords(page)).toEqual([]);
});
