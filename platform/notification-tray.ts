/*
 * Shows notifications as a column of cards and keeps the list in memory, in storage and on the
 * page in step. Each change builds a new list and passes it to update, which stores it and redraws
 * the cards once the tray is open.
 */
import type { Notification } from 'expo-notifications';

import { getItem, setItem } from '@/platform/secure-store';

const STORAGE_KEY = 'notifications.presented';

const CARD_STYLE = `
  display: flex; width: 100%; border: 0; border-radius: 16px; padding: 10px 14px; gap: 8px;
  background: #303134; color: #fff; font: 14px/1.4 system-ui; text-align: left;
`;

let presented: Notification[] = [];
let tray: HTMLElement | undefined;
let reportTap: (notification: Notification) => void = () => {};

function drawCard(notification: Notification): HTMLElement {
  const { title, body } = notification.request.content;
  const card = document.createElement('button');
  card.style.cssText = CARD_STYLE;
  card.textContent = `${title}: ${body}`;
  card.onclick = () => {
    // The card goes before the tap is reported, so the listener finds the list without it.
    dismissFromTray(notification.request.identifier);
    reportTap(notification);
  };
  return card;
}

function update(next: Notification[]): void {
  presented = next;
  setItem(STORAGE_KEY, JSON.stringify(presented));
  tray?.replaceChildren(...presented.map(drawCard));
}

export const getPresented = (): Notification[] => presented;

/**
 * The newest comes first, and so lies on top.
 */
export const presentInTray = (notification: Notification): void =>
  update([notification, ...presented]);

export const dismissFromTray = (identifier: string): void =>
  update(presented.filter(({ request }) => request.identifier !== identifier));

export const emptyTray = (): void => update([]);

/** Draws what the phone's system shows, over the page; it outlives the page as it would the app. */
export function openTray(onTap: (notification: Notification) => void): void {
  // Later calls change nothing: the first callback stays in use.
  if (tray) return;
  reportTap = onTap;
  tray = document.createElement('section');
  tray.ariaLabel = 'Уведомления телефона';
  // Above the app's own overlays.
  tray.style.cssText =
    'position: fixed; z-index: 10000; top: 64px; right: 12px; left: 12px; display: grid; gap: 6px;';
  document.body.append(tray);
  // Brings back the cards stored before the page was reloaded; with nothing stored the list is
  // empty.
  update(JSON.parse(getItem(STORAGE_KEY) ?? '[]'));
}
