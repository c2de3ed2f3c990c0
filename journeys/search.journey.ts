/*
 * Types into the search screen and checks what the tabs of results show, how they survive leaving
 * and returning, and what happens when sources fail or are closed to the account. The tabs carry
 * their number of results in their names, so waiting for a tab such as "Треки, 6" also waits for
 * that source to answer.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { scrollTo } from '@/journeys/support/touch';

/**
 * Playwright ignores exact for a regular expression, so the patterns used below may match just the
 * beginning of a name.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const field = (page: Page) => page.getByRole('searchbox', { name: 'Поиск' });

async function searchFor(page: Page, text: string): Promise<void> {
  await page.goto('/search');
  await field(page).fill(text);
}

test('one word finds music, people, texts, products and operations; what opens over them leaves them as they were', async ({
  page,
}) => {
  await page.goto('/home');
  await button(page, 'Поиск').click();
  await expect(field(page)).toBeFocused();
  await field(page).fill('зима');
  // Narrowed to the list that holds "Артисты", so tabs of any other list are not counted.
  const tabs = page.getByRole('tablist').filter({ hasText: 'Артисты' }).getByRole('tab');
  // An array checks number and order too: exactly these eleven tabs, whatever count follows each
  // name.
  await expect(tabs).toHaveText([
    /^Все/,
    /^Артисты/,
    /^Треки/,
    /^Релизы/,
    /^Экосистема/,
    /^Коммьюнити/,
    /^Новости/,
    /^База/,
    /^Магазин/,
    /^Транзакции/,
    /^Форумы/,
  ]);

  await button(page, 'Показать все: Треки').click();
  await expect(tab(page, 'Треки, 6')).toHaveAttribute('aria-selected', 'true');
  await button(page, 'Зима ходит босиком, Ирма Зима').click();
  // A locator is looked up anew at each use, and the name holds "Пауза" only during playback, so
  // the same locator finds nothing after the pause.
  const playing = button(page, 'Пауза: Зима ходит босиком, Ирма Зима');
  await expect(playing).toBeVisible();
  await playing.click();
  await expect(playing).toHaveCount(0);

  await tab(page, 'Форумы, 1').click();
  await button(page, /^Зима, батареи/).click();
  await expect(heading(page, 'Сведение и мастеринг')).toBeVisible();
  // The topic must open at the message that was found, not merely somewhere in the discussion.
  await expect(button(page, /^Кварц: Зима, батареи/)).toBeInViewport();
  await page.goBack();
  await expect(tab(page, 'Форумы, 1')).toHaveAttribute('aria-selected', 'true');
  await expect(field(page)).toHaveValue('зима');

  // The tab belongs to its text.
  await field(page).fill('зимаа');
  await expect(heading(page, 'По запросу «зимаа» ничего не нашлось')).toBeVisible();
  await field(page).fill('зима');
  await expect(tab(page, 'Форумы, 1')).toHaveAttribute('aria-selected', 'true');
});

test('what fails leaves the rest to be seen, and can be tried again', async ({ page, service }) => {
  // An answer without the expected data has to count as a failure of this source alone.
  await service.fault('GET /api/shop/products', { json: {}, times: 3 });
  await searchFor(page, 'зима');
  await expect(tab(page, 'Форумы, 1')).toBeVisible();
  await scrollTo(page.getByText('Не удалось выполнить поиск'));
  await button(page, 'Повторить').click();
  await expect(tab(page, 'Магазин, 2')).toBeVisible();
  await expect(page.getByText('Не удалось выполнить поиск')).toHaveCount(0);

  // The pattern covers more than one source, since the screen speaks of too many searches only
  // when the refusals are general. No retry is offered then.
  await service.fault('GET /api/*', { status: 429, json: {}, times: 8 });
  await field(page).fill('поезд');
  await expect(heading(page, 'Слишком много поисков подряд')).toBeVisible();
  await expect(button(page, 'Повторить')).toHaveCount(0);
});

test.describe('a member whom the community is closed to', () => {
  test.use({ account: 'blocked@example.com' });

  test('finds nothing of it, and nobody is asked', async ({ page, service }) => {
    await searchFor(page, 'зима');
    await expect(tab(page, 'Треки, 6')).toBeVisible();
    await expect(tab(page, 'Магазин, 2')).toBeVisible();
    // Looked at after two other tabs have their results, so the absence is not just that of a
    // screen still loading.
    await expect(page.getByRole('tab', { name: /Артисты|Коммьюнити|Форумы/ })).toHaveCount(0);
    expect(await service.requests('GET /api/chat/search')).toEqual([]);
    const feeds = await service.requests('GET /api/profile/feed');
    // The feed may be read for other reasons; only requests that carry a search text are ruled
    // out.
    expect(feeds.filter(({ query }) => query.includes('search='))).toEqual([]);
  });
});
