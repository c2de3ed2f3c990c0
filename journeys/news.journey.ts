/*
 * Reads the news on the home screen, single articles and the knowledge base, checking what is
 * shown, what is shared and which requests were sent. Shared links are collected from the moment
 * followSharing is called, so the tests call it before they open a page. Faults are likewise set
 * before the step that triggers the request. The lists of queries are compared whole, which also
 * catches a page that is loaded twice.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { returnLater } from '@/journeys/support/return-later';
import { followSharing } from '@/journeys/support/shared-texts';
import { scrollTo } from '@/journeys/support/touch';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

const scrollToText = (page: Page, text: string) =>
  scrollTo(page.getByText(text, { exact: true }).first());

test('the news stand on the home screen: the newest in full, the others open under their months', async ({
  page,
  service,
}) => {
  const getShared = await followSharing(page);
  await page.goto('/home');
  await tab(page, 'Новости').click();
  await expect(heading(page, 'Релиз можно запланировать на час')).toBeVisible();
  await expect(page.getByText('Что это даёт:')).toBeVisible();
  // Matches a month heading such as "ноябрь 2026": lower-case Cyrillic letters, a space and four
  // digits.
  await expect(page.getByRole('heading', { name: /^[а-я]+ \d{4}$/ }).first()).toBeVisible();

  const title = button(page, 'Зима в плейлистах: принимаем заявки');
  const ending = page.getByText('Отправьте трек из раздела «Промо» до конца месяца.', {
    exact: true,
  });
  await button(page, 'Читать полностью').first().click();
  await expect(ending).toBeVisible();
  await expect(title).toHaveAttribute('aria-expanded', 'true');

  // It stays open while another section is on show.
  await tab(page, 'Экосистема').click();
  // The row leaves the document while the other section is shown, so the open state checked below
  // has to outlive the row itself.
  await expect(title).toHaveCount(0);
  await tab(page, 'Новости').click();
  await expect(title).toHaveAttribute('aria-expanded', 'true');
  await button(page, 'Свернуть').click();
  await expect(ending).toHaveCount(0);

  await button(page, 'Поделиться').first().click();
  expect(await getShared()).toEqual([expect.stringMatching(/\/me\/news#news-25$/)]);

  await scrollToText(page, 'Новая площадка № 1');
  const pages = await service.requests('GET /api/news');
  // Two queries in all: neither leaving the section and coming back nor unfolding an article may
  // ask for the first page again.
  expect(pages.map(({ query }) => query)).toEqual(['?page=1&limit=20', '?page=2&limit=20']);
});

test('whoever folds a long article at its end still has it before them', async ({
  page,
  service,
}) => {
  const articles = Array.from({ length: 15 }, (_, index) => ({
    id: index,
    title: `Новость ${index}`,
    content: '<p>Подробно</p>'.repeat(index === 2 ? 60 : 1),
    dateCreated: '2026-11-20T12:00:00Z',
  }));
  const data = { articles, page: 1, totalPages: 1 };
  await service.fault('GET /api/news', { json: { success: true, data }, times: 2 });
  await page.goto('/home');
  await tab(page, 'Новости').click();
  // The newest article stands in full without this button, so the buttons begin at article 1 and
  // index 1 is article 2, the long one.
  await button(page, 'Читать полностью').nth(1).click();
  await button(page, 'Свернуть').click();
  // The fold has to be finished before the position is checked, or the title could be judged
  // against the old layout.
  await expect(button(page, 'Свернуть')).toHaveCount(0);
  await expect(button(page, 'Новость 2')).toBeInViewport();
});

test('an article can be shared before it has come; one that didn’t come can be asked for again', async ({
  page,
  service,
}) => {
  const getShared = await followSharing(page);
  // The answer claims success but holds no article, and the app has to treat that as a failure.
  // Three such answers, with 15 seconds for the message below, leave room for requests that the
  // app repeats by itself.
  await service.fault('GET /api/news/24', { json: { success: true, data: {} }, times: 3 });
  await page.goto('/news/24');
  await button(page, 'Поделиться').click();
  expect(await getShared()).toEqual([expect.stringMatching(/\/me\/news#news-24$/)]);
  await expect(page.getByText('Не удалось загрузить новость')).toBeVisible({ timeout: 15000 });

  await button(page, 'Повторить').click();
  await expect(heading(page, 'Зима в плейлистах: принимаем заявки')).toBeVisible();
  await expect(heading(page, 'Новости')).toBeVisible();

  // It is there to read, also when it can't be loaded again.
  await service.fault('GET /api/news/24', { status: 400 });
  // The wait starts before the return to the app, since a response that arrives earlier would be
  // missed.
  const refusal = page.waitForResponse('**/api/news/24');
  await returnLater(page);
  expect((await refusal).status()).toBe(400);
  // The article is on screen already, so the next check would pass at once; the pause gives the
  // app time to react to the refusal.
  await page.waitForTimeout(500);
  await expect(page.getByText('Отправьте трек из раздела «Промо»')).toBeVisible();

  await page.goto('/news/nothing');
  await expect(page.getByText('Новость не найдена')).toBeVisible();
});

test('the knowledge base is narrowed by a tag; an article that is gone says so', async ({
  page,
  service,
}) => {
  const getShared = await followSharing(page);
  await page.goto('/knowledge');
  await expect(button(page, 'Как выбрать дату релиза')).toBeVisible();
  await tab(page, 'Выплаты').click();
  await expect(button(page, 'Как выбрать дату релиза')).toHaveCount(0);
  await button(page, 'Когда приходят деньги').click();
  await expect(heading(page, 'Когда приходят деньги')).toBeVisible();
  await expect(heading(page, 'База знаний')).toBeVisible();

  await page.goBack();
  await expect(tab(page, 'Выплаты')).toHaveAttribute('aria-selected', 'true');
  // Set after the list has loaded and before the tap, so the article is still listed although its
  // own request finds nothing.
  await service.fault('GET /api/knowledge/article-4', { status: 404, json: {} });
  await button(page, 'Самозанятость и ИП').click();
  await expect(heading(page, 'Статья не найдена')).toBeVisible();
  await button(page, 'Поделиться').click();
  expect(await getShared()).toEqual([expect.stringMatching(/\/knowledge\/article-4$/)]);

  await page.goBack();
  await tab(page, 'Все статьи').click();
  await scrollToText(page, 'Текст песни на площадках');
  const lists = await service.requests('GET /api/knowledge');
  // The middle query belongs to the tag. Returning to all articles reuses their first page, so
  // scrolling goes straight on to page 2 without the tag.
  expect(lists.map(({ query }) => query)).toEqual([
    '?limit=12&sort=desc&page=1',
    '?limit=12&sort=desc&tags=money&page=1',
    '?limit=12&sort=desc&page=2',
  ]);
});
