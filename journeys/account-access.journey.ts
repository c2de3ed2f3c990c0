/*
 * Walks through sign-in, sign-up and password reset in a browser that starts signed out. The page
 * is driven by the labels and button texts that a user meets, while the service fixture plays what
 * happens elsewhere: it delays answers, confirms addresses, replies for Telegram and lists the
 * requests it got. Helpers for a single form fill it and press its button without waiting for the
 * outcome, so each test checks the next page itself. Those for signing up have to run in the order
 * of the four steps.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

test.use({
  account: null,
  // Without the launch clip.
  contextOptions: { reducedMotion: 'reduce' },
});

/**
 * Method and path in one text: the form in which the service fixture takes an endpoint, both to
 * disturb it and to list its requests.
 */
const LOGIN = 'POST /api/auth/login';
const REGISTER = 'POST /api/auth/register';

/** The page on top: the covered one stays in the document. */
const field = (page: Page, name: string) =>
  page.getByRole('textbox', { name, exact: true }).filter({ visible: true });
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).click();
const expectHeading = (page: Page, name: string) =>
  expect(page.getByRole('heading', { name })).toBeVisible();

/**
 * Works on a sign-in form that is already open. It returns right after the press, so the same
 * helper serves for refused and for accepted passwords.
 */
async function signIn(page: Page, email: string, password: string): Promise<void> {
  await field(page, 'Email').fill(email);
  await field(page, 'Пароль').fill(password);
  await press(page, 'Войти в аккаунт');
}

test('signing in, after all that can be typed wrong', async ({ page, service }) => {
  await page.goto('/');
  await expectHeading(page, 'Добро пожаловать в Dorudi');
  await press(page, 'Войти в аккаунт');
  await expect(page.getByText('Введите email', { exact: true })).toBeVisible();
  await expect(page.getByText('Введите пароль', { exact: true })).toBeVisible();

  await signIn(page, 'artist@example.com', 'password');
  const failure = page.getByRole('alert');
  await expect(failure).toHaveText('Неверный email или пароль');
  // An address that is refused before any sign-in succeeds must also clear the server's earlier
  // alert, or two different complaints would stand side by side.
  await field(page, 'Email').fill('artist');
  await press(page, 'Войти в аккаунт');
  await expect(failure).toBeHidden();

  // Half a second is enough to catch the button in its busy state. The spaces around the address
  // and the wrong layout (З is the key of P, ф of a, ы of s, and so on) must not keep the user
  // out.
  await service.fault(LOGIN, { delay: 500 });
  // "Password1" on a keyboard that was left in the Russian layout.
  await signIn(page, ' artist@example.com ', 'Зфыыцщкв1');
  await expect(page.getByRole('button', { name: 'Вход…' })).toBeDisabled();
  await expect(page).toHaveURL('/home');
});

// Both accounts are stopped at the same page with the right password. The journey then asks for
// another letter, goes back and finds the form still filled in, so that after the confirmation one
// press is enough.
for (const email of ['unconfirmed@example.com', 'nameless@example.com']) {
  test(`an address to confirm: ${email}`, async ({ page, service }) => {
    await page.goto('/');
    await signIn(page, email, 'Password1');
    await expectHeading(page, 'Подтвердите email');
    await press(page, 'Отправить письмо повторно');
    await expect(
      page.getByText(
        'Письмо отправлено повторно. Проверьте папку «Спам», если его нет во входящих.',
      ),
    ).toBeVisible();
    await expect(page.getByText(email)).toBeVisible();

    await press(page, 'Вернуться ко входу');
    await expect(field(page, 'Email')).toHaveValue(email);
    await expect(field(page, 'Пароль')).toHaveValue('Password1');
    await service.confirmEmail(email);
    await press(page, 'Войти в аккаунт');
    await expect(page).toHaveURL('/home');
  });
}

/**
 * Needs step 2 with no country chosen yet: the choice becomes part of the button's name, which
 * turns from "Страна: Выберите страну" into "Страна: Казахстан", and the exact name would no
 * longer be found.
 */
async function passProfile(page: Page): Promise<void> {
  await field(page, 'Имя').fill('Мария');
  await field(page, 'Фамилия').fill('Лужина');
  await press(page, 'Страна: Выберите страну');
  await page.getByText('Казахстан').click();
  await press(page, 'Далее');
}

async function passArtist(page: Page): Promise<void> {
  await field(page, 'Псевдоним').fill('Лужа');
  await page.getByRole('radio', { name: 'Артист' }).click();
  await press(page, 'Далее');
}

/**
 * Goes from the sign-in page to step 4 with valid entries. The last heading is awaited so that the
 * caller finds the password form on top.
 */
async function passFirstSteps(page: Page, email: string): Promise<void> {
  await press(page, 'Зарегистрироваться');
  // The page below has such a field, too.
  await expectHeading(page, 'Регистрация');
  await field(page, 'Email').fill(email);
  await press(page, 'Далее');
  await passProfile(page);
  await passArtist(page);
  await expectHeading(page, 'Всё под защитой');
}

/**
 * check() leaves a ticked box ticked, so this also works after a test has accepted the terms
 * itself. A click would take the consent back.
 */
async function createAccount(page: Page): Promise<void> {
  await field(page, 'Пароль').fill('Password1');
  await page.getByRole('checkbox').check();
  await press(page, 'Создать аккаунт');
}

test('signing up, with every refusal on the way', async ({ page, service }) => {
  await page.goto('/');
  await press(page, 'Зарегистрироваться');
  const expectStep = (number: number) =>
    expect(page.getByRole('progressbar', { name: `Шаг ${number} из 4` })).toBeVisible();
  // Tries to leave the step and expects it to complain. The messages are looked for one after
  // another, and each has to be visible.
  const expectRefusals = async (...messages: string[]) => {
    await press(page, 'Далее');
    // An empty select field says the same as its refusal.
    for (const message of messages) await expect(page.getByText(message).last()).toBeVisible();
  };

  await expectStep(1);
  await field(page, 'Email').fill('maria');
  await expectRefusals('Введите email полностью, например ivan@example.com');
  await field(page, 'Email').fill(' Maria@example.com\u200e ');
  await press(page, 'Далее');

  await expectStep(2);
  await expectRefusals('Имя — минимум 2 символа', 'Фамилия — минимум 2 символа', 'Выберите страну');
  await passProfile(page);

  await expectStep(3);
  await expectRefusals('Псевдоним — минимум 2 символа', 'Выберите тип аккаунта');
  // The settings take no more.
  await field(page, 'Псевдоним').fill('Л'.repeat(60));
  // 60 letters go in and 50 stay. passArtist then replaces them, since fill() overwrites the whole
  // field.
  await expect(field(page, 'Псевдоним')).toHaveValue('Л'.repeat(50));
  await passArtist(page);

  await expectStep(4);
  // The password lacks a capital letter. Enter alone brings no refusal while the box is unticked;
  // with the box ticked, the button brings it, along with the rule that is not met.
  await field(page, 'Пароль').fill('password1');
  await field(page, 'Пароль').press('Enter');
  const refusal = page.getByText('Пароль не подходит под требования ниже');
  await expect(refusal).toBeHidden();
  await page.getByRole('checkbox').check();
  await press(page, 'Создать аккаунт');
  await expect(refusal).toBeVisible();
  await expect(page.getByLabel('Заглавные буквы (A-Z): не выполнено')).toBeVisible();
  await createAccount(page);

  await expectHeading(page, 'Проверьте почту');
  await expect(page.getByText('maria@example.com')).toBeVisible();
  await press(page, 'Вернуться ко входу');
  await service.confirmEmail('maria@example.com');
  await signIn(page, 'maria@example.com', 'Password1');
  await expect(page).toHaveURL('/home');
});

// The refusal comes at the last step, so the user has to walk back to the first one to change the
// address. Each step passed on the way must still hold its entries, whether it is reached by the
// page's button or by the browser's history.
test('a taken address costs nothing that was typed', async ({ page }) => {
  await page.goto('/');
  await passFirstSteps(page, 'artist@example.com');
  await createAccount(page);
  await expect(page.getByRole('alert')).toHaveText(
    'Аккаунт с таким email уже есть. Войдите или восстановите пароль',
  );

  await press(page, 'Назад');
  await expect(field(page, 'Псевдоним')).toHaveValue('Лужа');
  await expect(page.getByRole('radio', { name: 'Артист' })).toBeChecked();
  // The phone's own button.
  await page.evaluate(() => window.history.back());
  await expect(field(page, 'Имя')).toHaveValue('Мария');
  await expect(page.getByRole('button', { name: 'Страна: Казахстан' })).toBeVisible();
  await page.evaluate(() => window.history.back());
  await expect(field(page, 'Email')).toHaveValue('artist@example.com');
  await page.evaluate(() => window.history.back());
  // One more step back leaves the sign-up altogether, which shows that the steps left no extra
  // entries in the history.
  await expect(page).toHaveURL('/sign-in');
});

test('going back and forward signs nobody up twice', async ({ page, service }) => {
  await page.goto('/');
  await passFirstSteps(page, 'maria@example.com');
  // Two seconds leave time to go back and forward while the account is still being created. The
  // form must come back busy, and the answer must lead on to the letter page although the user has
  // stepped back again.
  await service.fault(REGISTER, { delay: 2000 });
  await createAccount(page);
  await press(page, 'Назад');
  await press(page, 'Далее');
  await expect(page.getByRole('button', { name: 'Создание…' })).toBeDisabled();
  await press(page, 'Назад');
  await expectHeading(page, 'Проверьте почту');
  // The log of the service decides: a second request could go unnoticed on the page.
  expect(await service.requests(REGISTER)).toHaveLength(1);
});

test('a new password by letter', async ({ page, service }) => {
  await page.goto('/');
  await press(page, 'Войти в аккаунт');
  await press(page, 'Забыли пароль?');
  await expectHeading(page, 'Сброс пароля');
  await field(page, 'Email').fill('artist@example.com');
  await press(page, 'Получить ссылку на\u00a0почту');
  await expectHeading(page, 'Проверьте почту');
  // Plays the user who follows the link in the letter and sets the password there. The app hears
  // nothing of it and has only to let the new password in.
  await service.completeLetterReset('artist@example.com', 'Password2');
  await press(page, 'Вернуться ко входу');
  await expect(field(page, 'Email')).toHaveValue('artist@example.com');
  // The address was carried over from the reset page, so the form must not complain that it is
  // empty.
  await expect(page.getByText('Введите email', { exact: true })).toBeHidden();
  await field(page, 'Пароль').fill('Password2');
  await press(page, 'Войти в аккаунт');
  await expect(page).toHaveURL('/home');
});

// Goes through the ways this reset can end: no such account, denied in Telegram, confirmed but too
// late, and confirmed in time. The address is typed once for the last three, so each new attempt
// also shows that it was kept.
test('a new password by Telegram', async ({ page, service }) => {
  const askInTelegram = () => press(page, 'Подтвердить в\u00a0Telegram');
  const failure = page.getByRole('alert');
  await page.goto('/');
  await field(page, 'Email').fill('newcomer@example.com');
  await press(page, 'Забыли пароль?');
  await askInTelegram();
  await expect(failure).toContainText('Не нашли аккаунт');

  await field(page, 'Email').fill('artist@example.com');
  await askInTelegram();
  await expectHeading(page, 'Подтвердите в Telegram');
  await service.answerPasswordReset('artist@example.com', 'denied');
  await expect(failure).toContainText('Вы не подтвердили сброс');

  await askInTelegram();
  await expect(failure).toBeHidden();
  await service.answerPasswordReset('artist@example.com', 'confirmed');
  await expectHeading(page, 'Новый пароль');
  // Lets the time run out between the confirmation and the saving, so that the refusal meets a
  // user who already has a password typed.
  await service.expirePasswordResets();
  await field(page, 'Новый пароль').fill('Password2');
  await press(page, 'Сохранить пароль');
  await expect(failure).toHaveText('Время на сброс вышло. Запросите сброс заново');

  await press(page, 'Запросить сброс заново');
  await askInTelegram();
  await expectHeading(page, 'Подтвердите в Telegram');
  await service.answerPasswordReset('artist@example.com', 'confirmed');
  await field(page, 'Новый пароль').fill('Password2');
  await press(page, 'Сохранить пароль');
  await expectHeading(page, 'Пароль изменён');
  await expect(field(page, 'Email')).toHaveValue('artist@example.com');
  await field(page, 'Пароль').fill('Password2');
  await press(page, 'Войти в аккаунт');
  await expect(page).toHaveURL('/home');
});

test('who goes back before the answer has a new password all the same', async ({
  page,
  service,
}) => {
  await page.goto('/');
  await field(page, 'Email').fill('artist@example.com');
  await press(page, 'Забыли пароль?');
  await press(page, 'Подтвердить в\u00a0Telegram');
  await expectHeading(page, 'Подтвердите в Telegram');
  await service.answerPasswordReset('artist@example.com', 'confirmed');
  await field(page, 'Новый пароль').fill('Password2');
  // The delay keeps the answer away while the user goes back. The heading of the reset page proves
  // that the form was left first; only then may the late answer bring up the success.
  await service.fault('POST /api/auth/password-reset/complete', { delay: 1500 });
  await press(page, 'Сохранить пароль');
  await press(page, 'Назад');
  await expectHeading(page, 'Сброс пароля');
  await expectHeading(page, 'Пароль изменён');
});

test.describe('with motion', () => {
  // Takes the place of the reduced motion set for the whole file, under which the clips could not
  // be observed playing.
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('only the hero of the page on top plays', async ({ page }) => {
    const playing = page.locator('video').filter({ visible: true });
    // Runs inside the browser, where nothing from the test's own scope can be reached. Evaluating
    // through the visible locator also demands that exactly one clip matches.
    const isPaused = (video: HTMLVideoElement) => video.paused;
    await page.goto('/');
    await press(page, 'Зарегистрироваться');
    await expectHeading(page, 'Регистрация');
    await expect(page.locator('video')).toHaveCount(2);
    await expect.poll(() => playing.evaluate(isPaused)).toBe(false);
    // First in the document is the covered page's clip: it stays mounted, which is why two are
    // counted, but has to stand still.
    expect(await page.locator('video').first().evaluate(isPaused)).toBe(true);

    // To the letter that waits in the user's mail, and back.
    await page.evaluate(() => window.dispatchEvent(new Event('blur')));
    await expect.poll(() => playing.evaluate(isPaused)).toBe(true);
    await page.evaluate(() => window.dispatchEvent(new Event('focus')));
    await expect.poll(() => playing.evaluate(isPaused)).toBe(false);
  });
});
