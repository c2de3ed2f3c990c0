import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

type DefineModule = (run: (...inputs: unknown[]) => unknown, ...details: unknown[]) => void;

/** Counts the modules of the page's script that run until there is a heading. */
async function countStartModules(page: Page): Promise<number> {
  await page.addInitScript(() => {
    const start = { modules: 0 };
    let defineModule: DefineModule;
    // The script defines each of its modules by this function.
    Object.defineProperty(window, '__d', {
      get: () => defineModule,
      set: (define: DefineModule) => {
        defineModule = (run, ...details) =>
          define(
            (...inputs) => {
              if (!document.querySelector('[role=heading]')) start.modules += 1;
              return run(...inputs);
            },
            ...details,
          );
      },
    });
    Object.assign(window, { start });
  });
  await page.goto('/');
  await expect(page.getByRole('heading').first()).toBeVisible();
  return page.evaluate(() => (window as unknown as { start: { modules: number } }).start.modules);
}

// Whoever goes beyond a budget loads something before the first screen that could come after it:
// see modules/launch/lib/start-app.ts, and what the modules there import.
for (const { who, account, budget } of [
  { who: 'a user', account: 'artist@example.com', budget: 1030 },
  { who: 'a guest', account: null, budget: 970 },
]) {
  test.describe(`to ${who}`, () => {
    test.use({ account });

    test(`the first heading comes after at most ${budget} modules`, async ({ page }) => {
      const modules = await countStartModules(page);
      expect(modules).toBeGreaterThan(100);
      expect(modules).toBeLessThanOrEqual(budget);
    });
  });
}
