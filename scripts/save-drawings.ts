/*
 * Turns SVG text into PNG files by showing each drawing on one shared Chromium page and taking a
 * screenshot.
 */
import { writeFileSync } from 'node:fs';

import { chromium } from '@playwright/test';

import { findChromium } from '@/scripts/find-chromium';

type Drawing = {
  width: number;
  height: number;
  svg: string;
};

/** Saves SVG drawings as pictures of the app, each under its name. */
export async function saveDrawings(drawings: Record<string, Drawing>): Promise<void> {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage();
  for (const [name, { width, height, svg }] of Object.entries(drawings)) {
    // The screenshot covers the viewport, so this sets the picture's size.
    await page.setViewportSize({ width, height });
    await page.setContent(`<body style="margin: 0">${svg}</body>`);
    // Without omitBackground the empty parts would be white instead of transparent.
    writeFileSync(`assets/images/${name}.png`, await page.screenshot({ omitBackground: true }));
  }
  await browser.close();
}
