import type { Page } from '@playwright/test';

/** Stands in for the system's sheet that offers a text to other apps. Yields what it was given. */
export async function followSharing(page: Page): Promise<() => Promise<string[]>> {
  await page.addInitScript(() => {
    const texts: string[] = [];
    Object.assign(window, { sharedTexts: texts });
    navigator.share = async ({ text = '' } = {}) => void texts.push(text);
  });
  return () => page.evaluate(() => (window as unknown as { sharedTexts: string[] }).sharedTexts);
}
