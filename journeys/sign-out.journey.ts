/*
 * Follows a user out of the app and checks that the session does not come back, be it after a
 * reload, through the back button or for the next user. Most cases leave by signOut and share
 * expectSignedOut as the proof; they differ in what stands in the way, such as unsaved work, no
 * network or a silent server. Such obstacles are set up before signOut, because its last click
 * starts the logout.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

/**
 * A click needs exactly one match, so hidden buttons of the same name are filtered out.
 */
const press = (page: Page, name: string) =>
  page.getByRole('button', { name }).filter({ visible: true }).click();

async function signOut(page: Page): Promise<void> {
  await press(page, 'Профиль');
  await press(page, 'Выйти');
}

async function expectSignedOut(page: Page): Promise<void> {
  await expect(page).toHaveURL('/sign-in');
  await expect(page.getByRole('button', { name: 'Войти в аккаунт' })).toBeVisible();
}

async function signIn(page: Page, email: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await page.getByRole('textbox', { name: 'Пароль' }).fill('Password1');
  await press(page, 'Войти в аккаунт');
  await expect(page).toHaveURL('/home');
}

test.describe('from the profile menu', () => {
  test.use({ account: 'label@example.com' });

  test('it shows the account and signs out for good', async ({ page, service }) => {
    // Half a second keeps the disabled «Выходим…» on the screen long enough to be seen.
    await service.fault('POST /api/auth/logout', { delay: 500 });
    await page.goto('/');
    await press(page, 'Профиль');
    const menu = page.getByLabel('Профиль', { exact: true }).last();
    await expect(menu).toContainText('профи');
    await expect(menu).toContainText('Полюс');
    await expect(menu.getByRole('button', { name: 'Баланс, 12 345,5 ₽' })).toContainText(
      /12\s345,5\s₽/,
    );
    for (const name of ['Мой профиль', 'Мессенджер']) {
      await expect(menu.getByRole('button', { name })).toBeVisible();
    }

    await press(page, 'Выйти');
    await expect(page.getByRole('button', { name: 'Выходим…' })).toBeDisabled();
    await expectSignedOut(page);
    await page.reload();
    await expectSignedOut(page);
    // An array in toMatchObject fixes the length too: there was one logout, and it succeeded.
    expect(await service.requests('POST /api/auth/logout')).toMatchObject([{ status: 204 }]);
  });
});

test('signing out asks whoever would lose something, like every way out', async ({ page }) => {
  await page.goto('/release-editor/new');
  const title = page.getByRole('textbox', { name: 'Название релиза' });
  await title.fill('Тихий час');
  const question = page.getByRole('heading', { name: 'Выйти без сохранения?' });

  await signOut(page);
  await expect(question).toBeVisible();
  await press(page, 'Остаться');
  await expect(question).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(title).toHaveValue('Тихий час');

  await signOut(page);
  // The question's button shares its name with the one in the menu, and press would fail on two
  // matches, so the last one is taken.
  await page.getByRole('button', { name: 'Выйти' }).last().click();
  await expectSignedOut(page);
});

test('signing out works without a network', async ({ page, context }) => {
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Релизы' })).toBeVisible();
  await context.setOffline(true);
  await signOut(page);
  await expectSignedOut(page);
  // The network is back before the reload, which then shows that a sign-out made offline has held.
  await context.setOffline(false);
  await page.reload();
  await expectSignedOut(page);
});

test('signing out does not wait for a silent server', async ({ page, service }) => {
  await service.fault('POST /api/auth/logout', { isSilent: true });
  await page.goto('/');
  await signOut(page);
  await expectSignedOut(page);
});

test('nothing of an expired session is left for the next user', async ({ page, service }) => {
  await page.goto('/news');

  // Answered at once, but long on its way.
  let deliver = () => {};
  const isDelivered = new Promise<void>((resolve) => (deliver = resolve));
  await page.route(
    '**/api/balance',
    async (route) => {
      // Fetched while the first user's session is still valid, then held until deliver is called.
      // With `times: 1` the next user's request passes untouched.
      const response = await route.fetch();
      await isDelivered;
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  await press(page, 'Профиль');
  await expect.poll(() => service.requests('GET /api/balance')).toMatchObject([{ status: 200 }]);

  await service.expireAccessTokens();
  // With the refresh refused as well, the next request cannot renew the session, and the app has
  // to sign out.
  await service.fault('POST /api/auth/refresh', { status: 401 });
  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: 'Релизы' }).click();
  await expectSignedOut(page);
  await page.goBack();
  await expectSignedOut(page);

  await signIn(page, 'newcomer@example.com');
  // The first user's balance reaches the page only now, with the newcomer signed in, when it could
  // land in the wrong menu.
  deliver();
  await press(page, 'Профиль');
  const menu = page.getByLabel('Профиль', { exact: true }).last();
  await expect(menu.getByText('Вера Искра')).toBeVisible();
  await expect(menu.getByRole('button', { name: 'Баланс, 0 ₽' })).toBeVisible();
  await expect(menu.getByText(/Лея Норд|artist@|48\s250/)).toHaveCount(0);
});
