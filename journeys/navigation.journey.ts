/*
 * Drives the app through its tabs, the sections behind "Ещё", the choice of look and some direct
 * addresses, and judges the result by the visible heading and the URL. Screens beneath the top one
 * stay in the document, so a plain text or role lookup can match several at once; that is why the
 * helpers and many locators filter by visibility. Motion is reduced for the whole file. Accounts
 * are switched inside describe blocks where a test needs another kind of member.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

/** Other screens stay in the document beneath the one on top. */
const expectScreen = (page: Page, title: string) =>
  expect(
    page.getByRole('heading', { name: title, exact: true }).filter({ visible: true }),
  ).toBeVisible();
/**
 * A string name matches as a substring, so a tab whose label also carries a counter would still be
 * found.
 */
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();
const openMore = (page: Page) => page.getByRole('button', { name: 'Ещё', exact: true }).click();

test('each tab keeps the screen that was left in it', async ({ page }) => {
  await page.goto('/');
  await openTab(page, 'Релизы');
  await page.getByRole('button', { name: /^Фонари/ }).click();
  await expect(page).toHaveURL(/\/releases\/release-/);
  // The expected pattern leaves the end of the release address open, so the actual address is kept
  // for the comparison after the detour through another tab.
  const address = page.url();

  await openTab(page, 'Статистика');
  await expectScreen(page, 'Аналитика стриминга');
  await openTab(page, 'Релизы');
  await expect(page).toHaveURL(address);
  await expect(page.getByText('Фонари').filter({ visible: true }).first()).toBeVisible();
});

test('a section opens in the tab where the user is, a tab at its root', async ({ page }) => {
  await page.goto('/analytics');
  await openMore(page);
  await expect(page.getByLabel('Разделы').getByRole('link')).toHaveCount(9);
  await page.getByRole('link', { name: 'Студия' }).click();
  await expectScreen(page, 'Студия');
  const tab = page.getByRole('tab', { name: 'Статистика' });
  // "Студия" was opened from the statistics tab and must be stacked there: that tab stays
  // selected, and going back uncovers the analytics screen.
  await expect(tab).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('button', { name: 'Назад' }).filter({ visible: true }).click();
  await expectScreen(page, 'Аналитика стриминга');

  await openTab(page, 'Сообщения');
  await expectScreen(page, 'Сообщения');
  // The tab that was left lies beneath, inert.
  const search = page.getByRole('button', { name: 'Поиск' }).filter({ visible: true });
  // Being visible is not enough to tell the two search buttons apart, as an inert screen still
  // counts as rendered. The extra selector drops a button with an inert ancestor; with two matches
  // left, the click would fail as ambiguous.
  await search.and(page.locator(':not([inert] *)')).click();
  await expect(page).toHaveURL('/search');
  await openMore(page);
  await page.getByRole('link', { name: 'Поддержка' }).click();
  await expectScreen(page, 'Сообщения');
});

test('a section asked for over the tabs closes what lies there', async ({ page }) => {
  await page.goto('/release-editor/new');
  await page.getByRole('button', { name: 'Поиск' }).filter({ visible: true }).click();
  await expect(page).toHaveURL('/search');
  await expect(page.getByRole('tablist')).toBeVisible();
  // Going back must lead to the home screen and not to the editor, which proves that opening the
  // search removed the editor from the stack.
  await page.goBack();
  await expect(page).toHaveURL('/home');
});

test('a chosen look is there at once, and from the first frame after a reload', async ({
  page,
}) => {
  await page.goto('/');
  await openMore(page);
  const title = page.getByRole('heading', { name: 'Обзор' });
  const darkColor = await title.evaluate((node) => getComputedStyle(node).color);
  await page.getByRole('radio', { name: 'Светлый' }).click();
  await page.getByRole('radio', { name: 'Коралловая' }).click();
  await expect(page.getByText('оформление')).toBeVisible();
  await expect(title).not.toHaveCSS('color', darkColor);
  const color = await title.evaluate((node) => getComputedStyle(node).color);

  // An init script runs at the start of later page loads, before the page's own scripts, so it has
  // to be registered before the reload. It samples the heading's colour on every animation frame
  // and keeps the distinct values.
  await page.addInitScript(() => {
    const seen = new Set<string>();
    Object.assign(window, { seenColors: seen });
    const look = () => {
      const shown = document.querySelector('h1');
      if (shown) seen.add(getComputedStyle(shown).color);
      requestAnimationFrame(look);
    };
    look();
  });
  await page.reload();
  await openMore(page);
  for (const name of ['Светлый', 'Коралловая']) {
    await expect(page.getByRole('radio', { name })).toBeChecked();
  }
  // The values come back serialised, so the Set is spread into an array first.
  const seen = await page.evaluate(() => [
    ...(window as unknown as { seenColors: Set<string> }).seenColors,
  ]);
  // One frame in the former colour would make two entries and fail the comparison, even if the
  // final look is right.
  expect(seen).toEqual([color]);
});

test.describe('a label with 150 unread notifications', () => {
  test.use({ account: 'label@example.com' });

  test('hears their number and sees that there are many', async ({ page }) => {
    await page.goto('/');
    const bell = page.getByRole('button', { name: 'Уведомления, новых: 150' });
    // The visible badge is capped at "99+", while the accessible name of the same button carries
    // the full 150.
    await expect(bell).toHaveText('99+');
    await bell.click();
    await expect(page).toHaveURL('/notifications');
  });
});

for (const [address, title, action] of [
  ['/notifications', 'Уведомления', 'Прочитать все'],
  ['/release-editor/release-polar-day', 'Редактирование релиза', 'Профиль'],
] as const) {
  test(`a narrow window shows all of "${title}" beside "${action}"`, async ({ page }) => {
    await page.setViewportSize({ width: 320, height: 640 });
    await page.goto(address);
    await expect(page.getByRole('button', { name: action })).toBeInViewport({ ratio: 1 });
    const heading = page.getByRole('heading', { name: title });
    // Content larger than its box in either direction means clipped text: the width reveals a
    // title cut on one line, the height one cut after several.
    const isCut = await heading.evaluate(
      ({ scrollWidth, clientWidth, scrollHeight, clientHeight }) =>
        scrollWidth > clientWidth || scrollHeight > clientHeight,
    );
    expect(isCut).toBe(false);
  });
}

test.describe('a member kept out of the community', () => {
  test.use({ account: 'blocked@example.com' });

  test('reaches none of its screens', async ({ page }) => {
    for (const address of [
      '/profiles/leya-nord',
      '/settings/public-profile',
      '/posts/new',
      '/posts/scheduled',
      '/user-stories/new',
      '/user-stories/artist',
      '/messenger/direct/conversation-tim',
      '/messenger/forum/forum-mixing',
    ]) {
      // A full load for every address means that no screen allowed earlier can stand in for the
      // expected one.
      await page.goto(address);
      await expectScreen(page, 'Обзор');
    }
    await page.getByRole('button', { name: 'Профиль' }).click();
    // Waiting for a button of the same menu comes first, because toBeHidden also passes for an
    // element that has not been rendered yet.
    await expect(page.getByRole('button', { name: 'Мессенджер' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Мой профиль' })).toBeHidden();
  });
});
