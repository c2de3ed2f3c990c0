/*
 * Times two things in one page: scrolling a feed to its last page, and how long a sent comment
 * takes to come into view. The feed's answers are rewritten on their way to the page, and a
 * response listener tells the scroll loop when to stop. Then the same page moves to a discussion,
 * where a script times the comment from the click and leaves the result on the window.
 */
import type { Browser, Page } from '@playwright/test';

import { signedInStorage } from '@/journeys/support/signed-in-storage';
import { watchFrames } from '@/scripts/count-frames';

const POST_COUNT = 1000;
const PAGE_SIZE = 20;
/** The local service gives this post 500 comments. */
const DISCUSSION = '/posts/ecosystem-holidays?type=ecosystem';
const COMMENT = 'Пятьсот первый';

type FeedAnswer = { data: { posts: { id: string }[]; page: number; totalPages: number } };

/** Lets the service's feed begin again and again, until it is long enough. */
async function stretchFeed(page: Page): Promise<void> {
  await page.route(/\/api\/profile\/feed\?/, async (route) => {
    const url = new URL(route.request().url());
    const number = Number(url.searchParams.get('page'));
    // Odd pages ask the service for its page 1 and even ones for page 2: page 7 gives (6 % 2) + 1
    // = 1.
    url.searchParams.set('page', String(((number - 1) % 2) + 1));
    const response = await route.fetch({ url: url.href });
    const { data, ...envelope } = (await response.json()) as FeedAnswer;
    // The same posts come back every second page, so the requested page number in the id keeps
    // repeats apart.
    const posts = data.posts.map((post) => ({ ...post, id: `${post.id}-${number}` }));
    // The answer names the page that was asked for, not the one fetched, and 1000 / 20 = 50 pages
    // in total.
    await route.fulfill({
      json: {
        ...envelope,
        data: { ...data, posts, page: number, totalPages: POST_COUNT / PAGE_SIZE },
      },
    });
  });
}

/** Text, because the runner's compiler adds helpers to functions that the page doesn't know. */
const WATCH_COMMENT = `
  addEventListener('click', () => {
    const start = performance.now();
    requestAnimationFrame(function watch() {
      const text = [...document.querySelectorAll('span')].find((each) => each.textContent === '${COMMENT}');
      const isInView = text && text.getBoundingClientRect().top < innerHeight;
      // The light lies behind the whole row.
      let row = isInView ? text : null;
      while (row && !(row.firstElementChild?.style.opacity === '1' && !row.firstElementChild.firstChild)) {
        row = row.parentElement;
      }
      if (row) window.reached = performance.now() - start;
      else requestAnimationFrame(watch);
    });
  }, { capture: true, once: true });`;

/** Scrolls through a long feed, then writes into a long discussion, whose end is far away. */
export async function measurePosts(browser: Browser, address: string): Promise<string> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    storageState: await signedInStorage(address, 'artist@example.com'),
  });
  const page = await context.newPage();
  // The route must stand before the page loads, or the first feed request would get the service's
  // own answer.
  await stretchFeed(page);
  const loaded: number[] = [];
  page.on('response', (answer) => {
    // This is the address the page asked for, so the number is the one before the rewriting above.
    const pageNumber = /profile\/feed\?.*page=(\d+)/.exec(answer.url())?.[1];
    if (pageNumber) loaded.push(Number(pageNumber));
  });
  await page.goto(`${address}/home`);
  await page.getByRole('tab', { name: 'Коммьюнити' }).click();
  await page.getByRole('article').first().click({ trial: true });
  const readFrames = await watchFrames(page);
  await page.mouse.move(195, 420);
  // Scrolling ends once the latest answer is that of page 50.
  while (loaded.at(-1) !== POST_COUNT / PAGE_SIZE) {
    await page.mouse.wheel(0, 120);
    await page.waitForTimeout(16);
  }
  const frames = await readFrames();

  await page.goto(address + DISCUSSION);
  await page.getByRole('textbox', { name: 'Комментарий' }).fill(COMMENT);
  // The script listens for one click only, so it goes in after the field is filled and right
  // before sending.
  await page.evaluate(WATCH_COMMENT);
  await page.getByRole('button', { name: 'Отправить' }).click();
  const reached = await page.waitForFunction(
    () => (window as unknown as { reached?: number }).reached,
  );
  const duration = (await reached.jsonValue())!;
  await context.close();
  return [
    `Feed of ${POST_COUNT} posts: ${frames};`,
    `a new comment below 500 others is reached in ${duration.toFixed(0)} ms`,
  ].join(' ');
}
