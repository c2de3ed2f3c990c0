/*
 * Checks how a session begins, is renewed and ends, judged by the screen, by the two tokens in
 * local storage and by the requests the service has recorded. Expiring the access tokens before
 * the page loads makes its first requests meet a 401, and the answer to the refresh then decides
 * whether the user stays. The last group starts signed out and goes through the form.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

const REFRESH = 'POST /api/auth/refresh';
const PROFILE = 'GET /api/user/profile';

const signInButton = (page: Page) => page.getByRole('button', { name: 'Войти в аккаунт' });

/**
 * Leaves the button to the caller, so that a test can cut the connection between filling and
 * sending.
 */
async function fillSignIn(page: Page): Promise<void> {
  await page.goto('/');
  await page.getByRole('textbox', { name: 'Email' }).fill('artist@example.com');
  await page.getByRole('textbox', { name: 'Пароль' }).fill('Password1');
}

/**
 * Gives the access token first, then the refresh token, with null for one that is not stored.
 */
const readTokens = (page: Page) =>
  page.evaluate(() => [
    localStorage.getItem('session.access-token'),
    localStorage.getItem('session.refresh-token'),
  ]);

test('an expired access token is renewed once for all requests', async ({ page, service }) => {
  await service.expireAccessTokens();
  // No new token before the screen is drawn and each of its requests has met its 401.
  await page.route('**/auth/refresh', async (route) => {
    await expect(page.getByRole('tab', { name: 'Релизы' })).toBeVisible();
    await route.continue();
  });
  await service.fault(REFRESH, { delay: 1000 });
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Релизы' })).toBeVisible();
  // Exactly two entries: the request refused for its old token, and its single repeat with the new
  // one.
  await expect
    .poll(() => service.requests(PROFILE))
    .toMatchObject([{ status: 401 }, { status: 200 }]);
  const answers = await service.requests('GET /api/*');
  // More than one request must have met a 401, or the single refresh counted next would prove
  // nothing about sharing.
  expect(answers.filter(({ status }) => status === 401).length).toBeGreaterThan(1);
  expect(await service.requests(REFRESH)).toHaveLength(1);
});

test('a refused refresh signs out', async ({ page, service }) => {
  await service.expireAccessTokens();
  await service.fault(REFRESH, { status: 401 });
  await page.goto('/');
  await expect(signInButton(page)).toBeVisible();
  expect(await readTokens(page)).toEqual([null, null]);
});

test('a refresh that fails on the server leaves the user signed in', async ({ page, service }) => {
  await service.expireAccessTokens();
  // Enough failures that a repeated refresh could not succeed and hide the outcome.
  await service.fault(REFRESH, { status: 500, times: 100 });
  await page.goto('/');
  await expect.poll(() => service.requests(REFRESH)).toMatchObject([{ status: 500 }]);
  // A server error says nothing about whether the session is valid, so both tokens are kept,
  // unlike after the 401 above.
  expect(await readTokens(page)).toEqual([expect.any(String), expect.any(String)]);
});

test.describe('signed out', () => {
  test.use({ account: null });

  test('signing in stores a session that opens the cabinet', async ({ page, service }) => {
    await fillSignIn(page);
    await signInButton(page).click();
    // A profile answered with 200 shows that the new token is accepted, not just stored.
    await expect.poll(() => service.requests(PROFILE)).toMatchObject([{ status: 200 }]);
    expect(await readTokens(page)).toEqual([expect.any(String), expect.any(String)]);
  });

  test('a lost connection is named, and the next try succeeds', async ({ page, host }) => {
    await fillSignIn(page);
    // Stopped only after the form has loaded, so that the sign-in request is what fails.
    await host.stop();
    await signInButton(page).click();
    await expect(
      page.getByText('Нет связи с сервером. Проверьте интернет и попробуйте ещё раз'),
    ).toBeVisible();
    await host.start();
    await signInButton(page).click();
    await expect(signInButton(page)).toBeHidden();
  });

  // Both are refused with 429 and differ only in the message: the English one gives way to a
  // general text, the Russian one is shown as it came.
  const refusals = [
    { message: 'Too many requests', shown: 'Не удалось войти. Попробуйте ещё раз' },
    { message: 'Вы входите слишком часто', shown: 'Вы входите слишком часто' },
  ];
  for (const { message, shown } of refusals) {
    test(`a sign-in refused with "${message}"`, async ({ page, service }) => {
      await service.fault('POST /api/auth/login', { status: 429, json: { message } });
      await fillSignIn(page);
      await signInButton(page).click();
      await expect(page.getByText(shown)).toBeVisible();
    });
  }
});
