import type { Page } from '@playwright/test';

/**
 * Keeps the event stream from opening: what is on show would be read again then, sooner or later than a
 * journey expects. Yields the way to let it open.
 */
export async function holdStream(page: Page): Promise<() => void> {
  let open = () => {};
  const isOpen = new Promise<void>((resolve) => (open = resolve));
  await page.route('**/api/realtime/stream*', async (route) => {
    await isOpen;
    await route.continue();
  });
  return open;
}
