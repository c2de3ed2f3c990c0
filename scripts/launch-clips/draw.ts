/**
 * Draws the clips and pictures of the start and of the signed-out screens; ffmpeg puts them together:
 * npx tsx scripts/launch-clips/draw.ts [samples per pixel]
 */
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { copyFileSync } from 'node:fs';
import path from 'node:path';

import { chromium, type Page } from '@playwright/test';

import { findChromium } from '@/scripts/find-chromium';

const SIZE = '864x1064';
const FRAMES_PER_SECOND = 30;
const INTRO_FRAMES = 42;
const LOOP_FRAMES = 240;
const SAMPLES = 240;

const TYPES: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript' };
/** Any address will do: the page's files are handed over without a server. */
const ORIGIN = 'http://launch-clips.test';

const RAW_FRAMES = ['-f', 'rawvideo', '-pix_fmt', 'rgba', '-s', SIZE, '-r', `${FRAMES_PER_SECOND}`];
const TO_VIDEO_COLOURS = 'vflip,scale=out_color_matrix=bt709:out_range=tv,format=yuv420p';
const VIDEO = [
  /* Few reference frames, for the decoders of plain phones. */
  ...['-c:v', 'libx264', '-preset', 'veryslow', '-refs', '4', '-profile:v', 'high', '-crf', '23'],
  /* Spends more bits on the dark, where steps between shades would show. */
  ...['-x264-params', 'aq-mode=3:aq-strength=1'],
  ...['-colorspace', 'bt709', '-color_primaries', 'bt709', '-color_trc', 'bt709'],
  ...['-movflags', '+faststart'],
];

async function openStage(): Promise<Page> {
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--disable-gpu-watchdog'],
  });
  const page = await browser.newPage();
  page.on('pageerror', (error) => console.error(error));
  await page.route(`${ORIGIN}/**`, (route) => {
    const file = path.join(__dirname, new URL(route.request().url()).pathname);
    return route.fulfill({ path: file, contentType: TYPES[path.extname(file)] ?? 'text/plain' });
  });
  await page.goto(`${ORIGIN}/stage.html`);
  await page.waitForFunction('window.stage');
  return page;
}

/** The pixels of one moment, from the lowest row up. */
async function drawFrame(page: Page, loopShare: number, opening: number): Promise<Buffer> {
  return Buffer.from(await page.evaluate<string>(`stage.draw(${loopShare}, ${opening})`), 'base64');
}

async function saveClip(page: Page, name: string, frames: [loopShare: number, opening: number][]) {
  const encoder = spawn(
    'ffmpeg',
    [
      '-v',
      'error',
      '-y',
      ...RAW_FRAMES,
      '-i',
      '-',
      '-vf',
      TO_VIDEO_COLOURS,
      ...VIDEO,
      `assets/videos/${name}.mp4`,
    ],
    { stdio: ['pipe', 'inherit', 'inherit'] },
  );
  for (const [loopShare, opening] of frames) {
    const pixels = await drawFrame(page, loopShare, opening);
    if (!encoder.stdin.write(pixels)) await once(encoder.stdin, 'drain');
  }
  encoder.stdin.end();
  await once(encoder, 'close');
}

async function main() {
  const page = await openStage();
  const samples = Number(process.argv[2] ?? SAMPLES);
  for (let sample = 1; sample <= samples; sample++) {
    await page.evaluate(`stage.sample(${sample})`);
    if (sample % 10 === 0) console.log(`${sample} of ${samples} samples`);
  }

  /* The intro runs into the loop's first frame, and that is the still picture as well. */
  const intro = Array.from({ length: INTRO_FRAMES }, (_, frame): [number, number] => [
    (frame + 1 - INTRO_FRAMES) / LOOP_FRAMES,
    (frame + 1) / INTRO_FRAMES,
  ]);
  await saveClip(page, 'launch-intro', intro);
  copyFileSync('assets/videos/launch-intro.mp4', 'assets/videos/auth-hero-intro.mp4');

  const loop = Array.from({ length: LOOP_FRAMES }, (_, frame): [number, number] => [
    frame / LOOP_FRAMES,
    1,
  ]);
  await saveClip(page, 'auth-hero-loop', loop);

  const still = 'assets/images/launch-intro-end.jpg';
  spawnSync(
    'ffmpeg',
    ['-v', 'error', '-y', ...RAW_FRAMES, '-i', '-', '-vf', 'vflip', '-q:v', '2', still],
    {
      input: await drawFrame(page, 0, 1),
      stdio: ['pipe', 'inherit', 'inherit'],
    },
  );
  copyFileSync(still, 'assets/images/auth-hero-poster.jpg');
  await page.context().browser()?.close();
}

void main();
