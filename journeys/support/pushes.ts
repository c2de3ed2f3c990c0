import type { Page } from '@playwright/test';

/** What the system has been told about the app's notifications before a journey begins. */
export const setPushPermission = (page: Page, permission: 'askable' | 'granted') =>
  page.addInitScript((value) => {
    localStorage.setItem(
      'notifications.permission',
      localStorage.getItem('notifications.permission') ?? value,
    );
  }, permission);

/** Opens the app, until pushes reach it. */
export async function openWithPushes(page: Page, path: string): Promise<void> {
  await setPushPermission(page, 'granted');
  const isHeard = page.waitForResponse('**/api/notifications/device-token');
  await page.goto(path);
  await isHeard;
}

/** What the phone's own list of notifications holds. */
export const presentedPushes = (page: Page) =>
  page.getByRole('region', { name: 'Уведомления телефона' }).getByRole('button');
