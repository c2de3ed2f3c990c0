/*
 * Takes smart links through their whole life in a browser: creating, publishing, editing,
 * statistics and deletion, with much attention to answers that come late, fail or get lost. Most
 * tests start from openLink, openEditor or the empty form, set a fault on the service just before
 * the step it should hit, and judge by what the screen shows. Where the screen can't tell,
 * service.requests gives the calls made so far in the test, which proves that nothing was sent
 * twice or needlessly. Screens and dialogs can lie over one another with buttons of the same name,
 * so `.last()` picks the topmost.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { openWithPushes, presentedPushes } from '@/journeys/support/pushes';
import type { ServiceControl } from '@/journeys/support/service-control';
import { tapTwice } from '@/journeys/support/touch';
import { seedReleases } from '@/server/releases/seed-releases';

/**
 * Only the path: tests put the method before it, or add `/analytics`, to name the request they
 * mean.
 */
const PAPER_BOATS = '/api/v1/links/link-paper-boats';

/**
 * Reads the UPC from the seed data instead of repeating it, so 'cassette' gives the code of
 * release-cassette. A key without a release, or a release without a UPC, breaks the test that asks
 * for it.
 */
const getUpc = (key: string) => seedReleases().find(({ id }) => id === `release-${key}`)!.upc!;

/**
 * Exact matching applies to strings alone. A pattern still finds a part of the name, which the
 * tests use for labels that go on with an address or a platform.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string | RegExp) =>
  page.getByRole('textbox', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const toast = (page: Page, text: string) => page.getByRole('status').filter({ hasText: text });
/**
 * Not exact, because a row's name goes on after the title and its full stop.
 */
const row = (page: Page, title: string) => page.getByRole('button', { name: `${title}. ` });

/** From the list, so that there is a way back. */
async function openLink(page: Page, title: string): Promise<void> {
  await page.goto('/links');
  await row(page, title).click();
  await expect(heading(page, title)).toBeVisible();
}

/**
 * Comes by way of the link's own page, so leaving the editor leads back there. Tests take «Скрыть
 * страницу» as the sign of having arrived.
 */
async function openEditor(page: Page, title: string): Promise<void> {
  await openLink(page, title);
  await button(page, 'Изменить').click();
  await expect(heading(page, 'Редактирование ссылки')).toBeVisible();
}

async function pickArtwork(page: Page, name: string): Promise<void> {
  // The wait has to begin before the click, or the event could be missed. It is not awaited yet,
  // as nothing opens the chooser until the button is pressed.
  const picker = page.waitForEvent('filechooser');
  await button(page, new RegExp(name)).click();
  // A screenshot is a handy source of real PNG bytes, so no image file has to be kept for the
  // tests.
  const buffer = await page.screenshot();
  await (await picker).setFiles({ name: 'cover.png', mimeType: 'image/png', buffer });
}

test.describe('somebody without links', () => {
  test.use({ account: 'label@example.com' });

  test('makes the first one from a title and a UPC', async ({ page }) => {
    await page.goto('/links');
    await expect(page.getByText('Ссылок пока нет')).toBeVisible();
    await button(page, 'Создать ссылку').click();

    await field(page, 'Название релиза').fill('Новый сингл');
    // The address is suggested from the title by transliteration: «Новый сингл» becomes
    // novyy-singl.
    await expect(field(page, 'Адрес страницы')).toHaveValue('novyy-singl');
    await expect(page.getByText('Адрес свободен: dorudi.example/novyy-singl')).toBeVisible();

    await field(page, 'UPC релиза').fill(getUpc('cassette'));
    await button(page, 'Найти').click();
    await expect(
      page.getByText('Нашли: Spotify, Deezer. VK и Звук добавьте вручную.'),
    ).toBeVisible();
    // The look-up fills what is empty, and leaves the rest alone.
    await expect(field(page, 'Артист')).toHaveValue('Лея Норд');
    await expect(field(page, 'Название релиза')).toHaveValue('Новый сингл');

    await button(page, 'Создать ссылку').click();
    await expect(toast(page, 'Ссылка создана')).toBeVisible();
    await expect(heading(page, 'Новый сингл')).toBeVisible();
    await expect(page.getByText('черновик').last()).toBeVisible();
    // From the new link the way back leads to the list, not to the form that has just been sent.
    await button(page, 'Назад').click();
    await expect(row(page, 'Новый сингл')).toBeVisible();
  });
});

test('a draft is published, and its address copied', async ({ page, context, service }) => {
  // Without these permissions the page could not write the address, nor the test read it back.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openLink(page, 'Большой зимний концерт в клубе «Полюс»');
  await expect(button(page, 'Открыть')).toHaveCount(0);

  // The answer to the change gets lost, yet the page has to end up published and say so, not
  // report an error.
  await service.fault('PATCH /api/v1/links/*', { isAnswerLost: true });
  await button(page, 'Опубликовать').click();
  await expect(toast(page, 'Страница опубликована')).toBeVisible();
  await expect(button(page, 'Скрыть страницу')).toBeVisible();
  await expect(button(page, 'Открыть')).toBeVisible();

  // The second tap comes too soon to mean the button that stands there now.
  await tapTwice(page, button(page, 'Скрыть страницу'), 150);
  await expect(toast(page, 'Страница скрыта')).toBeVisible();
  // One place holds both buttons in turn, so a second tap that counted would have published the
  // page again, and «Скрыть страницу» would stand here.
  await expect(button(page, 'Опубликовать')).toBeVisible();

  await button(page, 'Копировать').click();
  await expect(toast(page, 'Скопировано')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(
    'https://dorudi.example/polus-concert',
  );
});

test('the statistics follow their range, and say when there is nothing', async ({
  page,
  service,
}) => {
  await openLink(page, 'Бумажные кораблики');
  for (const label of ['Просмотры', 'Уникальные', 'Клики', 'CTR']) {
    await expect(page.getByText(label, { exact: true }).first()).toBeVisible();
  }
  for (const title of ['Динамика по дням', 'Площадки', 'Источники', 'Страны', 'Устройства']) {
    await expect(heading(page, title)).toBeVisible();
  }
  await expect(page.getByRole('img', { name: /^Просмотры: пик/ })).toBeVisible();
  await expect(page.getByText(/^За всё время: /)).toBeVisible();

  // Set after the first range has loaded, so only the request for 90 days is held back. The label
  // changes at once, the old figures may stay for a moment, then they have to go within 3 s. As
  // the answer takes 4 s, it can't be what removed them; it is what brings the heading back
  // afterwards.
  await service.fault(`GET ${PAPER_BOATS}/analytics`, { delay: 4000 });
  await page.getByRole('tab', { name: '90 дней' }).click();
  await expect(page.getByText('за 90 дней')).toBeVisible();
  await expect(heading(page, 'Страны')).toBeVisible();
  // The figures of another range don't stay for long.
  await expect(heading(page, 'Страны')).toBeHidden({ timeout: 3000 });
  await expect(heading(page, 'Страны')).toBeVisible();

  await openLink(page, 'Первый снег');
  await expect(page.getByText('—', { exact: true })).toHaveCount(2);
  await expect(page.getByText('За этот период данных нет')).toBeVisible();
  await expect(page.getByText('Нет данных.')).toHaveCount(3);
});

test('an address that was taken meanwhile comes back to its field', async ({ page, service }) => {
  await page.goto('/links/new');
  await field(page, 'Название релиза').fill('Новый сингл');
  await field(page, 'Артист').fill('Лея Норд');
  await expect(page.getByText(/^Адрес свободен/)).toBeVisible();
  // The form has just been told that the address is free. The 409 plays somebody who takes it
  // between that check and the creation.
  await service.fault('POST /api/v1/links', { status: 409, json: { message: 'Address is taken' } });
  await button(page, 'Создать ссылку').click();

  await expect(page.getByText('Этот адрес занят')).toBeInViewport();
  // The refusal leads the user to the field to be changed, and the other fields keep what was
  // typed.
  await expect(field(page, 'Адрес страницы')).toBeFocused();
  await expect(field(page, 'Название релиза')).toHaveValue('Новый сингл');
  await expect(field(page, 'Артист')).toHaveValue('Лея Норд');

  const domains = page.getByRole('radiogroup', { name: 'Домен ссылки' }).getByRole('radio');
  // An address is taken or free on its domain, so a change of domain has to drop the old verdict
  // and ask again.
  await domains.last().click();
  await expect(page.getByText(/^Адрес свободен/)).toBeVisible();
  await domains.first().click();

  await field(page, 'Адрес страницы').fill('support');
  await expect(page.getByText('Этот адрес зарезервирован')).toBeVisible();
  await field(page, 'Адрес страницы').fill('my-song');
  await expect(page.getByText('Адрес свободен: dorudi.example/my-song')).toBeVisible();
  // The address is the user's now: it no longer follows the title.
  await field(page, 'Название релиза').fill('Другой сингл');
  await expect(field(page, 'Адрес страницы')).toHaveValue('my-song');
});

/** As a push does it, over whatever lies open. */
async function openNightTrainFromPush(page: Page, service: ServiceControl): Promise<void> {
  await service.notify('artist@example.com', {
    type: 'smartlink_updated',
    message: 'Ссылка обновлена',
    entityId: 'link-night-train',
  });
  await presentedPushes(page).click();
  await expect(heading(page, 'Ночной поезд')).toBeVisible();
}

test('an editor beneath another learns that its address was taken there', async ({
  page,
  service,
}) => {
  await openWithPushes(page, '/links/new');
  await field(page, 'Название релиза').fill('Новый сингл');
  await expect(page.getByText(/^Адрес свободен/)).toBeVisible();
  await openNightTrainFromPush(page, service);
  await button(page, 'Изменить').click();
  // The editor beneath holds this same address, suggested from its title and found to be free a
  // moment ago.
  await field(page, 'Адрес страницы').fill('novyy-singl');
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Сохранено')).toBeVisible();
  // Closes only the upper editor. The one beneath has not been touched since, so its message must
  // come from the save made above it.
  await button(page, 'Назад').last().click();
  await expect(page.getByText('Этот адрес занят')).toBeVisible();
});

test('an editor learns that its link was deleted over it', async ({ page, service }) => {
  await openWithPushes(page, '/links/link-night-train/edit');
  // An unsaved change must not keep the editor from noticing that its link is gone.
  await field(page, 'Артист').fill('Лея');
  await openNightTrainFromPush(page, service);
  await button(page, 'Удалить').last().click();
  await expect(heading(page, 'Удалить ссылку?')).toBeVisible();
  // The page and the question each have a button of this name: the first press opened the
  // question, this one confirms it.
  await button(page, 'Удалить').last().click();
  await expect(page.getByText('Ссылка не найдена')).toBeVisible();
});

test('a save sends what was changed, and leaving with changes asks', async ({ page, service }) => {
  const CHANGE = `PATCH ${PAPER_BOATS}`;
  await openEditor(page, 'Бумажные кораблики');
  await expect(page.getByText('Текущий адрес страницы')).toBeVisible();
  await button(page, 'Сохранить').click();
  await expect(button(page, 'Скрыть страницу')).toBeVisible();
  // Saving an untouched form goes back to the link without a request.
  expect(await service.requests(CHANGE)).toHaveLength(0);

  await button(page, 'Изменить').click();
  await field(page, 'Артист').fill('Лея Норд и друзья');
  await button(page, 'Назад').last().click();
  await expect(heading(page, 'Выйти без сохранения?')).toBeVisible();
  await button(page, 'Остаться').click();
  await expect(field(page, 'Артист')).toHaveValue('Лея Норд и друзья');

  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Сохранено')).toBeVisible();
  await expect(page.getByText(/^Лея Норд и друзья · /).last()).toBeVisible();
  // Only the changed field may be in the body. Sending the whole form could overwrite what has
  // changed on the service in the meantime.
  const [change] = await service.requests(CHANGE);
  expect(change?.body).toEqual({ artistName: 'Лея Норд и друзья' });

  await button(page, 'Изменить').click();
  await field(page, 'Артист').fill('Никто');
  await button(page, 'Назад').last().click();
  await button(page, 'Выйти').click();
  await expect(button(page, 'Скрыть страницу')).toBeVisible();
  // Still the one request from before: the discarded «Никто» was never sent.
  expect(await service.requests(CHANGE)).toHaveLength(1);
});

test('a button that the service adds while the editor is open survives the save', async ({
  page,
  service,
}) => {
  await openEditor(page, 'Бумажные кораблики');
  await field(page, 'Артист').fill('Лея');
  // Adds a TIDAL button on the service's side. The open editor started without it, so a save that
  // sends the editor's own list as it is would remove it.
  await service.findPlatform('link-paper-boats', 'tidal');
  // The first save fails, so the second has to merge the same edits afresh, now together with a
  // button the user has added.
  await service.fault(`PATCH ${PAPER_BOATS}`, { status: 502 });
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Сервис временно недоступен')).toBeVisible();

  await button(page, 'Добавить площадку').click();
  // The platform's name is left open by the pattern; the field added last is the one to fill.
  await field(page, /^Ссылка · /)
    .last()
    .fill('mine.example.com/boats');
  await service.fault(`PATCH ${PAPER_BOATS}`, { isAnswerLost: true });
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Сохранено')).toBeVisible();
  await button(page, 'Изменить').click();
  await expect(page.locator('input[value="https://mine.example.com/boats"]')).toBeVisible();
  await expect(field(page, 'Ссылка · TIDAL')).toHaveValue(/^https:/);
  await expect(field(page, 'Артист')).toHaveValue('Лея');
});

test('a look-up interrupts nobody; what it found is saved, and no reason to ask on leaving', async ({
  page,
  service,
}) => {
  await openEditor(page, 'Ночной поезд');
  // Three seconds leave time to move into a field while the look-up runs. Its result must not take
  // the focus away.
  await service.fault('GET /api/v1/links/lookup/*', { delay: 3000 });
  await button(page, 'Найти').click();
  await field(page, 'Ссылка · Spotify').click();
  await expect(page.getByText(/^Нашли: /)).toBeVisible();
  await expect(field(page, 'Ссылка · Spotify')).toBeFocused();
  await button(page, 'Назад').last().click();
  // No question comes in between, although the look-up has found addresses: only the user's own
  // changes are worth asking about.
  await expect(button(page, 'Скрыть страницу')).toBeVisible();

  await button(page, 'Изменить').click();
  await button(page, 'Найти').click();
  await expect(page.getByText(/^Нашли: /)).toBeVisible();
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Сохранено')).toBeVisible();
  const [change] = await service.requests('PATCH /api/v1/links/link-night-train');
  // What was found does get saved, and the body names the targets alone, as nothing else was
  // changed.
  expect(change?.body).toEqual({ targets: expect.any(Array) });
});

test('a look-up that another UPC has overtaken fills nothing in', async ({ page, service }) => {
  await page.goto('/links/new');
  await field(page, 'UPC релиза').fill(getUpc('cassette'));
  await service.fault('GET /api/v1/links/lookup/*', { delay: 1500 });
  await button(page, 'Найти').click();
  // Typed while the look-up for the former UPC is still on its way, which makes its result
  // worthless.
  await field(page, 'UPC релиза').fill(getUpc('paper-boats'));
  await expect(button(page, 'Ищем…')).toBeVisible();
  // The label turns back once the look-up is over. Before that the checks for empty fields would
  // pass without proving anything.
  await expect(button(page, 'Найти')).toBeVisible();
  await expect(field(page, 'Название релиза')).toHaveValue('');
  await expect(field(page, /^Ссылка · /)).toHaveCount(0);
});

test('what is typed while a save runs stays for the next one', async ({ page, service }) => {
  await page.goto('/links/new');
  await field(page, 'Название релиза').fill('Новый сингл');
  await service.fault('POST /api/v1/links', { delay: 3000 });
  await button(page, 'Создать ссылку').click();
  // The creation was sent without the artist and takes 3 s, so this text belongs to no request
  // yet.
  await field(page, 'Артист').fill('Лея');
  await expect(toast(page, 'Ссылка создана')).toBeVisible();
  await expect(field(page, 'Артист')).toHaveValue('Лея');
  await expect(field(page, 'Артист')).toBeFocused();
  // With something still unsaved the form does not close but becomes the editor of the link it has
  // just created.
  await expect(heading(page, 'Редактирование ссылки')).toBeVisible();

  await button(page, 'Сохранить').click();
  await expect(heading(page, 'Новый сингл')).toBeVisible();
  await expect(page.getByText(/^Лея · dorudi/)).toBeVisible();
  // The second save changed the existing link, so there is still a single creation.
  expect(await service.requests('POST /api/v1/links')).toHaveLength(1);
});

test('a link whose creation was never heard of is there at the next attempt', async ({
  page,
  service,
}) => {
  await page.goto('/links/new');
  await field(page, 'Название релиза').fill('Новый сингл');
  await service.fault('POST /api/v1/links', { isAnswerLost: true });
  // The creation goes through but its answer is lost, and the list, which could show the new link,
  // fails as well. The form can't know better than to report a lost connection.
  await service.fault('GET /api/v1/links', { status: 400 });
  await button(page, 'Создать ссылку').click();
  await expect(toast(page, 'Нет связи с сервером')).toBeVisible();
  // The link already stands at this address. The form has to recognise it as its own and report
  // success, not a taken address.
  await button(page, 'Создать ссылку').click();
  await expect(toast(page, 'Ссылка создана')).toBeVisible();
  await expect(heading(page, 'Новый сингл')).toBeVisible();
});

test('an address that an own link with the same content has is taken', async ({
  page,
  service,
}) => {
  // The expected outcome of each round: the same form creates a link the first time and is refused
  // the second. An address held by an equal link is forgiven only after a lost answer, not here.
  for (const text of ['Ссылка создана', 'Этот адрес занят']) {
    await page.goto('/links/new');
    await field(page, 'Название релиза').fill('Новый сингл');
    await button(page, 'Создать ссылку').click();
    await expect(page.getByText(text).last()).toBeVisible();
  }
});

test('who leaves while a save runs is not sent back once more', async ({ page, service }) => {
  await openEditor(page, 'Бумажные кораблики');
  await field(page, 'Артист').fill('Лея');
  // Long enough to leave the editor before the answer comes.
  await service.fault(`PATCH ${PAPER_BOATS}`, { delay: 8000 });
  await button(page, 'Сохранить').click();
  await button(page, 'Назад').last().click();
  await button(page, 'Выйти').click();
  await expect(button(page, 'Скрыть страницу')).toBeVisible();
  await expect(toast(page, 'Сохранено')).toBeVisible();
  // Checked again after the save has ended: a form that still went back on success would leave the
  // link's page for the list.
  await expect(button(page, 'Скрыть страницу')).toBeVisible();
  await expect(page).toHaveURL(/link-paper-boats$/);
});

test('a deletion that failed succeeds the second time', async ({ page, service }) => {
  await openLink(page, 'Ночной поезд');
  await button(page, 'Удалить').click();
  await service.fault('DELETE /api/v1/links/link-night-train', { status: 400 });
  await button(page, 'Удалить').last().click();
  await expect(page.getByText('Не удалось удалить ссылку. Попробуйте ещё раз.')).toBeVisible();

  // Starts watching before the deletion, because a message that flashed up and went would escape a
  // later check. The link's page must not complain of a missing link on its way out, so this wait
  // has to fail.
  const missing = page.getByText('Ссылка не найдена').waitFor({ timeout: 4000 });
  await button(page, 'Удалить').last().click();
  await expect(toast(page, 'Ссылка удалена')).toBeVisible();
  await expect(row(page, 'Бумажные кораблики')).toBeVisible();
  await expect(row(page, 'Ночной поезд')).toHaveCount(0);
  await expect(missing).rejects.toThrow();
});

test('a link that is not there is asked for once, and one that can not be there never', async ({
  page,
  service,
}) => {
  await page.goto('/links/nowhere');
  await expect(page.getByText('Ссылка не найдена')).toBeVisible();
  // A missing link is a final answer, so the request is not repeated as it might be after a
  // failure.
  expect(await service.requests('GET /api/v1/links/*')).toHaveLength(1);

  await page.goto('/links/..%2Fsecret');
  await expect(page.getByText('Ссылка не найдена')).toBeVisible();
  await page.goto('/links/%2E%2E%3Fa/edit');
  await expect(page.getByText('Ссылка не найдена')).toBeVisible();
  // The count has not moved: neither of the two malformed ids was sent to the service.
  expect(await service.requests('GET /api/v1/links/*')).toHaveLength(1);
});

test('a release leads to its link, or to a new one with what it knows', async ({
  page,
  service,
}) => {
  await page.goto('/releases/release-paper-boats');
  await button(page, /^dorudi\.example\/paper-boats/).click();
  await expect(button(page, 'Скрыть страницу')).toBeVisible();

  await page.goto('/releases/release-cassette');
  await button(page, /^Создать страницу Dorudi Link/).click();
  await expect(field(page, 'Название релиза')).toHaveValue('Кассета');
  await expect(field(page, 'UPC релиза')).toHaveValue(getUpc('cassette'));
  await expect(field(page, 'Адрес страницы')).toHaveValue('kasseta');
  // The platforms are there without a press on «Найти», since the release already brings its UPC.
  await expect(field(page, 'Ссылка · Spotify')).toHaveValue(/^https:/);
  await service.fault('POST /api/v1/links', { isAnswerLost: true });
  await button(page, 'Создать ссылку').click();
  await expect(toast(page, 'Ссылка создана')).toBeVisible();
  await expect(page.getByText(/· dorudi\.example\/kasseta$/)).toBeVisible();
  // Opened anew, the release has to offer the link just created instead of the creation of
  // another.
  await page.goto('/releases/release-cassette');
  await expect(button(page, /^dorudi\.example\/kasseta/)).toBeVisible();
});

test('a release that comes too late leaves the form as it is', async ({
  page,
  context,
  service,
}) => {
  const RELEASE = 'GET /api/v1/vuduvu/releases/release-cassette';
  await service.fault(RELEASE, { status: 500 });
  await page.goto('/links/new?releaseId=release-cassette');
  await field(page, 'Название релиза').fill('Другое имя');
  // Going offline and back makes the page ask again for the release that failed, now with a title
  // already typed.
  await context.setOffline(true);
  await context.setOffline(false);
  // Two requests mean that the repeated one was made; without this wait the checks below could
  // pass before it.
  await expect.poll(async () => (await service.requests(RELEASE)).length).toBe(2);
  await expect(field(page, 'Название релиза')).toBeFocused();
  await expect(field(page, 'Название релиза')).toHaveValue('Другое имя');
});

test('the page keeps its artwork until a new one is there', async ({ page, service }) => {
  const UPLOAD = 'POST /api/v1/uploads/artwork';
  await openEditor(page, 'Большой зимний концерт в клубе «Полюс»');
  await service.fault(UPLOAD, { delay: 3000 });
  await pickArtwork(page, 'Загрузить обложку');
  // The artwork is still on its way, and even that counts as a change worth a question.
  await button(page, 'Назад').last().click();
  await button(page, 'Остаться').click();
  // The save waits for the upload.
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Сохранено')).toBeVisible();
  const artwork = page.locator('img[src*="/images/smart-links/"]').filter({ visible: true });
  await expect(artwork).toHaveCount(1);

  await button(page, 'Изменить').click();
  // Refused after a second, so the save below is pressed while the upload is still running.
  await service.fault(UPLOAD, { status: 413, delay: 1000 });
  await pickArtwork(page, 'Заменить файл');
  await field(page, 'Артист').fill('Все');
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Файл больше 20 МБ')).toBeVisible();
  await expect(button(page, /^Заменить файл/)).toBeVisible();
  // Only the first save arrived. The failed upload stopped the second one altogether, with the new
  // artist in it, and left the editor open.
  expect(await service.requests('PATCH /api/v1/links/*')).toHaveLength(1);
});

test('what a page offers before its release day is kept', async ({ page }) => {
  await openEditor(page, 'Ночной поезд');
  await button(page, 'Добавить площадку').click();
  // A bare handle is no address, so the save is refused and the message scrolled into view.
  await field(page, 'Ссылка · VK Музыка').fill('@night-train');
  await button(page, 'Сохранить').click();
  await expect(page.getByText('Проверьте адрес ссылки')).toBeInViewport();
  await field(page, 'Ссылка · VK Музыка').fill('vk.example.com/night-train');
  await button(page, 'Дата выхода: Не указана').click();
  // Has to equal the name of the calendar's button to the letter, as strings are matched exactly.
  const tomorrow = new Intl.DateTimeFormat('ru-RU', {
    weekday: 'short',
    day: 'numeric',
    month: 'long',
    year: 'numeric',
  }).format(Date.now() + 24 * 60 * 60 * 1000);
  // On the last day of a month tomorrow lies on the next sheet: on 31 January the calendar has to
  // move on to find 1 February.
  if (!(await button(page, tomorrow).isVisible())) await button(page, 'Следующий месяц').click();
  await button(page, tomorrow).click();
  await page
    .getByRole('radiogroup', { name: 'До выхода релиза · VK Музыка' })
    .getByRole('radio', { name: 'Пресейв' })
    .click();
  await page.getByRole('checkbox', { name: 'На почту' }).click();
  await button(page, 'Сохранить').click();
  await expect(toast(page, 'Сохранено')).toBeVisible();

  await expect(page).toHaveURL(/link-night-train$/);
  // After a reload the values can come only from what was stored, not from the form's memory.
  await page.reload();
  await button(page, 'Изменить').click();
  await expect(field(page, 'Ссылка · VK Музыка')).toHaveValue('https://vk.example.com/night-train');
  await expect(button(page, `Дата выхода: ${tomorrow}`)).toBeVisible();
  // One checked in all: the choice made for VK Музыка must not spread to the other platforms.
  await expect(page.getByRole('radio', { name: 'Пресейв', checked: true })).toHaveCount(1);
  await expect(page.getByRole('checkbox', { name: 'На почту' })).toBeChecked();

  // A button that goes takes nothing of the others with it.
  await button(page, 'Убрать Spotify').click();
  await expect(field(page, 'Ссылка · VK Музыка')).toHaveValue('https://vk.example.com/night-train');
});

test('the editor tells who waits, and which button leads nowhere', async ({ page }) => {
  await openEditor(page, 'Первый снег');
  await expect(page.getByText('Ждут выхода: 3 в Telegram · 0 на почте.')).toBeVisible();
  await openEditor(page, 'Бумажные кораблики');
  // Exactly one button gets the warning, so those that do lead somewhere stay free of it.
  await expect(page.getByText(/^Ссылка не открывается/)).toHaveCount(1);
});
