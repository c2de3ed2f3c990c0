/*
 * Opens the analytics page and the studio in a browser and checks figures, charts and what the
 * tariff allows. Each test reads the page through the short locators at the top, and disturbs
 * single endpoints through the service fixture to see late, failed or incomplete answers. The log
 * of requests shows what the page must not ask for, or must not ask for twice. Expected days are
 * counted back from today, so the tests do not depend on the date they run on.
 */
import type { Locator, Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { watchDraws } from '@/journeys/support/react-draws';
import { swipe } from '@/journeys/support/touch';
import { formatLongDay } from '@/modules/analytics/lib/chart-dates';
import { daysAgo } from '@/server/core/dates';

const STREAMS = 'GET /api/advanced-analytics/streams';
const SOURCES = 'GET /api/advanced-analytics/sources';
const PLATFORMS = 'GET /api/advanced-analytics/platforms';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const view = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const text = (page: Page, words: string) => page.getByText(words, { exact: true });
/**
 * The noun follows the number in Russian, so its last letter varies: прослушивание, прослушивания,
 * прослушиваний. The colon keeps out other labels that begin alike.
 */
const total = (page: Page) => page.getByLabel(/^прослушивани[еяй]: /);
const chart = (page: Page): Locator => page.getByRole('img', { name: /: пик / });

/**
 * Writes the day with the app's own formatter, so what is compared is the choice of the day and
 * not its spelling.
 */
const dayBefore = (days: number) => formatLongDay(daysAgo(days));

test('a month of streams, and the day under the finger', async ({ page }) => {
  // Set up before the page opens, so that the drawing can be followed from the start. The names
  // pick out the parts of the chart that must not change under a finger.
  const countDraws = await watchDraws(page, ['plot', 'ticks']);
  await page.goto('/analytics');
  await expect(text(page, 'итоги за 30 дней')).toBeVisible();
  await expect(total(page)).toHaveAccessibleName('прослушиваний: 1 500');
  await expect(text(page, '+50%')).toBeVisible();
  for (const title of ['Как вас слушают', 'Площадки', 'Страны', 'Треки']) {
    await expect(heading(page, title)).toBeVisible();
  }
  await expect(text(page, `пик · ${dayBefore(28)}`)).toBeVisible();

  // The count so far is dropped: it belongs to the loading. What is counted next comes from the
  // two swipes alone.
  await countDraws();
  // To the right edge and then to the left one: a period of 30 days ends yesterday, 1 day ago, and
  // begins 30 days ago.
  await swipe(page, chart(page), { x: 300 });
  await expect(text(page, dayBefore(1))).toBeVisible();
  await swipe(page, chart(page), { x: -300 });
  await expect(text(page, dayBefore(30))).toBeVisible();
  // What doesn't follow the finger stays as it was drawn.
  expect(await countDraws()).toBe(0);

  // A vertical swipe that starts on the chart has to scroll the page and leave the chosen day as
  // it was.
  await swipe(page, chart(page), { y: -300 });
  await expect(total(page)).not.toBeInViewport();
  await expect(text(page, dayBefore(30))).toHaveCount(1);
});

test('the periods keep their place when the platforms come', async ({ page, service }) => {
  await service.fault(PLATFORMS, { delay: 1500 });
  await page.goto('/analytics');
  await expect(tab(page, '90 дней')).toBeVisible();
  // Makes sure that the place is measured before the platforms have come. Otherwise both
  // measurements would be of the finished page and prove nothing.
  await expect(tab(page, 'Все')).toHaveCount(0);
  const place = await tab(page, '90 дней').boundingBox();
  await expect(tab(page, 'Все')).toBeVisible();
  expect(await tab(page, '90 дней').boundingBox()).toEqual(place);
});

test('the weeks are remembered, and wait while a period has only one', async ({ page }) => {
  await page.goto('/analytics');
  await view(page, 'По неделям').click();
  await expect(page.getByText('лучшая неделя · ')).toBeVisible();

  // Seven days give a single week, so the view by weeks goes and days take its place. That is only
  // a fallback: after the reload the longer period is back, and the weeks with it, so the fallback
  // must not be stored as a choice.
  await tab(page, '7 дней').click();
  await expect(total(page)).toHaveAccessibleName('прослушиваний: 150');
  // A list asks for exactly these two views in this order. The dot in the pattern accepts
  // whichever kind of space stands there.
  await expect(page.getByRole('radio')).toHaveText([/По.дням/, 'Накопительно']);
  await expect(view(page, 'По дням')).toBeChecked();

  await page.reload();
  await expect(view(page, 'По неделям')).toBeChecked();
  await view(page, 'Накопительно').click();
  await expect(text(page, `итог · ${dayBefore(1)}`)).toBeVisible();
  // Once as the total of the period and once as the last value of the running sum, which have to
  // agree.
  await expect(text(page, '1 500')).toHaveCount(2);

  await page.getByRole('button', { name: '1. Ночной поезд, Стримы: ' }).click();
  await expect(page).toHaveURL('/releases/release-night-train');
});

test('a platform has a report of its own, until a period lacks it', async ({ page, service }) => {
  await page.goto('/analytics');
  await tab(page, 'A/B City').click();
  await expect(heading(page, 'Источники прослушивания')).toBeVisible();
  await expect(page.getByText('дольше 30 секунд — ').first()).toBeVisible();
  // The slash belongs to the name. It has to travel as %2F, or the server would read two parts of
  // a path.
  expect(await service.requests(`${PLATFORMS}/A%2FB City`)).toHaveLength(1);

  await tab(page, 'Звук').click();
  await expect(page.getByLabel('Прослушивания: 145')).toBeVisible();
  // Holds back the platforms of the new period. Until they come, the chosen one stays selected;
  // once the list turns out to lack it, the page falls back to all platforms, with the total of
  // 150.
  await service.fault(PLATFORMS, { delay: 1000 });
  await tab(page, '7 дней').click();
  await expect(tab(page, 'Звук')).toHaveAttribute('aria-selected', 'true');
  await expect(tab(page, 'Все')).toHaveAttribute('aria-selected', 'true');
  await expect(tab(page, 'Звук')).toHaveCount(0);
  await expect(total(page)).toHaveAccessibleName('прослушиваний: 150');
});

test('figures that failed to load are asked for again, and the later period holds', async ({
  page,
  service,
}) => {
  const withoutGroups = { success: true, data: { hasPrevious: true } };
  // An answer that reports success but lacks its groups. The rest of the page, such as the
  // countries, must appear all the same.
  await service.fault(SOURCES, { json: withoutGroups, times: 10 });
  await service.fault(STREAMS, { status: 500, times: 3 });
  await page.goto('/analytics');
  await expect(page.getByText('На сервере что-то пошло не так')).toBeVisible();
  await page.getByRole('button', { name: 'Повторить' }).click();
  await expect(total(page)).toHaveAccessibleName('прослушиваний: 1 500');
  await expect(heading(page, 'Страны')).toBeVisible();

  // The answer for 90 days is held back, so the one for 7 days overtakes it. The wait below lets
  // the late one arrive before the total is read again: it must not replace the later choice.
  await service.fault(STREAMS, { delay: 1500 });
  await tab(page, '90 дней').click();
  await tab(page, '7 дней').click();
  await expect(total(page)).toHaveAccessibleName('прослушиваний: 150');
  await page.waitForTimeout(1500);
  await expect(total(page)).toHaveAccessibleName('прослушиваний: 150');
  await expect(text(page, 'итоги за 7 дней')).toBeVisible();
});

// Two tariffs, each with a section it still shows and the sentence that names what it leaves out.
for (const { account, sees, lacks } of [
  {
    account: 'friend@example.com',
    sees: 'Треки',
    lacks: 'Площадки и страны не входят в ваш тариф.',
  },
  {
    account: 'blocked@example.com',
    sees: 'Динамика по дням',
    lacks: 'Площадки, страны и треки не входят в ваш тариф.',
  },
]) {
  test.describe(`as ${account}`, () => {
    test.use({ account });

    test('the tariff decides what is shown, and what is asked for', async ({ page, service }) => {
      await page.goto('/analytics');
      await expect(text(page, lacks)).toBeVisible();
      await expect(heading(page, sees)).toBeVisible();
      await expect(heading(page, 'Площадки')).toHaveCount(0);
      // The pattern covers all the endpoints of these statistics. A single request means that the
      // sections outside the tariff are not even asked for, rather than asked for and hidden.
      expect(await service.requests('GET /api/advanced-analytics/*')).toHaveLength(1);
    });
  });
}

test.describe('as somebody new', () => {
  test.use({ account: 'newcomer@example.com' });

  test('without streams there is a way to the first release', async ({ page }) => {
    await page.goto('/studio');
    await expect(heading(page, 'Впереди пока пусто')).toBeVisible();
    await expect(page.getByText('Цифры появятся, когда первый релиз выйдет')).toBeVisible();

    await page.goto('/analytics');
    await expect(heading(page, 'Аналитики пока нет')).toBeVisible();
    await page.getByRole('button', { name: 'Создать релиз' }).click();
    await expect(page).toHaveURL('/release-editor/new');
  });
});

test.describe('the studio', () => {
  test.use({ account: 'friend@example.com' });

  test('shows the release of tomorrow, not that of today', async ({ page }) => {
    await page.goto('/studio');
    await expect(page.getByText('выходит ')).toBeVisible();
    await page.getByRole('button', { name: 'До завтра, Соня Рассвет' }).click();
    await expect(heading(page, 'До завтра')).toBeVisible();
  });
});

test('the studio sums the music up and leads to its statistics', async ({ page, service }) => {
  await page.goto('/studio');
  await expect(total(page)).toHaveAccessibleName('прослушиваний: 1 500');
  await expect(page.getByLabel(/^Активные релизы в вашем каталоге: \d+$/)).toBeVisible();
  await expect(page.getByRole('button', { name: /^\d\. .*Стримы/ })).toHaveCount(3);
  await expect(page.getByRole('button', { name: 'Первый снег, Лея Норд' })).toBeVisible();

  // Follows the link inside the app, as page.goto would start it afresh. The one request for
  // streams shows that the analytics page uses what the studio has loaded.
  await page.getByRole('link', { name: 'Открыть все' }).click();
  await expect(heading(page, 'Аналитика стриминга')).toBeVisible();
  await expect(heading(page, 'Площадки')).toBeVisible();
  expect(await service.requests(STREAMS)).toHaveLength(1);
});
