import type { Page } from '@playwright/test';

type Fiber = {
  flags: number;
  /** A text where the fiber is one. */
  memoizedProps: unknown;
  child: Fiber | null;
  sibling: Fiber | null;
};

/**
 * Counts how often React draws the components that take all these props, through the hook that it
 * keeps for its developer tools. Called before the page opens; each count begins anew.
 */
export async function watchDraws(page: Page, propNames: string[]): Promise<() => Promise<number>> {
  await page.addInitScript((names) => {
    const PERFORMED_WORK = 1;
    const counter = { draws: 0 };
    let known = new Set<Fiber>();

    const find = (fiber: Fiber | null): Fiber[] => {
      const found: Fiber[] = [];
      for (let next = fiber; next; next = next.sibling) {
        const props = Object(next.memoizedProps);
        if (names.every((name) => name in props)) found.push(next);
        found.push(...find(next.child));
      }
      return found;
    };

    const count = (root: Fiber) => {
      const found = find(root);
      // What React passes by stays the same object, with the mark of its last draw.
      counter.draws += found.filter(
        (fiber) => !known.has(fiber) && fiber.flags & PERFORMED_WORK,
      ).length;
      known = new Set(found);
    };

    Object.assign(window, {
      drawCounter: counter,
      __REACT_DEVTOOLS_GLOBAL_HOOK__: {
        supportsFiber: true,
        renderers: new Map(),
        inject: () => 1,
        onCommitFiberRoot: (_: number, { current }: { current: Fiber }) => count(current),
        onCommitFiberUnmount: () => {},
      },
    });
  }, propNames);

  return () =>
    page.evaluate(() => {
      const { drawCounter } = window as unknown as { drawCounter: { draws: number } };
      const { draws } = drawCounter;
      drawCounter.draws = 0;
      return draws;
    });
}
