/*
 * Checks how screens bear answers that arrive but are empty, malformed or partly wrong. Most tests
 * set faults on the service before opening a page, then expect either a message with a retry
 * button or the remaining content without the odd item. One test alters a real answer on its way
 * to the browser instead. Faults have to be set before the request they are meant for, as the
 * first load would otherwise bring the real data.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

/** Answers that say "well" and bring nothing that was promised. */
const EMPTY = { json: {} };
/**
 * Looks like a success down to its `data`, so checking the status or the flag alone does not
 * reveal the failure.
 */
const NOTHING = { json: { success: true, data: null } };
/**
 * HTML where JSON is expected: here the parsing itself fails.
 */
const JUNK = { html: 'upstream connect error' };

const RELEASE = 'release-polar-day';

const retry = (page: Page) => page.getByRole('button', { name: 'Повторить' });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/**
 * Each row pairs a screen's main request with the message for its failure and a text that appears
 * only once real data has come.
 */
const SCREENS = [
  {
    path: '/releases',
    request: 'GET /api/releases',
    answer: EMPTY,
    failure: 'Не удалось загрузить релизы. Попробуйте ещё раз',
    content: 'Полярный день',
  },
  {
    path: `/releases/${RELEASE}`,
    request: `GET /api/releases/${RELEASE}`,
    answer: NOTHING,
    failure: 'Не удалось загрузить релиз. Попробуйте ещё раз',
    content: 'Полярный день',
  },
  {
    path: '/release-editor/new',
    request: 'GET /api/releases/enums/new-genres',
    answer: NOTHING,
    failure: 'Не удалось загрузить жанры. Попробуйте ещё раз',
    content: 'Тип релиза',
  },
  {
    path: '/promo',
    request: 'GET /api/promo',
    answer: JUNK,
    failure: 'Не удалось загрузить промо',
    content: 'Плейлистов',
  },
  {
    path: '/settings/releases',
    request: 'GET /api/me/release-requests',
    answer: JUNK,
    failure: 'Не удалось загрузить запросы',
    content: 'Грозовой фронт',
  },
  {
    path: '/settings/verification',
    request: 'GET /verification-api/verification',
    answer: EMPTY,
    failure: 'Ошибка при получении статуса верификации',
    content: 'Аккаунт верифицирован',
  },
];

for (const { path, request, answer, failure, content } of SCREENS) {
  test(`${path} says that it failed, and loads again`, async ({ page, service }) => {
    // Three faults cover the first request and its two repeats. The fourth, sent by the press on
    // retry, gets the real answer.
    await service.fault(request, { status: 200, times: 3, ...answer });
    await page.goto(path);
    // The app asks twice more before it gives up.
    await expect(page.getByRole('alert')).toHaveText(failure, { timeout: 20_000 });
    await retry(page).click();
    // The text may stand in several places, some of them hidden, so the first visible one is
    // enough.
    await expect(page.getByText(content).filter({ visible: true }).first()).toBeVisible();
  });
}

test('one press loads everything again that failed on a screen', async ({ page, service }) => {
  for (const record of ['balance', 'tariffs/my-tariff', 'balance/transactions']) {
    await service.fault(`GET /api/${record}`, { status: 403 });
  }
  await page.goto('/payments');
  // Each of the three failed records shows its own button; pressing just the first must make all
  // three go away.
  await expect(retry(page)).toHaveCount(3);
  await retry(page).first().click();
  await expect(page.getByText('Роялти за прошлый месяц')).toBeVisible();
  await expect(retry(page)).toHaveCount(0);
});

test('what only adds to a release may fail without it', async ({ page, service }) => {
  await service.fault('GET /api/releases/enums/new-genres', { status: 200, times: 3, ...EMPTY });
  await service.fault('GET /api/v1/links', { status: 200, times: 3, ...EMPTY });
  await service.fault(`GET /api/releases/${RELEASE}/submit-quote`, { status: 200, ...EMPTY });
  await page.goto(`/releases/${RELEASE}`);
  await page.getByRole('button', { name: 'Отправить на модерацию' }).click();
  await expect(page.getByText('Не удалось узнать стоимость.')).toBeVisible();
  // Playwright refuses to click a locator that matches several elements. This press therefore also
  // shows that the failed genres and links offer no retry buttons of their own.
  await retry(page).click();
  await expect(page.getByText('Не удалось узнать стоимость.')).toBeHidden();
  await expect(page.getByRole('button', { name: 'Отправить', exact: true })).toBeEnabled();
});

test('a null among the releases costs nobody the others', async ({ page }) => {
  await page.route('**/api/releases?*', async (route) => {
    const answer = await (await route.fetch()).json();
    // Puts the null between the first and the second release, so the list has to get past it to
    // show what follows.
    answer.data.releases.splice(1, 0, null);
    await route.fulfill({ json: answer });
  });
  await page.goto('/releases');
  await expect(page.getByText('Полярный день')).toBeVisible();
});

test('an item without its name or figure costs nobody the rest of home', async ({
  page,
  service,
}) => {
  // Has nothing but an id and comes first in each list, ahead of the complete item.
  const odd = { id: 'odd' };
  const task = { id: 'visit', title: 'Загляните завтра', reward: 7, claimable: true };
  const track = { id: 'track', name: 'Зимний путь', totalStreams: 700 };
  const leader = { id: 'leader', displayName: 'Первый', points: 12 };
  for (const [request, item] of [
    ['GET /api/bonus-tasks', task],
    ['GET /api/showcase/top-tracks', track],
    ['GET /api/profile/leaders', leader],
  ] as const) {
    await service.fault(request, { json: { success: true, data: [odd, item] } });
  }
  await page.goto('/home');
  await expect(page.getByRole('button', { name: 'Забрать 7 бонусов' })).toBeVisible();
  // The complete track is second in the answer but must be numbered 1: the odd one is left out
  // before places are counted. The same goes for the leader below.
  await expect(page.getByRole('button', { name: /^1\. Слушать: Зимний путь/ })).toBeVisible();
  await expect(page.getByRole('button', { name: '1. Первый, 12 баллов' })).toBeVisible();
  // "не число" is how Russian number formatting writes NaN, so this finds figures that were
  // formatted without being there.
  await expect(page.getByText(/не число|undefined/)).toHaveCount(0);
});

test('an odd figure costs the statistics no more than itself', async ({ page, service }) => {
  // Repeats one country on purpose: three rows for RU share whatever key is made from the country.
  const oneCountry = (country: string, times: number) => Array(times).fill({ country, views: 2 });
  const day = { day: '2026-03-01', views: 4, clicks: null };
  const parts = { platforms: [{}], sources: [], devices: [{ device: 'mobile' }] };
  // Only the last of the three entries in the series has a usable figure, and its 4 views are the
  // peak expected in the chart's name.
  const answer = { ...parts, totals: { views: 4 }, series: [{}, null, day] };
  const STATISTICS = 'GET /api/v1/links/link-paper-boats/analytics';
  // The two answers are meant to be used in the order they are set: RU for the first load, KZ
  // after the change of period.
  await service.fault(STATISTICS, { json: { ...answer, countries: oneCountry('RU', 3) } });
  await service.fault(STATISTICS, { json: { ...answer, countries: oneCountry('KZ', 1) } });
  await page.goto('/links/link-paper-boats');
  await expect(page.getByRole('img', { name: 'Просмотры: пик 4' })).toBeVisible();
  await expect(page.getByText('Россия')).toHaveCount(3);
  await tab(page, '90 дней').click();
  await expect(page.getByText('Казахстан')).toBeVisible();
  // React can leave old children behind when their keys repeat, and this count would catch such
  // leftover rows.
  await expect(page.getByText('Россия')).toHaveCount(0);

  // The first entry lacks a name, the second a code. The third is complete but shares its code
  // with the first, and must still get its tab.
  const platforms = [{ code: 'vk' }, { name: 'Звук' }, { code: 'vk', name: 'VK Музыка' }];
  await service.fault('GET /api/advanced-analytics/platforms', {
    json: { success: true, data: { platforms } },
  });
  await page.goto('/analytics');
  await expect(tab(page, 'VK Музыка')).toBeVisible();
});

test('a screen that breaks leaves the rest of the app alone', async ({ page, service }) => {
  // Well formed except for a number as the name, so the test expects the screen itself to break,
  // not the message about failed loading.
  const broken = { success: true, data: { id: RELEASE, tracks: [], name: 7 } };
  await service.fault(`GET /api/releases/${RELEASE}`, { status: 200, json: broken });
  await page.goto(`/releases/${RELEASE}`);
  await expect(heading(page, 'Экран не открылся')).toBeVisible();
  await tab(page, 'Статистика').click();
  await expect(page).toHaveURL('/analytics');
  await tab(page, 'Релизы').click();

  // The broken screen is still there after the visit to another tab; the retry has to replace it
  // with the real release.
  await retry(page).click();
  await expect(heading(page, 'Полярный день')).toBeVisible();
});

test('a broken account breaks no more than the screen', async ({ page, service }) => {
  // The same kind of break, now in the account: a number stands where the address should be text.
  const broken = { success: true, data: { id: 'x', email: 7 } };
  await service.fault('GET /api/user/profile', { status: 200, json: broken });
  await page.goto('/settings/general');
  await expect(heading(page, 'Экран не открылся')).toBeVisible();

  await retry(page).click();
  await expect(heading(page, 'Основное')).toBeVisible();
});
