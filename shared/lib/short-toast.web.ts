/*
 * Draws a toast as an element at the end of the page and removes it after two seconds. One module
 * variable holds the way to hide the current toast, so a new text replaces it at once instead of
 * waiting for its end.
 */
import { getCurrentPalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { TEXT_STYLE } from '@/shared/theme/typography';

/** As long as Android shows a short toast. */
const SHOWN_MS = 2000;

let hideShownToast = () => {};

/** The browser's toast stands above the whole page, dialogs included, and lets every press through. */
export function showShortToast(text: string): void {
  hideShownToast();
  const { inverseFill, inverseLabel } = getCurrentPalette();
  const { fontFamily, fontSize, lineHeight } = TEXT_STYLE.body;
  const toast = document.createElement('div');
  toast.setAttribute('role', 'status');
  toast.textContent = text;
  toast.style.cssText = `
    position: fixed; z-index: 2147483647; pointer-events: none;
    left: 50%; bottom: 12%; transform: translateX(-50%);
    box-sizing: border-box; width: max-content; max-width: calc(100% - ${2 * SPACE.xl}px);
    padding: ${SPACE.md}px ${SPACE.lg}px; border-radius: ${RADIUS.xl}px;
    background: ${inverseFill}; color: ${inverseLabel};
    font: ${fontSize}px/${lineHeight}px ${fontFamily}, sans-serif; text-align: center;
  `;
  document.body.append(toast);
  const timer = setTimeout(() => toast.remove(), SHOWN_MS);
  // Stopping the timer keeps it from outliving its toast; once the toast has gone by itself, both
  // calls do nothing.
  hideShownToast = () => {
    clearTimeout(timer);
    toast.remove();
  };
}
