/*
 * Drives form controls in a browser and checks what a user meets: edge colours, focus, height,
 * accessible names and messages. The tests start from the `gallery` page, except the last, which
 * takes a plain `page` and opens /discussion itself. Steps inside a test build on one another, so
 * text, focus and an open sheet carry over to the lines below. Expectations on locators retry
 * until they hold, while heights are measured once, at the moment of the call.
 */
import type { Locator } from '@playwright/test';

import { expect, test } from '@/journeys/support/gallery';

test.use({ webFolder: 'dist/gallery' });

/** The edge of a field's box lies over everything in it. */
const edgeOf = (input: Locator) => input.locator('xpath=following-sibling::*[last()]');

/**
 * Left open after the third channel, so the edge may have any alpha. It fits only the rgba() form,
 * which browsers report for colours that are not fully opaque.
 */
const ACCENT_EDGE = /rgba\(0, 255, 183/;
const DANGER_EDGE = 'rgb(230, 110, 106)';

test('a failed field shows the focus while it is being mended', async ({ gallery }) => {
  const field = gallery.getByLabel('Ссылка', { exact: true });
  const message = gallery.getByText('Введите ссылку полностью');
  // The field has failed before the test touches it. Focus may change only the edge: the message
  // has to stay, and blur has to bring the danger colour back.
  await expect(edgeOf(field)).toHaveCSS('border-top-color', DANGER_EDGE);
  await field.focus();
  await expect(edgeOf(field)).toHaveCSS('border-top-color', ACCENT_EDGE);
  await expect(message).toBeVisible();
  await field.blur();
  await expect(edgeOf(field)).toHaveCSS('border-top-color', DANGER_EDGE);
});

test('the clear button empties the field, keeps the focus and goes', async ({ gallery }) => {
  const field = gallery.getByLabel('Название', { exact: true });
  const clear = gallery.getByRole('button', { name: 'Очистить название' });
  await field.focus();
  // Tapping a button would normally take the focus from the field, so the focus check below shows
  // that it was kept or given back.
  await clear.tap();
  await expect(field).toHaveValue('');
  await expect(field).toBeFocused();
  await expect(clear).toBeHidden();
  // New text brings the button back, so its presence follows the value and not the earlier tap.
  await field.fill('Утро');
  await expect(clear).toBeVisible();
});

test('a password is shown until it is hidden again', async ({ gallery }) => {
  const field = gallery.getByLabel('Пароль', { exact: true });
  await expect(field).toHaveAttribute('type', 'password');
  // A click fails when its locator matches several elements, hence the search inside one region.
  await gallery
    .getByRole('region', { name: 'TextField', exact: true })
    .getByRole('button', { name: 'Показать пароль' })
    .click();
  // Losing the focus must not hide the password again; only the second button does that.
  await field.focus();
  await field.blur();
  await expect(field).not.toHaveAttribute('type', 'password');
  await gallery.getByRole('button', { name: 'Скрыть пароль' }).click();
  await expect(field).toHaveAttribute('type', 'password');
});

test('a form shows its errors instead of the hint and sends formatted values', async ({
  gallery,
}) => {
  const form = gallery.getByRole('region', { name: 'FormTextField' });
  const email = form.getByLabel('Email', { exact: true });
  const send = form.getByRole('button', { name: 'Создать аккаунт' });
  // Sending the empty form puts the error in place of the hint and moves the focus to the email
  // field.
  await send.click();
  await expect(form.getByText('Введите email')).toBeVisible();
  await expect(form.getByText('На него придёт письмо')).toBeHidden();
  await expect(email).toBeFocused();
  // Goes key by key, unlike fill(), so the formatting has to cope with each letter as it comes.
  await email.pressSequentially('Lea@Example.com');
  await expect(email).toHaveValue('lea@example.com');
  await expect(form.getByText('На него придёт письмо')).toBeVisible();
  await send.click();
  await expect(form.getByText('Отправлено: lea@example.com')).toBeVisible();
});

test('a text area grows with its text, counts it and stops at the limit', async ({ gallery }) => {
  const area = gallery.getByRole('region', { name: 'TextAreaField' });
  const field = area.getByLabel('О себе');
  // boundingBox() gives null for an element that is not visible, so the field must be on screen
  // here.
  const height = async () => (await field.boundingBox())!.height;
  await area.getByText('0 из 40').tap();
  await expect(field).toBeFocused();
  // With 0 digits the height may be off by less than half a pixel.
  expect(await height()).toBeCloseTo(88, 0);
  // The counter goes by UTF-16 units: 2 for the emoji, 1 for the space, 3 for the letters and 5
  // for the line breaks make 11.
  await gallery.keyboard.type('🎧 дом\n\n\n\n\n');
  await expect(area.getByText('11 из 40')).toBeVisible();
  expect(await height()).toBeGreaterThan(110);
  // Only 29 of the 50 line breaks fit, since 11 + 29 = 40. The text then has 35 lines, yet the
  // height stops at 220.
  await gallery.keyboard.type('\n'.repeat(50));
  await expect(area.getByText('40 из 40')).toBeVisible();
  expect(await height()).toBeCloseTo(220, 0);
});

test('a checkbox answers to a tap and to the space bar', async ({ gallery }) => {
  const box = gallery.getByRole('checkbox', { name: 'Согласие', exact: true });
  await box.tap();
  await expect(box).toBeChecked();
  await box.press(' ');
  await expect(box).not.toBeChecked();
});

test('picking an option closes the sheet and shows it in the field', async ({ gallery }) => {
  const field = gallery.getByRole('button', { name: /^Страна: / });
  await expect(field).toHaveAccessibleName('Страна: Выберите страну');
  const option = gallery.getByLabel('Казахстан', { exact: true });
  await field.tap();
  await option.tap();
  await expect(field).toHaveAccessibleName('Страна: Казахстан');
  await expect(option).toBeHidden();
  // Opening the sheet again shows the earlier choice as checked, and Escape closes it without
  // changing that choice.
  await field.press('Enter');
  await expect(option).toBeChecked();
  await gallery.keyboard.press('Escape');
  await expect(option).toBeHidden();
  await expect(field).toHaveAccessibleName('Страна: Казахстан');
});

test('a disabled field can not be reached', async ({ gallery }) => {
  await expect(gallery.getByLabel('UPC')).toBeDisabled();
  await expect(gallery.getByLabel('Причина')).toBeDisabled();
  // Without `force` the click would wait for the button to become enabled and time out.
  await gallery.getByRole('button', { name: /^Страна договора: / }).click({ force: true });
  await expect(gallery.getByRole('dialog')).toHaveCount(0);
});

test('a picked file is replaced by the field and removed by its chip', async ({ gallery }) => {
  const field = gallery.getByRole('region', { name: 'FilePickField' });
  await field.getByRole('button', { name: 'Загрузить обложку' }).tap();
  await field.getByRole('button', { name: 'cover.jpg' }).tap();
  await expect(field.getByText('Другая обложка')).toBeVisible();
  await field.getByRole('button', { name: 'Удалить' }).tap();
  await expect(field.getByText('Загрузить обложку')).toBeVisible();
});

test('the comment field opens by itself, grows, and has a button while there is something to send', async ({
  page,
}) => {
  await page.goto('/discussion');
  const field = page.getByRole('textbox', { name: 'Комментарий' });
  const send = page.getByRole('button', { name: 'Отправить' });
  const height = async () => (await field.boundingBox())!.height;
  await expect(field).toBeFocused();
  expect(await height()).toBeCloseTo(52, 0);
  // Spaces alone do not count as something to send. They stay in the field, and the next text is
  // typed behind them.
  await page.keyboard.type('  ');
  await expect(send).toBeHidden();
  // Nine line breaks make ten lines, enough to take the field from 52 to its full 132.
  await page.keyboard.type(`Ждём${'\n'.repeat(9)}`);
  expect(await height()).toBeCloseTo(132, 0);
  // The focus is dropped first, so that finding it in the field again is the work of the reply
  // button.
  await field.blur();

  await page.getByRole('button', { name: 'Ответить' }).click();
  await expect(field).toBeFocused();
  await expect(page.getByText('Ответ для Лея Норд')).toBeVisible();
  // Sending clears the draft and the reply together: the banner goes, and with an empty field so
  // does the button.
  await send.click();
  await expect(page.getByText('Ждём')).toBeVisible();
  await expect(page.getByText('Ответ для Лея Норд')).toBeHidden();
  await expect(send).toBeHidden();
});
