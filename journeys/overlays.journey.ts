/*
 * Opens the overlays of the gallery page one by one and checks how they close, move, scroll and
 * stack. Many tests depend on timing, and there are two ways to handle it: a short real wait lets
 * an opening animation settle before positions are measured, while a paused clock is advanced by
 * hand to look inside an animation or a running task. Once the clock is paused, page timers
 * advance only through runFor. A closed overlay is expected to be gone from the document, not just
 * hidden.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/gallery';
import { swipe, tapTwice } from '@/journeys/support/touch';

test.use({ webFolder: 'dist/gallery' });

const open = (gallery: Page, name: string) =>
  gallery
    .getByRole('region', { name: 'Поверх экрана' })
    .getByRole('button', { name, exact: true })
    .tap();

/** The part of the screen that no overlay covers. */
const tapBackdrop = (gallery: Page) => gallery.touchscreen.tap(195, 20);

/**
 * Each entry is both a test title and the action that closes the sheet, so a further way out needs
 * just one more line. Escape stands for the back button.
 */
const WAYS_OUT = {
  'its own button': (gallery: Page) =>
    gallery.getByRole('button', { name: 'Скопировать ссылку' }).tap(),
  'the backdrop': tapBackdrop,
  'the back button': (gallery: Page) => gallery.keyboard.press('Escape'),
};

for (const [way, close] of Object.entries(WAYS_OUT)) {
  test(`a sheet closes by ${way}, even when its owner forgets it`, async ({ gallery }) => {
    const item = gallery.getByRole('button', { name: 'Скопировать ссылку' });
    // The ordinary menu is opened again after the forgetful sheet, which would fail if that one
    // had left anything behind that blocks the screen.
    for (const sheet of ['Меню', 'Лист, о котором забыли', 'Меню']) {
      await open(gallery, sheet);
      await expect(item).toBeInViewport({ ratio: 1 });
      await close(gallery);
      await expect(item).toHaveCount(0);
    }
  });
}

test('a press beside a sheet that is closing leaves nothing over the screen', async ({
  gallery,
}) => {
  await gallery.clock.install();
  // The moment to pause at has to lie ahead of the page's clock, hence the extra second.
  await gallery.clock.pauseAt(Date.now() + 1000);
  await open(gallery, 'Выбор');
  await gallery.clock.runFor(300);
  await gallery.getByRole('radio', { name: 'Оплаченные' }).tap();
  // Choosing an option closes the sheet. After 60 ms of the 200 ms that closing takes, the sheet
  // is still there, so the tap on the backdrop hits it halfway.
  await gallery.clock.runFor(60);
  await tapBackdrop(gallery);
  await gallery.clock.runFor(500);
  await expect(gallery.getByRole('dialog')).toHaveCount(0);
});

test('a sheet takes 240 ms to open and 200 ms to close', async ({ gallery }) => {
  const item = gallery.getByRole('button', { name: 'Скопировать ссылку' });
  const getTop = async () => Math.round((await item.boundingBox())?.y ?? 0);
  await open(gallery, 'Меню');
  await expect(item).toBeInViewport({ ratio: 1 });
  await gallery.waitForTimeout(300);
  // Measured after a real wait longer than the 240 ms of opening, this is the position that the
  // stepped run below is compared with.
  const restingTop = await getTop();
  await tapBackdrop(gallery);
  await expect(item).toHaveCount(0);

  await gallery.clock.install();
  await gallery.clock.pauseAt(Date.now() + 1000);
  await open(gallery, 'Меню');
  // At 200 ms the sheet must still be below its resting place, as y grows downwards; 60 ms later,
  // at 260, it must have arrived. Together the checks put the end of the opening between those
  // moments.
  await gallery.clock.runFor(200);
  expect(await getTop()).toBeGreaterThan(restingTop);
  await gallery.clock.runFor(60);
  expect(await getTop()).toBe(restingTop);
  await tapBackdrop(gallery);
  // Closing is bracketed the same way: still in the document at 160 ms, gone at 220.
  await gallery.clock.runFor(160);
  await expect(item).toHaveCount(1);
  await gallery.clock.runFor(60);
  await expect(item).toHaveCount(0);
});

test('a long sheet keeps its field and its footer above the keyboard', async ({ gallery }) => {
  const sheet = gallery.getByRole('dialog');
  await open(gallery, 'Длинный лист с полем');
  await sheet.getByLabel('Название').tap();
  // The smaller window plays the part of the keyboard that appears once the field is focused.
  await gallery.setViewportSize({ width: 390, height: 450 });
  await expect(sheet.getByLabel('Название')).toBeInViewport({ ratio: 1 });
  await expect(sheet.getByRole('button', { name: 'Сохранить' })).toBeInViewport({ ratio: 1 });
});

test('nothing closes a confirmation while it works', async ({ gallery }) => {
  const dialog = gallery.getByRole('dialog');
  const confirm = dialog.getByRole('button', { name: 'Удалить' });
  const cancel = dialog.getByRole('button', { name: 'Отмена' });
  await open(gallery, 'Подтверждение');
  await expect(confirm).toBeInViewport({ ratio: 1 });
  expect((await confirm.boundingBox())!.y).toBeGreaterThan((await cancel.boundingBox())!.y);
  // Without this wait the position kept below could be read while the dialog is still moving.
  await gallery.waitForTimeout(300);
  const getCancelTop = async () => (await cancel.boundingBox())!.y;
  const cancelTop = await getCancelTop();

  await gallery.clock.install();
  await gallery.clock.pauseAt(Date.now() + 1000);
  await confirm.tap();
  // Three attempts to leave while the deletion runs. The tap on cancel is forced, because a normal
  // one would wait for the button to become enabled.
  await gallery.keyboard.press('Escape');
  await tapBackdrop(gallery);
  await cancel.tap({ force: true });
  // At 900 ms the task is still running, and the further 200 ms carry it past its end at 1100. The
  // first attempt ends in an error, the second in success.
  await gallery.clock.runFor(900);
  await expect(dialog.getByRole('button', { name: 'Удаляем…' })).toBeDisabled();
  // Neither the attempts to close nor the new label on the other button may shift the layout.
  expect(await getCancelTop()).toBe(cancelTop);
  await gallery.clock.runFor(200);
  await expect(dialog.getByText('Не удалось удалить релиз')).toBeVisible();

  await confirm.tap();
  await gallery.clock.runFor(1100);
  await expect(dialog.getByText('Релиз удалён')).toBeVisible();
  await dialog.getByText('Закрыть').tap();
  await gallery.clock.runFor(300);
  await expect(dialog).toHaveCount(0);
});

test('the floating sheet scrolls its content first and then moves', async ({ gallery }) => {
  await open(gallery, 'Плавающий лист');
  const card = gallery.getByLabel('Ещё', { exact: true }).last();
  const first = gallery.getByText('Строка 1', { exact: true });
  await expect(card).toBeInViewport({ ratio: 1 });
  await gallery.waitForTimeout(300);
  const getTop = async () => Math.round((await card.boundingBox())!.y);
  const restingTop = await getTop();

  // A swipe up moves the content and leaves the card in place. The swipe back down scrolls to the
  // first line, and reaching the top during that gesture must not begin to drag the card.
  await swipe(gallery, card, { y: -300 });
  await expect(first).not.toBeInViewport();
  expect(await getTop()).toBe(restingTop);
  await swipe(gallery, card, { y: 350 });
  await expect(first).toBeInViewport();
  expect(await getTop()).toBe(restingTop);

  // With the content at its top, a pull moves the card itself. A short one of 60 pixels lets it
  // spring back, which takes time and is therefore polled; 350 pixels close it.
  await swipe(gallery, card, { y: 60 });
  await expect.poll(getTop).toBe(restingTop);
  await swipe(gallery, card, { y: 350 });
  await expect(card).toHaveCount(0);
});

test('a picture closes by its button, not by a tap on it', async ({ gallery }) => {
  await open(gallery, 'Картинка');
  const picture = gallery.getByRole('img', { name: 'Обложка' });
  await picture.tap();
  // Allows time for a close that the tap might have started; without it the picture could still be
  // visible merely because it is on its way out.
  await gallery.waitForTimeout(300);
  await expect(picture).toBeVisible();
  await gallery.getByRole('button', { name: 'Закрыть' }).tap();
  await expect(picture).toHaveCount(0);
});

test('a quick second tap on what opens a question leaves it open', async ({ gallery }) => {
  const opener = gallery.getByRole('button', { name: 'Подтверждение', exact: true });
  await opener.scrollIntoViewIfNeeded();
  // The second tap comes once while an opening of 240 ms would still be running and once after it
  // would have ended; neither may dismiss the question.
  for (const pause of [150, 350]) {
    await tapTwice(gallery, opener, pause);
    await expect(gallery.getByRole('heading', { name: 'Удалить релиз?' })).toBeInViewport();
    await gallery.keyboard.press('Escape');
    await expect(gallery.getByRole('dialog')).toHaveCount(0);
  }
});

test('a dialog taller than the window scrolls between its question and its buttons', async ({
  gallery,
}) => {
  await gallery.setViewportSize({ width: 360, height: 440 });
  await open(gallery, 'Высокий вопрос');
  const dialog = gallery.getByRole('dialog');
  await expect(dialog.getByRole('heading')).toBeInViewport({ ratio: 1 });
  await expect(dialog.getByRole('button', { name: 'Отправить' })).toBeInViewport({ ratio: 1 });
  await dialog.getByText('Строка 40', { exact: true }).scrollIntoViewIfNeeded();
  // The heading scrolls away with the rows while the button at the bottom stays, so the answer
  // remains within reach.
  await expect(dialog.getByRole('heading')).not.toBeInViewport();
  await expect(dialog.getByRole('button', { name: 'Отправить' })).toBeInViewport({ ratio: 1 });
});

test('a long choice opens at the chosen option and draws only what is seen', async ({
  gallery,
}) => {
  await open(gallery, 'Длинный выбор');
  const dialog = gallery.getByRole('dialog');
  await expect(dialog.getByRole('radio', { name: 'Язык 200' })).toBeInViewport({ ratio: 1 });
  // Option 200 is on screen while fewer than 60 radios exist in the document, so the options
  // before it cannot all have been rendered.
  expect(await dialog.getByRole('radio').count()).toBeLessThan(60);
});

test('a question over a sheet is answered first', async ({ gallery }) => {
  await open(gallery, 'Длинный лист с полем');
  await gallery.getByRole('dialog').getByRole('button', { name: 'Сохранить' }).tap();
  await expect(gallery.getByRole('heading', { name: 'Сохранить изменения?' })).toBeInViewport();
  await gallery.getByRole('button', { name: 'Да, сохранить' }).tap();
  // Answering the question closes the sheet beneath it too, so no dialog is left.
  await expect(gallery.getByRole('dialog')).toHaveCount(0);
});
