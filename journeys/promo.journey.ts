/*
 * Walks through the promo section: pitching a release with texts and photos, browsing the
 * playlists that hold the artist's tracks, and meeting an overview that fails or isn't part of the
 * tariff. The pitching journeys go from the overview to the form and back, with faults on the
 * upload and the submission to hold or refuse an answer at a chosen moment. The requests received
 * are then read to prove what was sent, and how often.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { scroll } from '@/journeys/support/touch';

const OVERVIEW = 'GET /api/promo';
const SUBMISSION = 'POST /api/promo/pitching';
const UPLOAD = 'POST /api/upload';

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/**
 * The overview stays in the document beneath the form, and both have buttons of this name. So
 * `first()` opens a form from the overview, and `last()` sends the one on top.
 */
const pitchButtons = (page: Page) =>
  page.getByRole('button', { name: 'Отправить на питчинг', exact: true });

async function addPhoto(page: Page, type: string): Promise<void> {
  // The wait begins before the click and is awaited after it. Awaiting it here would hang, as the
  // click that opens the chooser would never come.
  const picker = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Нажмите, чтобы выбрать фото' }).click();
  const buffer = Buffer.from('a photo');
  // The content is plain text; only the name and the declared type differ. The extension matters
  // later, when the keys of the sent photos are matched by it.
  await (await picker).setFiles({ name: `photo.${type}`, mimeType: `image/${type}`, buffer });
}

test('a release is pitched once, in the tab where it was begun', async ({ page, service }) => {
  await page.goto('/analytics');
  await page.getByRole('button', { name: 'Ещё' }).click();
  await page.getByRole('link', { name: 'Промо' }).click();
  await expect(page.getByLabel('Отправлено на питчинг: 4')).toBeVisible();
  await pitchButtons(page).first().click();
  await expect(heading(page, 'Питчинг')).toBeVisible();
  // The form was reached from the analytics, so that tab stays selected instead of the app jumping
  // to another one.
  await expect(tab(page, 'Статистика')).toHaveAttribute('aria-selected', 'true');

  // The only track is chosen already.
  await expect(page.getByText('Осталось: описание трека, биографию, фото')).toBeVisible();
  await page.getByLabel('О чём трек, как звучит, на что похож').fill(' О снеге\nи тишине ');
  // 299 letters and 9 more characters make 308. What is sent further down is the 299 letters
  // alone, so neither the cut nor the trimming may leave the space behind them.
  await page.getByLabel(/ — певица из /).fill(`${'я'.repeat(299)} и дальше`);
  await expect(page.getByText('Осталось: фото')).toBeVisible();

  await service.fault(UPLOAD, { status: 502 });
  await addPhoto(page, 'jpeg');
  await expect(page.getByText('Не удалось загрузить фото')).toBeVisible();
  // The failed photo is removed first, so that it can't be among the keys sent at the end.
  await page.getByRole('button', { name: 'Убрать фото' }).click();
  // The slow jpeg is still uploading when the webp is picked, so the uploads finish in the
  // opposite order to the picking.
  await service.fault(UPLOAD, { delay: 1000 });
  await addPhoto(page, 'jpeg');
  await expect(page.getByText('Дождитесь загрузки фотографий')).toBeVisible();
  await addPhoto(page, 'gif');
  await expect(page.getByText('Нужен JPG, PNG или WebP')).toBeVisible();
  await addPhoto(page, 'webp');
  await expect(page.getByText('После отправки изменить заявку не получится')).toBeVisible();

  await service.fault(SUBMISSION, { status: 409, json: { message: 'Приём заявок закрыт' } });
  await pitchButtons(page).last().click();
  await expect(page.getByRole('alert')).toHaveText('Приём заявок закрыт');

  await service.fault(SUBMISSION, { delay: 500 });
  // The second click falls while the first submission is held for half a second, and it must not
  // send another one.
  await pitchButtons(page).last().dblclick();
  await expect(page.getByRole('button', { name: 'Отправляем…' })).toBeVisible();
  await expect(page.getByRole('status')).toHaveText('Релиз отправлен на питчинг');
  await expect(heading(page, 'Промо')).toBeVisible();
  // The count went from 4 to 5, so the refused attempt wasn't counted as a pitching.
  await expect(page.getByLabel('Отправлено на питчинг: 5')).toBeVisible();

  // Refused requests are listed too, so the first entry is the one answered with 409 and is
  // skipped. An empty rest proves that the double click sent a single submission.
  const [, sent, ...others] = await service.requests(SUBMISSION);
  expect(others).toEqual([]);
  expect(sent?.body).toEqual({
    releaseId: 'release-first-snow',
    trackId: 'track-first-snow-1',
    trackDescription: 'О снеге\nи тишине',
    artistBio: 'я'.repeat(299),
    // As they were picked: the first one was uploaded last.
    photoKeys: [expect.stringMatching(/\.jpeg$/), expect.stringMatching(/\.webp$/)],
  });

  // Going straight to the form's address must not offer a second pitching of the same release.
  await page.goto('/promo/pitch/release-first-snow');
  await expect(heading(page, 'Отправлено\u00A0на\u00A0питчинг')).toBeVisible();
  await page.getByRole('button', { name: 'Перейти в промо' }).click();
  await expect(heading(page, 'Промо')).toBeVisible();
});

test('a pitching that is refused after its user has left tells them, and keeps the texts', async ({
  page,
  service,
}) => {
  const story = page.getByLabel('О чём трек, как звучит, на что похож');
  await page.goto('/promo');
  await pitchButtons(page).first().click();
  await story.fill('О снеге');
  await page.getByLabel(/ — певица из /).fill('Лея поёт');
  await addPhoto(page, 'jpeg');
  // Two seconds are enough to leave the form before the refusal arrives, so the message has to
  // appear on the overview.
  await service.fault(SUBMISSION, {
    delay: 2000,
    status: 409,
    json: { message: 'Приём заявок закрыт' },
  });
  await pitchButtons(page).last().click();
  await page.getByRole('button', { name: 'Назад' }).click();
  await expect(page.getByRole('status')).toHaveText('Приём заявок закрыт');
  // The refused release is still offered for pitching, and its form opens with the text typed
  // before.
  await pitchButtons(page).first().click();
  await expect(story).toHaveValue('О снеге');
});

test('playlists come as one scrolls, by platform and by release', async ({ page }) => {
  const rows = page.getByText(/ место| · персональный/);
  await page.goto('/promo');
  await tab(page, 'Плейлисты').click();
  await expect(rows).toHaveCount(20);
  // One scroll may come before the next rows are loaded. The short inner timeout gives up quickly,
  // so the whole step is repeated with another scroll until all 45 rows are there.
  await expect(async () => {
    await scroll(page, 1500);
    await expect(rows).toHaveCount(45, { timeout: 300 });
  }).toPass();

  await tab(page, 'Spotify').click();
  await expect(rows).toHaveCount(15);
  await tab(page, 'Питчинг').click();
  // Spotify was still chosen in the other tab. This button filters by release instead, so the
  // platform has to return to "Все", or fewer than the promised 33 rows would show.
  await page.getByRole('button', { name: 'В 33 плейлистах' }).click();
  await expect(tab(page, 'Все')).toHaveAttribute('aria-selected', 'true');
  await expect(tab(page, 'Все')).toBeInViewport();
  await expect(rows).toHaveCount(33);
  // Pressing the release's name lifts the filter, and the rows go from 33 back to 45.
  await page.getByRole('button', { name: 'Бумажные кораблики' }).click();
  await expect(rows).toHaveCount(45);

  await page.getByRole('link', { name: 'Dorudi, Новая русская сцена' }).click();
  await expect(page).toHaveURL('/home');
});

test('an overview that could not be loaded is loaded again', async ({ page, service }) => {
  await service.fault(OVERVIEW, { status: 403 });
  await page.goto('/promo');
  await page.getByRole('button', { name: 'Повторить' }).click();
  await expect(page.getByLabel('Плейлисты с вашими треками: 45')).toBeVisible();
});

test.describe('without promo in the tariff', () => {
  test.use({ account: 'newcomer@example.com' });

  test('the section says so and asks for nothing', async ({ page, service }) => {
    await page.goto('/promo');
    await expect(heading(page, 'На\u00A0вашем\u00A0тарифе\u00A0нет\u00A0промо')).toBeVisible();
    // The heading is awaited first, so the page has already settled on its answer when the
    // requests are counted.
    expect(await service.requests(OVERVIEW)).toEqual([]);
    await page.getByRole('button', { name: 'Посмотреть тарифы' }).click();
    await expect(page).toHaveURL('/shop');
  });
});
