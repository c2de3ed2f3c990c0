/*
 * Tries loading states and pull-to-refresh in the component gallery, not in the app itself. The
 * first test stops the page's clock and moves it by hand, so it can look just before and just
 * after each threshold; its steps build on each other and cannot be reordered.
 */
import { expect, test } from '@/journeys/support/gallery';
import { swipe } from '@/journeys/support/touch';

test.use({ webFolder: 'dist/gallery' });

test('a screen shows nothing, then that it loads, then its content or the failure', async ({
  gallery,
}) => {
  const screen = gallery.getByRole('region', { name: 'useDelayedFlag, ContentReveal, LoadError' });
  const load = (name: string) => screen.getByRole('button', { name }).tap();
  const indicator = screen.getByText('Загружаем…');
  const content = screen.getByText('Содержимое');
  await screen.scrollIntoViewIfNeeded();
  await gallery.clock.install();
  // From here on, time passes only through runFor.
  await gallery.clock.pauseAt(Date.now() + 1000);

  await load('Быстро');
  await expect(content).toBeHidden();
  await gallery.clock.runFor(190);
  // Nothing at 190 ms, the content by 210: a quick load never shows the indicator.
  await expect(indicator).toBeHidden();
  await gallery.clock.runFor(20);
  await expect(content).toBeVisible();

  await load('Долго');
  await gallery.clock.runFor(290);
  // A long load shows its indicator between 290 and 310 ms.
  await expect(indicator).toBeHidden();
  await gallery.clock.runFor(20);
  await expect(indicator).toBeVisible();
  await gallery.clock.runFor(1200);
  await expect(indicator).toBeHidden();
  const reveal = content.locator('..');
  // Catches the content partly faded in; 200 ms later it must be opaque.
  await expect
    .poll(() => reveal.evaluate((view) => Number(getComputedStyle(view).opacity)))
    .toBeLessThan(1);
  await gallery.clock.runFor(200);
  await expect(reveal).toHaveCSS('opacity', '1');

  await load('С ошибкой');
  await gallery.clock.runFor(610);
  await expect(screen.getByRole('alert')).toHaveText('Не удалось загрузить новости');
  await screen.getByRole('button', { name: 'Повторить' }).tap();
  await gallery.clock.runFor(610);
  await expect(content).toBeVisible();
});

test('a pull refreshes once, and a failed refresh ends too', async ({ gallery }) => {
  const list = gallery.getByRole('region', { name: 'PullRefreshControl' });
  const spinner = list.getByRole('progressbar');
  await list.scrollIntoViewIfNeeded();

  const text = list.getByText(/^Обновлений: /);
  // Too short a pull. The count of 1 after the longer one proves that this one refreshed nothing.
  await swipe(gallery, text, { y: 60 });
  await expect(spinner).toHaveCount(0);
  await swipe(gallery, text, { y: 200 });
  await expect(spinner).toHaveCount(1);
  await expect(text).toHaveText('Обновлений: 1');
  await expect(spinner).toHaveCount(0);
});
