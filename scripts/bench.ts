import { execFileSync } from 'node:child_process';
import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  rmSync,
  statSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { loadavg, tmpdir } from 'node:os';
import path from 'node:path';

import { type Browser, chromium } from '@playwright/test';

import { signedInStorage } from '@/journeys/support/signed-in-storage';
import { measureCatalogue } from '@/scripts/bench-catalogue';
import { measureChart } from '@/scripts/bench-chart';
import { measureEditor } from '@/scripts/bench-editor';
import { measurePosts } from '@/scripts/bench-posts';
import { measureThread } from '@/scripts/bench-thread';
import { findChromium } from '@/scripts/find-chromium';
import { createService } from '@/server/service';
import { findWebApp } from '@/server/web-app';

// How long the app takes to its first screen, beside an app of one text on the same machine, and how
// its longest lists and chat scroll, its longest chart follows the finger, its longest form takes
// letters and a comment finds its place.

const ROUNDS = 7;
const SLOWDOWNS = [1, 4];
const MODULES = path.resolve('node_modules');

type Start = {
  /** Milliseconds from opening the address to the first screen, and until it takes presses. */
  drawn: number;
  usable: number;
};

/** The smallest app that the router makes, with the same packages. */
function makeEmptyApp(): string {
  const folder = mkdtempSync(path.join(tmpdir(), 'empty-app-'));
  const files = {
    'package.json': JSON.stringify({ name: 'empty', version: '1.0.0', main: 'expo-router/entry' }),
    'app.json': JSON.stringify({
      expo: {
        name: 'empty',
        slug: 'empty',
        scheme: 'empty',
        plugins: [['expo-router', { asyncRoutes: false }]],
      },
    }),
    'metro.config.js': `
      const config = require('expo/metro-config').getDefaultConfig(__dirname);
      module.exports = { ...config, watchFolders: [${JSON.stringify(MODULES)}] };`,
    'app/index.tsx': `
      import { Text } from 'react-native';
      export default () => <Text role="heading">Empty</Text>;`,
  };
  mkdirSync(path.join(folder, 'app'));
  symlinkSync(MODULES, path.join(folder, 'node_modules'));
  for (const [name, text] of Object.entries(files)) writeFileSync(path.join(folder, name), text);
  return folder;
}

function build(app: string, platform: 'web' | 'android'): string {
  const output = path.join(app, 'dist/bench', platform);
  // Without source maps, the Android bundle holds a table for debuggers that no release has.
  const options = platform === 'android' ? ['--source-maps'] : [];
  execFileSync(
    path.join(MODULES, '.bin/expo'),
    ['export', '-p', platform, ...options, '--output-dir', path.relative(app, output)],
    { cwd: app, stdio: ['ignore', 'ignore', 'inherit'] },
  );
  return output;
}

function readBundleSize(androidBuild: string): string {
  const folder = path.join(androidBuild, '_expo/static/js/android');
  const bytes = readdirSync(folder)
    .filter((file) => file.endsWith('.hbc'))
    .map((file) => statSync(path.join(folder, file)).size);
  return `${(Math.max(...bytes) / 1e6).toFixed(1)} MB`;
}

/** Opens the address as a newcomer's browser does: nothing of it is known yet. */
async function measureStart(
  browser: Browser,
  address: string,
  slowdown: number,
  account?: string,
): Promise<Start> {
  const context = await browser.newContext({
    // The curtain then shows a still and opens as soon as there is a screen.
    reducedMotion: 'reduce',
    viewport: { width: 390, height: 844 },
    storageState: account ? await signedInStorage(address, account) : undefined,
  });
  const page = await context.newPage();
  await page.addInitScript(() => {
    const start: Partial<Start> = {};
    Object.assign(window, { start });
    const watch = setInterval(() => {
      const title = document.querySelector('[role=heading]');
      if (!title) return;
      start.drawn ??= performance.now();
      const { x, y } = title.getBoundingClientRect();
      if (!title.contains(document.elementFromPoint(x + 2, y + 2))) return;
      start.usable = performance.now();
      clearInterval(watch);
    }, 5);
  });
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.goto(address);
  await page.waitForFunction(() => 'usable' in (window as unknown as { start: object }).start);
  const start = await page.evaluate(() => (window as unknown as { start: Start }).start);
  await context.close();
  return start;
}

const readMedian = (starts: Start[], moment: keyof Start) =>
  starts.map((start) => start[moment]).sort((a, b) => a - b)[starts.length >> 1]!;

async function main() {
  const emptyApp = makeEmptyApp();
  const apps = [emptyApp, process.cwd()];
  const [emptyBundle, bundle] = apps.map((app) => readBundleSize(build(app, 'android')));
  const services = apps.map((app) => createService(findWebApp(build(app, 'web'))));
  const [emptyAddress, address] = await Promise.all(services.map(({ start }) => start(0)));
  const browser = await chromium.launch({ executablePath: findChromium() });

  console.log(`Load before: ${loadavg()[0]!.toFixed(1)}`);
  for (const slowdown of SLOWDOWNS) {
    const emptyStarts: Start[] = [];
    const starts: Start[] = [];
    // In turns, so that both meet the same moods of the machine.
    for (let round = 0; round < ROUNDS; round++) {
      emptyStarts.push(await measureStart(browser, emptyAddress!, slowdown));
      starts.push(await measureStart(browser, address!, slowdown, 'artist@example.com'));
    }
    const empty = readMedian(emptyStarts, 'drawn');
    const drawn = readMedian(starts, 'drawn');
    console.log(
      [
        `CPU ${slowdown === 1 ? 'as it is' : `${slowdown} times slower`}:`,
        `empty app ${empty.toFixed(0)} ms, first screen ${drawn.toFixed(0)} ms`,
        `(ratio ${(drawn / empty).toFixed(2)}),`,
        `curtain open ${readMedian(starts, 'usable').toFixed(0)} ms`,
      ].join(' '),
    );
  }
  console.log(await measureCatalogue(browser, address!));
  console.log(await measureThread(browser, address!));
  console.log(await measurePosts(browser, address!));
  console.log(await measureChart(browser, address!));
  console.log(await measureEditor(browser, address!));
  console.log(`Android bundle: empty app ${emptyBundle}, this app ${bundle}`);

  await browser.close();
  await Promise.all(services.map(({ stop }) => stop()));
  rmSync(emptyApp, { recursive: true });
}

void main();
