/*
 * Walks through the release editor as a user would: filling in a release, its tracks and
 * platforms, reading the review, saving, and leaving at awkward moments. Small locator helpers
 * find elements by role and visible Russian name, so a changed label breaks the tests that name
 * it. Faults are set on the service before the step that triggers the request, and the request log
 * then shows what was really sent. Where a test asserts that something is absent, it mostly waits
 * first for a sign that the page has reached the state in question.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { tapTwice } from '@/journeys/support/touch';

/**
 * `exact` counts for string names; Playwright ignores it for a regular expression, so patterns
 * need their own `^` or `$`. With a string, 'Отправить' does not match 'Отправить на модерацию'.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const field = (page: Page, name: string | RegExp) =>
  page.getByRole('textbox', { name, exact: true });
const option = (page: Page, name: string | RegExp) =>
  page.getByRole('radio', { name, exact: true });
/**
 * Without `exact`, a string matches part of a tab's name. The tracks tab also carries a count, as
 * in 'Треки, 1', so tests that don't care about the number look for /^Треки/.
 */
const openStep = (page: Page, name: string | RegExp) => page.getByRole('tab', { name }).click();

const chooseGenre = async (page: Page, name: string) => {
  await button(page, /^Жанр: /).click();
  // The same text can stand in more than one place on the page, and `last` takes the match latest
  // in the document.
  await page.getByText(name, { exact: true }).last().click();
};

test('a new release says what it lacks, is created once and stays open', async ({
  page,
  service,
}) => {
  await page.goto('/release-editor/new');
  await button(page, 'Сохранить черновик').click();
  await expect(page.getByText('Для черновика не хватает: тип, название, жанр')).toBeVisible();

  await option(page, /^Single/).click();
  await field(page, 'Название релиза').fill('Hello');
  // The language is worked out from the title. Waiting for this note here means the guess has been
  // made before the save, and the English it led to is looked for again once the draft is stored.
  await expect(page.getByText('Определили по названию')).toBeVisible();
  await chooseGenre(page, 'Pop');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // It would scroll the page back to it.
  await expect(field(page, 'Название релиза')).not.toBeFocused();
  await button(page, 'Сохранить черновик').click();

  await expect(page.getByText('Черновик сохранён')).toBeVisible();
  await expect(heading(page, 'Редактирование релиза')).toBeVisible();
  await expect(field(page, 'Название релиза')).toHaveValue('Hello');
  await expect(button(page, /^Язык названия: Английский/)).toBeVisible();
  // Read after the heading has changed to that of an existing release. The first click, refused
  // for the missing fields, must have sent nothing, so both clicks together make one creation.
  expect(await service.requests('POST /api/releases')).toHaveLength(1);
});

test('a search for a genre shows what it found from the top', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 600 });
  await page.goto('/release-editor/new');
  // A genre is chosen before the search so that reopening the list starts at Soundtrack. The list
  // is then away from its top when the query is typed, which is the case under test.
  await chooseGenre(page, 'Soundtrack');
  await button(page, 'Жанр: Soundtrack').click();
  await expect(option(page, 'Soundtrack')).toBeInViewport();
  await field(page, 'Найти жанр').fill('o');
  // Jazz has no "o", so its absence shows that the filter has been applied. Without this wait the
  // next check could look at the list as it was before the search.
  await expect(option(page, 'Jazz')).toHaveCount(0);
  await expect(option(page, 'Hip Hop/Rap').last()).toBeInViewport();
});

test('a release whose creation was never answered is not created twice', async ({
  page,
  service,
}) => {
  const CREATION = 'POST /api/releases';
  await page.goto('/release-editor/new');
  await option(page, /^Single/).click();
  await field(page, 'Название релиза').fill('Hello');
  await chooseGenre(page, 'Pop');
  // The service takes the request but its answer doesn't arrive, so the page reports a lost
  // connection while the log already holds one creation.
  await service.fault(CREATION, { isAnswerLost: true });
  await button(page, 'Сохранить черновик').click();
  await expect(page.getByText(/^Нет связи с сервером/)).toBeVisible();

  // The title changes between the two saves, so the second one has something new to store. It must
  // reach the release made by the first: the editor shows 'Hello World', yet the log still counts
  // one POST.
  await field(page, 'Название релиза').fill('Hello World');
  await button(page, 'Сохранить черновик').click();
  await expect(heading(page, 'Редактирование релиза')).toBeVisible();
  await expect(field(page, 'Название релиза')).toHaveValue('Hello World');
  expect(await service.requests(CREATION)).toHaveLength(1);
});

test('a complete draft goes from the review to moderation, once it was checked anew', async ({
  page,
  service,
}) => {
  await page.goto('/releases/release-polar-day');
  await button(page, 'Редактировать').click();
  await openStep(page, 'Проверка');
  await expect(heading(page, 'Всё готово к отправке')).toBeVisible();
  // Set after the review has already said that everything is ready, so the delay falls on the
  // fresh check made for sending. Two seconds leave time to see the checking text.
  await service.fault('POST /api/releases/*/premoderation-preview', { delay: 2000 });
  await button(page, 'Отправить на модерацию').click();
  await expect(heading(page, 'Отправить релиз на модерацию?')).toBeVisible();
  await expect(page.getByText('Проверяем релиз…').last()).toBeVisible();
  // Playwright's click waits for the button to be enabled, so this step can outlast the delayed
  // check without a wait of its own.
  await button(page, 'Отправить').click();
  await expect(heading(page, 'Релиз отправлен на модерацию')).toBeVisible();
  await button(page, 'Закрыть').last().click();
  // The pattern ends with the release's id, so a URL that went on past it would fail. Closing the
  // message must lead back to the page the journey began on.
  await expect(page).toHaveURL(/\/releases\/release-polar-day$/);
  await expect(heading(page, 'Полярный день')).toBeVisible();
});

test('the review opens what is missing, and leads on from what is done', async ({ page }) => {
  await page.goto('/release-editor/new');
  await openStep(page, 'Проверка');
  await expect(page.getByText('Осталось заполнить 8 пунктов')).toBeVisible();

  await option(page, /^Single/).click();
  await expect(button(page, 'Готово Выберите тип релиза')).toBeVisible();
  // After the type is given, the button names the next missing point and leads to it. Type and
  // title together take the count from 8 to 6.
  await button(page, 'Дальше: Укажите название релиза').click();
  await field(page, 'Название релиза').fill('Hello');
  await expect(button(page, 'Готово Укажите название релиза')).toBeVisible();
  await expect(page.getByText('Осталось заполнить 6 пунктов')).toBeVisible();
});

test('what the server warns about is mended where it is read', async ({ page }) => {
  await page.goto('/release-editor/release-polar-day');
  // A title all in capitals draws a warning, not an error: the review says 'Почти готово' instead
  // of counting points that are still to be filled in.
  await field(page, 'Название релиза').fill('ПОЛЯРНЫЙ ДЕНЬ');
  await openStep(page, 'Проверка');
  await expect(heading(page, 'Почти готово')).toBeVisible();
  await expect(heading(page, 'Стоит проверить')).toBeVisible();

  await button(page, /^Название целиком из заглавных букв/).click();
  await field(page, 'Название релиза').fill('Полярный день');
  await expect(page.getByText('Готово', { exact: true })).toBeVisible();
  await expect(heading(page, 'Всё готово к отправке')).toBeVisible();
  // The mended line stays open, marked as done, until the user folds it. The heading above it goes
  // only then, so the field doesn't vanish while it is being typed in.
  await button(page, 'Свернуть').click();
  await expect(heading(page, 'Стоит проверить')).toHaveCount(0);
});

test('a remark without a field in the editor is read, and never opened', async ({
  page,
  service,
}) => {
  const PREVIEW = 'POST /api/releases/premoderation-preview';
  const remark = { check_code: 'release.other', severity: 'error', field: 'other' };
  const other = { ...remark, message: 'Релиз похож на чужой' };
  const title = { ...remark, field: 'title', message: 'В названии лишние знаки' };
  // The two answers are used in the order they are set. The opening of the review gets both
  // remarks; the check after the title is edited gets just the one whose field is 'other'.
  await service.fault(PREVIEW, { json: { results: [other, title] } });
  await service.fault(PREVIEW, { json: { results: [other] } });
  await page.goto('/release-editor/release-polar-day');
  await openStep(page, 'Проверка');
  await button(page, /^В названии лишние знаки/).click();
  await field(page, 'Название релиза').fill('Полярный день!');
  await expect(button(page, 'Готово В названии лишние знаки')).toBeVisible();
  await expect(page.getByText('Осталось заполнить 1 пункт')).toBeVisible();
  // The remark that is left has no field to lead to, so the button offers to fold the line instead
  // of naming a next point.
  await expect(button(page, 'Свернуть')).toBeVisible();
});

test('a line stays open while its remark becomes a graver one', async ({ page, service }) => {
  const remark = {
    check_code: 'release.other',
    field: 'title',
    message: 'В названии лишние знаки',
  };
  // The first check answers with a warning, the second with an error. The third has no prepared
  // answer and finds nothing wrong, which lets the line end as done.
  for (const severity of ['warn', 'error']) {
    const json = { results: [{ ...remark, severity }] };
    await service.fault('POST /api/releases/premoderation-preview', { json });
  }
  await page.goto('/release-editor/release-polar-day');
  await openStep(page, 'Проверка');
  await button(page, /^В названии лишние знаки/).click();
  await field(page, 'Название релиза').fill('Полярный день!');
  await expect(page.getByText('Осталось заполнить 1 пункт')).toBeVisible();
  // Goes to whatever element has the focus, unlike `fill`, which looks the field up again. The
  // value with two exclamation marks therefore proves that the field kept its focus while the line
  // moved from warnings to errors.
  await page.keyboard.insertText('!');
  await expect(field(page, 'Название релиза')).toHaveValue('Полярный день!!');
  await expect(button(page, 'Готово В названии лишние знаки')).toBeVisible();
  await expect(heading(page, 'Всё готово к отправке')).toBeVisible();
});

test('a choice by country waits for the catalogue of platforms', async ({ page, service }) => {
  const PLATFORMS = 'GET /api/releases/platforms';
  // Twenty failures, so that repeated attempts to load the catalogue are refused too and it stays
  // unknown to the end of the test.
  await service.fault(PLATFORMS, { status: 500, times: 20 });
  await page.goto('/release-editor/new');
  await option(page, /^Single/).click();
  await field(page, 'Название релиза').fill('Hello');
  await chooseGenre(page, 'Pop');
  await option(page, 'Российские').click();
  await button(page, 'Сохранить черновик').click();
  await expect(page.getByText(/выбор по странам не сохранить/).last()).toBeVisible();
  // The choice of Russian platforms can't be turned into a list without the catalogue, so the save
  // must stop before the release is created, not after.
  expect(await service.requests('POST /api/releases')).toHaveLength(0);

  await button(page, /^Использовали ли вы нейросети/).click();
  await page.getByText('Нет, не использовали').click();
  await openStep(page, 'Проверка');
  // The review must give the same reason as the save did, and as a button, like the other points
  // that can be opened from there.
  await expect(button(page, /выбор по странам не сохранить/)).toBeVisible();
});

test('any other choice is saved although the catalogue of platforms is silent', async ({
  page,
  service,
}) => {
  // The request gets no answer at all, which differs from the error above: code that waited for
  // the catalogue would hang here. The platform choice is left as it began, and the save must not
  // need the list.
  await service.fault('GET /api/releases/platforms', { isSilent: true });
  await page.goto('/release-editor/new');
  await option(page, /^Single/).click();
  await field(page, 'Название релиза').fill('Hello');
  await chooseGenre(page, 'Pop');
  await button(page, 'Сохранить черновик').click();
  await expect(page.getByText('Черновик сохранён')).toBeVisible();
});

test('a choice by hand begins with every platform, however late they are known', async ({
  page,
  service,
}) => {
  // The choice by hand is made while the list is still on its way, so the checkmarks can't be
  // copied from it at that moment. Spotify must still come up checked when the list arrives.
  await service.fault('GET /api/releases/platforms', { delay: 4000 });
  await page.goto('/release-editor/new');
  await option(page, 'Выбрать вручную').click();
  await expect(page.getByRole('checkbox', { name: 'Spotify' })).toBeChecked();
});

test('neural networks leave a release to the Russian platforms', async ({ page }) => {
  await page.goto('/release-editor/new');
  // A narrower choice is made first on purpose. Naming music as the work of a neural network then
  // has to move it to 'Все площадки' and take the foreign option away, so that no choice is left
  // that can't be sent.
  await option(page, 'Российские').click();
  await button(page, /^Использовали ли вы нейросети/).click();
  await page.getByText('Музыку', { exact: true }).click();
  await expect(button(page, /: Да: музыка$/)).toBeVisible();
  await expect(option(page, 'Все площадки')).toBeChecked();
  await expect(option(page, 'Зарубежные')).toHaveCount(0);
});

test('a track that can’t be saved is shown; one that was begun goes only when confirmed', async ({
  page,
  service,
}) => {
  await page.goto('/release-editor/release-polar-day');
  await openStep(page, /^Треки/);
  await button(page, 'Добавить трек').click();
  await field(page, 'Название трека').last().fill('Второй');
  await button(page, 'Указать свой ISRC').last().click();
  // Too short for an ISRC, so this track blocks the save. Going back to the release step before
  // saving shows that the refusal itself brings the user to the tracks.
  await field(page, 'ISRC').last().fill('RU-1');
  await openStep(page, 'Релиз');
  await button(page, 'Сохранить черновик').click();
  await expect(page.getByRole('tab', { name: /^Треки/, selected: true })).toBeVisible();
  await expect(page.getByText('Исправьте поля в треках: 2')).toBeVisible();

  await button(page, /^Трек 2: Второй/).click();
  await button(page, 'Удалить трек').last().click();
  await expect(heading(page, 'Удалить трек?')).toBeVisible();
  await button(page, 'Удалить').last().click();
  await expect(page.getByRole('tab', { name: 'Треки, 1' })).toBeVisible();
  await button(page, 'Сохранить черновик').click();
  await expect(page.getByText('Изменения сохранены')).toBeVisible();
  // One request for two saves: the refused one was stopped in the page and sent no tracks.
  expect(await service.requests('PATCH /api/releases/release-polar-day/tracks')).toHaveLength(1);
});

test('a live release keeps its platforms and tracks; a takedown holds every change back', async ({
  page,
}) => {
  await page.goto('/release-editor/release-night-drive');
  // Waited for before the absences below. `toHaveCount(0)` also passes on a page that has not been
  // drawn yet, so without this line the missing heading would prove nothing.
  await expect(page.getByText('Правка выпущенного релиза')).toBeVisible();
  await expect(heading(page, 'Площадки')).toHaveCount(0);
  await openStep(page, /^Треки/);
  await expect(button(page, /^Трек 1/)).toBeVisible();
  await expect(button(page, 'Добавить трек')).toHaveCount(0);
  await openStep(page, 'Проверка');
  await expect(heading(page, 'Как релиз увидят слушатели')).toBeVisible();
  await expect(heading(page, 'Сроки проверки')).toHaveCount(0);
  await openStep(page, 'Релиз');
  await field(page, 'Версия релиза').fill('Night Mix');
  await button(page, 'Сохранить изменения').click();
  await expect(page.getByText('Изменения сохранены')).toBeVisible();

  await page.goto('/release-editor/release-quiet');
  await expect(page.getByText(/^По релизу запрошен отзыв с площадок/).first()).toBeVisible();
  await expect(button(page, 'Сохранить изменения')).toBeDisabled();
});

test('nothing typed is lost on the way out, or behind a slow save', async ({ page, service }) => {
  await page.goto('/releases/release-polar-day');
  await button(page, 'Редактировать').click();
  await field(page, 'Версия релиза').fill('Live');
  await button(page, 'Назад').click();
  await expect(heading(page, 'Выйти без сохранения?')).toBeVisible();
  await button(page, 'Остаться').click();
  await expect(field(page, 'Версия релиза')).toHaveValue('Live');

  await service.fault('PUT /api/releases/release-polar-day', { delay: 1500 });
  await button(page, 'Сохранить черновик').click();
  // Typed while the save of 'Live' is held back for a second and a half. The answer must not
  // overwrite the newer text, nor mark it as saved, which is why leaving asks again below.
  await field(page, 'Версия релиза').fill('Live 2027');
  await expect(page.getByText('Изменения сохранены')).toBeVisible();
  await expect(field(page, 'Версия релиза')).toHaveValue('Live 2027');
  await button(page, 'Назад').click();
  await expect(heading(page, 'Выйти без сохранения?')).toBeVisible();
  await button(page, 'Остаться').click();
  // Set once more, since the earlier fault was spent on the previous save.
  await service.fault('PUT /api/releases/release-polar-day', { delay: 1500 });
  await button(page, 'Сохранить черновик').click();
  await button(page, 'Назад').click();
  await expect(heading(page, 'Выйти без сохранения?')).toBeVisible();
  // Nobody answers the dialog this time. It closes by itself when the save ends, as nothing
  // unsaved is left to ask about.
  await expect(heading(page, 'Выйти без сохранения?')).toBeHidden();
  // More than two reads of the release in the log mean that it was fetched again along the way.
  // The editor is left after that, and the page beneath must show the new version in its heading.
  await expect
    .poll(async () => (await service.requests('GET /api/releases/release-polar-day')).length)
    .toBeGreaterThan(2);

  await button(page, 'Назад').click();
  await expect(heading(page, 'Полярный день (Live 2027)')).toBeVisible();
});

test('what is mended in the tracks of a returned release is there again after a reload', async ({
  page,
}) => {
  await page.goto('/release-editor/release-sea-inside');
  await openStep(page, /^Треки/);
  await button(page, /^Трек 2: Море внутри/).click();
  await field(page, 'Название трека').fill('Море');
  await field(page, 'Автор слов').fill('Лисицына Ася');
  await button(page, 'Сохранить изменения').click();
  await expect(page.getByText('Изменения сохранены')).toBeVisible();

  await page.reload();
  await openStep(page, /^Треки/);
  // The dot matters: the track was called 'Море внутри' before, and without the dot the pattern
  // would match the old name as well as the new one.
  await button(page, /^Трек 2: Море\./).click();
  await expect(field(page, 'Автор слов')).toHaveValue('Лисицына Ася');
});

test('who leaves before a save has begun leaves without saving', async ({ page, service }) => {
  // The choice of Russian platforms needs this catalogue, so a twenty-second delay holds the save
  // before its first request. The user leaves in that gap.
  await service.fault('GET /api/releases/platforms', { delay: 20000 });
  await page.goto('/release-editor/new');
  await option(page, /^Single/).click();
  await field(page, 'Название релиза').fill('Hello');
  await chooseGenre(page, 'Pop');
  await option(page, 'Российские').click();
  await button(page, 'Сохранить черновик').click();
  await button(page, 'Назад').click();
  await button(page, /^Выйти/).click();
  await expect(heading(page, 'Новый релиз')).toBeHidden();

  // The save waits for nothing any more.
  await page.waitForTimeout(1500);
  expect(await service.requests('POST /api/releases')).toHaveLength(0);
});

test('who leaves while a release is saved learns how that ended', async ({ page, service }) => {
  const version = field(page, 'Версия релиза');
  // Starts a save that takes two seconds and leaves the editor before it ends. The given answer
  // decides whether that save fails or succeeds; an empty one leaves just the delay. It must begin
  // on the page of the release, where it also finishes, so that it can run twice.
  const leaveWhileItSaves = async (answer: { status?: 409; json?: object }) => {
    await service.fault('PUT /api/releases/release-polar-day', { delay: 2000, ...answer });
    await button(page, 'Редактировать').click();
    await version.fill('Live');
    await button(page, 'Сохранить черновик').click();
    await button(page, 'Назад').click();
    await button(page, /^Выйти/).click();
    await expect(version).toBeHidden();
  };
  await page.goto('/releases/release-polar-day');
  await leaveWhileItSaves({ status: 409, json: { message: 'Релиз уже проверяют' } });
  // The editor is gone by now, so the server's own message has to appear over the page of the
  // release.
  await expect(page.getByRole('status')).toHaveText('Релиз уже проверяют');

  await leaveWhileItSaves({});
  // Reopened without waiting for the save. The editor must end up with the stored 'Live' and not
  // with the version read before it.
  await button(page, 'Редактировать').click();
  await expect(page.getByRole('status')).toHaveText('Изменения сохранены');
  await expect(version).toHaveValue('Live');
});

test('a new day of release takes its pre-save along', async ({ page }) => {
  // Fixes what the page takes for today, while timers still run. From 1 May the editor proposes 23
  // May, and a pre-save added to it falls seven days earlier, on the 16th.
  await page.clock.setFixedTime('2025-05-01T12:00:00+03:00');
  await page.goto('/release-editor/new');
  await expect(button(page, 'Дата релиза: пт, 23 мая 2025 г.')).toBeVisible();
  await button(page, 'Добавить pre-save в Яндекс Музыке').click();
  await expect(button(page, /: пт, 16 мая 2025 г\.$/)).toBeVisible();

  await button(page, 'Дата релиза: пт, 23 мая 2025 г.').click();
  // The earliest day that can be chosen is ten days ahead: 10 May is closed, 11 May is open.
  // Choosing the 11th moves the pre-save to the 4th, again seven days before.
  await expect(button(page, /10 мая/)).toBeDisabled();
  await button(page, /11 мая/).click();
  await expect(button(page, /: вс, 4 мая 2025 г\.$/)).toBeVisible();
});

test('the months of a calendar turn under a finger that stays in place', async ({ page }) => {
  await page.clock.setFixedTime('2025-05-01T12:00:00+03:00');
  await page.goto('/release-editor/new');
  await button(page, 'Дата релиза: пт, 23 мая 2025 г.').click();
  // Both taps have to count: from May, one would stop at June and two reach July. A button that
  // moved when the number of weeks changed would be missed by the second.
  await tapTwice(page, button(page, 'Следующий месяц'), 350);
  await expect(page.getByText('Июль 2025')).toBeVisible();
});

test('a quick second tap removes no second artist', async ({ page }) => {
  await page.goto('/release-editor/new');
  for (const position of [1, 2, 3]) {
    // The first field is there from the start, so the button is pressed for the second and third
    // artist.
    if (position > 1) await button(page, 'Ещё основной исполнитель').click();
    await field(page, `Основной исполнитель ${position}`).fill(`Голос ${position}`);
  }
  // Once the first artist is removed, the second moves into the place under the finger. If the
  // second tap counted, 'Голос 2' would go as well and 'Голос 3' would come first.
  await tapTwice(page, button(page, 'Убрать: Голос 1'), 200);
  await expect(field(page, 'Основной исполнитель 1')).toHaveValue('Голос 2');
  await expect(field(page, 'Основной исполнитель 2')).toHaveValue('Голос 3');
});

test('a code that was given before can be emptied and typed anew', async ({ page }) => {
  await page.goto('/release-editor/release-polar-day');
  await button(page, 'Указать свой UPC').click();
  await field(page, 'UPC').fill('4601234567890');
  await openStep(page, /^Треки/);
  await button(page, 'Указать свой ISRC').click();
  await field(page, 'ISRC').fill('RU-A01-24-00001');

  await openStep(page, 'Релиз');
  // Clearing is a step of its own, so the field passes through an empty value. It must stay open
  // then; if it folded back into its button, the following `fill` would find nothing to type in.
  await field(page, 'UPC').clear();
  await field(page, 'UPC').fill('4609876543210');
  await openStep(page, /^Треки/);
  await field(page, 'ISRC').clear();
  await field(page, 'ISRC').fill('RU-A01-24-00002');
  await button(page, 'Убрать ISRC').click();
  await expect(button(page, 'Указать свой ISRC')).toBeVisible();
});

test('a field that opens in a low window stands above the buttons', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 440 });
  await page.goto('/release-editor/new');
  await button(page, 'Указать свой UPC').click();
  await expect(field(page, 'UPC')).toBeFocused();
  // Being visible is not enough for Playwright to notice a cover, so the page is asked which
  // element lies topmost at the middle of the field. Buttons drawn over it would be returned
  // instead, and a point outside the window gives null; both make the result false.
  const isOnTop = await field(page, 'UPC').evaluate((input) => {
    const { x, y, width, height } = input.getBoundingClientRect();
    return document.elementFromPoint(x + width / 2, y + height / 2) === input;
  });
  expect(isOnTop).toBe(true);
});

test('the longest name leaves room to write for the moderator', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 440 });
  await page.goto('/release-editor/new');
  await openStep(page, /^Треки/);
  // Twenty characters twelve times make a title of 240, which takes up much of a window 440 pixels
  // high.
  await field(page, 'Название трека').fill('Долгая дорога домой '.repeat(12));
  await button(page, /^Добавить текст для модератора/).click();
  const text = field(page, /^Вставьте текст трека/);
  // `fill` would work on a field that is covered, but a click needs its middle to be free to
  // receive it. That is what shows there is room to write.
  await text.click();
  await text.fill('Слова');
  await button(page, 'Сохранить').click();
  await expect(button(page, /^Текст для модератора добавлен/)).toBeVisible();
});

test('a line of the review opens without stretching its text', async ({ page }) => {
  await page.goto('/release-editor/new');
  await openStep(page, 'Проверка');
  await expect(option(page, /^Single/)).toBeVisible();
  // Not awaited here: the sampling has to run while the click below opens the line. The result is
  // collected at the end, after the 1.5 seconds are over.
  const greatestStretch = page.evaluate(async () => {
    const rows = [...document.querySelectorAll<HTMLElement>('[role=button][aria-expanded]')];
    const end = performance.now() + 1500;
    let greatest = 0;
    while (performance.now() < end) {
      await new Promise(requestAnimationFrame);
      // The rows were gathered once, and some may leave the page meanwhile. A removed row has no
      // height, and dividing zero by zero gives NaN, which `Math.max` would then keep to the end.
      for (const row of rows.filter(({ isConnected }) => isConnected)) {
        // The rectangle includes CSS transforms and `offsetHeight` doesn't. A row 40 pixels high
        // drawn at 44 gives 1.1, a stretch of 0.1, which is over the limit of 0.05.
        const stretch = row.getBoundingClientRect().height / row.offsetHeight;
        greatest = Math.max(greatest, Math.abs(stretch - 1));
      }
    }
    return greatest;
  });
  await button(page, 'Укажите название релиза Исправить').click();
  await expect(field(page, 'Название релиза')).toBeVisible();
  expect(await greatestStretch).toBeLessThan(0.05);
});

test('a line opened below a long one is on screen although that one closes', async ({ page }) => {
  await page.goto('/release-editor/new');
  await openStep(page, /^Треки/);
  await button(page, 'Добавить трек').click();
  await openStep(page, 'Проверка');
  await button(page, /^Трек 1 /).click();
  // Opening the second track closes the first, which lies above it, so the content moves up. The
  // whole button must still be in the window afterwards, not just its edge.
  await button(page, /^Трек 2 /).click();
  await expect(button(page, /^Трек 2 /)).toHaveAttribute('aria-expanded', 'true');
  await expect(button(page, /^Трек 2 /)).toBeInViewport({ ratio: 1 });
});

test('a refusal that names every track leaves the rest of the page in reach', async ({
  page,
  service,
}) => {
  // The index runs from 0 to 29 and the messages from 1 to 30, so finding the one that ends in 30
  // shows that the last of them is on the page.
  const results = Array.from({ length: 30 }, (_, index) => ({
    check_code: `track.name.${index}`,
    severity: 'error',
    subject_type: 'track',
    message: `Уберите рекламу из названия трека ${index + 1}`,
    details: {},
  }));
  await service.fault('PATCH /api/releases/*/tracks', {
    status: 422,
    json: { code: 'PREMODERATION_FAILED', details: { results } },
  });
  await page.goto('/release-editor/release-polar-day');
  await button(page, 'Сохранить черновик').click();
  await expect(page.getByText(/названия трека 30$/)).toBeVisible();
  // Both steps need a real click or field on the page, so a long refusal that covered the tabs
  // would stop the test here.
  await openStep(page, /^Треки/);
  await field(page, 'Название трека').fill('Полярная ночь');
});
