import type { Page } from '@playwright/test';

/** What React keeps of an element or a component. */
type Fiber = {
  type: unknown;
  stateNode: object | null;
  memoizedProps: Record<string, unknown>;
  return: Fiber | null;
};

/**
 * Lists the controls that a tap beside all controls would press on the phone. Android makes no view
 * of a `View` that draws nothing and handles nothing (React Native's ViewShadowNode.cpp says when):
 * the touch falls through it to what lies below.
 */
export const findPressedThrough = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const STEP = 8;
    const UNDRAWN: Partial<CSSStyleDeclaration> = {
      backgroundColor: 'rgba(0, 0, 0, 0)',
      backgroundImage: 'none',
      borderWidth: '0px',
      boxShadow: 'none',
      filter: 'none',
      backdropFilter: 'none',
      opacity: '1',
      overflow: 'visible',
      transform: 'none',
    };
    const MAKES_VIEW = /^(on(?!Layout)[A-Z].*|accessible|aria-hidden|id|nativeID|testID)$/;

    const getFiber = (element: Element): Fiber | undefined =>
      Object.entries(element).find(([name]) => name.startsWith('__reactFiber$'))?.[1];

    const isAnimated = (fiber: Fiber | null | undefined): boolean =>
      typeof fiber?.type === 'object' || typeof fiber?.type === 'function'
        ? 'reanimatedID' in Object(fiber.stateNode) || isAnimated(fiber.return)
        : false;

    const isView = (element: Element): boolean => {
      const style = getComputedStyle(element);
      // Texts, pictures and fields are views of their own; only a `View` lays out like this.
      if (style.display !== 'flex') return style.display !== 'contents';
      const names = Object.keys(UNDRAWN) as (keyof CSSStyleDeclaration)[];
      if (names.some((name) => style[name] !== UNDRAWN[name])) return true;
      const view = getFiber(element)?.return;
      const props = view?.memoizedProps ?? {};
      return (
        props.collapsable === false ||
        Object.keys(props).some((name) => MAKES_VIEW.test(name) && props[name]) ||
        isAnimated(view)
      );
    };

    const findControl = (element: Element | null | undefined): Element | null => {
      if (!element || getFiber(element)?.memoizedProps.onClick) return element ?? null;
      return findControl(element.parentElement);
    };

    const pressed = new Set<string>();
    for (let y = 2; y < innerHeight; y += STEP) {
      for (let x = 2; x < innerWidth; x += STEP) {
        if (findControl(document.elementFromPoint(x, y))) continue;
        const control = findControl(document.elementsFromPoint(x, y).find(isView));
        if (control) pressed.add(control.getAttribute('aria-label') ?? control.textContent);
      }
    }
    return [...pressed];
  });
