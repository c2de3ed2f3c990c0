/*
 * Drives the story viewer in a phone-sized window: gestures, the running time, loading of
 * pictures, comments, and stories that change or go while the reader is away. The helpers rest on
 * one element, the progress image: its accessible name tells which story is on show, and the drawn
 * width of its bars how far that story has run. Rest and motion are both judged by comparing such
 * shares. Faults of the service are set before the step that sends the request concerned, and the
 * requests it has recorded are counted afterwards, to show what was sent once or not at all.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { sendElsewhere } from '@/journeys/support/other-device';
import { watchDraws } from '@/journeys/support/react-draws';
import { returnLater } from '@/journeys/support/return-later';
import { hold, swipe } from '@/journeys/support/touch';

/**
 * The viewport and the places of the taps both derive from this width, so they change together.
 */
const WIDTH = 390;
/** Where nothing but the story is. */
const MIDDLE = 400;

/**
 * A string has to be the whole name: 'Ответить' does not find the button 'Ответить…'. A pattern
 * decides for itself how much it matches.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });
const progress = (page: Page) => page.getByRole('img', { name: /^История \d+ из \d+$/ });
const expectStory = (page: Page, number: number, count: number) =>
  expect(progress(page)).toHaveAccessibleName(`История ${number} из ${count}`);
/**
 * One button takes the taps of both sides, and the place decides: x 40 leads back, x 350 leads on.
 */
const surface = (page: Page) => button(page, 'Следующая история');
const tapLeft = (page: Page) => surface(page).tap({ position: { x: 40, y: MIDDLE } });
const tapRight = (page: Page) => surface(page).tap({ position: { x: WIDTH - 40, y: MIDDLE } });

/** The share of the story on show that has run. */
const readShare = async (page: Page): Promise<number> => {
  const name = (await progress(page).getAttribute('aria-label')) ?? '';
  // 'История 3 из 9' splits into four words; the second, 3, less one gives index 2 among the bars.
  const place = Number(name.split(' ')[1]) - 1;
  return progress(page).evaluate((bar, index) => {
    const fill = bar.children[index]!.firstElementChild!;
    // The fill is measured as drawn, transforms included, against the layout width of its track:
    // 30 of 40 pixels yield 0.75.
    return fill.getBoundingClientRect().width / bar.children[index]!.clientWidth;
  }, place);
};

/**
 * Two readings half a second apart must differ by less than 0.0005; a running story of ten seconds
 * would have moved by 0.05. Yields the share, so that a caller can check later that the story went
 * on from there.
 */
async function expectStill(page: Page): Promise<number> {
  // A pause takes a moment to arrive.
  await page.waitForTimeout(100);
  const share = await readShare(page);
  await page.waitForTimeout(500);
  expect(await readShare(page)).toBeCloseTo(share, 3);
  return share;
}

/**
 * Polls until the share has passed `from`. Given the share at which a story rested, it shows that
 * the time runs again; without one, the first bit of progress is enough.
 */
const expectRunning = async (page: Page, from = 0) =>
  expect.poll(() => readShare(page)).toBeGreaterThan(from);

test.use({ viewport: { width: WIDTH, height: 844 } });

test("the house's stories follow taps, drags, a resting finger and the pause button", async ({
  page,
  service,
}) => {
  await page.goto('/home');
  await button(page, 'Питчинг открыт, просмотрено').click();
  await expectStory(page, 1, 9);
  await expectRunning(page);

  await tapRight(page);
  await expectStory(page, 2, 9);
  await tapLeft(page);
  await expectStory(page, 1, 9);
  // Two quick taps are two stories.
  await page.touchscreen.tap(WIDTH - 40, MIDDLE);
  // The touchscreen taps at once, without the checks a locator's tap waits for, so the gap between
  // the two taps stays close to these 150 ms.
  await page.waitForTimeout(150);
  await page.touchscreen.tap(WIDTH - 40, MIDDLE);
  await expectStory(page, 3, 9);
  await expectRunning(page);

  // The share is measured while the finger is down and handed out, to be compared once it is
  // lifted. Lifting it must not count as a tap either: story 3 is still on show afterwards.
  const held = await hold(page, surface(page), async () => {
    await page.waitForTimeout(300);
    return expectStill(page);
  });
  await expectRunning(page, held);
  await expectStory(page, 3, 9);
  // A swipe to the right leads back, one to the left leads on.
  await swipe(page, surface(page), { x: 120 });
  await expectStory(page, 2, 9);
  await swipe(page, surface(page), { x: -120 });
  await expectStory(page, 3, 9);
  await page.mouse.click(WIDTH - 40, MIDDLE);
  await expectStory(page, 4, 9);
  // A drag with the mouse ends as a click, which is no tap.
  await page.mouse.down();
  // The button went down where the click before had left the mouse, at x 350, and comes up at 190.
  // The drag leads from story 4 to 5; were the click that follows it counted too, this would be 6.
  await page.mouse.move(WIDTH - 200, MIDDLE, { steps: 10 });
  await page.mouse.up();
  await expectStory(page, 5, 9);
  // The keyboard gives no place on the screen, and the button then does what its name says.
  await surface(page).press('Enter');
  await expectStory(page, 6, 9);

  await button(page, 'Пауза').click();
  const paused = await expectStill(page);
  await button(page, 'Продолжить').click();
  await expectRunning(page, paused);
  await button(page, 'Пауза').click();
  await tapLeft(page);
  await expectStory(page, 5, 9);
  // The pause outlasts the change of story: the fifth is at its beginning and stays there.
  expect(await expectStill(page)).toBe(0);

  await swipe(page, surface(page), { y: 200 });
  await expect(page).toHaveURL(/\/home$/);
  // The stories were opened from a ring that is already marked as watched, and no view is reported
  // for them.
  expect(await service.requests('POST /api/stories/*/view')).toHaveLength(0);
});

test('the end of the last story closes the viewer, where a lost picture costs its own time alone', async ({
  page,
  service,
}) => {
  // Set before the page opens, or the picture would be requested without the delay.
  await service.fault('GET /api/images/stories/north.jpg', { delay: 3000 });
  await page.goto('/stories/story-north');
  await expectStory(page, 7, 9);
  // Its time begins with its picture.
  expect(await expectStill(page)).toBe(0);
  await expectRunning(page);

  await tapRight(page);
  await expectStory(page, 8, 9);
  await expectRunning(page);
  // Nobody taps here: the eighth story has to run out by itself.
  await expectStory(page, 9, 9);
  // The last story has to run to its end first, hence the longer wait.
  await expect(page).toHaveURL(/\/home$/, { timeout: 10000 });
  // The three stories that were on show are reported once each, whether they were tapped away or
  // ran out.
  for (const name of ['north', 'lost', 'thanks']) {
    expect(await service.requests(`POST /api/stories/story-${name}/view`)).toHaveLength(1);
  }
});

test('pictures are there before they are shown, and the time redraws nothing', async ({
  page,
  service,
}) => {
  // The watch begins before the page is opened.
  const countDraws = await watchDraws(page, ['sequence', 'images']);
  await page.goto('/stories/story-pitching');
  await expectRunning(page);
  // Counts the loads at one width alone; the same picture requested at another size does not
  // disturb the number.
  const countLoads = async () =>
    (await service.requests('GET /api/images/stories/covers.jpg')).filter(
      ({ query }) => query === '?w=1024',
    ).length;
  // The first story is still on show, so this load is the one made ahead for the second.
  await expect.poll(countLoads).toBe(1);
  await tapRight(page);
  await expect(page.getByRole('img', { name: 'Обложка за вечер' })).toBeVisible();
  await expectRunning(page);
  // Still one: showing the picture took what had been loaded ahead.
  expect(await countLoads()).toBe(1);

  // What matters are the draws between the two calls, so the result of the first is dropped. A bar
  // that React redrew at each frame would reach about 60 in this second.
  await countDraws();
  await page.waitForTimeout(1000);
  // Once when its picture would count as slow.
  expect(await countDraws()).toBeLessThan(4);
});

test('a picture that has given way to a late one does not flash up again', async ({
  page,
  service,
}) => {
  // Both following stories are kept without their pictures for longer than the steps below take,
  // also when a picture is requested repeatedly.
  for (const name of ['covers', 'year']) {
    await service.fault(`GET /api/images/stories/${name}.jpg`, { delay: 10000, times: 9 });
  }
  await page.goto('/stories/story-pitching');
  await expectRunning(page);
  const first = page.locator('img[src*="pitching.jpg?w=1024"]');
  await expect(first).not.toHaveCount(0);
  await tapRight(page);
  // This waits, since the first picture may remain for a moment after the tap, until the late one
  // is given up on.
  await expect(first).toHaveCount(0);
  await page.touchscreen.tap(WIDTH - 40, MIDDLE);
  await expectStory(page, 3, 9);
  // Read once and at once: an assertion that retries would wait until a flash is over and pass.
  expect(await first.count()).toBe(0);
});

test('a story waits while it is discussed or out of focus, and leads to its post', async ({
  page,
  service,
}) => {
  await page.goto('/stories/story-pitching');
  await expectRunning(page);
  // The events are sent to the page directly; no other window takes the focus.
  await page.evaluate(() => window.dispatchEvent(new Event('blur')));
  const unfocused = await expectStill(page);
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
  await expectRunning(page, unfocused);

  await button(page, 'Ответить…').click();
  const sheet = page.getByRole('dialog', { name: 'Комментарии' });
  const field = sheet.getByRole('textbox', { name: 'Комментарий' });
  await expect(field).toBeFocused();
  await expectStill(page);
  // The tags have to come out as the text that was typed. Were they taken for markup, the exact
  // text looked for below would not be found.
  await field.fill('  <b>Подала</b> вчера ');
  // The service writes it down, its answer is lost, and so is the first question about it.
  await service.fault('POST /api/stories/*/comments', { isAnswerLost: true });
  await service.fault('GET /api/stories/*/comments', { status: 503 });
  await sheet.getByRole('button', { name: 'Отправить' }).click();
  await expect(page.getByText(/^Нет связи с сервером/)).toBeVisible();
  // The comment is already with the service, though the app could not learn so. Pressing again has
  // to find it there instead of sending it anew, which is why one POST is counted below.
  await sheet.getByRole('button', { name: 'Отправить' }).click();
  await expect(field).toHaveValue('');
  await expect(sheet.getByText('<b>Подала</b> вчера', { exact: true })).toBeVisible();
  expect(await service.requests('POST /api/stories/*/comments')).toHaveLength(1);

  // The story has rested since the sheet opened, and goes on from this share when it closes.
  const waiting = await expectStill(page);
  await sheet.getByRole('button', { name: 'Закрыть' }).click();
  await expectRunning(page, waiting);
  await expect(button(page, 'Комментарии: 3')).toBeVisible();
  await button(page, 'Поставить лайк: 96').click();
  await expect(button(page, 'Убрать лайк: 97')).toBeVisible();

  await button(page, 'Перейти к посту').click();
  await expect(page.getByRole('heading', { name: 'Публикация' })).toBeVisible();
  await expect(page).toHaveURL(/\/posts\/ecosystem-pitching\?type=ecosystem$/);
  // The journey began at the story's address, yet the way back from the post leads home and not
  // into the viewer.
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
});

test("a member's film drives the bar, and its discussion can be written in", async ({
  page,
  service,
}) => {
  await page.goto('/home');
  await page.getByRole('tab', { name: 'Коммьюнити' }).click();
  await button(page, 'Соня Рассвет').click();
  await expectStory(page, 1, 3);
  await tapRight(page);
  await expectStory(page, 2, 3);
  const film = page.locator('video');
  await expectRunning(page);
  // Yields the share of the film that has played, from 0 to 1, to be held against the share of the
  // bar.
  const isInStep = () =>
    film.evaluate((video: HTMLVideoElement) => video.currentTime / video.duration);
  // At rest, the two shares can be read one after the other without the film moving in between.
  await button(page, 'Пауза').click();
  expect(Math.abs((await expectStill(page)) - (await isInStep()))).toBeLessThan(0.05);
  await button(page, 'Выключить звук').click();
  await expect(film).toHaveJSProperty('muted', true);
  await expect(button(page, 'Включить звук')).toBeVisible();
  // From its beginning, and still at rest.
  await tapLeft(page);
  await tapRight(page);
  expect(await expectStill(page)).toBe(0);

  await button(page, 'Комментарии: 0').click();
  const sheet = page.getByRole('dialog', { name: 'Комментарии' });
  const field = sheet.getByRole('textbox', { name: 'Комментарий' });
  // Waits for the emptied field and the text in the list, so that the next step begins after the
  // comment has arrived.
  const send = async (text: string) => {
    await field.fill(text);
    await sheet.getByRole('button', { name: 'Отправить' }).click();
    await expect(field).toHaveValue('');
    await expect(sheet.getByText(text)).toBeVisible();
  };
  await send('Звучит тепло');
  await sheet.getByRole('button', { name: 'Ответить' }).click();
  // The placeholder tells whom the next comment answers.
  await expect(field).toHaveAttribute('placeholder', 'Ответить Лея Норд...');
  await send('Очень');
  // An answer to what is about to go becomes a comment of its own.
  await sheet.getByRole('button', { name: 'Ответить' }).last().click();
  await field.fill('Ещё бы');
  // The first button belongs to the comment that began the thread. Its answer goes with it, and
  // that is the one being answered in the field.
  await sheet.getByRole('button', { name: 'Удалить' }).first().click();
  await expect(page.getByText('Ответы на него тоже удалятся.')).toBeVisible();
  // The sheet's own buttons of this name are still on the page; the last one belongs to the
  // question.
  await button(page, 'Удалить').last().click();
  await expect(page.getByText('Здесь пока тихо')).toBeVisible();
  await expect(sheet.getByText(/^Ответ для/)).toBeHidden();
  await send('Ещё бы');

  // The refusal comes a second late, which leaves time to close the sheet before it. The text then
  // has to be back in the field when the sheet is opened again.
  await service.fault('POST /api/user-stories/*/comments', { delay: 1000, status: 409 });
  await field.fill('Полчаса писала');
  await sheet.getByRole('button', { name: 'Отправить' }).click();
  await sheet.getByRole('button', { name: 'Закрыть' }).click();
  await expect(sheet).toBeHidden();
  await button(page, 'Комментарии: 1').click();
  await expect(field).toHaveValue('Полчаса писала');
  await sheet.getByRole('button', { name: 'Закрыть' }).click();

  // The viewer has been paused since the film was compared with the bar.
  await button(page, 'Продолжить').click();
  // Its end leads on.
  await expect(progress(page)).toHaveAccessibleName('История 3 из 3', { timeout: 15000 });
});

test('a film that fails leaves the time to the clock', async ({ page }) => {
  await page.goto('/user-stories/mark');
  await expect(page.getByText('Не получилось включить видео')).toBeVisible();
  await expectStory(page, 1, 2);
  // Without a film to follow, the first story still has to end and lead to the second, with no
  // tap.
  await expect(progress(page)).toHaveAccessibleName('История 2 из 2', { timeout: 8000 });
});

const comment = (page: Page) => page.getByRole('textbox', { name: 'Комментарий' });

/**
 * Leaves a comment written but not sent, for the tests of what becomes of it.
 */
async function write(page: Page): Promise<void> {
  await button(page, 'Ответить…').click();
  await comment(page).fill('Полчаса писал');
}

test('a story stays in front while others go, and what is written about it stays in any case', async ({
  page,
  service,
}) => {
  // The wait begins before the page opens, or the answer could come and go unseen.
  const stories = page.waitForResponse('**/api/stories');
  await page.goto('/stories/story-covers');
  const { data: all } = await (await stories).json();
  await tapRight(page);
  await expectStory(page, 3, 9);
  await write(page);
  // The one that the viewer was opened with is among them.
  await service.fault('GET /api/stories', { json: { data: all.slice(2) } });
  await returnLater(page);
  // Two of nine are gone, both before the story on show: what was third of nine is now first of
  // seven.
  await expectStory(page, 1, 7);
  await expect(comment(page)).toHaveValue('Полчаса писал');

  await page.goto('/stories/story-covers');
  await write(page);
  // This time the story on show, the second, is itself among those removed. The viewer keeps to
  // the second place, now of seven, and the text stays.
  await service.fault('GET /api/stories', { json: { data: all.slice(2) } });
  await returnLater(page);
  await expectStory(page, 2, 7);
  await expect(comment(page)).toHaveValue('Полчаса писал');

  const feed = page.waitForResponse('**/api/user-stories/feed');
  await page.goto('/user-stories/sonya');
  const { data: groups } = await (await feed).json();
  await write(page);
  // Of those that are left, one lacks its author.
  const [, second, third] = groups[1].stories;
  // The first story is left out and the second has no author, so the third alone counts: 1 of 1.
  const left = { ...groups[1], stories: [{ ...second, author: null }, third] };
  await service.fault('GET /api/user-stories/feed', { json: { data: [left] } });
  await returnLater(page);
  await expectStory(page, 1, 1);
  await expect(comment(page)).toHaveValue('Полчаса писал');
  await comment(page).press('Escape');
  await expect(page.getByText('Сегодня в девять — прямой эфир')).toBeVisible();
});

test('what is written about the last of a member stays, though it is gone', async ({
  page,
  service,
}) => {
  await page.goto('/user-stories/sonya');
  await write(page);
  await service.fault('GET /api/user-stories/feed', { json: { data: [] } });
  // Awaited below, so that the checks run after the empty feed has arrived and not before.
  const isEmpty = page.waitForResponse('**/api/user-stories/feed');
  await returnLater(page);
  await isEmpty;
  await comment(page).press('Escape');
  await expect(comment(page)).toBeHidden();
  // The viewer does not close, although no story is left in the feed.
  await expect(page).toHaveURL('/user-stories/sonya');
});

test('authors see who watched, delete any comment and their stories', async ({ page, service }) => {
  await page.goto('/home');
  // The delay keeps the feed loading long enough to look at the page in that state.
  await service.fault('GET /api/user-stories/feed', { delay: 1000 });
  await page.getByRole('tab', { name: 'Коммьюнити' }).click();
  await expect(page.getByText('Лента комьюнити')).toBeVisible();
  // Whoever has stories is not offered the first one while they load.
  expect(await button(page, 'Добавить историю').isVisible()).toBe(false);
  const ring = button(page, 'Вы, просмотрено');
  await ring.click();
  await expectStory(page, 1, 2);
  await button(page, 'Кто смотрел: 3').click();
  await expect(page.getByRole('heading', { name: 'Смотрели 3' })).toBeVisible();
  await expect(page.getByRole('link', { name: /^Мята и Дым, .*, с лайком$/ })).toBeVisible();
  await page.keyboard.press('Escape');

  await button(page, 'Комментарии: 1').click();
  const sheet = page.getByRole('dialog', { name: 'Комментарии' });
  await sheet.getByRole('button', { name: 'Удалить' }).click();
  // Another device is quicker.
  await sendElsewhere(page, 'DELETE', '/user-stories/comments/user-story-comment-1');
  // The comment is already gone when the deletion is confirmed, and this has to end just like a
  // deletion that succeeds.
  await button(page, 'Удалить').last().click();
  await expect(page.getByText('Здесь пока тихо')).toBeVisible();
  await sheet.getByRole('button', { name: 'Закрыть' }).click();

  // The menu's entry and the button that confirms have the same name. Waiting for the heading in
  // between keeps the second click from landing on the menu.
  const deleteStory = async () => {
    await button(page, 'Ещё').click();
    await button(page, 'Удалить').click();
    await expect(page.getByRole('heading', { name: 'Удалить историю?' })).toBeVisible();
    await button(page, 'Удалить').click();
  };
  await tapRight(page);
  await expectStory(page, 2, 2);
  await deleteStory();
  await expect(page).toHaveURL(/\/home$/);
  await ring.click();
  await expectStory(page, 1, 1);
  // The last story is removed behind the app's back; deleting it here still leads home, where a
  // first story is offered again.
  await sendElsewhere(page, 'DELETE', '/user-stories/user-story-artist-1');
  await deleteStory();
  await expect(page).toHaveURL(/\/home$/);
  await expect(button(page, 'Добавить историю')).toBeVisible();
});

test('a viewer that can learn nothing about its reader closes', async ({ page, service }) => {
  // Repeated this often, the refusal also meets requests that are tried again.
  await service.fault('GET /api/user/profile', { status: 403, times: 100 });
  await page.goto('/user-stories/mark');
  await expect(page).toHaveURL('/home');
});

test.describe('kept out of the community', () => {
  test.use({ account: 'blocked@example.com' });

  test('a member reads the comments of a story, and no more', async ({ page }) => {
    await page.goto('/stories/story-pitching?comments=1');
    const sheet = page.getByRole('dialog', { name: 'Комментарии' });
    await expect(sheet.getByText('А если релиз уже вышел?')).toBeVisible();
    // A count of zero holds on a page that is still empty too, so the comment above is awaited
    // first.
    await expect(sheet.getByRole('textbox')).toHaveCount(0);
    await expect(sheet.getByRole('button', { name: 'Ответить' })).toHaveCount(0);
    await sheet.getByRole('button', { name: 'Закрыть' }).click();
    // The like remains in sight but cannot be pressed, while the way to answer is absent
    // altogether.
    await expect(button(page, 'Поставить лайк: 96')).toBeDisabled();
    await expect(button(page, 'Ответить…')).toHaveCount(0);
  });
});
