/*
 * Drives the public profile editor in a browser and checks that typed values survive refusals,
 * slow answers and changes made on another device. The locator helpers find controls by their
 * Russian accessible names, while `service` both disturbs API requests and lists those it has
 * received. Order matters: a fault has to be set before the step whose request should meet it, and
 * some journeys wait until a request is listed before they press on. Two groups sign in with
 * accounts of their own.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { saveProfileElsewhere } from '@/journeys/support/other-device';

/**
 * The same string goes to `fault` and to `requests`, so what is disturbed and what is counted stay
 * the same request.
 */
const PROFILE = 'PUT /api/user/profile';
const CHECK = 'POST /api/user/check-slug';

/**
 * A screen that was left can stay in the document beneath the current one, so only visible buttons
 * count. `exact` concerns string names; a regular expression such as /^Слушать/ is matched as
 * written.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const toast = (page: Page, text: string) => page.getByRole('status').filter({ hasText: text });

test.describe('with an empty page', () => {
  test.use({ account: 'label@example.com' });

  test('a member fills it, and takes it along to a new address', async ({ page, service }) => {
    await page.goto('/profiles/polus');
    await expect(page.getByText('Профиль пока пустой')).toBeVisible();
    await button(page, 'Закрепить лучшие релизы наверху').click();

    const address = field(page, 'Адрес профиля');
    // The default account's editor starts with this address, as a later journey shows, so for this
    // member it is taken.
    await address.fill('leya-nord');
    await expect(page.getByText('Этот адрес уже занят')).toBeVisible();
    await button(page, 'Сохранить').click();
    await expect(toast(page, 'Проверьте адрес профиля')).toBeVisible();
    // The leading space is dropped, the two inner spaces become one hyphen and the exclamation
    // mark becomes another, which gives "Polus-records-".
    await address.fill(' Polus  records!');
    await expect(address).toHaveValue('Polus-records-');
    // Moving the focus away is what trims the last hyphen. While the member is still typing it has
    // to stay, since more letters may follow it.
    await field(page, 'Отображаемое имя').click();
    await expect(address).toHaveValue('Polus-records');
    await expect(page.getByText('Этот адрес уже занят')).toBeHidden();

    await page.getByRole('tab', { name: 'Эмодзи' }).click();
    await field(page, 'Выбрать эмодзи').fill('🔥я');
    await expect(page.getByText('Такой бейдж выбрать нельзя')).toBeVisible();
    await field(page, 'Выбрать эмодзи').fill('🔥');

    await button(page, 'Добавить').click();
    // The second press must not add another empty link: the count below stays at one, and the
    // focus is in that link's field.
    await button(page, 'Добавить').click();
    await expect(field(page, 'Ссылка')).toBeFocused();
    await expect(page.getByText('Новая ссылка')).toHaveCount(1);
    await field(page, 'Ссылка').fill('полюс');
    // Clicking the address scrolls the link out of view, so the refused save has to bring the
    // faulty field back by itself.
    await address.click();
    await expect(field(page, 'Ссылка')).not.toBeInViewport();
    await button(page, 'Сохранить').click();
    await expect(toast(page, 'Проверьте адрес ссылки')).toBeVisible();
    await expect(field(page, 'Ссылка')).toBeInViewport();
    // A recognised address fills in the title too: "t.me/polus" gives "Telegram", which the
    // profile page later shows as the link's name.
    await field(page, 'Ссылка').fill('t.me/polus');
    await expect(field(page, 'Название')).toHaveValue('Telegram');
    await page.getByRole('checkbox').first().click();
    await expect(page.getByText('1/6')).toBeVisible();
    // Both refused saves stopped before the profile was sent. Without this line, a save that
    // warned and wrote all the same would pass.
    expect(await service.requests(PROFILE)).toHaveLength(0);
    await button(page, 'Сохранить').click();
    await expect(toast(page, 'Профиль сохранён')).toBeVisible();

    await button(page, 'Открыть').click();
    await expect(page).toHaveURL(/\/profiles\/Polus-records$/);
    const link = page.getByRole('link', { name: 'Telegram, t.me/polus' });
    await expect(link.last()).toBeVisible();
    await expect(page.getByText('🔥').last()).toBeVisible();
    await expect(button(page, /^Слушать/).last()).toBeVisible();

    // The first step back leads to the editor, the second to the page opened at the start. Its URL
    // still has the old address, yet it must show the new link.
    await button(page, 'Назад').click();
    await button(page, 'Назад').click();
    await expect(page).toHaveURL(/\/profiles\/polus$/);
    await expect(link).toBeVisible();
  });
});

test('what is typed stays, whatever the server says meanwhile', async ({ page, service }) => {
  await page.goto('/settings/public-profile');
  const bio = field(page, 'Расскажите о себе и своём творчестве');
  const name = field(page, 'Отображаемое имя');
  await bio.fill('Пишу песни');
  // The server now differs from the open form in two fields that the member hasn't touched here.
  // The edited bio is not among them.
  await saveProfileElsewhere(page, { displayName: 'Лея и друзья', hiddenTabs: ['participation'] });
  await service.fault(PROFILE, { status: 500, json: { message: 'Сервер устал' } });
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Сервер устал')).toBeVisible();
  await expect(bio).toHaveValue('Пишу песни');
  await expect(name).toHaveValue('Лея Норд');

  // The delay leaves time to open a link and change the name while the save is on its way. Both
  // come after what was sent, so they must outlive the success and still count as unsaved.
  await service.fault(PROFILE, { delay: 1500 });
  await button(page, 'Сохранить').click();
  await button(page, 'Изменить ссылку').first().click();
  await name.fill('Лея');
  await expect(toast(page, 'Профиль сохранён')).toBeVisible();
  await expect(name).toHaveValue('Лея');
  await expect(field(page, 'Ссылка')).toBeVisible();
  await expect(page.getByText('Несохранённые изменения')).toBeVisible();

  await button(page, 'Отменить').click();
  // What another device has saved is not undone by fields that were left alone.
  await expect(name).toHaveValue('Лея и друзья');
  // Hiding the "participation" tab elsewhere shows here as a switch that is off, so the cancelled
  // form has taken over both foreign changes.
  await expect(page.getByRole('switch', { name: 'Участие' })).not.toBeChecked();
  await expect(bio).toHaveValue('Пишу песни');
  await expect(page.getByText('Несохранённые изменения')).toBeHidden();
});

test('a save whose answer is lost shows what it has saved', async ({ page, service }) => {
  await page.goto('/settings/public-profile');
  const name = field(page, 'Отображаемое имя');
  await name.fill('Лея');
  await service.fault(PROFILE, { isAnswerLost: true });
  // The first load finds out that it was saved, the second can't bring it.
  await service.fault('GET /api/user/profile', { delay: 1 });
  // Faults for one request are used up in the order they were set, one request each unless `times`
  // says otherwise. They are set after the name was filled, so the load that brings the form can't
  // spend them.
  await service.fault('GET /api/user/profile', { status: 403 });
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Профиль сохранён')).toBeVisible();
  await expect(name).toHaveValue('Лея');
  await expect(page.getByText('Несохранённые изменения')).toBeHidden();
});

test('an address that nobody could ask about is neither promised nor called taken', async ({
  page,
  service,
}) => {
  await page.goto('/settings/public-profile');
  // One refusal is for the check that typing starts, the other for the check that the save makes.
  await service.fault(CHECK, { times: 2, status: 429 });
  await field(page, 'Адрес профиля').fill('leya');
  // Saving before the field's own check is listed could leave the second refusal unspent or merge
  // the two checks.
  await expect.poll(() => service.requests(CHECK)).toHaveLength(1);
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Слишком много запросов')).toBeVisible();
  await expect(page.getByText('Этот адрес уже занят')).toBeHidden();
  expect(await service.requests(PROFILE)).toHaveLength(0);
});

test('an address is saved though the next one is typed already', async ({ page, service }) => {
  await page.goto('/settings/public-profile');
  const address = field(page, 'Адрес профиля');
  // The caret goes behind the first letter of "leya-nord". Typing "!x" there gives "l-" and then
  // "l-x", so a caret that jumped to the end would put the x in the wrong place.
  await address.press('Home');
  await address.press('ArrowRight');
  // What takes the place of a forbidden sign leaves the caret behind it.
  await address.pressSequentially('!x');
  await expect(address).toHaveValue('l-xeya-nord');

  // Both checks are slow, so "leya-n" is typed while the save of "leya" is still waiting for its
  // answer.
  await service.fault(CHECK, { times: 2, delay: 1500 });
  await address.fill('leya');
  await expect.poll(() => service.requests(CHECK)).not.toHaveLength(0);
  await button(page, 'Сохранить').click();
  await address.fill('leya-n');
  await expect(toast(page, 'Профиль сохранён')).toBeVisible();
  // An array given to `toMatchObject` must agree in length as well, so this also proves that a
  // single save went out.
  expect(await service.requests(PROFILE)).toMatchObject([{ body: { publicSlug: 'leya' } }]);
  await expect(address).toHaveValue('leya-n');
});

test('tracks that could not be loaded can be asked for again', async ({ page, service }) => {
  await service.fault('GET /api/user/tracks', { status: 403 });
  await page.goto('/settings/public-profile');
  await button(page, 'Повторить').click();
  await expect(page.getByRole('checkbox').first()).toBeVisible();
});

test('on a small phone the save bar covers no field, and stays as high while it saves', async ({
  page,
  service,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await page.goto('/settings/public-profile');
  await button(page, 'Добавить').click();
  const link = field(page, 'Ссылка');
  const cancel = button(page, 'Отменить');
  // `boundingBox` gives null for an element that isn't visible, so the assertion relies on the new
  // link having already brought up the save bar.
  const before = (await cancel.boundingBox())!;
  // The field may still be scrolling into place, so its lower edge is measured again until it lies
  // above the top of the button.
  await expect
    .poll(async () => {
      const { y, height } = (await link.boundingBox())!;
      return y + height;
    })
    .toBeLessThan(before.y);
  await link.fill('t.me/leya');
  await service.fault(PROFILE, { delay: 1500 });
  await button(page, 'Сохранить').click();
  await expect(button(page, 'Сохранение…')).toBeVisible();
  // Position and size are compared exactly, and only once. The delay above keeps the save going
  // while this is measured.
  expect(await cancel.boundingBox()).toEqual(before);
});

test.describe('without an address', () => {
  test.use({ account: 'newcomer@example.com' });

  test('a page opens once it has one that is still free', async ({ page, service }) => {
    await page.goto('/settings/public-profile');
    await page.getByRole('switch', { name: 'Публичный профиль' }).click();
    // The name holds no letter that an address can have.
    await expect(page.getByText('Укажите адрес профиля')).toBeVisible();
    await field(page, 'Адрес профиля').fill('ve');
    await expect(page.getByText('Минимум 3 символа')).toBeVisible();
    await field(page, 'Адрес профиля').fill('vera');
    await expect(page.getByText('Минимум 3 символа')).toBeHidden();
    await expect(button(page, 'Скопировать')).toBeHidden();
    // Of "ve" and "vera" only the second was asked about: two characters are below the minimum of
    // three.
    await expect.poll(() => service.requests(CHECK)).toHaveLength(1);

    // The save asks, and then the field.
    await service.fault(CHECK, {
      times: 2,
      json: { success: true, data: { available: false } },
    });
    await button(page, 'Сохранить').click();
    await expect(toast(page, 'Проверьте адрес профиля')).toBeVisible();
    await expect(page.getByText('Этот адрес уже занят')).toBeVisible();
    expect(await service.requests(PROFILE)).toHaveLength(0);
    // Both prepared refusals are spent by now, so this save gets the service's real answer and the
    // address is free.
    await button(page, 'Сохранить').click();
    await expect(toast(page, 'Профиль сохранён')).toBeVisible();
    await button(page, 'Скопировать').click();
    await expect(button(page, 'Скопировано')).toBeVisible();
    // After a reload the form can only show what was really stored, not what was typed before.
    await page.reload();
    await expect(field(page, 'Адрес профиля')).toHaveValue('vera');
  });
});
