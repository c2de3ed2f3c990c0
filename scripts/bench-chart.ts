import type { Browser } from '@playwright/test';

import { signedInStorage } from '@/journeys/support/signed-in-storage';
import { swipe } from '@/journeys/support/touch';

/** The local service knows 3,000 days of this account. */
const ACCOUNT = 'label@example.com';
const DAY_COUNT = 3000;
const VIEWS = ['По дням', 'По неделям', 'Накопительно'];
const SWIPES = 4;
/** What the page may do between two pictures at 60 a second. */
const FRAME_MS = 16;

const TASKS = 'disabled-by-default-devtools.timeline';

type TraceEvent = {
  name: string;
  pid: number;
  tid: number;
  /** The thread's own time in microseconds: what else the machine does isn't in it. */
  tdur?: number;
  args: { name?: string };
};

/** How long the page's own thread was busy at a time, in milliseconds. */
function listTasks(trace: Buffer): number[] {
  const { traceEvents } = JSON.parse(trace.toString()) as { traceEvents: TraceEvent[] };
  const isPage = ({ name, args }: TraceEvent) =>
    name === 'thread_name' && args.name === 'CrRendererMain';
  const threads = traceEvents.filter(isPage).map(({ pid, tid }) => `${pid} ${tid}`);
  return traceEvents
    .filter(({ name, pid, tid }) => name === 'RunTask' && threads.includes(`${pid} ${tid}`))
    .map(({ tdur = 0 }) => tdur / 1000);
}

/** Drags a finger over a chart of thousands of days, in each of its views. */
export async function measureChart(browser: Browser, address: string): Promise<string> {
  const context = await browser.newContext({
    reducedMotion: 'reduce',
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    storageState: await signedInStorage(address, ACCOUNT),
  });
  const page = await context.newPage();
  await page.goto(`${address}/analytics`);
  await page.getByRole('tab', { name: 'Всё время' }).click();
  await page.getByText('итоги за всё время').waitFor();

  const results: string[] = [];
  for (const view of VIEWS) {
    await page.getByRole('radio', { name: view }).click();
    const chart = page.getByRole('img', { name: /: пик / });
    await swipe(page, chart, { x: 100 });
    await page.waitForTimeout(1000);

    await browser.startTracing(page, { categories: [TASKS] });
    for (let count = 0; count < SWIPES; count++) {
      await swipe(page, chart, { x: count % 2 === 0 ? 180 : -180 });
    }
    const tasks = listTasks(await browser.stopTracing());
    const late = tasks.filter((task) => task > FRAME_MS).length;
    results.push(`${view} ${Math.max(...tasks).toFixed(1)} ms at most, ${late} too long`);
  }
  await context.close();
  return `Dragging over ${DAY_COUNT} days: ${results.join('; ')}`;
}
