/*
 * Drives the home screen in a browser, from its overview through the feeds to the posts, stories
 * and balance they lead to. Every test opens /home itself and finds its way by roles and visible
 * Russian texts, mostly through the small locator helpers at the top, so a changed wording in the
 * app breaks tests here. Where a delay or a failure matters, the order is fixed: first
 * service.fault prepares the answer, then the page is made to ask, then service.requests tells
 * what was really sent. Nothing but constants is shared between the tests, so none depends on
 * another having run.
 */
import type { Locator, Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { publishElsewhere } from '@/journeys/support/other-device';
import { findPressedThrough } from '@/journeys/support/phone-touch';
import { watchDraws } from '@/journeys/support/react-draws';
import { scroll, scrollTo, swipe, tapTwice } from '@/journeys/support/touch';
import { seedBonusTasks } from '@/server/payments/seed-bonus-tasks';

const CLAIM = 'POST /api/bonus-tasks/*/claim';
const BLOCKS = ['Трендовые посты', 'Лидеры комьюнити', 'Задания', 'Музыкальный чарт', 'Наши посты'];
/**
 * The slice relies on the order of BLOCKS: a title put in front of these two would change what the
 * test of the blocked member looks for.
 */
const COMMUNITY_BLOCKS = BLOCKS.slice(0, 2);

/**
 * A string matches any part of the name and ignores case, so 'Нравится: 58' would also find
 * 'Нравится: 580'. Pass a pattern with ^ where the beginning has to be fixed.
 */
const button = (page: Page | Locator, name: string | RegExp) => page.getByRole('button', { name });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
/**
 * The page has several tab lists, among them one with the orders of a feed. The text 'Общее' picks
 * out the one with the sections.
 */
const sections = (page: Page) =>
  page.getByRole('tablist').filter({ hasText: 'Общее' }).getByRole('tab');
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Scrolls the list in front until its end, and yields the texts of the posts on the way. */
async function readToEnd(page: Page): Promise<string[]> {
  // The same post is read on many passes, and the set keeps one copy. Two posts with equal text
  // count as one.
  const seen = new Set<string>();
  // Lists that wait behind this one have an end as well.
  const end = page.locator('div:not([aria-hidden=true] *)', { hasText: /^Это все посты$/ });
  // The block runs again until its last line holds. Each pass notes the posts before it scrolls,
  // because a long list may drop what has left the screen.
  await expect(async () => {
    for (const text of await page.getByRole('article').allInnerTexts()) seen.add(text);
    await scroll(page, 500);
    // A short wait, since missing the end is the normal outcome of a pass and should cost little
    // time.
    await expect(end.last()).toBeInViewport({ timeout: 50 });
  }).toPass({ intervals: [20], timeout: 60000 });
  return [...seen];
}

test('the overview shows all its blocks, and its end leads to the community', async ({ page }) => {
  await page.goto('/home');
  // A list given to toHaveText fixes the number and the order of the tabs, not just their
  // presence.
  const names = ['Общее', 'Экосистема', 'Коммьюнити', 'Витрина', 'Новости'];
  await expect(sections(page)).toHaveText(names);
  for (const title of BLOCKS) await expect(heading(page, title)).toBeVisible();
  await expect(page.getByText('Что ж, на этом у нас всё.')).toBeVisible();
  await expect(button(page, '3. Пользователь, 2 381 балл')).toBeVisible();

  await button(page, 'В коммьюнити').click();
  await expect(tab(page, 'Коммьюнити')).toHaveAttribute('aria-selected', 'true');
  await expect(heading(page, 'Лента комьюнити')).toBeVisible();
});

test('an outage at the start ends in a sentence, and another try brings all blocks', async ({
  page,
}) => {
  // Breaks off each request to the API within the browser, so the service never sees them.
  await page.route('**/api/**', (route) => route.abort());
  await page.goto('/home');
  const retry = button(page, 'Повторить');
  await expect(retry).toBeVisible({ timeout: 20000 });
  await expect(page.getByText('Добро пожаловать в Dorudi')).toHaveCount(0);
  // Has to come before the press, or the second try would be broken off like the first.
  await page.unroute('**/api/**');
  await retry.click();
  for (const title of BLOCKS) await expect(heading(page, title)).toBeVisible();
});

test('a task is claimed once, and stays claimed when an older list arrives', async ({
  page,
  service,
}) => {
  await page.goto('/home');
  await expect(heading(page, 'Задания')).toBeVisible();
  // A freshly seeded list, in which the task claimed below is still open. It plays the older
  // answer that must not undo the claim.
  const outdated = { success: true, data: seedBonusTasks() };
  await service.fault('GET /api/bonus-tasks', { delay: 2500, json: outdated });
  await swipe(page, heading(page, 'Трендовые посты'), { y: 300 });
  // Two requests mean that the pull has sent its own, which now waits for 2500 ms. Only then is
  // the claim made, so the outdated list is sure to arrive after it has begun.
  await expect.poll(() => service.requests('GET /api/bonus-tasks')).toHaveLength(2);

  await service.fault(CLAIM, { delay: 600 });
  const claim = button(page, 'Забрать 50 бонусов');
  await claim.scrollIntoViewIfNeeded();
  // The second tap comes 200 ms after the first, while the claim is still held up for 600 ms. The
  // single request expected below shows that it was ignored.
  await tapTwice(page, claim, 200);
  await expect(button(page, 'Забрать 10 бонусов')).toBeVisible();
  await expect(claim).toHaveCount(0);
  // As long as the whole delay of the outdated list, and counted from a later moment, so that list
  // has arrived before the marks are counted.
  await page.waitForTimeout(2500);
  // One claim and two marks: one task counts as received from the start. The next claim makes it
  // three.
  await expect(page.getByRole('img', { name: 'Получено' })).toHaveCount(2);
  expect(await service.requests(CLAIM)).toHaveLength(1);

  // The service acts on this claim but its answer never arrives. The task must still end as
  // received, and the total of two requests shows that the claim was not sent again.
  await service.fault(CLAIM, { isAnswerLost: true });
  await button(page, 'Забрать 10 бонусов').click();
  await expect(page.getByRole('img', { name: 'Получено' })).toHaveCount(3);
  expect(await service.requests(CLAIM)).toHaveLength(2);
});

test('claimed bonuses are on the balance at once', async ({ page }) => {
  const openBalance = async () => {
    await button(page, 'Ещё').click();
    await page.getByText('Платежи', { exact: true }).click();
  };
  await page.goto('/home');
  await openBalance();
  await expect(page.getByText('340 Б')).toBeVisible();
  await button(page, 'Назад').click();
  await button(page, 'Забрать 50 бонусов').click();
  // Waits until the claim shows on the page before leaving it for the balance.
  await expect(button(page, 'Забрать 50 бонусов')).toHaveCount(0);
  await openBalance();
  // 340 and the claimed 50 make 390.
  await expect(page.getByText('390 Б')).toBeVisible();
});

test('a task that waited can be claimed once its time has come', async ({ page, service }) => {
  // The clock must be in place before the page loads, so that the timers the page starts can be
  // moved forward later.
  await page.clock.install();
  const availableAt = new Date(Date.now() + 45000).toISOString();
  // Leaves out the first seeded task and makes the second one wait. Its button is the one for 50
  // bonuses.
  const [, task, ...others] = seedBonusTasks();
  const waiting = [{ ...task, claimable: false, availableAt }, ...others];
  await service.fault('GET /api/bonus-tasks', { json: { success: true, data: waiting } });
  await page.goto('/home');
  // The 45 seconds left are shown as a whole minute, not as zero.
  await expect(page.getByText('Получено, снова через 1 мин')).toBeVisible();
  await page.clock.fastForward(45000);
  await expect(button(page, 'Забрать 50 бонусов')).toBeVisible();
});

test('posts stay, dimmed, until another order or filter has brought its own', async ({
  page,
  service,
}) => {
  const feed = 'GET /api/profile/feed';
  await page.goto('/home');
  await tab(page, 'Коммьюнити').click();
  const posts = page.getByRole('article');
  await expect(posts.first()).toBeVisible();
  const isDimmed = () =>
    posts.first().evaluate((view) => {
      // Opacity is not inherited: a post inside a dimmed container reports 1 for itself. So the
      // walk goes up to the root and looks for the value on each ancestor. Only exactly 0.6
      // counts, not a value on the way there.
      for (let each: Element | null = view; each; each = each.parentElement) {
        if (getComputedStyle(each).opacity === '0.6') return true;
      }
      return false;
    });

  await service.fault(feed, { delay: 1500 });
  await tab(page, 'Новые').click();
  // The dimming has to be seen first. Asked alone, the check for false would pass before the
  // change had even begun. The delay of 1500 ms leaves time to catch it.
  await expect.poll(isDimmed).toBe(true);
  await expect.poll(isDimmed).toBe(false);
  await expect(posts.first()).toContainText('Четыре вечера на севере');

  // The order that waits behind loads again as well.
  await service.fault(feed, { delay: 1500, times: 2 });
  await button(page, 'Фильтры').click();
  await page.getByRole('switch', { name: 'Репосты' }).click();
  await button(page, 'Закрыть').last().click();
  await expect.poll(isDimmed).toBe(true);
  await expect.poll(isDimmed).toBe(false);
  // Looks at the latest request for the feed, which must carry the filter that was just switched.
  expect((await service.requests(feed)).at(-1)?.query).toContain('includeReposts=false');

  // Prepared before the scrolling, because it is on the way down that more posts are asked for.
  await service.fault(feed, { status: 500, times: 3 });
  const again = button(page, 'Загрузить ещё раз');
  await scrollTo(again);
  await again.click();
  await expect(again).toHaveCount(0);
});

test('each order of a feed stays as far down as it was left', async ({ page }) => {
  await page.goto('/home');
  await tab(page, 'Экосистема').click();
  const title = heading(page, 'Производство экосистемы');
  // Positions can be fractions of a pixel, and toBe compares exactly, hence the rounding. The
  // position counts from the top of the window, so scrolling down by 40 turns 200 into 160.
  const getTop = async () => Math.round((await title.boundingBox())!.y);
  await expect(page.getByRole('article').first()).toBeVisible();
  const top = await getTop();

  await scroll(page, 40);
  await expect.poll(getTop).toBe(top - 40);
  await tab(page, 'Популярные').click();
  // The other order has not been scrolled yet, so the title stands where it was at first. Going
  // back must bring the 40 pixels back too.
  await expect.poll(getTop).toBe(top);
  await tab(page, 'Новые').click();
  await expect.poll(getTop).toBe(top - 40);
});

test('who reads further down finds the same posts again, and what is new at the top', async ({
  page,
}) => {
  // Set up before the page opens. Each call of countDraws gives the draws since the call before
  // it.
  const countDraws = await watchDraws(page, ['feed', 'emptyTitle']);
  await page.clock.install();
  await page.goto('/home');
  await tab(page, 'Коммьюнити').click();
  await tab(page, 'Новые').click();
  const read = page.getByRole('article').filter({ hasText: 'Новый микрофон слышит' });
  await scrollTo(read);
  await page.waitForTimeout(500);
  // Proves that the watch notices draws at all. Without this, the zero expected below would mean
  // nothing.
  expect(await countDraws()).toBeGreaterThan(0);
  // Posts come and go, and only what plays in them is told.
  await scroll(page, -500);
  // Goes back by the same distance, so that the place measured next is the one where the reader
  // stopped.
  await scroll(page, 500);
  await page.waitForTimeout(300);
  expect(await countDraws()).toBe(0);
  const place = await read.boundingBox();

  await tab(page, 'Новости').click();
  await page.clock.fastForward('01:00');
  const posts = Array.from({ length: 12 }, (_, index) => `Свежее ${index + 1}`);
  // Published one after another, so 'Свежее 12' is the newest and belongs at the top.
  for (const post of posts) await publishElsewhere(page, post);
  await tab(page, 'Коммьюнити').click();
  await page.waitForTimeout(1000);
  // Twelve posts have come in above, yet the post being read must not have moved by a pixel.
  expect(await read.boundingBox()).toEqual(place);

  await expect(async () => {
    await scroll(page, -500);
    await expect(tab(page, 'Новые')).toBeInViewport({ timeout: 100 });
  }).toPass();
  const newest = page.getByRole('article').filter({ hasText: 'Свежее 12' });
  await expect(newest).toBeInViewport();
  await tab(page, 'Трендовые').click();
  // The whole tab must be in view, not just an edge of it.
  await expect(tab(page, 'Трендовые')).toBeInViewport({ ratio: 1 });
});

test('the keyboard reaches only what can be seen', async ({ page }) => {
  await page.goto('/home');
  // Waits for the last block, so that the overview is filled when it goes behind the next section.
  // An empty one would have nothing to reach.
  await expect(heading(page, 'Наши посты')).toBeVisible();
  await tab(page, 'Витрина').click();
  await expect(heading(page, 'Популярные профили')).toBeVisible();
  // Elements that the Tab key would stop at although they lie in a part hidden from assistive
  // technology.
  const hidden = page.locator('[aria-hidden=true] [tabindex="0"]').filter({ visible: true });
  await expect(hidden).toHaveCount(0);
});

test('a tap beside the controls of a bar presses nothing below it, nor one during the intro', async ({
  page,
}) => {
  await page.goto('/home');
  // Attached is enough here. Waiting until the tab can be seen might let the intro pass, and the
  // check is meant for that time as well.
  await expect(tab(page, 'Обзор')).toBeAttached();
  expect(await findPressedThrough(page)).toEqual([]);

  await tab(page, 'Экосистема').click();
  const posts = page.getByRole('article');
  // Brings the top of the second post to the upper edge of the window, where a bar can lie over
  // it.
  await posts.nth(1).evaluate((post) => post.scrollIntoView({ block: 'start' }));
  await expect(posts.nth(1)).toBeInViewport();
  // A post whose picture has just come lies under the next one for a moment.
  await expect.poll(() => findPressedThrough(page)).toEqual([]);
});

test('the figures of a popular post stay inside its card', async ({ page, service }) => {
  const figures = { likesCount: 10400, commentsCount: 1200, viewsCount: 251000 };
  const posts = ['large', 'small'].map((id) => ({ id, content: id, ...figures }));
  const answer = { success: true, data: { posts, hasMore: false } };
  await service.fault('GET /api/profile/feed', { json: answer, times: 2 });
  await page.goto('/home');
  // Both posts have the same figures, so nth(1) takes the second.
  const views = page.getByRole('img', { name: 'Просмотры: 251000' }).nth(1);
  const likes = button(page, 'Нравится: 10400').nth(1);
  await expect(views).toBeVisible();
  const { x, width } = (await views.boundingBox())!;
  // The views must end within 200 pixels of the left edge of the likes: with the likes at 30, at
  // 230 or before.
  expect(x + width).toBeLessThanOrEqual((await likes.boundingBox())!.x + 200);
});

test.describe('to a member who is kept out of the community', () => {
  test.use({ account: 'blocked@example.com' });

  test('home shows nothing of it, and asks for nothing', async ({ page, service }) => {
    await page.goto('/home');
    // The closing sentence is awaited first. The checks for absence would also pass on a page that
    // is still empty.
    await expect(page.getByText('Что ж, на этом у нас всё.')).toBeVisible();
    await expect(sections(page)).toHaveText(['Общее', 'Экосистема', 'Витрина', 'Новости']);
    for (const title of COMMUNITY_BLOCKS) await expect(heading(page, title)).toHaveCount(0);
    await expect(button(page, 'В коммьюнити')).toHaveCount(0);
    await expect(button(page, /^Нравится/).first()).toBeDisabled();
    await button(page, /^Комментарии/)
      .first()
      .click();
    await expect(heading(page, 'Комментарии')).toBeVisible();

    const asked = (await service.requests('GET /api/*')).map(({ path }) => path);
    // Shows that the log has recorded this visit, so the empty result below is worth something.
    expect(asked).toContain('/api/ecosystem-posts');
    expect(asked.filter((path) => /feed|leaders|forum/.test(path))).toEqual([]);
  });
});

test('a like of a trending post counts on its screen as well; its comments open over the page', async ({
  page,
}) => {
  await page.goto('/home');
  await button(page, 'Нравится: 58').click();
  await expect(button(page, 'Нравится: 59')).toBeVisible();
  await button(page, /^Соня Рассвет.*Четыре вечера на севере/).click();
  await expect(heading(page, 'Публикация')).toBeVisible();
  // The second press takes the like back: 58, 59 and 58 again, and the list has to follow what was
  // done on the post's own screen.
  await button(page, 'Нравится: 59').click();
  await button(page, 'Назад').click();
  await expect(button(page, 'Нравится: 58')).toBeVisible();

  await button(page, /^Комментарии: 72/).click();
  await expect(heading(page, 'Комментарии')).toBeVisible();
  await button(page, 'Закрыть').last().click();
  await expect(heading(page, 'Комментарии')).toHaveCount(0);
  await expect(heading(page, 'Трендовые посты')).toBeVisible();
});

test('the ring of a new story opens it, and is quiet afterwards', async ({ page }) => {
  await page.goto('/home');
  // The pattern fixes only the beginning, so it finds the ring under both of its names, before and
  // after the story was seen.
  const ring = button(page, /^Северный плейлист/);
  await ring.scrollIntoViewIfNeeded();
  await expect(ring).toHaveAccessibleName('Северный плейлист');
  await ring.click();
  await expect(page).toHaveURL(/\/stories\/story-north$/);
  await page.goBack();
  await expect(ring).toHaveAccessibleName('Северный плейлист, просмотрено');
});

test('a feed is read to its end, and each post seen is reported once', async ({
  page,
  service,
}) => {
  // Triples the time limit: readToEnd alone may take up to 60 seconds, and it runs twice.
  test.slow();
  await page.goto('/home');
  await tab(page, 'Экосистема').click();
  await tab(page, 'Популярные').click();
  await expect(page.getByRole('article').first()).toBeVisible();
  const texts = await readToEnd(page);
  expect(texts.length).toBeGreaterThan(40);

  await tab(page, 'Коммьюнити').click();
  await expect(heading(page, 'Лента комьюнити')).toBeVisible();
  await readToEnd(page);
  const reports = await service.requests('POST /api/profile/posts/views');
  const ids = reports.flatMap(({ body }) => (body as { postIds: string[] }).postIds);
  expect(ids.length).toBeGreaterThan(40);
  // A set drops repeats, so equal sizes mean that no post was reported twice, even across reports:
  // [a, b] and [b] would give three ids but a set of two.
  expect(new Set(ids).size).toBe(ids.length);
});
