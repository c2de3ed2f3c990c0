/*
 * Follows a release through the catalogue, its own page, moderation, withdrawal and deletion, as a
 * user with a touch screen would. Most tests enter by way of openRelease, then set faults on the
 * service just before the step that is to meet them. Recorded requests show what the screen
 * cannot, such as a double press that sent one submission or a list that asked for one page. The
 * groups at the end run under other accounts, one with a long catalogue and one with none.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { drag, scroll, scrollTo, swipe, tapTwice } from '@/journeys/support/touch';

const CATALOGUE = 'GET /api/releases';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/**
 * Not exact, because the accessible name of a row goes on after the artist, for instance with the
 * status of the release.
 */
const row = (page: Page, title: string) => page.getByRole('button', { name: `${title}, Лея Норд` });

/**
 * Goes through the catalogue rather than straight to the address, so the catalogue is already
 * loaded and "Назад" has a list to return to.
 */
async function openRelease(page: Page, title: string): Promise<void> {
  await page.goto('/releases');
  await row(page, title).click();
  await expect(heading(page, title)).toBeVisible();
}

const scrollToRow = (page: Page, title: string) => scrollTo(row(page, title));

test('the catalogue shows every release, and those that the filters leave', async ({ page }) => {
  await page.goto('/releases');
  await expect(heading(page, 'Каталог релизов')).toBeVisible();
  await expect(page.getByText('45 релизов')).toBeVisible();
  // This row lies beyond the first page, so reaching it makes the catalogue load further.
  await scrollToRow(page, 'Десять зим');

  await button(page, 'Фильтры').click();
  await page.getByRole('button', { name: 'Статус' }).click();
  await page.getByRole('radio', { name: 'На проверке' }).click();
  await button(page, 'Применить').click();
  await expect(button(page, 'Фильтры · 1')).toBeVisible();
  // Exact, since "1 релиз" is also the beginning of "1 релиза" and the end of "41 релиз".
  await expect(page.getByText('1 релиз', { exact: true })).toBeVisible();
  await expect(row(page, 'Slow Motion')).toBeVisible();

  // The button carries the number of filters in use, so its exact name has changed from "Фильтры".
  await button(page, 'Фильтры · 1').click();
  const search = page.getByRole('textbox', { name: 'Поиск' });
  await search.fill('такого нет');
  await search.press('Enter');
  await expect(page.getByText('Попробуйте изменить фильтры')).toBeVisible();
  // Clears the status and the search text together: the full count of 45 returns only when neither
  // is left.
  await button(page, 'Сбросить фильтры').click();
  await expect(page.getByText('45 релизов')).toBeVisible();
});

test('a clean draft is sent to moderation once, and taken back', async ({ page, service }) => {
  const SUBMISSION = 'POST /api/releases/release-polar-day/submit';
  await openRelease(page, 'Полярный день');
  await expect(heading(page, 'Всё готово к отправке')).toBeVisible();
  await button(page, 'Отправить на модерацию').click();

  // Set once the dialog is open, so that the first submission is refused and its message shown
  // while the dialog stays ready for another try.
  await service.fault(SUBMISSION, { status: 409, json: { message: 'Лимит релизов исчерпан' } });
  await button(page, 'Отправить').click();
  await expect(page.getByText('Лимит релизов исчерпан')).toBeVisible();

  await service.fault(SUBMISSION, { delay: 1000 });
  // The delay keeps the submission under way for the second click and for Escape, neither of which
  // may send again or lose the outcome.
  await button(page, 'Отправить').dblclick();
  await expect(button(page, 'Отправка…')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(heading(page, 'Релиз отправлен на модерацию')).toBeVisible();
  // One entry for the refused try and one for the double press; a second submission from the
  // double press would make three.
  expect(await service.requests(SUBMISSION)).toMatchObject([{ status: 409 }, { status: 204 }]);
  await button(page, 'Закрыть').last().click();
  await expect(heading(page, 'Релиз ждёт проверки')).toBeVisible();

  await button(page, 'Ещё действия').click();
  await button(page, 'Отозвать с модерации').click();
  await button(page, 'Отозвать').click();
  await expect(heading(page, 'Релиз успешно отозван')).toBeVisible();
  await button(page, 'Закрыть').last().click();
  await expect(heading(page, 'Всё готово к отправке')).toBeVisible();
  await button(page, 'Назад').click();
  // The row in the catalogue must have followed the withdrawal, without the page being loaded
  // anew.
  await expect(row(page, 'Полярный день')).toHaveAccessibleName(/Черновик/);
});

test('what keeps a draft from moderation is named', async ({ page }) => {
  await openRelease(page, 'Весна во дворе');
  await expect(heading(page, 'Осталось исправить 2 пункта')).toBeVisible();
  await expect(page.getByRole('group', { name: 'Трек 2: Загрузите аудио' })).toBeVisible();
  await expect(button(page, 'Исправить')).toBeVisible();

  await openRelease(page, 'Тысяча островов');
  await button(page, 'Отправить на модерацию').click();
  await expect(page.getByText('Выпуск этого релиза платный.')).toBeVisible();
  await expect(page.getByText('Проверка пройдена, замечаний нет')).toBeVisible();
  // Passing the checks is not enough here: the release has to be paid for, and the button stays
  // disabled.
  await expect(button(page, 'Отправить')).toBeDisabled();
});

test('a refused release shows what the checks have found meanwhile', async ({ page, service }) => {
  await openRelease(page, 'Полярный день');
  await button(page, 'Отправить на модерацию').click();
  // Waits until the first checks and the price have let the release through. Faults set earlier
  // could be spent on those requests instead of on the submission and the checks that follow its
  // refusal.
  await expect(button(page, 'Отправить')).toBeEnabled();
  const found = { check_code: 'audio.broken', severity: 'error', message: 'Аудио не читается' };
  await service.fault('POST /api/releases/*/submit', { status: 422, json: { message: 'Ошибка' } });
  await service.fault('POST /api/releases/*/premoderation-preview', { json: { results: [found] } });
  await button(page, 'Отправить').click();
  await expect(page.getByText('Аудио не читается').last()).toBeVisible();
  await expect(button(page, 'Отправить')).toBeDisabled();
});

test('a price that could not be had is asked for again', async ({ page, service }) => {
  const QUOTE = 'GET /api/releases/release-polar-day/submit-quote';
  await openRelease(page, 'Полярный день');
  // The price is asked for when the dialog opens, so the fault has to be in place before that
  // press.
  await service.fault(QUOTE, { status: 500 });
  await button(page, 'Отправить на модерацию').click();
  await expect(page.getByText('Не удалось узнать стоимость.')).toBeVisible();
  await expect(button(page, 'Отправить')).toBeDisabled();

  // Without the delay the busy state could pass before it is looked at.
  await service.fault(QUOTE, { delay: 1000 });
  await button(page, 'Повторить').click();
  await expect(button(page, 'Повторить')).toHaveAttribute('aria-busy', 'true');
  await expect(button(page, 'Отправить')).toBeEnabled();
});

test('a status that this version does not know leaves the rest of the release', async ({
  page,
}) => {
  // The pattern ends with the id, so the list and longer addresses such as the price go through
  // untouched. The real answer is fetched and only its status replaced, which leaves the rest of
  // the release to be drawn.
  await page.route('**/api/releases/release-polar-day', async (route) => {
    const response = await route.fetch();
    const { data } = await response.json();
    await route.fulfill({ response, json: { data: { ...data, status: 'archived' } } });
  });
  await openRelease(page, 'Полярный день');
  // Matches a date with day, month, four-digit year and "г.", such as "5 марта 2024 г.".
  await expect(page.getByText(/^\d+ \S+ \d{4} г\.$/).first()).toBeVisible();
  // With no status text to show, the dot that would separate it must not be left standing alone.
  await expect(page.getByText('·', { exact: true })).toHaveCount(0);
});

test('a live release is asked back from the platforms, and left there after all', async ({
  page,
  service,
}) => {
  await page.goto('/releases/release-night-drive');
  await button(page, 'Ещё действия').click();
  await button(page, 'Снять с площадок').click();
  // A reason made of blanks counts as empty.
  await page.getByLabel('Причина отзыва').fill('  ');
  await expect(button(page, 'Отправить запрос')).toBeDisabled();
  await page.getByLabel('Причина отзыва').fill(' Перезаписали вокал ');
  await button(page, 'Отправить запрос').click();
  await expect(heading(page, 'Запрос на отзыв отправлен модератору')).toBeVisible();
  await button(page, 'Закрыть').last().click();
  await expect(heading(page, 'Запрошен отзыв с площадок')).toBeVisible();
  await expect(page.getByText('Причина: Перезаписали вокал')).toBeVisible();

  await button(page, 'Отменить запрос на отзыв').click();
  // Exact matching tells this confirming button from "Отменить запрос на отзыв", which opened the
  // dialog.
  await button(page, 'Отменить запрос').click();
  await expect(heading(page, 'Релиз вышел на площадках')).toBeVisible();
  await expect(button(page, 'Отменить запрос')).toHaveCount(0);
  // The star stands for the method, so this counts both the asking and the taking back.
  expect(
    await service.requests('* /api/releases/release-night-drive/takedown-request'),
  ).toHaveLength(2);
});

test('a deleted release is gone from the catalogue and from its address', async ({
  page,
  service,
}) => {
  await openRelease(page, 'Полярный день');
  await button(page, 'Ещё действия').click();
  // The second tap must not finish the deletion that the first one opens, for the next line still
  // needs a button of this name to confirm it.
  await tapTwice(page, button(page, 'Удалить'), 350);
  await button(page, 'Удалить').last().click();
  await expect(heading(page, 'Релиз успешно удален')).toBeVisible();
  await button(page, 'Закрыть').last().click();
  await expect(page.getByText('44 релиза')).toBeVisible();
  await expect(row(page, 'Полярный день')).toHaveCount(0);
  // The release was read once, on opening. A further entry would mean that it was asked for again
  // after being deleted.
  expect(await service.requests('GET /api/releases/release-polar-day')).toMatchObject([
    { status: 200 },
  ]);

  await page.goto('/releases/release-polar-day');
  await expect(page.getByText('Релиз не найден')).toBeVisible();
  await button(page, 'Вернуться к каталогу').click();
  await expect(heading(page, 'Каталог релизов')).toBeVisible();
});

test('a catalogue that fails is loaded again, and so is its next page', async ({
  page,
  service,
}) => {
  // The button is pressed only once, so all three failures must be used up before the real list
  // can arrive.
  await service.fault(CATALOGUE, { status: 500, times: 3 });
  await page.goto('/releases');
  await button(page, 'Повторить').click();
  await expect(row(page, 'Полярный день')).toBeVisible();

  await service.fault(CATALOGUE, { status: 500, times: 3 });
  // The first page ends near this row, so scrolling here asks for the next one, which fails. The
  // rows already loaded stay, and the button appears below them.
  await scrollToRow(page, 'Кухонные демо');
  await button(page, 'Загрузить ещё раз').click();
  await scrollToRow(page, 'Десять зим');
});

test('a pull begins anew what nobody answers', async ({ page, service }) => {
  // The request gets no answer at all, neither data nor an error, so no error screen can offer a
  // retry.
  await service.fault(CATALOGUE, { isSilent: true });
  await page.goto('/releases');
  // A trial click presses nothing; it only waits until the button could be pressed, which shows
  // that the screen is drawn.
  await button(page, 'Фильтры').click({ trial: true });
  // Starts from a point on the screen because there is no row yet to take hold of.
  await drag(page, { x: 200, y: 300 }, { y: 300 });
  await expect(row(page, 'Полярный день')).toBeVisible();
});

test('a reload keeps the rows when it fails, and ends before the next page begins', async ({
  page,
  service,
}) => {
  await page.goto('/releases');
  await expect(row(page, 'Полярный день')).toBeVisible();

  await service.fault(CATALOGUE, { status: 404 });
  await swipe(page, row(page, 'Полярный день'), { y: 300 });
  // The first load and one reload make two, so the 404 was not followed by another try. Waiting
  // for the count also ensures that the rows below are seen after the reload was sent.
  await expect.poll(async () => (await service.requests(CATALOGUE)).length).toBe(2);
  await expect(row(page, 'Полярный день')).toBeVisible();

  await service.fault(CATALOGUE, { delay: 2000 });
  await swipe(page, row(page, 'Полярный день'), { y: 300 });
  await scrollToRow(page, 'Кухонные демо');
  // First load, failed reload and delayed reload make three. Scrolling to the end of the page must
  // not ask for the next one while the reload is open.
  expect(await service.requests(CATALOGUE)).toHaveLength(3);
  await scrollToRow(page, 'Десять зим');
});

test.describe('a label with a long catalogue', () => {
  test.use({ account: 'label@example.com' });

  test('sees what another filter leaves from its first row, after one page', async ({
    page,
    service,
  }) => {
    const countPages = async () => (await service.requests(CATALOGUE)).length;
    /** The event stream stays open, so the network never rests. */
    const waitForPages = () =>
      expect(async () => {
        const count = await countPages();
        await page.waitForTimeout(500);
        expect(await countPages()).toBe(count);
      }).toPass();
    await page.goto('/releases');
    const first = page.getByRole('button', { name: /^Ночной берег,/ });
    await expect(first).toBeVisible();
    // Scrolls on until at least five pages have been asked for, however far one scroll reaches.
    await expect(async () => {
      await scroll(page, 2000);
      expect(await countPages()).toBeGreaterThan(4);
    }).toPass();
    await waitForPages();
    await expect(first).not.toBeInViewport();

    // Taken only after the requests have come to rest, or a late page would be counted against the
    // filter.
    const pages = await countPages();
    await button(page, 'Фильтры').click();
    await page.getByRole('button', { name: 'Тип релиза' }).click();
    await page.getByRole('radio', { name: 'Single' }).click();
    await button(page, 'Применить').click();
    await expect(first).toBeInViewport();
    await waitForPages();
    // With 5 pages loaded the total must become 6, not 10: the new filter starts from its first
    // page instead of repeating the old depth.
    expect(await countPages()).toBe(pages + 1);
  });
});

test.describe('a newcomer', () => {
  // Shared by the signed-in account and the reviews below, which must concern the same user.
  const EMAIL = 'newcomer@example.com';
  test.use({ account: EMAIL });

  test('begins a release once verified', async ({ page, service }) => {
    await page.goto('/releases');
    await expect(page.getByText('У вас пока нет релизов')).toBeVisible();
    await button(page, 'Новый релиз').click();
    await expect(heading(page, 'Нужна верификация')).toBeVisible();
    await button(page, 'Пройти верификацию').click();
    await expect(page).toHaveURL(/\/settings\/verification$/);

    await service.reviewVerification(EMAIL, { status: 'pending' });
    await page.goto('/releases');
    await button(page, 'Новый релиз').click();
    await expect(heading(page, 'Заявка на проверке')).toBeVisible();
    // Going back closes the notice, which would otherwise cover the button pressed next.
    await button(page, 'Назад').click();
    await expect(heading(page, 'Заявка на проверке')).toHaveCount(0);

    // The page is not loaded again after the approval, so the press itself must find out the new
    // status.
    await service.reviewVerification(EMAIL, { status: 'approved' });
    await button(page, 'Новый релиз').click();
    await expect(page).toHaveURL(/\/release-editor\/new$/);
  });
});
