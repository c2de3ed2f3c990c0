/*
 * Checks where a launch ends, depending on what the browser has stored: without a session on the
 * sign-in page, with a refresh token alone on the home tab. Each group sets its starting state
 * through test.use, which takes effect before the page opens.
 */
import { expect, test } from '@/journeys/support/journey';
import { signedInStorage } from '@/journeys/support/signed-in-storage';

test.describe('signed out', () => {
  test.use({ account: null });

  test('the launch ends on the sign-in page and asks the server for nothing', async ({
    page,
    service,
  }) => {
    await page.goto('/');
    // A press takes only where no curtain is left.
    await page.getByRole('button', { name: 'Войти в аккаунт' }).click();
    await expect(page.getByText('Введите email', { exact: true })).toBeVisible();
    await expect(page).toHaveURL('/sign-in');
    // Asked last, once the page has settled, so that a late request would be found too.
    expect(await service.requests('* /api/*')).toEqual([]);
  });

  test('no address of the cabinet shows anything of it', async ({ page }) => {
    for (const address of [
      '/payments',
      '/releases/release-first-snow',
      '/player',
      '/dev/primitives',
    ]) {
      await page.goto(address);
      await expect(page).toHaveURL('/sign-in');
      await expect(page.getByRole('heading')).toHaveText('Добро пожаловать в Dorudi');
    }
  });
});

test.describe('with nothing but a refresh token', () => {
  test.use({
    // Naming service here, though unused, makes the runner set it up before the sign-in.
    storageState: async ({ host, service: _ }, provide) => {
      const storage = await signedInStorage(host.address, 'artist@example.com');
      const [origin] = storage.origins;
      // Drops each stored entry without 'refresh' in its name, so the app has to obtain a new
      // access token.
      origin!.localStorage = origin!.localStorage.filter(({ name }) => name.includes('refresh'));
      await provide(storage);
    },
  });

  test('the launch ends on the home tab', async ({ page }) => {
    await page.goto('/');
    await expect(page).toHaveURL('/home');
    const tabs = page.getByRole('tablist');
    await expect(tabs.getByRole('tab', { name: 'Обзор' })).toHaveText(/^Dorudi\s$/);
    for (const name of ['Релизы', 'Сообщения, непрочитанных: 3', 'Статистика']) {
      await expect(tabs.getByRole('tab', { name, exact: true })).toBeVisible();
    }
    await tabs.getByRole('button', { name: 'Ещё' }).click();
    await expect(page.getByLabel('Разделы')).toBeVisible();
  });
});
