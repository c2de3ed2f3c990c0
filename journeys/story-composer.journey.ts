/*
 * Takes the composer of a story from picking a file to publishing it or leaving. The helpers open
 * it from the community tab and pick files through the browser's own chooser; a slowed connection
 * keeps an upload in progress long enough to look at it or to break it off. Counting the
 * publication requests shows whether a story was sent once, again after a refusal, or not twice
 * after a lost answer.
 */
import { rm, truncate, writeFile } from 'node:fs/promises';

import type { Locator, Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

const PUBLICATION = 'POST /api/user-stories';
const FILM = 'journeys/support/files/clip.mov';
const PHOTO = 'journeys/support/files/cover.jpg';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const caption = (page: Page) => page.getByLabel('Подпись', { exact: true });
const question = (page: Page) => page.getByRole('heading', { name: 'Выйти без сохранения?' });
const published = (page: Page) =>
  page.getByRole('status').filter({ hasText: 'История опубликована' });

/**
 * The chooser is awaited before the click that opens it, or its event could be missed. The pattern
 * covers the button's name both before a file is chosen and after, so a second call replaces the
 * first file.
 */
async function pick(page: Page, file: Parameters<Locator['setInputFiles']>[0]): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await button(page, /^(Выбрать файл|Заменить)/).click();
  await (await chooser).setFiles(file);
}

async function openComposer(page: Page): Promise<void> {
  await page.goto('/home');
  await page.getByRole('tab', { name: 'Коммьюнити' }).click();
  await button(page, 'Добавить историю').click();
  await expect(page.getByRole('heading', { name: 'Что показать?' })).toBeVisible();
}

/** A connection on which a small file takes a few seconds. */
async function slowDown(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  // The upload is held to 6000 bytes a second, so the photo of 23 KB takes about four seconds; -1
  // leaves downloads unlimited. The session speaks Chromium's own protocol and needs that browser.
  const limits = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput: 6000 };
  await session.send('Network.emulateNetworkConditions', limits);
}

test.use({ account: 'label@example.com' });

test('a picked file and its caption become a story, once', async ({ page, service }) => {
  await openComposer(page);
  await expect(button(page, 'Опубликовать')).toBeDisabled();
  await pick(page, FILM);
  await expect(page.getByText('5 КБ', { exact: true })).toBeVisible();
  const isPaused = () => page.locator('video').evaluate((film: HTMLVideoElement) => film.paused);
  // The preview stops while the window is out of focus and plays again afterwards.
  for (const [event, isStill] of [
    ['blur', true],
    ['focus', false],
  ] as const) {
    await page.evaluate((type) => window.dispatchEvent(new Event(type)), event);
    await expect.poll(isPaused).toBe(isStill);
  }
  await pick(page, PHOTO);
  await expect(page.getByText('23 КБ', { exact: true })).toBeVisible();
  // 308 characters are typed. The first 300 are two spaces, 297 letters and one more space;
  // trimmed, they leave the 297 letters expected below. Trimming before the cut would let the 'и'
  // in.
  await caption(page).fill(`  ${'я'.repeat(297)} и дальше`);

  await slowDown(page);
  const answer = page.waitForResponse(/api\/user-stories$/);
  // The second click must not send a second story: one request is counted at the end.
  await button(page, 'Опубликовать').dblclick();
  // Matches 1 to 99 percent, so the upload has to be seen on its way.
  await expect(page.getByText(/^Загружаем [1-9]\d?%$/)).toBeVisible();
  await expect(caption(page)).toBeDisabled();
  await expect(published(page)).toBeVisible();
  await expect(button(page, 'Вы, просмотрено')).toBeVisible();

  const { data } = await (await answer).json();
  expect(data).toMatchObject({ mediaType: 'image', caption: 'я'.repeat(297) });
  expect(await service.requests(PUBLICATION)).toHaveLength(1);
});

test('what may not be sent says why, and leaves the chosen file alone', async ({
  page,
  service,
}, info) => {
  const long = info.outputPath('long.mp4');
  await writeFile(long, '');
  // Stretches the empty file to one byte over 100 MB without writing its content.
  await truncate(long, 100 * 1024 * 1024 + 1);
  await openComposer(page);
  await pick(page, PHOTO);
  await pick(page, long);
  await expect(page.getByRole('alert')).toHaveText('Файл больше 100 МБ — снимите ролик покороче');
  await rm(long);
  // The photo picked before the refused film is still the chosen file.
  await expect(page.getByText('23 КБ', { exact: true })).toBeVisible();
  const buffer = Buffer.from('no picture');
  await pick(page, { name: 'Снег.heic', mimeType: 'image/heic', buffer });
  await expect(page.getByRole('alert')).toHaveText('Не удалось прочитать «Снег.heic»');

  await pick(page, FILM);
  // A file that can be used takes the message about the previous one away.
  await expect(page.getByRole('alert')).toHaveCount(0);
  await service.fault(PUBLICATION, { status: 400, json: { message: 'Сегодня без историй' } });
  await button(page, 'Опубликовать').click();
  await expect(page.getByRole('alert')).toHaveText('Сегодня без историй');

  // The session has expired: it is renewed, and the file sent once more.
  await service.fault(PUBLICATION, { status: 401 });
  await button(page, 'Опубликовать').click();
  await expect(published(page)).toBeVisible();
  // One request was refused with 400, one with 401, and one was sent after the renewal.
  expect(await service.requests(PUBLICATION)).toHaveLength(3);
});

test('a story whose answer was lost is not sent twice', async ({ page, service }) => {
  await openComposer(page);
  await pick(page, PHOTO);
  await service.fault(PUBLICATION, { isAnswerLost: true });
  await button(page, 'Опубликовать').click();
  await expect(published(page)).toBeVisible();
  await expect(button(page, 'Вы, просмотрено')).toBeVisible();
  // The service has the story although its answer was lost; the app has to find that out without
  // sending the file again.
  expect(await service.requests(PUBLICATION)).toHaveLength(1);
});

test('leaving asks, and calls the upload off without a word', async ({ page }) => {
  await openComposer(page);
  await pick(page, PHOTO);
  await button(page, 'Отмена').click();
  await button(page, 'Остаться').click();
  await expect(question(page)).toBeHidden();

  // Slowed down so that the upload is still under way when the reader goes back.
  await slowDown(page);
  await button(page, 'Опубликовать').click();
  await expect(page.getByText(/^Загружаем [1-9]\d?%$/)).toBeVisible();
  await page.goBack();
  await expect(question(page)).toBeVisible();
  // The browser reports a request that is broken off as failed. Listening starts before the click
  // that causes it.
  const isStopped = page.waitForEvent('requestfailed', (request) => request.method() === 'POST');
  await button(page, 'Выйти').click();
  await isStopped;
  await expect(button(page, 'Добавить историю')).toBeVisible();
  // Neither an error nor a success is announced for an upload that the reader called off.
  await expect(page.getByRole('alert').or(page.getByRole('status'))).toHaveCount(0);
});
