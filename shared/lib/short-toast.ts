import { ToastAndroid } from 'react-native';

/** As long as Android shows a short toast. */
const SHOWN_MS = 2000;

let isShowing = false;
let waitingText: string | null = null;

function showWaiting(): void {
  isShowing = waitingText !== null;
  if (waitingText === null) return;
  ToastAndroid.show(waitingText, ToastAndroid.SHORT);
  waitingText = null;
  setTimeout(showWaiting, SHOWN_MS);
}

/** Android shows every toast that it was given, one after another: here only the newest waits. */
export function showShortToast(text: string): void {
  waitingText = text;
  if (!isShowing) showWaiting();
}
