/*
 * Drives the shop, the cart and the checkout in a browser, mostly to make sure that a payment is
 * made once and is called paid only when it was. Many tests start from the same cart of 1 500 RUB,
 * confirm it in two presses and end with a check of the paid order. In between, the service
 * fixture breaks requests, page routes hold them back or cut them off, and another device changes
 * the same cart. The recorded checkout requests then tell whether money was taken once, twice or
 * not at all.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { sendElsewhere } from '@/journeys/support/other-device';
import type { ServiceControl } from '@/journeys/support/service-control';
import { swipe } from '@/journeys/support/touch';

const CHECKOUT = 'POST /api/cart/checkout';
/**
 * Serves twice in the last test: it is how long an outdated cart answer is held back, and how long
 * the test then waits for it to have come.
 */
const LATE_MS = 4000;
const PITCHING = 'Питчинг в плейлисты';
const UNCLEAR = 'Неизвестно, прошла ли оплата. Проверьте заказы';

/**
 * Exact names matter here: "Очистить" would otherwise also find "Очистить корзину".
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/**
 * A label and its value form one group with a common name, such as "Сумма: 1 500 RUB". The check
 * thus ties the number to its label and can't be met by the same number elsewhere.
 */
const fact = (page: Page, label: string, value: string) =>
  page.getByRole('group', { name: `${label}: ${value}`, exact: true });
/**
 * A card is itself a button named after its product. Texts looked up inside it tell its state
 * apart from that of other cards.
 */
const card = (page: Page, title: string) => button(page, title);

/** Puts two of 750 into the cart, and stays there. */
async function fillCart(page: Page): Promise<void> {
  // Needs an empty cart, because the cart button is expected to count 1 товар after one press. One
  // more then makes 2 × 750 = 1 500. Seeing "В корзине" first means that the product has arrived
  // before the cart is opened.
  await page.goto('/shop');
  await card(page, PITCHING).getByText('Добавить в корзину').click();
  await expect(card(page, PITCHING).getByText('В корзине')).toBeVisible();
  await button(page, 'Корзина, 1 товар').click();
  await button(page, 'Больше').click();
  await expect(fact(page, 'Сумма', '1 500 RUB')).toBeVisible();
}

/** What another device of the same user does to the cart. */
const changeCartElsewhere = (page: Page, method: string, path: string, body?: object) =>
  sendElsewhere(page, method, `/cart${path}`, body);

const confirmCheckout = async (page: Page) => {
  // The first press opens the confirmation, whose button has the same name as the one in the cart.
  // From then on there are two, and last() is the one that pays.
  await button(page, 'Оформить заказ').click();
  await button(page, 'Оформить заказ').last().click();
};

/**
 * Expects the first order of the test, since its number follows 10505, and leaves the confirmation
 * closed with the cart empty.
 */
async function expectPaid(page: Page, service: ServiceControl): Promise<void> {
  await expect(heading(page, 'Оплата прошла успешно!')).toBeVisible();
  await expect(page.getByText('Номер заказа: 10506')).toBeVisible();
  // Refused attempts are recorded too, so only those with status 200 are counted. A payment whose
  // answer was lost is among them, as the service did carry it out.
  expect((await service.requests(CHECKOUT)).filter(({ status }) => status === 200)).toHaveLength(1);
  await button(page, 'Закрыть').last().click();
  await expect(heading(page, 'Пока тут пусто')).toBeVisible();
}

async function openPayments(page: Page, balance: string): Promise<void> {
  await button(page, 'Профиль').click();
  // The balance is part of the button's name, so this press also checks the amount and waits until
  // the new one is shown.
  await button(page, `Баланс, ${balance}`).click();
  await expect(heading(page, 'Платежи')).toBeVisible();
}

test('two of a product are paid from the balance, and everything knows of it', async ({
  page,
  service,
}) => {
  // The balance and the orders are opened before the payment, so the page has already loaded their
  // old state. Afterwards both have to show the new one.
  await page.goto('/payments');
  await expect(page.getByText('48 250,75 ₽')).toBeVisible();
  await page.getByRole('tab', { name: 'Заказы' }).click();
  await expect(page.getByText(/№10505$/)).toBeVisible();

  await fillCart(page);
  // The two presses are made one by one here, to read the sum between them.
  await button(page, 'Оформить заказ').click();
  await expect(page.getByText('К оплате 1 500 RUB')).toBeVisible();
  await button(page, 'Оформить заказ').last().click();
  await expectPaid(page, service);

  // 48 250,75 less 1 500 leaves 46 750,75.
  await openPayments(page, '46 750,75 ₽');
  await expect(page.getByText('−1 500 ₽')).toBeVisible();
  await page.getByRole('tab', { name: 'Заказы' }).click();
  await expect(page.getByRole('button', { name: /№10506/ })).toContainText(PITCHING);
});

test('a wrong coupon is gone with the next letter, the right one takes its discount', async ({
  page,
}) => {
  await fillCart(page);
  const code = page.getByRole('textbox', { name: 'Промокод' });
  await expect(button(page, 'Применить')).toBeDisabled();
  await code.fill('ЗИМА');
  await code.press('Enter');
  await expect(page.getByText('Промокод не найден')).toBeVisible();
  // Adds one letter to what is there, giving "ЗИМА!", whereas fill would replace the whole text.
  // One changed letter is enough to take the message away.
  await code.pressSequentially('!');
  await expect(page.getByText('Промокод не найден')).toHaveCount(0);

  // The spaces around the code have to be dropped before it is looked up.
  await code.fill(' ВЕСНА ');
  await button(page, 'Применить').click();
  await expect(page.getByText('Промокод ВЕСНА применён')).toBeVisible();
  await expect(fact(page, 'Скидка', '−200 RUB')).toBeVisible();
  // The product has a button of the same name further up, so the last one belongs to the coupon.
  await button(page, 'Убрать').last().click();
  await expect(code).toHaveValue('');
  await expect(fact(page, 'Скидка', '−200 RUB')).toHaveCount(0);
});

test.describe('with 900 and 1,000 bonus points', () => {
  test.use({ account: 'friend@example.com' });

  test('bonus points make up for what the balance lacks', async ({ page, service }) => {
    await fillCart(page);
    await page.getByRole('textbox', { name: 'Промокод' }).fill('ВЕСНА');
    await button(page, 'Применить').click();
    // 1 500 less the coupon's 200 is 1 300, and the balance holds 900, so 400 are missing.
    const shortfall = page.getByRole('alert').filter({ hasText: 'Не хватает 400 RUB — ' });
    await expect(shortfall).toBeVisible();
    await expect(button(page, 'Оформить заказ')).toBeDisabled();

    const bonus = page.getByRole('switch', { name: 'Потратить бонусы' });
    await bonus.click();
    await expect(shortfall).toHaveCount(0);
    await expect(fact(page, 'Бонусами', '−400 RUB')).toBeVisible();
    await expect(button(page, 'Оформить заказ')).toBeEnabled();
    // Switched off and on again to show that the shortfall comes back. The last press has to leave
    // it on, or the payment below would stay disabled.
    await bonus.click();
    await expect(shortfall).toBeVisible();
    await bonus.click();

    await confirmCheckout(page);
    await expect(heading(page, 'Оплата прошла успешно!')).toBeVisible();
    // The list has to match in length as well, so this also proves that a single request was sent.
    expect(await service.requests(CHECKOUT)).toMatchObject([{ body: { useBonus: true } }]);
    await button(page, 'Закрыть').last().click();
    await openPayments(page, '0 ₽');
    // Only the missing 400 of the 1,000 points are spent, which leaves 600, while the balance goes
    // to zero.
    await expect(page.getByText('600 Б')).toBeVisible();
  });
});

test('a refused payment can be tried again, and two quick presses pay once', async ({
  page,
  service,
}) => {
  await service.fault(CHECKOUT, { status: 409, json: { message: 'Оплата временно закрыта' } });
  await fillCart(page);
  await confirmCheckout(page);
  await expect(page.getByText('Оплата временно закрыта')).toBeVisible();
  await expect(fact(page, 'Сумма', '1 500 RUB')).toBeVisible();

  // The delay keeps the payment running while the second press of the double click lands.
  await service.fault(CHECKOUT, { delay: 700 });
  await button(page, 'Оформить заказ').last().dblclick();
  await expect(button(page, 'Оформляем…').last()).toBeVisible();
  await expectPaid(page, service);
  // One request is the refusal from before, the other the payment. A third would mean that the
  // double click had paid twice.
  expect(await service.requests(CHECKOUT)).toHaveLength(2);
});

test('a payment whose answer was lost is found out about, and never made again', async ({
  page,
  service,
}) => {
  // The service takes the money, but the page never hears of it. It has to find the order by
  // itself instead of paying again, so one request is all there may be.
  await service.fault(CHECKOUT, { isAnswerLost: true });
  await fillCart(page);
  await confirmCheckout(page);
  await expectPaid(page, service);
  expect(await service.requests(CHECKOUT)).toHaveLength(1);
  await openPayments(page, '46 750,75 ₽');
});

/** Pays, hears nothing of it, and can't ask either. Yields the way back to the service. */
async function payUnheard(page: Page, service: ServiceControl): Promise<() => Promise<void>> {
  // Turns true with the first checkout request and stays so. Cart loads pass until then, which
  // fillCart needs, and are cut off afterwards. The pattern for the cart has to match the whole
  // address, so the checkout itself isn't caught by it.
  let isCutOff = false;
  page.on('request', (request) => (isCutOff ||= request.url().endsWith('/checkout')));
  await page.route('**/api/cart', (route) => (isCutOff ? route.abort() : route.continue()));
  await service.fault(CHECKOUT, { isAnswerLost: true });
  await fillCart(page);
  await confirmCheckout(page);
  await expect(page.getByText(UNCLEAR)).toBeVisible();
  return () => page.unroute('**/api/cart');
}

test('a lost payment is found out about later when the service can’t be asked at once', async ({
  page,
  service,
}) => {
  const reconnect = await payUnheard(page, service);
  await reconnect();
  // This press must not pay. It finds the order that was made before, and the count of one request
  // shows that no other was sent.
  await button(page, 'Оформить заказ').last().click();
  await expectPaid(page, service);
  expect(await service.requests(CHECKOUT)).toHaveLength(1);
});

test.describe('an answer that names no order', () => {
  test('may have paid: it is found out about', async ({ page, service }) => {
    // Here the order is made although the answer doesn't name it. The page has to look for it, and
    // expectPaid finds number 10506.
    await service.fault(CHECKOUT, { isAnswerLost: true, json: null });
    await fillCart(page);
    await confirmCheckout(page);
    await expectPaid(page, service);
  });

  test('may have paid nothing: then nothing is called paid', async ({ page, service }) => {
    // The answer arrives but reports no success, and no order was made. The cart has to keep its
    // sum.
    await service.fault(CHECKOUT, { json: { success: false } });
    await fillCart(page);
    await confirmCheckout(page);
    await expect(page.getByText('Произошла ошибка при оформлении заказа')).toBeVisible();
    await expect(fact(page, 'Сумма', '1 500 RUB')).toBeVisible();
  });
});

test('a payment that arrived late is told of, not the refusal of the next', async ({
  page,
  service,
}) => {
  // The first attempt is aborted in the browser and never reaches the service. On the second,
  // route.fetch sends the request once by itself, which pays, and continue sends it again, which
  // is refused. The page sees only the refusal.
  let attempts = 0;
  await page.route('**/api/cart/checkout', async (route) => {
    attempts += 1;
    if (attempts === 1) return route.abort();
    // The first one reaches the service just before the second.
    await route.fetch();
    return route.continue();
  });
  await fillCart(page);
  await confirmCheckout(page);
  await expect(page.getByText('Нет связи с сервером.')).toBeVisible();
  await button(page, 'Оформить заказ').last().click();
  await expectPaid(page, service);
  // The service knows of two requests, though the button was pressed twice and the first press was
  // cut off: both stem from the second press. The page has to speak of the 200 and not of the 400.
  expect(await service.requests(CHECKOUT)).toMatchObject([{ status: 200 }, { status: 400 }]);
});

test.describe('a cart that another device has emptied isn’t called paid', () => {
  test('after a payment that failed', async ({ page, service }) => {
    await service.fault(CHECKOUT, { status: 503 });
    await fillCart(page);
    await confirmCheckout(page);
    await expect(page.getByRole('alert')).toBeVisible();
    // The cart is now empty as it would be after a payment, but no order was made. An empty cart
    // alone must not count as proof.
    await changeCartElsewhere(page, 'DELETE', '');
    await button(page, 'Оформить заказ').last().click();
    await expect(page.getByText(UNCLEAR)).toBeVisible();
    await expect(heading(page, 'Оплата прошла успешно!')).toHaveCount(0);
  });

  test('when nobody knows which orders there were before', async ({ page, service }) => {
    // The checkout never reaches the service. Before it is cut off, the cart is emptied as if by
    // another device.
    await page.route('**/api/cart/checkout', async (route) => {
      await changeCartElsewhere(page, 'DELETE', '');
      await route.abort();
    });
    await fillCart(page);
    // Set after the cart is filled and before the confirmation, so the order list fails just when
    // it is needed to tell a new order from the old ones.
    await service.fault('GET /api/shop/my-orders', { status: 503 });
    await confirmCheckout(page);
    await expect(page.getByText(UNCLEAR)).toBeVisible();
    await expect(heading(page, 'Оплата прошла успешно!')).toHaveCount(0);
    await expect(page.getByText(/К оплате/)).toHaveCount(0);
  });
});

test('who fills the cart again hears of the payment that seemed lost before the next', async ({
  page,
  service,
}) => {
  const reconnect = await payUnheard(page, service);
  await reconnect();
  // The lost payment has emptied the cart, and this puts the same goods back. The next press
  // therefore has two payments to tell apart: order 10506, already made, and a new one.
  await changeCartElsewhere(page, 'POST', '/add', { productId: 'playlist-pitching', quantity: 2 });
  await button(page, 'Оформить заказ').last().click();
  await expect(page.getByText('Прошлая оплата прошла: заказ №10506.')).toBeVisible();
  // The press only brought news of the old order. The new payment takes one more press and becomes
  // 10507.
  expect(await service.requests(CHECKOUT)).toHaveLength(1);
  await button(page, 'Оформить заказ').last().click();
  await expect(page.getByText('Номер заказа: 10507')).toBeVisible();
});

test('a product that the shop no longer has can be taken out of the cart', async ({
  page,
  service,
}) => {
  await fillCart(page);
  await changeCartElsewhere(page, 'POST', '/add', { productId: 'cover', quantity: 1 });
  await service.withdrawProduct('playlist-pitching');
  await page.reload();
  // The sum is that of the cover alone: the two withdrawn products are still in the cart but add
  // nothing to it.
  await expect(fact(page, 'Сумма', '1 990 RUB')).toBeVisible();
  await confirmCheckout(page);
  await expect(page.getByText('Одного из товаров больше нет в продаже')).toBeVisible();
  await button(page, 'Отмена').click();

  // A product that the shop no longer knows is shown under a general name. It was put in first, so
  // the first remove button is its own.
  await expect(page.getByText('Товар', { exact: true })).toBeVisible();
  await button(page, 'Убрать').first().click();
  await expect(page.getByText('Товар', { exact: true })).toHaveCount(0);
  await confirmCheckout(page);
  await expectPaid(page, service);
});

test('a sum that another device has changed is not paid unseen', async ({ page, service }) => {
  await fillCart(page);
  // The cover takes no bonus points.
  await page.getByRole('switch', { name: 'Потратить бонусы' }).click();
  await button(page, 'Оформить заказ').click();
  // Bonus points take 136 off the 1 500. The cover that replaces the goods costs its full 1 990,
  // so the sum on the open confirmation is out of date.
  await expect(page.getByText('К оплате 1 364 RUB')).toBeVisible();
  await changeCartElsewhere(page, 'DELETE', '/playlist-pitching');
  await changeCartElsewhere(page, 'POST', '/add', { productId: 'cover', quantity: 1 });
  await button(page, 'Оформить заказ').last().click();
  await expect(page.getByText('Сумма изменилась.')).toBeVisible();
  await expect(page.getByText('К оплате 1 990 RUB')).toBeVisible();
  // The first press only brought up the new sum. Nothing may be sent until it has been confirmed
  // by another press.
  expect(await service.requests(CHECKOUT)).toHaveLength(0);
  await button(page, 'Оформить заказ').last().click();
  await expectPaid(page, service);
});

test('other goods for the same sum are not paid unseen', async ({ page, service }) => {
  await page.goto('/shop/cart');
  // Both products cost 900, so comparing sums would not notice the exchange. The goods themselves
  // have to be compared, and the message speaks of the cart instead of the sum.
  await changeCartElsewhere(page, 'POST', '/add', { productId: 'promotion-0-s', quantity: 1 });
  await page.reload();
  await button(page, 'Оформить заказ').click();
  await expect(page.getByText('К оплате 900 RUB')).toBeVisible();
  await changeCartElsewhere(page, 'DELETE', '/promotion-0-s');
  await changeCartElsewhere(page, 'POST', '/add', { productId: 'sound-0-s', quantity: 1 });
  await button(page, 'Оформить заказ').last().click();
  await expect(page.getByText('Корзина изменилась.')).toBeVisible();
  expect(await service.requests(CHECKOUT)).toHaveLength(0);
  await button(page, 'Оформить заказ').last().click();
  await expectPaid(page, service);
});

test('a product that another device has just added is not bought twice', async ({
  page,
  service,
}) => {
  await page.goto('/shop');
  await expect(card(page, PITCHING).getByText('Добавить в корзину')).toBeVisible();
  // The page has loaded its cart already and doesn't know of this, so the card still offers the
  // product. The press after it meets a cart that holds one.
  await changeCartElsewhere(page, 'POST', '/add', { productId: 'playlist-pitching', quantity: 1 });
  await card(page, PITCHING).getByText('Добавить в корзину').click();
  await expect(card(page, PITCHING).getByText('В корзине')).toBeVisible();
  expect(await service.requests('POST /api/cart/add')).toHaveLength(1);
});

test('a sum that changes under the finger is not confirmed', async ({ page, service }) => {
  await fillCart(page);
  // The swipe starts a reload that takes three seconds. In that time the other device adds the
  // cover and the confirmation is opened, so the sum changes while it is on the screen.
  await service.fault('GET /api/cart', { delay: 3000 });
  await swipe(page, page.getByText('2 товара'), { y: 300 });
  await changeCartElsewhere(page, 'POST', '/add', { productId: 'cover', quantity: 1 });
  await button(page, 'Оформить заказ').click();
  // A handle holds on to this very button, so the script in the page can press it without looking
  // it up again.
  const confirm = await button(page, 'Оформить заказ').last().elementHandle();
  await confirm?.evaluate((view: HTMLElement) => {
    const observer = new MutationObserver(() => {
      // The raw text of the page has a no-break space in the number, while Playwright's own text
      // search treats it as a plain one. 1 500 and 1 990 make 3 490.
      if (!document.body.textContent.includes('К оплате 3\u00A0490 RUB')) return;
      // Stopping first keeps it to a single press. The observer runs right after the change of the
      // page, sooner than a finger could react.
      observer.disconnect();
      view.click();
    });
    observer.observe(document.body, { subtree: true, childList: true, characterData: true });
  });
  // The press that came with the new sum has confirmed nothing: the confirmation is still open and
  // needs another one.
  await expect(page.getByText('К оплате 3 490 RUB')).toBeVisible();
  await button(page, 'Оформить заказ').last().click();
  await expectPaid(page, service);
});

test('a cart shows what another device has changed as soon as the service speaks of it', async ({
  page,
}) => {
  await fillCart(page);
  await changeCartElsewhere(page, 'DELETE', '');
  // The page still shows two products. The service refuses the change, and the page then takes
  // over the empty cart.
  await button(page, 'Больше').click();
  await expect(page.getByText('Товара нет в корзине')).toBeVisible();
  await expect(heading(page, 'Пока тут пусто')).toBeVisible();
});

test('a confirmed sum outlives a balance that can’t be loaded', async ({ page, service }) => {
  await fillCart(page);
  await page.getByRole('switch', { name: 'Потратить бонусы' }).click();
  await button(page, 'Оформить заказ').click();
  // Set with the confirmation already open. The failed load must not alter the sum of 1 364 or
  // switch off the bonus points, as the request body at the end confirms.
  await service.fault('GET /api/balance', { status: 404 });
  await button(page, 'Оформить заказ').last().click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(page.getByText('К оплате 1 364 RUB')).toBeVisible();
  await button(page, 'Оформить заказ').last().click();
  await expectPaid(page, service);
  expect(await service.requests(CHECKOUT)).toMatchObject([{ body: { useBonus: true } }]);
});

// Both answers come with success set to true, one without a list of items, the other with a
// summary that has no sum. The contents alone have to lead to the retry button instead of a broken
// cart.
for (const [part, data] of [
  ['items', { message: 'x' }],
  ['sum', { items: [], summary: { itemCount: 1 } }],
] as const) {
  test(`a cart that comes without its ${part} can be loaded again`, async ({ page, service }) => {
    await service.fault('GET /api/cart', { json: { success: true, data }, times: 3 });
    await page.goto('/shop/cart');
    await button(page, 'Повторить').click();
    await expect(heading(page, 'Пока тут пусто')).toBeVisible();
  });
}

test('a product whose cart is late isn’t added twice', async ({ page, service }) => {
  await page.goto('/shop');
  const add = card(page, PITCHING).getByText('Добавить в корзину');
  await expect(add).toBeVisible();
  // The first cart load has to be over before the fault is set, so that the delay meets the loads
  // that follow the press.
  await expect.poll(() => service.requests('GET /api/cart')).toHaveLength(1);
  await service.fault('GET /api/cart', { delay: 20000, times: 2 });
  await add.click();
  await expect(card(page, PITCHING).getByText('Добавляем…')).toBeVisible();
  // The text is gone while the card says "Добавляем…", so this click waits until the product is
  // offered again. That second press must find out that the product is in the cart and not send
  // another.
  await add.click();
  await expect(card(page, PITCHING).getByText('В корзине')).toBeVisible();
  expect(await service.requests('POST /api/cart/add')).toHaveLength(1);
});

test('without a balance nothing is paid, and nobody speaks of a shortfall', async ({
  page,
  service,
}) => {
  // The high number keeps every repeated load failing for the whole test. An unknown balance is
  // shown as "…" and must not be taken for zero, which would give a shortfall.
  await service.fault('GET /api/balance', { status: 404, times: 100 });
  await fillCart(page);
  await expect(fact(page, 'На балансе', '…')).toBeVisible();
  await expect(button(page, 'Оформить заказ')).toBeDisabled();
  await expect(page.getByText(/Не хватает/)).toHaveCount(0);
});

test('a category narrows the shop; a product shows all about itself in its sheet', async ({
  page,
}) => {
  await page.goto('/shop');
  await expect(card(page, PITCHING)).toContainText('осталось 3 дня');
  await expect(card(page, PITCHING).getByText('Отчёт через две недели')).toBeVisible();
  // The card shows just a part of the product's list. Seeing this line later therefore means that
  // the sheet is open, and its absence that it is closed.
  await expect(card(page, PITCHING).getByText('Советы к следующему релизу')).toHaveCount(0);

  await card(page, PITCHING).getByText('Разбор релиза менеджером').click();
  await expect(page.getByText('Советы к следующему релизу')).toBeVisible();
  // The button in the sheet shares its name with those on the cards. The selector takes only one
  // that has no labelled element around it.
  await button(page, 'Добавить в корзину').and(page.locator(':not([aria-label] *)')).click();
  await expect(button(page, 'В корзине').last()).toBeDisabled();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Советы к следующему релизу')).toHaveCount(0);

  // The pill takes no press, nor does the card behind it.
  await card(page, PITCHING).getByText('В корзине').click({ force: true });
  await page.getByRole('tab', { name: 'Обложки и визуал' }).click();
  await expect(card(page, 'Обложка для релиза')).toBeVisible();
  await expect(card(page, PITCHING)).toHaveCount(0);
});

test('quantities change the sums, and an emptied cart stays empty', async ({ page, service }) => {
  await fillCart(page);
  await button(page, 'Меньше').click();
  await expect(fact(page, 'Сумма', '750 RUB')).toBeVisible();
  await button(page, 'Убрать').first().click();
  await expect(heading(page, 'Пока тут пусто')).toBeVisible();

  await fillCart(page);
  // A load that began before the cart was emptied ends after it.
  await page.route('**/api/cart', async (route) => {
    // Only loads are held back. Clearing the cart uses the same address with another method and
    // has to pass at once.
    if (route.request().method() !== 'GET') return route.fallback();
    // The answer is fetched right away, so it holds the full cart, and is handed over four seconds
    // later. The page may have dropped the request by then, and the catch keeps that from failing
    // the test.
    const response = await route.fetch();
    await page.waitForTimeout(LATE_MS);
    return route.fulfill({ response }).catch(() => undefined);
  });
  await swipe(page, page.getByText('2 товара'), { y: 300 });
  // The first attempt to clear the cart is refused. The refusal has to be gone when the dialog is
  // opened again, before the second attempt.
  await service.fault('DELETE /api/cart', { status: 409, json: { message: 'Пока нельзя' } });
  await button(page, 'Очистить корзину').click();
  await button(page, 'Очистить').click();
  await expect(page.getByText('Пока нельзя')).toBeVisible();
  await button(page, 'Отмена').click();
  await button(page, 'Очистить корзину').click();
  await expect(page.getByText('Пока нельзя')).toHaveCount(0);
  await button(page, 'Очистить').click();
  await expect(heading(page, 'Пока тут пусто')).toBeVisible();
  // Waits until the held answer must have come. The full cart in it must not replace the empty
  // one, so the heading is checked a second time.
  await page.waitForTimeout(LATE_MS);
  await expect(heading(page, 'Пока тут пусто')).toBeVisible();

  await button(page, 'Перейти в магазин').click();
  // The shop has to know of the emptied cart too: its card offers the product again.
  await expect(card(page, PITCHING).getByText('Добавить в корзину')).toBeVisible();
});
