/*
 * Plays music in a browser page through the controls a listener sees, and holds what the page
 * shows against listen, which gives a number of seconds while a track sounds and null when nothing
 * does. Tests outside the describe blocks find a queue already waiting in the player; two of the
 * blocks set another length with queueLength. Control goes through the interface first, and
 * withService reaches past it to the player service in the page where a test needs something the
 * app itself did not cause.
 */
import type { Page } from '@playwright/test';

import { expect, listen, pressNextKey, test } from '@/journeys/support/player';
import { watchDraws } from '@/journeys/support/react-draws';
import { swipe } from '@/journeys/support/touch';
import type { NativePlayer } from '@/modules/player/lib/native-player-types';

const getBar = (page: Page) => page.getByRole('region', { name: 'Плеер' });
const getSeekBar = (page: Page) => page.getByRole('slider', { name: 'Перемотка' });
/**
 * Names match in part by default, so without exact a search for "Закрыть" would also find "Закрыть
 * плеер".
 */
const getButton = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Seconds from the start of the track, as the full player shows them. */
async function readPosition(page: Page): Promise<number> {
  // The part before the first space is split at the colon: a text that begins with "1:42" gives 1
  // and 42, so 102 seconds. A missing attribute becomes an empty text, which Number reads as 0,
  // and the absent second part falls back to 0.
  const [minutes = 0, seconds = 0] = ((await getSeekBar(page).getAttribute('aria-valuetext')) ?? '')
    .split(' ')[0]!
    .split(':')
    .map(Number);
  return minutes * 60 + seconds;
}

/** Does something with the player service behind the app's back, as the system may. */
const withService = (page: Page, act: (service: NativePlayer) => unknown) =>
  page.evaluate(`(${act})(expo.modules.DareriRoruze)`);

test('an album plays: pause, seek, next, previous, a row of the queue', async ({ page }) => {
  await page.goto('/');
  await getBar(page).getByRole('button', { name: 'Играть' }).click();
  await expect.poll(() => listen(page)).toBeGreaterThan(0);

  await getBar(page).getByRole('button', { name: 'Бумажные кораблики, Лея Норд' }).click();
  await expect(page.getByText('сейчас играет')).toBeVisible();
  await expect(page.getByText('5 треков')).toBeVisible();
  await expect(page.getByText('…всего 18 минут музыки')).toBeAttached();

  // A click lands in the middle of the slider, so this seeks to half of the track, far enough from
  // 0 to tell a moved position from plain playing.
  await getSeekBar(page).click();
  await expect.poll(() => listen(page)).toBeGreaterThan(100);
  expect(await readPosition(page)).toBeGreaterThanOrEqual(102);
  await getSeekBar(page).press('ArrowRight');
  await expect.poll(() => listen(page)).toBeGreaterThan(111);

  await getButton(page, 'Следующий трек').click();
  await expect(page.getByRole('heading', { name: 'Северный ветер' })).toBeVisible();
  // The old track stood past 111, so a value below 100 shows that the next one did not take over
  // its position.
  await expect.poll(() => listen(page)).toBeLessThan(100);
  await pressNextKey(page);
  await expect(page.getByRole('heading', { name: 'Первый снег' })).toBeVisible();
  // Two steps forward were made, one by the button and one by pressNextKey, so two presses lead
  // back to the first track.
  await getButton(page, 'Предыдущий трек').click();
  await getButton(page, 'Предыдущий трек').click();
  await expect(page.getByRole('heading', { name: 'Бумажные кораблики, Лея Норд' })).toBeVisible();

  await getButton(page, 'Слушать: Первый снег, Лея Норд').click();
  await expect(getButton(page, 'Пауза: Первый снег, Лея Норд')).toBeVisible();
  await expect.poll(() => listen(page)).toBeGreaterThan(0);
  await getButton(page, 'Пауза: Первый снег, Лея Норд').click();
  await expect(page.getByText('на паузе')).toBeVisible();
  // Read once and not polled: the sound must already be gone when the page says it is paused.
  expect(await listen(page)).toBeNull();

  await getButton(page, 'Закрыть').click();
  await expect(getBar(page).getByRole('button', { name: 'Первый снег, Лея Норд' })).toBeVisible();
});

test.describe('from a release', () => {
  test.use({ queueLength: 0 });

  test('its tracks play, and one without sound leaves the player as it was', async ({ page }) => {
    await page.goto('/releases/release-paper-boats');
    await expect(getButton(page, 'Слушать «Бумажные кораблики»')).toBeVisible();
    await expect(getBar(page)).toHaveCount(0);

    await getButton(page, 'Слушать: 4. Свет на кухне, Лея Норд').click();
    await expect(getBar(page)).toContainText('Свет на кухне');
    await expect.poll(() => listen(page)).toBeGreaterThan(0);

    await getButton(page, 'Слушать: 6. Море внутри, Лея Норд').click();
    await expect(page.getByRole('status')).toContainText('Не получилось включить трек');
    await expect(getBar(page)).toContainText('Свет на кухне');
    // The failed start must not have cost the earlier track its sound, not even for a moment after
    // the message, so there is no polling here.
    expect(await listen(page)).toBeGreaterThan(0);

    await getButton(page, 'Пауза: 4. Свет на кухне, Лея Норд').click();
    await expect.poll(() => listen(page)).toBeNull();
  });
});

test('the queue outlives a reload, until the player is closed', async ({ page }) => {
  await page.goto('/');
  await getBar(page).getByRole('button', { name: 'Играть' }).click();
  await expect.poll(() => listen(page)).toBeGreaterThan(0);
  // The callback's source text runs inside the page, so it can use its argument and literals but
  // no variable of the test. seekTo takes milliseconds: 90_000 is the 90 seconds that listen has
  // to pass after the reload.
  await withService(page, (service) => service.seekTo(90_000));
  await getBar(page).getByRole('button', { name: 'Пауза' }).click();

  await page.reload();
  await getBar(page).getByRole('button', { name: 'Играть' }).click();
  // Polling gives up after the 10 seconds set in the config, so a track that began again from 0
  // could not get past 90 in time.
  await expect.poll(() => listen(page)).toBeGreaterThan(90);

  await getBar(page).getByRole('button', { name: 'Закрыть плеер' }).click();
  await expect(getBar(page)).toHaveCount(0);
  expect(await listen(page)).toBeNull();
  await page.reload();
  // The tab proves that the page is drawn. Without this wait the count of 0 would pass at once on
  // a page that is still empty.
  await expect(page.getByRole('tab', { name: 'Релизы' })).toBeVisible();
  await expect(getBar(page)).toHaveCount(0);
});

test('one tab of the browser is heard at a time', async ({ page, context }) => {
  await page.goto('/');
  await getBar(page).getByRole('button', { name: 'Играть' }).click();
  await expect.poll(() => listen(page)).toBeGreaterThan(0);
  // A page of the same context shares its storage with the first one, as a second tab does.
  const other = await context.newPage();
  await other.goto('/');
  await getBar(other).getByRole('button', { name: 'Играть' }).click();
  await expect(getBar(page).getByRole('button', { name: 'Играть' })).toBeVisible();
});

test('signing out silences and forgets the player', async ({ page }) => {
  await page.goto('/');
  await getBar(page).getByRole('button', { name: 'Играть' }).click();
  await expect.poll(() => listen(page)).toBeGreaterThan(0);
  await getButton(page, 'Профиль').click();
  await getButton(page, 'Выйти').click();
  await expect(getButton(page, 'Войти в аккаунт')).toBeVisible();
  expect(await listen(page)).toBeNull();
  // getItem gives null only for a key that isn't there, so an emptied queue still kept under this
  // key would fail.
  expect(
    await page.evaluate(() => localStorage.getItem('file:///document/player-queue.json')),
  ).toBeNull();
});

test('a service that lost its queue gets it again', async ({ page }) => {
  await page.goto('/player');
  await getButton(page, 'Играть').click();
  await expect.poll(() => listen(page)).toBeGreaterThan(0);
  await getSeekBar(page).click();
  await withService(page, (service) => service.stop());
  await expect(page.getByText('на паузе')).toBeVisible();
  expect(await listen(page)).toBeNull();

  await getButton(page, 'Играть').click();
  // More than 100 means that the place reached before the stop was kept, and the enabled button
  // below that more than the current track came back.
  await expect.poll(() => listen(page)).toBeGreaterThan(100);
  await expect(getButton(page, 'Следующий трек')).toBeEnabled();

  // Stopped once more, because starting from a row has to refill the service just as the play
  // button did.
  await withService(page, (service) => service.stop());
  await page.getByRole('button', { name: 'Слушать: Северный ветер' }).click();
  await expect(page.getByRole('heading', { name: 'Северный ветер' })).toBeVisible();
});

test('a player that fails to stop stays open', async ({ page }) => {
  await page.goto('/');
  await getBar(page).getByRole('button', { name: 'Играть' }).click();
  await expect.poll(() => listen(page)).toBeGreaterThan(0);
  await withService(page, (service) => {
    // Replaced on the service object in the page, so the close button meets a rejected promise.
    // The bar has to stay, with a pause button that still works.
    service.stop = async () => {
      throw new Error('The service is busy');
    };
  });
  await getBar(page).getByRole('button', { name: 'Закрыть плеер' }).click();
  await getBar(page).getByRole('button', { name: 'Пауза' }).click();
  await expect(getBar(page).getByRole('button', { name: 'Играть' })).toBeVisible();
});

test.describe('by touch', () => {
  test.use({ isMobile: true });

  test('the cover switches tracks, the top row closes the player', async ({ page }) => {
    await page.goto('/');
    await getBar(page).getByRole('button', { name: 'Бумажные кораблики, Лея Норд' }).tap();
    const getCover = (title: string) => page.getByRole('img', { name: `Обложка: ${title}` });
    await swipe(page, getCover('Бумажные кораблики'), { x: -100 });
    await expect(getCover('Северный ветер')).toHaveCount(1);
    await swipe(page, getCover('Северный ветер'), { x: 100 });
    await expect(getCover('Бумажные кораблики')).toHaveCount(1);

    const note = page.getByText('на паузе');
    // Going 160 sideways outweighs 130 down, so this must not count as pulling the player closed;
    // 150 straight down does.
    await swipe(page, note, { x: 160, y: 130 });
    await expect(note).toBeInViewport();
    await swipe(page, note, { y: 150 });
    await expect(note).toHaveCount(0);
  });
});

test.describe('a long queue', () => {
  test.use({ queueLength: 300 });

  test('no row is drawn again while the position moves on', async ({ page }) => {
    // Set up before the page opens, to catch the first draws. A reading starts the count over: the
    // first takes in opening and starting, the second only what was drawn since.
    const countRowDraws = await watchDraws(page, ['track', 'position', 'isCurrent']);
    await page.goto('/player');
    await expect(page.getByText('300 треков')).toBeVisible();
    await getButton(page, 'Играть').click();
    await expect.poll(() => listen(page)).toBeGreaterThan(0);
    expect(await countRowDraws()).toBeGreaterThan(0);

    const start = await readPosition(page);
    // Without this wait a count of 0 would prove nothing. From 3 the position has to reach 6, so
    // it has changed several times.
    await expect.poll(() => readPosition(page), { timeout: 20000 }).toBeGreaterThan(start + 2);
    expect(await countRowDraws()).toBe(0);
  });
});
