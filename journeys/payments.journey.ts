/*
 * Walks through the payments screen: balance and deposits, the tariff, operations grouped by day,
 * and shop orders with their filters and support chats. Labelled amounts are looked up as whole
 * "label: value" pairs, so a right number under a wrong label does not pass. Tests about orders
 * first go through openOrders, which brings the list into view. Request counts are taken before
 * and after an action to show what the app did or did not ask the server for.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { scroll, scrollTo } from '@/journeys/support/touch';

const TRANSACTIONS = 'GET /api/balance/transactions';
const ORDERS = 'GET /api/shop/my-orders';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const fact = (page: Page, label: string, value: string) =>
  page.getByRole('group', { name: `${label}: ${value}`, exact: true });
const order = (page: Page, number: number) =>
  page.getByRole('button', { name: new RegExp(`№${number}`) });

const scrollToText = (page: Page, text: string) =>
  scrollTo(page.getByText(text, { exact: true }).first());

/**
 * Leaves the page with the orders tab chosen and order 10505 in view. It waits for the first day
 * of operations before it scrolls, then scrolls in steps of 500 until the tab is less than 400
 * pixels from the top. Both the tab and the first order must be in the window after the switch, so
 * a jump of the scroll position fails here.
 */
async function openOrders(page: Page): Promise<void> {
  await page.goto('/payments');
  await expect(heading(page, 'Сегодня')).toBeVisible();
  const tab = page.getByRole('tab', { name: 'Заказы' });
  await expect(async () => {
    await scroll(page, 500);
    expect((await tab.boundingBox())!.y).toBeLessThan(400);
  }).toPass();
  await tab.click();
  await expect(order(page, 10505)).toBeInViewport();
  await expect(tab).toBeInViewport();
}

test('a deposit is made on the site, which opens over the app', async ({ page }) => {
  await page.goto('/payments');
  await button(page, 'Пополнить баланс').click();
  await button(page, 'Отмена').click();
  await expect(heading(page, 'Пополнение баланса')).toHaveCount(0);
  // Cancelling must not have opened the site, so this page is still the only one.
  expect(page.context().pages()).toHaveLength(1);

  await button(page, 'Пополнить баланс').click();
  // Listening starts before the press, because the new page could open before a later wait began.
  const site = page.waitForEvent('popup');
  await button(page, 'Пополнить на сайте').click();
  expect((await site).url()).toMatch(/\/me\/balance$/);
  await expect(heading(page, 'Платежи')).toBeVisible();
});

test('the tariff stands with its limits', async ({ page }) => {
  await page.goto('/payments');
  await expect(fact(page, 'Доля дохода', '85.5%')).toBeVisible();
  await expect(fact(page, 'Релизов в месяц', '∞')).toBeVisible();
  await button(page, 'Улучшить').click();
  await expect(heading(page, 'Магазин')).toBeVisible();
});

test.describe('a newcomer', () => {
  test.use({ account: 'newcomer@example.com' });

  test('has no tariff, however the server says so', async ({ page }) => {
    await page.goto('/payments');
    await expect(page.getByText('Нет подписки')).toBeVisible();
    await expect(page.getByText('Операций пока нет')).toBeVisible();

    // The same state in another form: status 204 has no body, so the app must not depend on one to
    // know that there is no tariff. The route affects requests made after it, hence the reload.
    await page.route('**/api/tariffs/my-tariff', (route) => route.fulfill({ status: 204 }));
    await page.reload();
    await expect(page.getByText('Нет подписки')).toBeVisible();
  });
});

test('operations stand under their days; a page that failed is asked for again', async ({
  page,
  service,
}) => {
  await page.goto('/payments');
  await expect(heading(page, 'Сегодня')).toBeVisible();
  await expect(page.getByText('+12 480,5 ₽')).toBeVisible();
  // The first page of operations is already shown, so the failure falls on the next one.
  await service.fault(TRANSACTIONS, { status: 404 });
  await scrollToText(page, 'Загрузить ещё раз');
  // Counted after the failure. Scrolling away and back to the end must not repeat the request by
  // itself; pressing the button does.
  const { length } = await service.requests(TRANSACTIONS);
  await scroll(page, -600);
  await scroll(page, 1500);
  await expect(button(page, 'Загрузить ещё раз')).toBeInViewport();
  expect(await service.requests(TRANSACTIONS)).toHaveLength(length);

  await button(page, 'Загрузить ещё раз').click();
  await scrollToText(page, 'Подарок за регистрацию');
  await expect(page.getByText('+100 Б')).toBeVisible();
});

test('orders are found by number and status; the sort outlives the filters', async ({
  page,
  service,
}) => {
  await openOrders(page);
  await button(page, 'Сначала новые').click();
  await page.getByRole('radio', { name: 'Сначала старые' }).click();
  // The choice has to be closed before going on, so that its options no longer lie over the list.
  await expect(page.getByRole('radio')).toHaveCount(0);
  await expect(order(page, 10481)).toBeVisible();

  const before = (await service.requests(ORDERS)).length;
  const search = page.getByRole('textbox', { name: 'Поиск по номеру заказа' });
  // Six keystrokes with 50 ms between them, the first a space. The single query expected below
  // shows that typing is gathered into one request and that the space is trimmed.
  await search.pressSequentially(' 10503', { delay: 50 });
  await expect(order(page, 10503)).toBeVisible();
  await expect(order(page, 10481)).toHaveCount(0);
  // Replacing the list must not take the focus from the field, or the user would be interrupted
  // while typing.
  await expect(search).toBeFocused();
  expect((await service.requests(ORDERS)).slice(before)).toMatchObject([
    { query: '?limit=20&search=10503&sort=createdAt&order=ASC&page=1' },
  ]);

  await button(page, 'Все статусы').click();
  await page.getByRole('radio', { name: 'Отменён' }).click();
  await expect(heading(page, 'Ничего не нашлось')).toBeVisible();
  await button(page, 'Сбросить фильтры').click();
  await expect(order(page, 10481)).toBeVisible();
  await expect(search).toHaveValue('');
  // Resetting clears the number and the status but keeps the chosen sort order.
  await expect(button(page, 'Сначала старые')).toBeVisible();
});

test('an order opens in place and leads to its support chat', async ({ page, service }) => {
  await openOrders(page);
  await order(page, 10505).click();
  await expect(page.getByText('3 × 990,5 ₽')).toBeVisible();
  await expect(fact(page, 'Промокод ВЕСНА', '−200 ₽')).toBeVisible();
  await expect(fact(page, 'Итого', '5 611,5 ₽')).toBeVisible();
  await expect(fact(page, 'Способ оплаты', 'Баланс')).toBeVisible();
  // This order already has a chat, which is opened as it is. The order below has none, so one is
  // created, and the single POST counted at the end belongs to that one.
  await button(page, 'Открыть чат с поддержкой').click();
  await expect(page).toHaveURL(/\/messenger\/support\/ticket-cover/);
  await page.goBack();

  await order(page, 10504).click();
  // The total of order 10505 is gone, so its details are no longer unfolded beside those of 10504.
  await expect(fact(page, 'Итого', '5 611,5 ₽')).toHaveCount(0);
  await expect(fact(page, 'Способ оплаты', 'Не указан')).toBeVisible();
  await button(page, 'Написать в поддержку').click();
  await expect(page).toHaveURL(/\/messenger\/support\/.*draft=/);
  // Reading the parameter through URL decodes it, so the draft can be compared as plain text,
  // including the space at its end where the user goes on writing.
  expect(new URL(page.url()).searchParams.get('draft')).toBe('Здравствуйте! По заказу №10504: ');
  expect(await service.requests('POST /api/support/chats')).toHaveLength(1);
});

test('a balance that fails is loaded again', async ({ page, service }) => {
  await service.fault('GET /api/balance', { status: 404, times: 2 });
  await page.goto('/payments');
  await expect(page.getByText('—', { exact: true })).toBeVisible();
  await expect(page.getByText('Доходы', { exact: true })).toHaveCount(0);
  await expect(button(page, 'Пополнить баланс')).toBeVisible();
  // A press may still meet the second failure, so pressing and checking are repeated together. The
  // short timeouts keep one unsuccessful round from using up the time for the next.
  await expect(async () => {
    await button(page, 'Повторить').click({ timeout: 1000 });
    await expect(page.getByText('48 250,75 ₽')).toBeVisible({ timeout: 1000 });
  }).toPass();
});
