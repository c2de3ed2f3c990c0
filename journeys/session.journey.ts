import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

const REFRESH = 'POST /api/auth/refresh';
const PROFILE = 'GET /api/user/profile';
const NO_CONNECTION = 'Нет связи с сервером. Проверьте интернет и попробуйте ещё раз';

async function submitSignIn(page: Page): Promise<void> {
  await page.goto('/');
  await page.getByLabel('Email').fill('artist@example.com');
  await page.getByLabel('Пароль').fill('Password1');
  await page.getByRole('button', { name: 'Войти в аккаунт' }).click();
}

const readTokens = (page: Page) =>
  page.evaluate(() => [
    localStorage.getItem('session.access-token'),
    localStorage.getItem('session.refresh-token'),
  ]);

test('an expired access token is renewed once for all requests', async ({ page, service }) => {
  await service.expireAccessTokens();
  // Slow enough for every request to meet its 401 before there is a new token.
  await service.fault(REFRESH, { delay: 500 });
  await page.goto('/');
  await expect(page.getByText('Лея Норд')).toBeVisible();
  const statuses = (await service.requests('GET /api/*')).map(({ status }) => status);
  expect(statuses.filter((status) => status === 401).length).toBeGreaterThan(1);
  expect(await service.requests(REFRESH)).toHaveLength(1);
});

test('a refused refresh signs out', async ({ page, service }) => {
  await service.expireAccessTokens();
  await service.fault(REFRESH, { status: 401 });
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Войти в аккаунт' })).toBeVisible();
  expect(await readTokens(page)).toEqual([null, null]);
});

test('a refresh that fails on the server leaves the user signed in', async ({ page, service }) => {
  await service.expireAccessTokens();
  await service.fault(REFRESH, { status: 500, times: 100 });
  await page.goto('/');
  await expect(page.getByText('Сессия истекла. Войдите заново')).toBeVisible();
  expect(await readTokens(page)).toEqual([expect.any(String), expect.any(String)]);
});

test('a lost connection is named, and a retry loads once it is back', async ({
  page,
  service,
  host,
}) => {
  await service.fault(PROFILE, { isSilent: true });
  await page.goto('/');
  await expect.poll(() => service.requests(PROFILE)).toHaveLength(1);
  await host.stop();
  await expect(page.getByText(NO_CONNECTION)).toBeVisible();
  await host.start();
  await page.getByRole('button', { name: 'Повторить' }).click();
  await expect(page.getByText('Лея Норд')).toBeVisible();
});

test.describe('signed out', () => {
  test.use({ account: null });

  test('signing in and out', async ({ page, service }) => {
    await submitSignIn(page);
    await expect(page.getByText('Лея Норд')).toBeVisible();
    await page.getByRole('button', { name: 'Выйти' }).click();
    await expect(page.getByRole('button', { name: 'Войти в аккаунт' })).toBeVisible();
    expect(await service.requests('POST /api/auth/logout')).toHaveLength(1);
    expect(await readTokens(page)).toEqual([null, null]);
  });

  const refusals = [
    {
      message: 'Too many requests',
      shown: 'Слишком много запросов. Подождите минуту и попробуйте снова',
    },
    {
      message: 'Подождите: вы входите слишком часто',
      shown: 'Подождите: вы входите слишком часто',
    },
  ];
  for (const { message, shown } of refusals) {
    test(`a sign-in refused with "${message}"`, async ({ page, service }) => {
      await service.fault('POST /api/auth/login', { status: 429, json: { message } });
      await submitSignIn(page);
      await expect(page.getByText(shown)).toBeVisible();
    });
  }
});
