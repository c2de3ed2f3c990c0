/*
 * Drives the showcase tab of the home page in a browser: rotating banners, playlists, sheets
 * behind its strips, and its empty and failed states. Tests enter through openShowcase and find
 * things by their Russian accessible names, where a button's change from «Слушать» to «Пауза» is
 * the evidence of playback. Faults shape the service's answers, so those meant for the first load
 * are set before openShowcase.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { swipe } from '@/journeys/support/touch';

const PAGE = 'GET /api/showcase';
const ARTISTS = 'GET /api/showcase/featured-artists';
/**
 * In the order in which they take turns: expectShown looks them up by index, so reordering them
 * changes what the rotation test demands.
 */
const BANNERS = [
  /^Зимний вечер\. Двадцать/,
  /^Лея Норд: «Ночной поезд»/,
  /^Редакторы площадок/,
  /^Как выбрать дату/,
];

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const link = (page: Page, name: string | RegExp) => page.getByRole('link', { name });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const section = (page: Page, name: string) => page.getByRole('tab', { name });

async function openShowcase(page: Page) {
  await page.goto('/home');
  await section(page, 'Витрина').click();
}

test('banners take turns, and each has its time anew after a stop', async ({ page }) => {
  const expectShown = (index: number) =>
    expect(button(page, BANNERS[index]!)).toBeInViewport({ ratio: 0.95 });
  const leaveAndReturn = async () => {
    await section(page, 'Общее').click();
    await expect(heading(page, 'Задания')).toBeVisible();
    await section(page, 'Витрина').click();
    await expect(heading(page, 'Популярные профили')).toBeVisible();
  };
  // Installed before the page opens, so that the page's timers are made on the controlled clock.
  // It still runs by itself until pauseAt stops it; from then on only runFor moves it.
  await page.clock.install();
  await openShowcase(page);
  await expectShown(0);
  await page.clock.pauseAt(Date.now() + 1000);
  await leaveAndReturn();
  // A turn is due 5 s after the return: at 4900 ms the first banner still stands, at 5100 ms the
  // second has come.
  await page.clock.runFor(4900);
  await expectShown(0);
  await page.clock.runFor(200);
  await expectShown(1);

  // The swipe comes 4 s into the second banner, and the departure 4 s into the third. Had a
  // remainder of 1 s been carried over, the fourth would show well before the 4900 ms below are
  // over.
  await page.clock.runFor(4000);
  await swipe(page, button(page, BANNERS[1]!), { x: -250 });
  await expectShown(2);
  await page.clock.runFor(4000);
  await leaveAndReturn();
  await page.clock.runFor(4900);
  await expectShown(2);
  await page.clock.runFor(200);
  await expectShown(3);
});

test('a banner plays its playlist, which pauses wherever it is shown', async ({ page }) => {
  await openShowcase(page);
  await page.getByText('Слушать плейлист', { exact: true }).click();
  await button(page, 'Пауза: Зимний вечер').first().click();
  // The same playlist has two buttons here; pausing through the first must turn both back to
  // «Слушать».
  await expect(button(page, 'Слушать плейлист: Зимний вечер')).toHaveCount(2);
  await expect(heading(page, 'Обзор')).toBeVisible();
});

test('the way onto the showcase leads to a new release, and is gone on return', async ({
  page,
}) => {
  await openShowcase(page);
  await button(page, 'Как попасть на витрину').click();
  await button(page, 'Выпустить релиз').click();
  await expect(page).toHaveURL(/release-editor\/new/);
  await page.goBack();
  await expect(button(page, 'Как попасть на витрину')).toBeInViewport();
  // The heading has the same name as the button, so only its absence shows that going back did not
  // reopen what the button had opened.
  await expect(heading(page, 'Как попасть на витрину')).toHaveCount(0);
});

test('a playlist plays from its third track; an empty one says so', async ({ page }) => {
  await openShowcase(page);
  await button(page, 'Слушать плейлист: Новая пятница').click();
  await expect(page.getByRole('status')).toHaveText('В плейлисте пока нет треков');

  await link(page, 'Все 22 трека').click();
  await expect(heading(page, 'Зимний вечер')).toBeVisible();
  await button(page, 'Слушать: Hello, Winter, Лея Норд').click();
  await expect(button(page, 'Пауза: Hello, Winter, Лея Норд')).toBeVisible();
  await button(page, 'Следующий трек').click();
  await expect(button(page, 'Пауза: Ночной берег, Кварц')).toBeVisible();
});

test('everything that a strip leaves out is in its sheet', async ({ page }) => {
  await openShowcase(page);
  await link(page, 'Открыть все').first().click();
  const profiles = page.getByRole('dialog', { name: 'Популярные профили' });
  await expect(profiles.getByRole('link')).toHaveCount(13);
  await profiles.getByRole('link', { name: 'Оля Снегирь' }).click();
  await expect(page).toHaveURL(/profiles\/olya/);
  await page.goBack();
  await expect(profiles).toHaveCount(0);

  await link(page, 'Открыть все').nth(1).click();
  const chart = page.getByRole('dialog', { name: 'Топ чарт треков' });
  await chart.getByRole('button', { name: /^2\. / }).click();
  await expect(chart.getByRole('button', { name: /^2\. Пауза/ })).toBeVisible();
  await page.keyboard.press('Escape');
  // The other tab has to show the same second track as playing, so playback must outlive both the
  // closed sheet and the change of tab.
  await section(page, 'Общее').click();
  await expect(button(page, /^2\. Пауза: Грозовой фронт/)).toBeVisible();
});

test('a playlist that loads slowly gives way to what is asked for later', async ({
  page,
  service,
}) => {
  const playlist = 'GET /api/showcase/playlists/winter-evening';
  await service.fault(playlist, { status: 400 });
  await openShowcase(page);
  await expect(button(page, /^Слушать: Последнее метро/)).toBeVisible();
  // Holds the playlist back for 1.5 s, which leaves time to start another track before it arrives.
  await service.fault(playlist, { delay: 1500 });
  await button(page, 'Слушать плейлист: Зимний вечер').first().click();
  await button(page, /^2\. Слушать: Грозовой фронт/).click();
  await expect(button(page, /^2\. Пауза: Грозовой фронт/)).toBeVisible();
  await expect(button(page, /^Слушать: Тёплый снег/)).toBeVisible();
  // Repeated after «Тёплый снег» has turned up, since the first check could pass before the late
  // playlist had a chance to take over.
  await expect(button(page, /^2\. Пауза: Грозовой фронт/)).toBeVisible();
});

const EMPTY_PAGE = { json: { success: true, data: { banners: [], playlists: [] } } };
const FAILURE = { status: 400, json: { message: 'Витрину переставляют' } } as const;

for (const { name, account, faults } of [
  { name: 'everything fails', account: 'artist', faults: { [PAGE]: FAILURE, [ARTISTS]: FAILURE } },
  {
    name: 'the artists fail and nothing else is there',
    account: 'artist',
    faults: { [PAGE]: EMPTY_PAGE, [ARTISTS]: FAILURE },
  },
  {
    name: 'the page fails for somebody who sees no artists',
    account: 'blocked',
    faults: { [PAGE]: FAILURE },
  },
]) {
  test.describe(name, () => {
    test.use({ account: `${account}@example.com` });

    test('the showcase says so and loads again', async ({ page, service }) => {
      for (const [request, fault] of Object.entries(faults)) await service.fault(request, fault);
      await openShowcase(page);
      await expect(page.getByText('Витрину переставляют')).toBeVisible();
      // Nothing here lifts the faults, so the retry relies on each of them being spent by the
      // first load.
      await button(page, 'Повторить').click();
      await expect(page.getByText('Витрину переставляют')).toHaveCount(0);
      await expect(button(page, 'Как попасть на витрину')).toBeVisible();
    });
  });
}

test.describe('kept out of the community', () => {
  test.use({ account: 'blocked@example.com' });

  test('an empty showcase is empty, whoever the artists are', async ({ page, service }) => {
    // The same empty page counts as a failure in the table above, where the artists fail as well;
    // here it is merely empty.
    await service.fault(PAGE, EMPTY_PAGE);
    await openShowcase(page);
    await expect(page.getByText('Витрина пока пуста')).toBeVisible();
  });
});
