/*
 * Drives the settings screens in a browser as a user would: the hub, the pictures, the Telegram
 * link, the general form and the notifications. The tests press and type on the page and read what
 * it shows, while the service fixture makes chosen requests fail, lag or lose their answer and
 * tells which requests came in. A fault has to be set before the press that sends its request. One
 * request uses it up here, so the same press succeeds when it is repeated.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { saveProfileElsewhere } from '@/journeys/support/other-device';
import { setPushPermission } from '@/journeys/support/pushes';
import { tapTwice } from '@/journeys/support/touch';

const NEWCOMER = 'newcomer@example.com';
/**
 * Method and path together name a request, both for service.fault and for service.requests, so the
 * same constant breaks a request and counts it.
 */
const SAVED_PROFILE = 'PUT /api/user/profile';
const SAVED_PASSWORD = 'PUT /api/auth/change-password';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * Without exact, Playwright takes a part of a name and ignores case, so a longer label that
 * contains this one would match as well.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const toast = (page: Page, text: string) => page.getByRole('status').filter({ hasText: text });

async function choosePicture(page: Page, name: string): Promise<void> {
  // The wait starts before the click and is awaited after it. Started after the click, it could
  // miss the event; awaited before it, it would hold up the click that causes the event.
  const chooser = page.waitForEvent('filechooser');
  await button(page, name).click();
  await (await chooser).setFiles('journeys/support/files/cover.jpg');
}

test('the hub leads to every setting, and out', async ({ page }) => {
  await page.goto('/settings');
  await expect(
    button(page, /^Мой профиль, .*\/profile\/leya-nord, 1\s284 просмотра$/),
  ).toBeVisible();
  await expect(button(page, 'Верификация, Аккаунт верифицирован')).toBeVisible();
  for (const [row, title] of [
    ['Основное', 'Основное'],
    ['Уведомления, Директ и письма на почту', 'Уведомления'],
    ['Релизы, Чужие релизы с вами', 'Релизы'],
  ] as const) {
    await button(page, row).click();
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
    // More than one back button can be in the document, and a click on a locator with several
    // matches fails. The filter leaves the one on the screen that is shown.
    await button(page, 'Назад').filter({ visible: true }).click();
  }
  await button(page, 'Выйти').click();
  await expect(page).toHaveURL('/sign-in');
});

test.describe('without the community', () => {
  test.use({ account: 'blocked@example.com' });

  test('there is no page of one’s own', async ({ page }) => {
    await page.goto('/settings');
    await expect(button(page, 'Уведомления, Письма на почту')).toBeVisible();
    // The pattern covers both "Мой профиль," and "Профиль,". A count of zero is also true of a
    // page that is still loading, so it is checked only after a row of the hub has been seen.
    await expect(button(page, /^(Мой п|П)рофиль,/)).toHaveCount(0);
    await button(page, 'Уведомления, Письма на почту').click();
    await expect(page.getByRole('switch', { name: 'Питчинг' })).toBeVisible();
    await expect(page.getByText('Уведомления директа')).toHaveCount(0);
  });
});

test.describe('somebody new', () => {
  test.use({ account: NEWCOMER });

  test('adds an avatar and a background', async ({ page, service }) => {
    await page.goto('/settings');
    // Only the first upload meets this fault. The second one, with the same file and the same
    // button, has to go through.
    await service.fault('POST /api/user/avatar', { status: 500 });
    await choosePicture(page, 'Добавить аватар');
    await expect(toast(page, 'Ошибка загрузки аватара')).toBeVisible();
    await choosePicture(page, 'Добавить аватар');
    await expect(toast(page, 'Аватар обновлён')).toBeVisible();
    await choosePicture(page, 'Добавить фон');
    await expect(toast(page, 'Фон обновлён')).toBeVisible();
    await expect(button(page, 'Изменить фон')).toBeVisible();
    // The label changes from adding to changing once there is a picture, and from then on two
    // buttons carry it.
    await expect(button(page, 'Изменить аватар')).toHaveCount(2);
  });

  test('links Telegram by a code, and unlinks it', async ({ page, service }) => {
    await page.goto('/settings/general');
    await button(page, 'Подключить').click();
    // Fits 9:59 down to 9:00, so the countdown has begun and has at least nine minutes left.
    await expect(page.getByText(/^9:\d\d$/)).toBeVisible();
    // The link is made on the service, not on the page. The page has to notice it without a press.
    await service.linkTelegram(NEWCOMER, 'vera_iskra');
    await expect(toast(page, 'Telegram подключён: @vera_iskra')).toBeVisible();
    await expect(page.getByText(/^@vera_iskra · подключён \d/)).toBeVisible();

    await button(page, 'Отвязать').click();
    // The button behind the dialog has the same name, so the search is limited to the dialog.
    await page.getByRole('dialog').getByRole('button', { name: 'Отвязать' }).click();
    await expect(toast(page, 'Telegram отвязан')).toBeVisible();
    await expect(button(page, 'Подключить')).toBeVisible();
  });
});

test.describe('a Telegram link', () => {
  test.use({ account: NEWCOMER });

  const CODE = 'POST /api/telegram/generate-link-token';

  test('shows its code to whoever left and came back, and to nobody who gave up', async ({
    page,
    service,
  }) => {
    await page.goto('/settings');
    await button(page, 'Основное').click();
    // The answer takes 2.5 seconds, which leaves time to go back to the hub and return while the
    // code is still on its way. The code has to show on the reopened screen.
    await service.fault(CODE, { delay: 2500 });
    await button(page, 'Подключить').click();
    await button(page, 'Назад').filter({ visible: true }).click();
    await button(page, 'Основное').click();
    await expect(page.getByText(/^9:\d\d$/)).toBeVisible();

    // The code is already on the screen with less than ten minutes left, so a jump of ten minutes
    // takes any 9:xx past its end.
    await page.clock.install();
    await page.clock.fastForward('10:00');
    await expect(page.getByText('Код истёк')).toBeVisible();
    await service.fault(CODE, { delay: 500 });
    // Listening starts before the press, and the cancel has to come within the 500 ms of the
    // delay. Awaiting the answer afterwards matters: without it, the check that no code is shown
    // could pass before the late code had arrived.
    const answer = page.waitForResponse('**/generate-link-token');
    await button(page, 'Новый код').click();
    await button(page, 'Отмена').click();
    await answer;
    await expect(button(page, 'Подключить')).toBeVisible();
    await expect(page.getByText('Отправьте код боту')).toHaveCount(0);
  });

  test('takes its code along, also when nobody hears that it is gone', async ({
    page,
    service,
  }) => {
    await page.goto('/settings/general');
    // Two taps have to end in a single countdown. The check after them fails if two elements fit
    // the pattern.
    await tapTwice(page, button(page, 'Подключить'), 200);
    await expect(page.getByText(/^9:\d\d$/)).toBeVisible();
    await service.linkTelegram(NEWCOMER, 'vera_iskra');
    await button(page, 'Отвязать').click();
    // The unlinking takes place, but the page gets no answer to it. It still has to end with the
    // same message as an ordinary unlinking.
    await service.fault('DELETE /api/telegram/unlink', { isAnswerLost: true });
    await page.getByRole('dialog').getByRole('button', { name: 'Отвязать' }).click();
    await expect(toast(page, 'Telegram отвязан')).toBeVisible();
    await expect(button(page, 'Подключить')).toBeVisible();
  });
});

test('a new background shows on the public page, which was open before', async ({ page }) => {
  const loads: string[] = [];
  // Registered before the first navigation, so that no load of the public profile is missed. Each
  // answer adds its banner to the list.
  page.on('response', async (response) => {
    if (response.url().endsWith('/api/profiles/leya-nord')) {
      loads.push((await response.json()).data.banner);
    }
  });
  await page.goto('/settings');
  await button(page, /^Мой профиль,/).click();
  // Makes sure the old background was loaded before it is changed. Otherwise the list could hold
  // the new one alone.
  await expect.poll(() => loads).toHaveLength(1);
  await button(page, 'Назад').filter({ visible: true }).click();
  await choosePicture(page, 'Изменить фон');
  await expect(toast(page, 'Фон обновлён')).toBeVisible();
  await button(page, /^Мой профиль,/).click();
  // Counts different banners, not loads: a second load that brought the old banner would leave the
  // size at 1. It polls because the list is filled only after the answer's body has been read.
  await expect.poll(() => new Set(loads).size).toBe(2);
});

test('a password that was refused after the profile was saved goes out alone', async ({
  page,
  service,
}) => {
  await page.goto('/settings/general');
  await field(page, 'Email').fill('leya@example.com');
  await button(page, 'Сохранить').click();
  await expect(page.getByText('Введите текущий пароль, чтобы сменить email')).toBeVisible();
  // A new email without the current password is stopped in the form, so no request may have gone
  // out.
  expect(await service.requests(SAVED_PROFILE)).toEqual([]);

  await button(page, 'Сменить').click();
  // Passwords are what the keys are in the Latin layout, as at the sign-in.
  await field(page, 'Текущий пароль').fill('Зфыыцщкв1');
  // The keys З ф ы ы ц щ к в are P a s s w o r d in the Latin layout. This becomes Password2,
  // equals the confirmation typed in Latin below, and is read back as Password2 later.
  await field(page, 'Новый пароль').fill('Зфыыцщкв2');
  await field(page, 'Подтвердите пароль').fill('Password2');
  // Only the password is refused. The profile with the new email is saved by the same press, which
  // the counts at the end rely on.
  await service.fault(SAVED_PASSWORD, { status: 400, json: { message: 'Пароль уже был' } });
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Пароль уже был')).toBeVisible();
  await expect(field(page, 'Новый пароль')).toHaveValue('Password2');

  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Настройки сохранены')).toBeVisible();
  await expect(button(page, 'Сохранить')).toHaveCount(0);
  await expect(field(page, 'Новый пароль')).toHaveCount(0);
  // Two presses gave one profile request and two password requests, the refused one and the
  // accepted one. A second profile request would mean that saved data was sent again.
  expect(await service.requests(SAVED_PROFILE)).toHaveLength(1);
  expect(await service.requests(SAVED_PASSWORD)).toHaveLength(2);
});

test('what is typed while the form is saved stays', async ({ page, service }) => {
  await page.goto('/settings/general');
  // The space at the end is there to be dropped: after the save the field holds "Лея".
  await field(page, 'Псевдоним').fill('Лея ');
  await service.fault(SAVED_PROFILE, { delay: 1500 });
  await button(page, 'Сохранить').click();
  await field(page, 'Email').fill('new@example.com');
  await expect(toast(page, 'Настройки сохранены')).toBeVisible();
  await expect(field(page, 'Псевдоним')).toHaveValue('Лея');
  await expect(field(page, 'Email')).toHaveValue('new@example.com');
  await button(page, 'Отменить').click();
  await expect(field(page, 'Email')).toHaveValue('artist@example.com');
});

test('what is said of a field goes with its cause in another', async ({ page }) => {
  await page.goto('/settings/general');
  // The password fields have to stay open after two taps, or there would be nothing to fill in
  // next.
  await tapTwice(page, button(page, 'Сменить'), 200);
  await field(page, 'Текущий пароль').fill('Password1');
  await field(page, 'Новый пароль').fill('Password2');
  await field(page, 'Подтвердите пароль').fill('Password3');
  await button(page, 'Сохранить').click();
  await expect(page.getByText('Пароли не совпадают')).toBeVisible();
  // Changing the new password, not the confirmation, makes the two equal and has to clear the
  // message without another save.
  await field(page, 'Новый пароль').fill('Password3');
  await expect(page.getByText('Пароли не совпадают')).toHaveCount(0);
});

test('an address that was saved unheard, or elsewhere, is not changed back', async ({
  page,
  service,
}) => {
  await page.goto('/settings/general');
  // The address is stored though the answer is lost. The form has to find that out: it reports
  // success and has no save button left.
  await service.fault(SAVED_PROFILE, { isAnswerLost: true });
  await field(page, 'Email').fill('leya@example.com');
  await field(page, 'Текущий пароль').fill('Password1');
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Настройки сохранены')).toBeVisible();
  await expect(button(page, 'Сохранить')).toHaveCount(0);

  await saveProfileElsewhere(page, { email: 'nord@example.com', currentPassword: 'Password1' });
  await field(page, 'Псевдоним').fill('Лея');
  await button(page, 'Сохранить').click();
  // The first press is refused, and the form takes over the other device's address. The second
  // press then succeeds without a password, and the typed name is still there.
  await expect(toast(page, 'Текущий пароль указан неверно')).toBeVisible();
  await expect(field(page, 'Email')).toHaveValue('nord@example.com');
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Настройки сохранены')).toBeVisible();
  await expect(field(page, 'Псевдоним')).toHaveValue('Лея');
});

test('notifications are switched on the phone and on the server', async ({ page, service }) => {
  await setPushPermission(page, 'granted');
  // The first registration of the device fails, so the page offers a retry, which has to succeed.
  await service.fault('POST /api/notifications/device-token', { status: 500 });
  await page.goto('/settings/notifications');
  await expect(page.getByText('Не подключены. Попробуйте ещё раз')).toBeVisible();
  await button(page, 'Повторить').click();
  await expect(page.getByText(/^Включены\. Разделы/)).toBeVisible();

  // The settings themselves fail to load after the reload. The retry button now stands for them,
  // and the switches show only once it has worked.
  await service.fault('GET /api/settings', { status: 400 });
  await page.reload();
  const pitching = page.getByRole('switch', { name: 'Питчинг' });
  const direct = page.getByRole('switch', { name: 'Уведомления директа' });
  await button(page, 'Повторить').click();
  await expect(pitching).toBeChecked();

  // The first switch meets this fault, and the second is pressed during its 500 ms. One change
  // fails while the other is saved.
  await service.fault('PUT /api/settings/notifications', { delay: 500, status: 500 });
  await pitching.click();
  await page.getByRole('switch', { name: 'Новости и маркетинг' }).click();
  // Read before the failure arrives: the switch moves at once and goes back on when its request
  // has failed, without undoing the other switch.
  await expect(pitching).not.toBeChecked();
  await expect(toast(page, 'Настройки сохранены')).toBeVisible();
  await expect(pitching).toBeChecked();

  await direct.click();
  await expect(toast(page, 'Уведомления директа выключены')).toBeVisible();
  await expect(direct).not.toBeChecked();
  await page.reload();
  // After a reload the values come from the service, so this shows that the change was stored and
  // not merely displayed.
  await expect(page.getByRole('switch', { name: 'Новости и маркетинг' })).not.toBeChecked();
  await expect(direct).not.toBeChecked();
});
