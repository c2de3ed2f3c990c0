/*
 * Writes posts as somebody with a phone does, by taps, typing and the file chooser, then checks
 * both the screen and the requests that reached the service. openComposer brings a test to an
 * empty, focused composer, and attach adds files to it. A fault is laid down before the tap that
 * sends the matching request, and by default it spends itself on one request, so pressing again
 * meets the working service. Counting requests afterwards shows whether anything was sent twice.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

const CREATION = 'POST /api/profile/posts';
/**
 * Playwright resolves relative file names against the working directory, so the paths hold when
 * the tests are started from the project's root.
 */
const PHOTO = 'journeys/support/files/cover.jpg';
const FILM = 'assets/videos/auth-hero-loop.mp4';

/**
 * Playwright ignores exact when the name is a pattern, so patterns carry their own anchors, as
 * /^Фонари/ does.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const field = (page: Page) => page.getByRole('textbox', { name: 'Текст поста' });
const toast = (page: Page, text: string | RegExp) =>
  page.getByRole('status').filter({ hasText: text });

async function openComposer(page: Page): Promise<void> {
  await page.goto('/home');
  await page.getByRole('tab', { name: 'Коммьюнити' }).tap();
  await button(page, 'Написать пост').tap();
  await expect(page.getByRole('heading', { name: 'Создание поста' })).toBeVisible();
  // Typing through page.keyboard goes to whatever has the focus, so callers may type only once the
  // text field has it.
  await expect(field(page)).toBeFocused();
}

/** How far down the next field stands when it takes the focus. */
const watchFocus = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) =>
        document.addEventListener('focusin', ({ target }) => {
          const field = target as HTMLElement;
          // The text of the post is no input element and is passed over. The promise settles with
          // the first input focused; later ones change nothing. A field in a sheet still waiting
          // below the screen would report a top of at least the viewport's height, 844 in the
          // config.
          if (field.matches('input')) resolve(field.getBoundingClientRect().top);
        }),
      ),
  );

async function attach(page: Page, tool: string | RegExp, files: string | string[]): Promise<void> {
  // Listening starts before the tap, as the event could otherwise fire with nobody waiting for it.
  // The promise is awaited only after the tap that brings it about.
  const chooser = page.waitForEvent('filechooser');
  await button(page, tool).tap();
  await (await chooser).setFiles(files);
}

test('a post is written with its formats, and published once', async ({ page, service }) => {
  await openComposer(page);
  await expect(button(page, 'Опубликовать сейчас')).toBeDisabled();
  // The keys go on to the focused element, so the formatting button must leave the focus in the
  // text for the next words to arrive there.
  await page.keyboard.type('Новый ');
  await button(page, 'Жирный').tap();
  await page.keyboard.type('сингл');
  await button(page, 'Жирный').tap();
  await page.keyboard.type(' уже здесь');
  // "здесь" has five letters, so five steps to the left select exactly the word that becomes the
  // link.
  for (let i = 0; i < 5; i++) await page.keyboard.press('Shift+ArrowLeft');
  // Kept and not awaited: it settles only when the tap below moves the focus, so awaiting it here
  // would never end.
  const focusedAt = watchFocus(page);
  await button(page, 'Вставить ссылку').tap();
  await expect(page.getByLabel('Адрес ссылки')).toBeFocused();
  // The phone opens no keyboard for a sheet that is still to come.
  expect(await focusedAt).toBeLessThan(page.viewportSize()!.height);
  await page.keyboard.type('dorudi.example/warm-snow');
  await page.keyboard.press('Enter');
  await expect(page.getByText('ведёт на dorudi.example/warm-snow')).toBeVisible();
  await attach(page, 'Добавить картинки', PHOTO);
  await expect(page.getByRole('img', { name: 'Фото cover.jpg' })).toBeVisible();

  // The service makes the post but its answer gets lost. The app still has to report success, and
  // one request in the count shows that it didn't get there by sending the post again.
  await service.fault(CREATION, { isAnswerLost: true });
  await button(page, 'Опубликовать сейчас').tap();
  await expect(toast(page, 'Пост опубликован')).toBeVisible();
  expect(await service.requests(CREATION)).toHaveLength(1);
  await page.getByRole('tab', { name: 'Новые' }).tap();
  await expect(page.getByRole('link', { name: 'здесь' })).toBeVisible();
  // The weight is read from the name of the font family, as the bold text is set in a face of its
  // own.
  await expect(page.getByText('сингл', { exact: true })).toHaveCSS('font-family', /650|600/);
});

test('what is written stays until its author gives it up', async ({ page }) => {
  await openComposer(page);
  // Nothing is written yet, so going back closes the composer without a question. Later, with a
  // draft in it, the same step has to ask first.
  await page.goBack();
  await expect(field(page)).toBeHidden();
  await button(page, 'Написать пост').tap();
  await field(page).fill('Черновик');
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Выйти без сохранения?' })).toBeVisible();
  await button(page, 'Остаться').tap();
  await expect(page.getByRole('heading', { name: 'Выйти без сохранения?' })).toBeHidden();
  await expect(field(page)).toHaveText('Черновик');
  await page.goBack();
  await button(page, 'Выйти').tap();
  await expect(field(page)).toBeHidden();
});

test('after a refused video the rest is not sent again', async ({ page, service }) => {
  await openComposer(page);
  await attach(page, 'Добавить картинки', PHOTO);
  await attach(page, /^Добавить видео/, FILM);
  await expect(page.getByLabel('Видео auth-hero-loop.mp4')).toBeVisible();
  await service.fault('PUT /api/files/post-videos/*', { status: 403 });
  await button(page, 'Опубликовать сейчас').tap();
  await expect(page.getByRole('alert')).toHaveText('Хранилище не приняло видео (403)');

  await button(page, 'Опубликовать сейчас').tap();
  await expect(toast(page, 'Пост опубликован')).toBeVisible();
  // Publishing was pressed twice, yet the photo went up once: its upload from the first try is
  // used again. The post itself was requested only by the second try, as the refused video had
  // stopped the first before that.
  expect(await service.requests('POST /api/upload')).toHaveLength(1);
  expect(await service.requests(CREATION)).toHaveLength(1);
});

test('a photo that was not published is not taken for the one before', async ({
  page,
  service,
}) => {
  await openComposer(page);
  await attach(page, 'Добавить картинки', PHOTO);
  await button(page, 'Опубликовать сейчас').tap();
  await expect(toast(page, 'Пост опубликован')).toBeVisible();

  await button(page, 'Написать пост').tap();
  await attach(page, 'Добавить картинки', PHOTO);
  // The second post equals the first, one photo and no text. After this failure the earlier post
  // could be mistaken for the new one and reported as a success, so an alert has to appear
  // instead.
  await service.fault(CREATION, { status: 502 });
  await button(page, 'Опубликовать сейчас').tap();
  await expect(page.getByRole('alert')).toBeInViewport({ ratio: 1 });
  await attach(page, 'Добавить картинки', PHOTO);
  await expect(page.getByRole('alert')).toBeHidden();
});

test('the first link shows its page, unless something else is attached', async ({
  page,
  service,
}) => {
  await openComposer(page);
  // Typed key by key, the address passes through many unfinished forms. The single preview request
  // below shows that none of them was looked up.
  await field(page).pressSequentially('Читать: https://example.com/low-end', { delay: 10 });
  const preview = page.getByRole('link', { name: 'Как услышать бас в обычной комнате' });
  await expect(preview).toBeVisible();
  expect(await service.requests('GET /api/link-previews')).toHaveLength(1);
  await attach(page, 'Добавить картинки', PHOTO);
  await expect(preview).toBeHidden();
  await button(page, 'Убрать картинку').tap();
  await expect(preview).toBeVisible();
  await button(page, 'Убрать превью ссылки').tap();
  await expect(preview).toBeHidden();
  await expect(field(page)).toBeVisible();

  // The page of a release, which doesn't name its site.
  const data = { url: new URL('/r/rooftops', page.url()).href, title: 'Крыши' };
  await service.fault('GET /api/link-previews', { json: { success: true, data } });
  // The preview was dismissed for the address before; filling in another text brings a new first
  // link, which has to show its own.
  await field(page).fill('Слушать: https://example.com/rooftops');
  await expect(page.getByRole('link', { name: 'Крыши' })).toBeVisible();
});

test('a post takes a release or a smart link', async ({ page }) => {
  await openComposer(page);
  await button(page, 'Релиз').tap();
  await button(page, /^Фонари/).tap();
  // A post takes one attachment of this kind, so a chosen release locks both buttons until it is
  // removed.
  await expect(button(page, 'Релиз')).toBeDisabled();
  await expect(button(page, 'Смартлинк')).toBeDisabled();
  await button(page, 'Убрать релиз').tap();

  await button(page, 'Смартлинк').tap();
  const sheet = page.getByRole('dialog', { name: 'Выберите смарт-ссылку' });
  const option = sheet.getByRole('button').filter({ hasText: 'dorudi' }).first();
  // The title is the first line of the option's text. It has to be read before the tap, while the
  // sheet is still there.
  const title = (await option.innerText()).split('\n')[0]!;
  await option.tap();
  await button(page, 'Опубликовать сейчас').tap();
  await expect(toast(page, 'Пост опубликован')).toBeVisible();
  await page.getByRole('tab', { name: 'Новые' }).tap();
  await expect(
    page.getByRole('link', { name: `${title} — открыть смарт-ссылку` }).first(),
  ).toBeVisible();
});

test.describe('with nothing scheduled', () => {
  test.use({ account: 'label@example.com' });

  test('a post waits for its time, is changed, and comes out at once', async ({
    page,
    service,
  }) => {
    // Worked out in Moscow time, as the browser's zone is set in the config; near midnight another
    // zone could name a different day. The result reads like "5 марта".
    const tomorrow = new Date(Date.now() + 86400000).toLocaleDateString('ru-RU', {
      timeZone: 'Europe/Moscow',
      day: 'numeric',
      month: 'long',
    });
    const comesOut = new RegExp(`^Пост выйдет ${tomorrow.split(' ')[0]} .*23:45$`);
    await openComposer(page);
    await field(page).fill('Скоро расскажем');
    await expect(page.getByRole('link', { name: /^Запланировано/ })).toBeHidden();
    await button(page, /^Дата публикации/).tap();
    await button(page, /^Время публикации/).tap();
    await page.getByLabel('Время', { exact: true }).fill('23:45');
    await button(page, 'ОК').tap();
    await button(page, /^Дата публикации: /)
      .last()
      .tap();
    // The comma and the spaces fence the date in: ", 5 марта " does not match the button for 15
    // марта.
    const day = page.getByRole('button', { name: `, ${tomorrow} ` });
    // On the last day of a month tomorrow lies on the calendar's next page, so the day isn't
    // visible yet.
    if (!(await day.isVisible())) await button(page, 'Следующий месяц').tap();
    await day.tap();
    await button(page, 'Готово').tap();
    await button(page, /^Опубликовать .* в 23:45$/).tap();
    await expect(toast(page, comesOut)).toBeVisible();

    await button(page, 'Написать пост').tap();
    await page.getByRole('link', { name: 'Запланировано · 1' }).tap();
    await button(page, 'Изменить').tap();
    await page.getByRole('textbox', { name: 'Введите текст поста...' }).fill('Уже скоро');
    await button(page, 'Сохранить').tap();
    await expect(page.getByRole('textbox')).toBeHidden();
    await expect(page.getByText('Уже скоро')).toBeVisible();
    await expect(toast(page, comesOut)).toBeVisible();

    const refusal = 'Запланированный пост не найден';
    // The refusal comes in place of the deletion, so the post is still there to be published
    // below.
    await service.fault('DELETE /api/profile/posts/scheduled/*', {
      status: 404,
      json: { message: refusal },
    });
    await button(page, 'Удалить').tap();
    // The question's button has the same name as the one that opened it, and comes later in the
    // document.
    await button(page, 'Удалить').last().tap();
    // It may have come out meanwhile.
    await expect(page.getByText(refusal)).toBeVisible();
    await button(page, 'Отмена').tap();

    await button(page, 'Опубликовать').tap();
    await expect(page.getByText('Опубликовать сейчас?')).toBeVisible();
    await button(page, 'Опубликовать').last().tap();
    await expect(toast(page, 'Пост опубликован')).toBeVisible();
    await expect(page.getByText('Запланированных постов нет')).toBeVisible();
  });
});
