import type { Browser, Page } from '@playwright/test';

import { signedInStorage } from '@/journeys/support/signed-in-storage';
import { createEmptyTrack } from '@/modules/release-editor/lib/track-form';

const TRACK_COUNT = 30;
const LYRICS = 'Мы пускаем кораблики вниз по весенней воде\n'.repeat(50);
const TITLE = 'Песня о лете';
const LETTER_PAUSE_MS = 150;
const SLOWDOWN = 4;

/** Text, because the runner's compiler adds helpers to functions that the page doesn't know. */
const TIME_LETTERS = `
  window.letters = [];
  document.addEventListener('input', () => {
    const start = performance.now();
    // The browser draws after this frame's callbacks; the first task after them finds it done.
    requestAnimationFrame(() => setTimeout(() => letters.push(performance.now() - start)));
  }, { capture: true });`;

/** How long each letter takes until it is drawn, the quickest first. */
async function timeLetters(page: Page): Promise<number[]> {
  // The field was emptied a moment ago, which counts as a letter once it is drawn.
  await page.waitForTimeout(500);
  await page.evaluate('letters.length = 0');
  // `keyboard.type` sends a space in the same moment as a Russian letter before it.
  for (const letter of TITLE) {
    await page.waitForTimeout(LETTER_PAUSE_MS);
    await page.keyboard.insertText(letter);
  }
  await page.waitForFunction(
    (count) => (window as unknown as { letters: number[] }).letters.length === count,
    TITLE.length,
  );
  const letters = await page.evaluate(() => (window as unknown as { letters: number[] }).letters);
  return letters.sort((one, other) => one - other);
}

/** Types titles, in a track and in the review, while the editor holds a long album with its lyrics. */
export async function measureEditor(browser: Browser, address: string): Promise<string> {
  const context = await browser.newContext({
    reducedMotion: 'reduce',
    viewport: { width: 390, height: 844 },
    storageState: await signedInStorage(address, 'artist@example.com'),
  });
  const page = await context.newPage();
  await page.route('**/api/releases/release-polar-day', async (route) => {
    const answer = await route.fetch();
    const { data, ...envelope } = await answer.json();
    const [track] = data.tracks;
    const tracks = Array.from({ length: TRACK_COUNT }, (_, index) => ({
      ...track,
      id: createEmptyTrack(null).trackId,
      trackNumber: index + 1,
      text: LYRICS,
    }));
    await route.fulfill({ json: { ...envelope, data: { ...data, tracks } } });
  });
  await page.goto(`${address}/release-editor/release-polar-day`);
  const releaseTitle = page.getByRole('textbox', { name: 'Название релиза' });
  await releaseTitle.fill('');

  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.evaluate(TIME_LETTERS);
  await page.getByRole('tab', { name: /^Треки/ }).click();
  await page.getByRole('button', { name: /^Трек 2:/ }).click();
  await page.getByRole('textbox', { name: 'Название трека' }).fill('');
  const inTrack = await timeLetters(page);
  await page.getByRole('tab', { name: 'Проверка' }).click();
  await releaseTitle.click();
  const inReview = await timeLetters(page);
  await context.close();

  const describe = (letters: number[]) =>
    `${letters[letters.length >> 1]!.toFixed(0)} ms, the slowest ${letters.at(-1)!.toFixed(0)} ms`;
  return [
    `Release editor with ${TRACK_COUNT} tracks, CPU ${SLOWDOWN} times slower:`,
    `a letter is drawn in ${describe(inTrack)}; in the review ${describe(inReview)}`,
  ].join(' ');
}
