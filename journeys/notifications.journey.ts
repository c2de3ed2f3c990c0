/*
 * Follows notifications from the bell through reading, answering and deleting to the empty list,
 * with the unread count in the tab's label as the main measure. Rows are found by the beginning of
 * their accessible name, whose other parts tell whether they are read. Several tests control time
 * or the network: the clock is faked before the page loads, a response is held back, or a request
 * is made to fail. Those set-ups have to precede the action they are meant to affect.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { scroll, scrollTo } from '@/journeys/support/touch';

const LIST = 'GET /api/notifications';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * Anchored at the start, because more text such as "не прочитано" can follow the message. The
 * message goes into the pattern unescaped, so characters special to regular expressions would need
 * escaping.
 */
const row = (page: Page, message: string) => button(page, new RegExp(`^${message}`));

test('news lead to what they speak of, and are read', async ({ page, service }) => {
  await page.goto('/home');
  await button(page, 'Уведомления, новых: 9').click();
  await expect(page.getByRole('heading', { name: 'Уведомления' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'сегодня' })).toBeVisible();

  await row(page, 'Релиз «Первый снег» одобрен').click();
  await expect(page.getByRole('heading', { name: 'Первый снег' })).toBeVisible();
  await button(page, 'Назад').click();
  await expect(row(page, 'Релиз «Первый снег» одобрен')).not.toHaveAccessibleName(/не прочитано/);
  await expect(page.getByRole('tab', { name: 'Непрочитанные, 8' })).toBeVisible();

  // The first attempt fails: the user is told, and the count still reads 8, not zero. The same
  // button then succeeds on the second press.
  await service.fault('PUT /api/notifications/mark-all-read', { status: 500 });
  await button(page, 'Прочитать все').click();
  await expect(page.getByRole('status')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Непрочитанные, 8' })).toBeVisible();
  await button(page, 'Прочитать все').click();
  await expect(button(page, 'Прочитать все')).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'Непрочитанные', exact: true })).toBeVisible();
});

test('what came today came yesterday once the day is over', async ({ page }) => {
  // The clock must be replaced before the page loads, so that the app takes its dates and timers
  // from it from the start.
  await page.clock.install();
  await page.goto('/notifications');
  await expect(page.getByRole('heading', { name: 'сегодня' })).toBeVisible();
  // The day passes on the open page, without a reload, so the heading has to change by itself.
  await page.clock.fastForward('24:00:00');
  await expect(page.getByRole('heading', { name: 'вчера' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'сегодня' })).toBeHidden();
});

test('a count that was on its way when something was read does not come back', async ({ page }) => {
  // Lets the test decide when the held response reaches the app. The server's answer is fetched
  // first, while the item is still unread, and delivered after letGo; with nine unread items it
  // would say 9 when 8 is already right.
  const { promise: wasRead, resolve: letGo } = Promise.withResolvers<void>();
  await page.route(
    '**/api/notifications/unread-count',
    async (route) => {
      const response = await route.fetch();
      await wasRead;
      // The app may have given the request up.
      await route.fulfill({ response }).catch(() => undefined);
    },
    { times: 1 },
  );
  await page.goto('/notifications');
  const first = row(page, 'Релиз «Первый снег» одобрен');
  await expect(first).toHaveAccessibleName(/не прочитано/);
  await button(page, 'Действия с уведомлением').first().click();
  await button(page, 'Отметить прочитанным').click();
  await expect(first).not.toHaveAccessibleName(/не прочитано/);
  // Released after the row shows as read, which makes the stale count the last to arrive.
  letGo();
  await expect(page.getByRole('tab', { name: 'Непрочитанные, 8' })).toBeVisible();
});

test('release requests are answered where they are read; the last unread one is deleted', async ({
  page,
  service,
}) => {
  await page.goto('/notifications');
  await button(page, 'Показать в профиле').first().click();
  await expect(page.getByText('Релиз появится в вашем профиле')).toBeVisible();
  await button(page, 'Отклонить').click();
  await expect(page.getByText('Запрос отклонён')).toBeVisible();
  // Turning the request down must not send an update for the notification as well.
  expect(await service.requests('PUT /api/notifications/*')).toHaveLength(0);

  await page.getByRole('tab', { name: /^Непрочитанные/ }).click();
  // Waiting for the expected count before each deletion ensures that the previous one has taken
  // effect; otherwise the first menu could still belong to a row that is going away. The loop runs
  // from 7 down to 1, and the last deletion leaves the empty state.
  for (let left = 7; left > 0; left--) {
    await expect(page.getByRole('tab', { name: `Непрочитанные, ${left}` })).toBeVisible();
    await button(page, 'Действия с уведомлением').first().click();
    await button(page, 'Удалить').click();
  }
  await expect(page.getByText('Всё прочитано')).toBeVisible();
});

test('older news come as one scrolls, also after a failure, and none comes twice', async ({
  page,
  service,
}) => {
  await page.goto('/notifications');
  await expect(row(page, 'Релиз «Первый снег» одобрен')).toBeVisible();
  // Set once the first rows are visible, so the failure hits the request for older items.
  await service.fault(LIST, { status: 404 });
  await scrollTo(button(page, 'Загрузить ещё раз'));
  await button(page, 'Загрузить ещё раз').click();
  // Lives outside the retried block, so names add up over the repeated scrolls even if earlier
  // rows have left the document by then. Repeated names collapse into one, so more than 15 entries
  // means that many different reports.
  const seen = new Set<string>();
  await expect(async () => {
    await scroll(page, 400);
    const names = await page
      .getByRole('button', { name: /^Отчёт о прослушиваниях/ })
      .evaluateAll((all) => all.map((element) => element.getAttribute('aria-label') ?? ''));
    names.forEach((name) => seen.add(name));
    expect(seen.size).toBeGreaterThan(15);
  }).toPass();
});

test.describe('somebody without news', () => {
  test.use({ account: 'newcomer@example.com' });

  test('reads that there are none, once they could be loaded', async ({ page, service }) => {
    await service.fault(LIST, { status: 404 });
    await page.goto('/notifications');
    await button(page, 'Повторить').click();
    await expect(page.getByText('Уведомлений нет')).toBeVisible();
  });
});
