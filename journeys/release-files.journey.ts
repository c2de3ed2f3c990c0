/*
 * Takes sound, covers and video through the release editor, from the file chooser to what is
 * stored. Files come from a folder, from bytes built in the test, or from a generated WAV, and
 * `pick` hands them to whichever zone is named. Delayed uploads make room for what happens
 * meanwhile: a save, a second tap, or another editor opened by a push. The last tests stack
 * editors in this way and check that each keeps its own text and uploads.
 */
import { rm, truncate, writeFile } from 'node:fs/promises';

import type { Locator, Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { makeWav } from '@/journeys/support/make-wav';
import { openWithPushes, presentedPushes } from '@/journeys/support/pushes';
import type { ServiceControl } from '@/journeys/support/service-control';
import { tapTwice } from '@/journeys/support/touch';
import { makeTone, measureTone, readSides } from '@/platform/phone-media/tones';

const FILES = 'journeys/support/files';

/** A PNG picture of one pixel. */
const TINY_PICTURE = {
  name: 'tiny.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
    'base64',
  ),
};

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const openStep = (page: Page, name: string | RegExp) => page.getByRole('tab', { name }).click();

async function pick(page: Page, zone: Locator, file: Parameters<Locator['setInputFiles']>[0]) {
  // The wait begins before the click, because the event may fire while the click is still being
  // made and would then be missed. The zone has to open the browser's file chooser, or the wait
  // runs out.
  const chooser = page.waitForEvent('filechooser');
  await zone.click();
  await (await chooser).setFiles(file);
}

const CHOOSE_AUDIO = /^Нажмите, чтобы выбрать аудиофайл/;

async function openNewTrack(page: Page): Promise<void> {
  await page.goto('/release-editor/new');
  await openStep(page, /^Треки/);
}

/** Fills in all that a draft needs. */
async function beginRelease(page: Page, name: string): Promise<void> {
  await page.goto('/release-editor/new');
  await page.getByRole('radio', { name: /^Single/ }).click();
  await page.getByRole('textbox', { name: 'Название релиза' }).fill(name);
  await button(page, /^Жанр: /).click();
  await page.getByText('Pop', { exact: true }).last().click();
}

/** A push about a release brings the user to its editor, over whatever is open. */
async function editPushedRelease(page: Page, service: ServiceControl, id: string): Promise<void> {
  await service.notify('artist@example.com', {
    type: 'release_rejected',
    message: 'Релиз отклонён',
    entityId: id,
  });
  // Leads to the page of the release, from which its editor is opened. Going back from there
  // therefore takes two steps: out of the editor, then off that page.
  await presentedPushes(page).click();
  await button(page, 'Редактировать').click();
}

test('sound in any format reaches the track, and says what became of it', async ({ page }) => {
  await openNewTrack(page);
  await pick(page, button(page, CHOOSE_AUDIO), makeWav({ seconds: 5 }));
  // The size follows from the rest of the line: 44,100 samples × 2 sides × 2 bytes × 5 seconds is
  // 882,000 bytes, or 0.84 of 1,048,576, shown as 0,8.
  await expect(page.getByText('0:05 · 44,1 кГц · 16 бит · стерео · 0,8 МБ')).toBeVisible();

  // A zone that holds a file is named after it, so the next file is picked through the name of the
  // one before.
  await pick(page, button(page, /^Song\.wav/), `${FILES}/silence.flac`);
  await expect(page.getByText('Мы перевели файл в формат площадок')).toBeVisible();

  await pick(page, button(page, /^silence\.flac/), `${FILES}/tone.mp3`);
  await expect(
    page.getByText('Это MP3: на площадках звук будет хуже оригинала').first(),
  ).toBeVisible();
});

test('a master of 48 kHz arrives as pure as it was', async ({ page }) => {
  const frequency = 10000;
  const buffer = Buffer.from(
    makeTone({ sampleRate: 48000, frequency, levels: [1, 1], seconds: 2 }),
  );
  await openNewTrack(page);
  // Started before the file is picked, so that a fast upload isn't missed. The address it was put
  // to is then read back, and the tone is measured in what was stored, not in what was sent.
  const upload = page.waitForResponse((answer) => answer.request().method() === 'PUT');
  await pick(page, button(page, CHOOSE_AUDIO), { name: 'a.wav', mimeType: 'audio/wav', buffer });
  const stored = await page.request.get((await upload).url());
  expect(measureTone(readSides(await stored.body()).left, frequency).purity).toBeGreaterThan(90);
});

test('a file too large for the memory is judged all the same', async ({ page }, testInfo) => {
  const file = testInfo.outputPath('long.wav');
  const { buffer } = makeWav({ seconds: 1 });
  await writeFile(file, buffer);
  // Lengthens the file to 600 MB with zero bytes, without building them in the test's memory. The
  // header still describes one second of sound, while the size is far over the limit of 350.
  await truncate(file, 600 * 1024 * 1024);
  await openNewTrack(page);
  await pick(page, button(page, CHOOSE_AUDIO), file);
  await expect(page.getByText(/Размер файла превышает 350 МБ \(текущий: 600 МБ\)/)).toBeVisible();
  await rm(file);
});

test('an excerpt is fifteen seconds long', async ({ page }) => {
  await openNewTrack(page);
  await pick(page, button(page, CHOOSE_AUDIO), makeWav({ seconds: 40 }));
  await button(page, 'Послушать отсюда').click();
  await expect(button(page, 'Остановить')).toBeVisible();
  // The clock starts once the stop button is seen, a little after the sound began. Twelve seconds
  // leave room for that, and still catch an excerpt that breaks off early.
  const start = Date.now();
  await expect(button(page, 'Послушать отсюда')).toBeVisible({ timeout: 30000 });
  expect(Date.now() - start).toBeGreaterThan(12000);

  await button(page, 'Послушать отсюда').click();
  // The file is removed while its excerpt plays. Stopping must still work after that, and with no
  // sound left there is nothing to start again.
  await button(page, 'Удалить').click();
  await button(page, 'Остановить').click();
  await expect(button(page, 'Послушать отсюда')).toBeDisabled();
});

test('the review plays a whole track from its first second', async ({ page }) => {
  await page.goto('/release-editor/release-polar-day');
  await openStep(page, 'Проверка');
  await button(page, 'Прослушать трек 1').click();
  // One that ends by itself does so within its first second.
  await page.waitForTimeout(1500);
  // The button has this name just while the track plays, so the click would find nothing if the
  // sound had already ended.
  await button(page, 'Пауза').click();
  await expect(button(page, 'Прослушать трек 1')).toBeVisible();
});

test('a cover is checked before it counts, and a refused one leaves the earlier', async ({
  page,
  service,
}) => {
  await page.goto('/release-editor/new');
  // A second's delay keeps the check on screen long enough for its text to be seen.
  await service.fault('POST /api/image-processing/upload-to-s3', { delay: 1000 });
  await pick(page, button(page, /^Нажмите, чтобы выбрать обложку/), `${FILES}/cover.jpg`);
  await expect(page.getByText('Проверяем обложку…')).toBeVisible();
  await expect(page.getByText(/^JPEG · 2000×2000 px · /)).toBeVisible();
  await expect(page.getByText('Обложку создала нейросеть?')).toBeVisible();

  await pick(page, button(page, /^cover\.jpg/), TINY_PICTURE);
  await expect(page.getByText(/^Новая обложка: Обложка меньше/)).toBeVisible();
  // The refused picture is reported as the new cover, while the details of the earlier one still
  // stand beside it.
  await expect(page.getByText(/^JPEG · 2000×2000 px · /)).toBeVisible();
});

test('a quick second tap stops the check of a cover, and leaves the earlier one', async ({
  page,
  service,
}) => {
  await page.goto('/release-editor/new');
  await pick(page, button(page, /^Нажмите, чтобы выбрать обложку/), `${FILES}/cover.jpg`);
  await expect(page.getByText(/^JPEG · 2000×2000 px · /)).toBeVisible();

  // Ten seconds, so that the check is still running when the taps come. The first tap stops it; if
  // the second counted too, it would delete the earlier cover, whose details are looked for at the
  // end.
  await service.fault('POST /api/image-processing/upload-to-s3', { delay: 10000 });
  await pick(page, button(page, /^cover\.jpg/), TINY_PICTURE);
  await expect(page.getByText('Проверяем обложку…')).toBeVisible();
  await tapTwice(page, button(page, 'Удалить'), 200);
  await expect(page.getByText(/^JPEG · 2000×2000 px · /)).toBeVisible();
});

test('a cover that is refused while a save waits for it says so afterwards', async ({
  page,
  service,
}) => {
  await beginRelease(page, 'Hello');
  await service.fault('POST /api/image-processing/upload-to-s3', { delay: 2000 });
  await pick(page, button(page, /^Нажмите, чтобы выбрать обложку/), TINY_PICTURE);
  await button(page, 'Сохранить черновик').click();
  // The refused cover doesn't hold the draft back: the save waits for the verdict, goes through,
  // and the refusal must still be readable afterwards.
  await expect(page.getByText('Черновик сохранён')).toBeVisible();
  await expect(page.getByText(/^Новая обложка: Обложка меньше/)).toBeVisible();
});

test('a video of the wrong format is refused; a save waits for the right one', async ({
  page,
  service,
}) => {
  await beginRelease(page, 'Hello');
  await button(page, /^Добавить видео к релизу/).click();
  const zone = button(page, /^Нажмите, чтобы выбрать видео/);
  // The refusal leaves the zone as it was, so the same locator serves for the right file below.
  await pick(page, zone, { name: 'clip.mp4', mimeType: 'video/mp4', buffer: Buffer.from('film') });
  await expect(page.getByText(/Видео к релизу принимается только в формате \.mov/)).toBeVisible();

  await service.fault('PUT /api/files/*', { delay: 3000 });
  // Lets the release be created and its upload finish, but fails the step that ties the two
  // together. The next save then has to pick up from there, and the count of one creation at the
  // end shows that it did.
  await service.fault('PUT /api/releases/*/video', { status: 500 });
  await pick(page, zone, `${FILES}/clip.mov`);
  await button(page, 'Сохранить черновик').click();
  await expect(page.getByText(/^Дозагружаем видео… \d+%$/)).toBeVisible();

  // The release is there, and only its video is sent again.
  await expect.poll(() => service.requests('PUT /api/releases/*/video')).toHaveLength(1);
  await expect(button(page, 'Сохранить черновик')).toBeEnabled();
  await button(page, 'Сохранить черновик').click();
  await expect(page.getByRole('heading', { name: 'Редактирование релиза' })).toBeVisible();
  await expect(button(page, /^clip\.mov/)).toBeVisible();
  expect(await service.requests('POST /api/releases')).toHaveLength(1);
});

test('a clip gets its cover from one of its frames, and both are there again after a reload', async ({
  page,
}) => {
  await page.goto('/release-editor/release-polar-day');
  await openStep(page, /^Треки/);
  await button(page, /^Добавить клип/).click();
  await pick(page, button(page, /^Нажмите, чтобы выбрать видео/), `${FILES}/clip.mov`);
  await expect(button(page, /^clip\.mov Загружен · 0:03 · 1920×1080/)).toBeVisible();
  await button(page, 'Взять кадр из клипа').click();
  await button(page, 'Взять этот кадр').click();
  await button(page, 'Сохранить черновик').click();
  await expect(page.getByText('Изменения сохранены')).toBeVisible();

  await page.reload();
  await openStep(page, /^Треки/);
  // The name no longer says 'Загружен', as it did after the upload: the clip now comes from the
  // stored release and not from this visit.
  await expect(button(page, /^clip\.mov 0:03 · 1920×1080/)).toBeVisible();
  await expect(button(page, /^Текущая обложка/)).toBeVisible();
});

test('the frames of a clip stay open when its upload fails, and open only when asked for', async ({
  page,
  service,
}) => {
  await page.goto('/release-editor/release-polar-day');
  await openStep(page, /^Треки/);
  await button(page, /^Добавить клип/).click();
  // Five seconds to open the frames before the upload is refused, so that the failure arrives
  // while they are open.
  await service.fault('PUT /api/files/*', { delay: 5000, status: 503 });
  await pick(page, button(page, /^Нажмите, чтобы выбрать видео/), `${FILES}/clip.mov`);
  await button(page, 'Взять кадр из клипа').click();
  // Asks for the message to be in the page, not to be visible, as the frames are still open at
  // this point. The click on 'Отмена' then proves that they were.
  await expect(page.getByText(/^Хранилище не приняло видео/)).toBeAttached({ timeout: 15000 });
  await button(page, 'Отмена').click();

  await pick(page, button(page, /^clip\.mov/), `${FILES}/clip.mov`);
  await button(page, 'Смотреть').click();
  await expect(button(page, 'Закрыть')).toBeVisible();
  // Turning the phone on its side leaves 390 pixels of height, into which the whole video must
  // fit.
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(page.locator('video')).toBeInViewport({ ratio: 1 });
});

test('an editor over another one leaves its upload alone, and waits for none', async ({
  page,
  service,
}) => {
  await openWithPushes(page, '/release-editor/release-polar-day');
  await button(page, /^Добавить видео к релизу/).click();
  // Twelve seconds keep the first upload going while the second editor is opened, filled in and
  // saved.
  await service.fault('PUT /api/files/*', { delay: 12000 });
  await pick(page, button(page, /^Нажмите, чтобы выбрать видео/), `${FILES}/clip.mov`);

  await editPushedRelease(page, service, 'release-north-post');
  await expect(button(page, /^Добавить видео к релизу/)).toBeVisible();
  await page.getByRole('textbox', { name: 'Название релиза' }).fill('Почта');
  await button(page, 'Сохранить черновик').click();
  // Five seconds are less than what the upload beneath still needs, so a save that waited for it
  // would fail here.
  await expect(page.getByText('Изменения сохранены')).toBeVisible({ timeout: 5000 });

  await button(page, 'Назад').click();
  await button(page, 'Назад').click();
  await expect(button(page, /^clip\.mov Загружен/)).toBeVisible({ timeout: 15000 });
});

test('a new release that is saved beneath another editor takes its own place alone', async ({
  page,
  service,
}) => {
  await openWithPushes(page, '/home');
  await beginRelease(page, 'Hello');
  await service.fault('POST /api/releases', { delay: 6000 });
  await button(page, 'Сохранить черновик').click();
  await editPushedRelease(page, service, 'release-north-post');
  // A locator is looked up anew at each use. This one first means the field of the pushed editor,
  // and at the end that of the release saved beneath it.
  const name = page.getByRole('textbox', { name: 'Название релиза' });
  await name.fill('Почта');
  // The creation ends while another editor lies on top. If it replaced the screen in front instead
  // of its own, 'Почта' would be gone at the next line.
  await expect(page.getByText('Черновик сохранён')).toBeVisible();
  await expect(name).toHaveValue('Почта');

  await button(page, 'Назад').click();
  // 'Почта' was not saved, so this editor asks before it closes. The step after it leaves the page
  // of the release.
  await button(page, /^Выйти/).click();
  await button(page, 'Назад').click();
  await expect(page.getByRole('heading', { name: 'Редактирование релиза' })).toBeVisible();
  await expect(name).toHaveValue('Hello');
});

test('an editor that lies open comes back as it was left, and asks nothing', async ({
  page,
  service,
}) => {
  await openWithPushes(page, '/release-editor/release-polar-day');
  const version = page.getByRole('textbox', { name: 'Версия релиза' });
  await version.fill('Live');
  // The push is about the same release that is already being edited. The typed 'Live' must still
  // be there, where a newly loaded editor would show the stored version.
  await editPushedRelease(page, service, 'release-polar-day');
  await expect(version).toHaveValue('Live');

  await button(page, 'Сохранить черновик').click();
  await expect(page.getByText('Изменения сохранены')).toBeVisible();
});
