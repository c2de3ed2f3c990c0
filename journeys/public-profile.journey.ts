/*
 * Visits profile pages as a reader and as their owner: following, links, releases, posts,
 * messages, mentions, and pages that are missing or fail. Faults hold or refuse single answers, so
 * the journeys can act while a request is open and then count how many were made. Two of them also
 * count redraws, to prove that playing and scrolling leave the watched parts alone. Touch helpers
 * stand in for clicks where dragging, pulling or a double tap matters.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { saveProfileElsewhere } from '@/journeys/support/other-device';
import { watchDraws } from '@/journeys/support/react-draws';
import { drag, scrollTo, swipe, tapTwice } from '@/journeys/support/touch';

const PROFILE = 'GET /api/profiles/*';
const FOLLOW = 'POST /api/profiles/*/follow';

/**
 * Without `exact`, a string name matches any button that contains it, in upper or lower case.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const figure = (page: Page, name: string) => page.getByRole('img', { name, exact: true });
const toast = (page: Page, text: string) => page.getByRole('status').filter({ hasText: text });

// Home may lie beneath, with the same post.
const scrollToPost = (page: Page, text: string) => scrollTo(page.getByText(text).last());

test('following counts at once, once, and is taken back when refused', async ({
  page,
  service,
}) => {
  await page.goto('/profiles/mint-and-smoke');
  await expect(figure(page, '4211 подписчиков')).toBeVisible();
  // The count must return to 4211 along with the button, since a follow shows before the server
  // has agreed to it.
  await service.fault(FOLLOW, { status: 500 });
  await button(page, 'Подписаться').click();
  await expect(toast(page, 'Не удалось изменить подписку')).toBeVisible();
  await expect(button(page, 'Подписаться')).toBeVisible();
  await expect(figure(page, '4211 подписчиков')).toBeVisible();

  await service.fault(FOLLOW, { delay: 1500 });
  await button(page, 'Подписаться').click();
  await expect(figure(page, '4212 подписчиков')).toBeVisible();
  // The follow is still unanswered when this is pressed, and the press must be ignored instead of
  // sending an unfollow.
  await button(page, 'Вы подписаны').click();
  // An unfollow that was merely put off until the answer would go out in this time, and the next
  // line would find it.
  await page.waitForTimeout(1500);
  expect(await service.requests('DELETE /api/profiles/*/follow')).toHaveLength(0);
  await page.reload();
  await expect(button(page, 'Вы подписаны')).toBeVisible();

  await page.goto('/profiles/yantar');
  // The button turns into "Вы подписаны" at the first tap, so a second tap in the same place could
  // undo the follow.
  await tapTwice(page, button(page, 'Подписаться'), 200);
  await expect(button(page, 'Вы подписаны')).toBeVisible();
});

test('links unfold, a release plays wherever it stands, a shelf goes on', async ({
  page,
  service,
}) => {
  // The counter is set up before the page is opened, so that it is in place when the first parts
  // are drawn.
  const countDraws = await watchDraws(page, ['release', 'profileName']);
  await page.goto('/profiles/mint-and-smoke');
  await expect(
    page.getByRole('link', { name: 'YouTube, youtube.com/@mint-and-smoke' }),
  ).toBeVisible();
  // A count of zero means that the folded links aren't in the document at all, not just out of
  // sight.
  await expect(page.getByRole('link', { name: /^Наш сайт/ })).toHaveCount(0);
  await button(page, 'Показать ещё 3').click();
  await expect(page.getByRole('link', { name: /^Наш сайт/ })).toBeVisible();

  await tapTwice(page, page.getByRole('link', { name: /^Telegram/ }), 150);
  // Two pages are this one and a single new one, so the second tap didn't open the link again.
  await expect.poll(() => page.context().pages()).toHaveLength(2);
  await page.bringToFront();

  // The same release stands in two places. The pattern leaves out the beginning of the name,
  // because that changes between "Слушать" and "Пауза" as it plays.
  const inBothPlaces = button(page, /: Тёплый снег, Мята и Дым$/);
  await inBothPlaces.first().click();
  for (const place of [0, 1]) {
    await expect(inBothPlaces.nth(place)).toHaveAccessibleName(/^Пауза/);
  }
  // Reading the count starts it again from zero. This call drops the draws caused by pressing
  // play, so that the next one covers only the playing itself.
  await countDraws();
  await page.waitForTimeout(2500);
  expect(await countDraws()).toBe(0);
  await inBothPlaces.last().click();
  await expect(inBothPlaces.first()).toHaveAccessibleName(/^Слушать/);

  const oldest = button(page, /^Слушать: .*, дубль 29,/);
  const releases = 'GET /api/profiles/*/releases';
  // The drags below need a height on the shelf, so it is taken from the release's last button.
  const { y } = (await inBothPlaces.last().boundingBox())!;
  await service.fault(releases, { status: 400 });
  // Drags are repeated until the shelf reaches its end and asks for more. That second request is
  // the one refused with 400.
  await expect(async () => {
    await drag(page, { x: 350, y }, { x: -300 });
    expect(await service.requests(releases)).toHaveLength(2);
  }).toPass();
  // It isn't asked again before the reader comes back to the end.
  await page.waitForTimeout(500);
  expect(await service.requests(releases)).toHaveLength(2);
  // Dragging the other way leaves the end of the shelf, which is what allows the failed part to be
  // asked for again.
  await drag(page, { x: 50, y }, { x: 300 });
  await expect(async () => {
    await drag(page, { x: 350, y }, { x: -300 });
    await expect(oldest).toBeInViewport({ timeout: 300 });
  }).toPass({ timeout: 30000 });
  // The third request brought what the second could not, with no needless repeats in between.
  expect(await service.requests(releases)).toHaveLength(3);
});

test('the posts go on, and scrolling leaves what stands above them alone', async ({
  page,
  service,
}) => {
  const countDraws = await watchDraws(page, ['profile', 'glassTarget']);
  await page.goto('/profiles/mint-and-smoke');
  await expect(button(page, /^Слушать: Северный берег/)).toBeVisible();
  // A count above zero shows that the counter works. Otherwise the zero expected after scrolling
  // would prove nothing.
  expect(await countDraws()).toBeGreaterThan(0);
  const oldest = page.getByText('День 1 в студии');
  await scrollTo(oldest);
  expect(await countDraws()).toBe(0);
  const countPages = async () => (await service.requests('GET /api/profile/posts/mint')).length;
  expect(await countPages()).toBe(3);

  // The same page, opened over it, begins at its top and takes nothing from this one. The second time
  // its posts are there already.
  for (let visit = 0; visit < 2; visit++) {
    await oldest.first().click();
    await expect(heading(page, 'Публикация')).toBeVisible();
    await page
      .getByRole('link', { name: /^Мята и Дым/ })
      .last()
      .click();
    // The first visit adds one request to the three made by scrolling. The second visit adds none,
    // so the total stays at 4 in both rounds.
    await expect.poll(countPages).toBe(4);
    // Whatever it had taken away would be loaded again and again.
    await page.waitForTimeout(1500);
    await page.goBack();
    await page.goBack();
    // Returning must find the reader at the oldest post, so the upper page has neither shortened
    // the list nor moved it.
    await expect(oldest.first()).toBeInViewport();
    expect(await countPages()).toBe(4);
  }
});

test('"Написать" opens one conversation', async ({ page, service }) => {
  await page.goto('/profiles/yantar');
  await service.fault('POST /api/direct/conversations', { status: 500 });
  await button(page, 'Написать').click();
  await expect(page.getByRole('status')).not.toBeEmpty();
  await button(page, 'Написать').click();
  await expect(page.getByRole('textbox', { name: 'Сообщение', exact: true })).toBeVisible();
  await expect(page).toHaveURL(/\/messenger\/direct\//);
  await button(page, 'Назад').click();
  // Opening the conversation disabled or occupied nothing for good: after the way back it can be
  // opened again.
  await expect(button(page, 'Написать')).toBeEnabled();
});

test('a conversation that opens late calls nobody away from the page of another member', async ({
  page,
  service,
}) => {
  await page.goto('/profiles/mint-and-smoke');
  await scrollToPost(page, '@Asya_Lis');
  await service.fault('POST /api/direct/conversations', { delay: 4000 });
  // The wait begins before the press, so that the answer can't slip past while the other page is
  // opening.
  const opened = page.waitForResponse('**/api/direct/conversations');
  // An ordinary click would scroll up to the button and away from the mention. A dispatched event
  // leaves the page where it is.
  await button(page, 'Написать').dispatchEvent('click');
  await page.getByText('@Asya_Lis', { exact: true }).click();
  await expect(heading(page, 'Ася Лис')).toBeVisible();
  await opened;
  // A late jump to the conversation would come just after the answer, so the address is checked
  // only after this pause.
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/\/profiles\/Asya_Lis/);
});

test('a page that is missing says so at once, one that fails can be tried again', async ({
  page,
  service,
}) => {
  for (const address of ['nobody', 'ignat']) {
    await page.goto(`/profiles/${address}`);
    await expect(heading(page, 'Профиль не найден')).toBeVisible();
  }
  // Two pages made two requests, so a missing profile isn't asked for again before the message
  // shows.
  expect(await service.requests(PROFILE)).toHaveLength(2);

  // Each turn adds one refusal. A single one could be spent by a request that the page repeats by
  // itself, and the button would never be needed.
  for (let attempt = 0; attempt < 3; attempt++) await service.fault(PROFILE, { status: 403 });
  await page.goto('/profiles/asya-lis');
  await button(page, 'Повторить').click();
  await expect(heading(page, 'Ася Лис')).toBeVisible();
  await expect(page.getByRole('link', { name: 'VKontakte, vk.com/asya_lis' })).toBeVisible();

  // Hidden while it is being read.
  await service.fault('GET /api/profiles/asya-lis', { status: 404 });
  // Pulling the page down loads it again. The profile already on screen has to give way to the
  // 404, not stay as an old copy.
  await swipe(page, heading(page, 'Ася Лис'), { y: 300 });
  await expect(heading(page, 'Профиль не найден')).toBeVisible();
  await expect(heading(page, 'Ася Лис')).toHaveCount(0);
});

test('a mention leads to its member, whose posts are discussed on their page', async ({ page }) => {
  await page.goto('/profiles/mint-and-smoke');
  await scrollToPost(page, '@Asya_Lis');
  await page.getByText('@Asya_Lis', { exact: true }).click();
  await expect(page.getByText('@asya-lis', { exact: true })).toBeVisible();
  await expect(heading(page, 'Ася Лис')).toBeVisible();

  await scrollToPost(page, 'Ищу барабанщика');
  // Pages lying beneath have comment buttons as well, so the visible ones are picked out before
  // the first is taken.
  await button(page, /^Комментарии/)
    .filter({ visible: true })
    .first()
    .click();
  await expect(page.getByRole('dialog', { name: 'Комментарии' })).toBeVisible();
});

test.describe('on their own empty page', () => {
  test.use({ account: 'label@example.com' });

  test('a member finds the first steps', async ({ page }) => {
    await page.goto('/profiles/polus');
    await expect(heading(page, 'Профиль пока пустой')).toBeVisible();
    await expect(heading(page, 'В ленте пока пусто')).toBeVisible();
    await expect(heading(page, 'Релизы')).toHaveCount(0);
    await expect(button(page, 'Подписаться')).toHaveCount(0);
    await button(page, 'Закрепить лучшие релизы наверху').click();
    await expect(page).toHaveURL(/\/settings\/public-profile$/);
  });

  test('what a member says of themselves shows, and the first steps go', async ({ page }) => {
    await page.goto('/profiles/polus');
    await expect(heading(page, 'Профиль пока пустой')).toBeVisible();
    // The badge, the link and the pinned track are saved outside this page, so the reload below is
    // what brings them in.
    await saveProfileElsewhere(page, {
      badge: 'verified_artist',
      socialLinks: [{ title: 'Канал', url: 't.me/polus' }],
      featuredTracks: ['track-label-1-1'],
    });
    await page.reload();
    await expect(page.getByRole('link', { name: 'Канал, t.me/polus' })).toBeVisible();
    await expect(button(page, /^Слушать: Ночной берег/)).toBeVisible();
    await expect(page.getByRole('img', { name: 'Верифицированный артист' })).toBeVisible();
    await expect(heading(page, 'Профиль пока пустой')).toHaveCount(0);
  });
});
