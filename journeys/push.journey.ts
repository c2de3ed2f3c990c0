/*
 * Sends notifications to a signed-in artist and checks where each one leads, what it leaves
 * untouched beneath and what it refreshes. Most journeys open a screen with pushes allowed, let
 * `service.notify` deliver one, tap it and then walk back. The remaining ones cover asking for
 * permission, a start from a notification, and the unread count. A change on the server has to
 * come before the push that tells of it, because the push is what makes the screen read again.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { openWithPushes, presentedPushes, setPushPermission } from '@/journeys/support/pushes';

/**
 * The notifications are sent to this account, so it has to be the one that the journeys are signed
 * in with by default.
 */
const ME = 'artist@example.com';

const FORUM_REPLY = {
  type: 'forum_reply',
  message: 'Новый ответ в форуме «Сведение и мастеринг»',
  data: { forumId: 'forum-mixing', messageId: 'forum-message-2' },
};

/**
 * The id becomes the last part of the conversation's address: "tim" belongs to
 * /messenger/direct/conversation-tim. That match decides whether a message counts as already open.
 */
const messageFrom = (id: string, message: string) => ({
  type: 'direct_message',
  message,
  entityId: `conversation-${id}`,
});

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * Covered screens stay in the document, so the last visible match is taken as the one on top.
 */
const shown = (page: Page, name: string | RegExp) =>
  button(page, name).filter({ visible: true }).last();

test('notifications are offered, and connected at the second try', async ({ page, service }) => {
  await setPushPermission(page, 'askable');
  // Playwright dismisses dialogs when nobody listens, which would turn the question down. The
  // listener is added before the page opens, so it can't come too late.
  page.on('dialog', (dialog) => dialog.accept());
  await service.fault('POST /api/notifications/device-token', { status: 500 });
  await page.goto('/home');
  await expect(page.getByText('Включить уведомления?')).toBeVisible();
  await button(page, 'Включить').click();
  await expect(page.getByText('Уведомления не подключились')).toBeVisible();
  await button(page, 'Повторить').click();
  await expect(page.getByText(/уведомления/i).filter({ visible: true })).toHaveCount(0);
  // The missing warning alone wouldn't prove a connection; a push that really arrives does.
  await service.notify(ME, FORUM_REPLY);
  await expect(presentedPushes(page)).toHaveText(/Новый ответ в форуме/);
});

test('a tapped one opens its message over a form, which keeps its text', async ({
  page,
  service,
}) => {
  await openWithPushes(page, '/links/new');
  const title = page.getByRole('textbox', { name: 'Название' });
  await title.fill('Новый сингл');
  await service.notify(ME, FORUM_REPLY);
  await presentedPushes(page).click();
  // A ratio of 1 asks for the whole message in view, so opening the forum somewhere near it isn't
  // enough.
  await expect(button(page, /: Наушники и терпение/)).toBeInViewport({ ratio: 1 });
  await button(page, 'Назад').click();
  await expect(title).toHaveValue('Новый сингл');
  // Marking as read runs beside the navigation, so it is polled for, and it has to happen once.
  await expect.poll(() => service.requests('PUT /api/notifications/*/read')).toHaveLength(1);
});

test('sections and editors open over forms that lie beneath, which keep their texts', async ({
  page,
  service,
}) => {
  const entityId = 'release-polar-day';
  await openWithPushes(page, `/release-editor/${entityId}`);
  await page.getByRole('textbox', { name: 'Название релиза' }).fill('Полярная ночь');
  await service.notify(ME, { type: 'smartlink_updated', message: 'Ссылки обновлены' });
  await presentedPushes(page).click();
  await shown(page, /^Создать/).click();
  // "Название" also matches the "Название релиза" field of the editor beneath, so the last match
  // is the new form's.
  await page.getByRole('textbox', { name: 'Название' }).last().fill('Новый сингл');
  await service.notify(ME, { type: 'release_approved', message: 'Релиз одобрен', entityId });
  await presentedPushes(page).click();
  await expect(page.getByRole('heading', { name: 'Полярный день' })).toBeVisible();
  // Going the same way twice must not pile up screens: the single step back below leads from the
  // payments to the release, not to an earlier copy of the payments.
  for (let press = 0; press < 2; press++) {
    await shown(page, 'Профиль').click();
    await shown(page, /^Баланс/).click();
    await expect(shown(page, /^Баланс/)).toBeHidden();
    await expect(page).toHaveURL('/payments');
  }
  await page.goBack();
  await expect(page).toHaveURL(`/releases/${entityId}`);
  await shown(page, 'Редактировать').click();
  await expect(page).toHaveURL(`/release-editor/${entityId}`);
  const names = page.getByRole('textbox', { name: 'Название релиза' });
  // An assertion on a value fails if several fields match, so this also proves that the editor
  // beneath was brought back and no second one was opened.
  await expect(names).toHaveValue('Полярная ночь');
  await expect(names).toBeInViewport();
});

test('what a push tells of is read again on the screen in front', async ({ page, service }) => {
  const entityId = 'release-warm-mittens';
  await openWithPushes(page, `/releases/${entityId}`);
  await expect(page.getByRole('heading', { name: 'Тёплые варежки' })).toBeVisible();
  // The release changes on the server first. If the push came earlier, the screen could read the
  // old state and never show the reason.
  await service.returnRelease(entityId, 'Обложка размыта');
  await service.notify(ME, { type: 'release_rejected', message: 'Релиз вернули', entityId });
  await expect(page.getByText('Обложка размыта')).toBeVisible();
});

test('a question that was open is asked again after the message', async ({ page, service }) => {
  const errors: Error[] = [];
  // Collects errors the page doesn't catch, from before it opens until the end, where the list
  // must be empty.
  page.on('pageerror', (error) => errors.push(error));
  await openWithPushes(page, '/release-editor/release-polar-day');
  await page.getByRole('tab', { name: 'Проверка' }).click();
  await button(page, 'Отправить на модерацию').click();
  const question = page.getByRole('heading', { name: 'Отправить релиз на модерацию?' });
  await expect(question).toBeVisible();
  await service.notify(ME, FORUM_REPLY);
  // The phone shows its notifications above the app's windows.
  await presentedPushes(page).dispatchEvent('click');
  await expect(button(page, /: Наушники и терпение/)).toBeInViewport({ ratio: 1 });
  await expect.poll(() => service.requests('PUT /api/notifications/*/read')).toHaveLength(1);
  await button(page, 'Назад').click();
  await expect(question).toBeVisible();
  // The browser reports the router's own step back a moment later.
  await page.waitForTimeout(300);
  await expect(question).toBeVisible();
  await expect(page).toHaveURL(/\/release-editor\//);
  expect(errors).toEqual([]);
});

test('one that starts the app opens its message over the tabs', async ({ page, service }) => {
  // The service returns the push it has made. Its identifier and content are put into the stored
  // response, so the app starts with a notification that really exists on the server.
  const { identifier, ...content } = await service.notify(ME, FORUM_REPLY);
  // An init script runs before the page's own scripts, so the response is already stored when the
  // app looks for it. It would run again on every navigation, and this journey loads the page just
  // once.
  await page.addInitScript(
    (response) => localStorage.setItem('notifications.response', response),
    JSON.stringify({
      actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
      notification: { date: 0, request: { identifier, content, trigger: null } },
    }),
  );
  await page.goto('/');
  await expect(button(page, /: Наушники и терпение/)).toBeInViewport({ ratio: 1 });
  await button(page, 'Назад').click();
  // Nothing was open before the start, so the step back works only if the tabs were laid beneath
  // the message.
  await expect(page.getByRole('tab', { name: 'Обзор', selected: true })).toBeVisible();
});

test('what arrives stands in the open feed', async ({ page, service }) => {
  await openWithPushes(page, '/notifications');
  // The feed must be there before the push is sent. Otherwise its first load would bring the new
  // entry and prove nothing about an open feed.
  await expect(button(page, /^Релиз «Первый снег» одобрен/)).toBeVisible();
  await service.notify(ME, FORUM_REPLY);
  await expect(button(page, /^Новый ответ в форуме .* не прочитано$/)).toBeVisible();
});

test('what arrives while the others are marked as read still counts', async ({ page, service }) => {
  const { promise: hasArrived, resolve: letGo } = Promise.withResolvers<void>();
  // The service marks everything as read first, then the new notification is made, and only then
  // may the page get its answer. So the answer is older than the notification that it must not
  // mark.
  await page.route('**/api/notifications/mark-all-read', async (route) => {
    const response = await route.fetch();
    await service.notify(ME, FORUM_REPLY);
    await hasArrived;
    await route.fulfill({ response });
  });
  await openWithPushes(page, '/notifications');
  await button(page, 'Прочитать все').click();
  const unread = page.getByRole('tab', { name: 'Непрочитанные, 1' });
  await expect(unread).toBeVisible();
  // The wait for the new count begins before the answer is let go, or a quick request could be
  // missed.
  const isCountedAgain = page.waitForResponse('**/api/notifications/unread-count');
  letGo();
  await expect(button(page, /^Релиз «Первый снег» одобрен/)).not.toHaveAccessibleName(
    /не прочитано/,
  );
  await isCountedAgain;
  // The tab showed 1 before the answer. Checking again after the recount proves that neither the
  // answer nor the server's number took the new one away.
  await expect(unread).toBeVisible();
});

test('an open conversation is silent, another one shows its latest message alone', async ({
  page,
  service,
}) => {
  await openWithPushes(page, '/messenger/direct/conversation-tim');
  await expect(page.getByRole('textbox', { name: 'Сообщение' })).toBeVisible();
  await service.notify(ME, messageFrom('tim', 'Тим Гроза: «Слышно?»'));
  await service.notify(ME, messageFrom('sonya', 'Соня Рассвет: «Привет»'));
  await service.notify(ME, messageFrom('sonya', 'Соня Рассвет: «Ты где?»'));
  // A list of one pattern demands exactly one push. Three were sent: the one from Tim is silent
  // because his conversation is open, and Sonya's second replaces her first.
  await expect(presentedPushes(page)).toHaveText([/Ты где/]);
  await presentedPushes(page).click();
  await expect(page).toHaveURL(/conversation-sonya/);
  await service.notify(ME, messageFrom('tim', 'Тим Гроза: «Ау»'));
  await expect(presentedPushes(page)).toHaveText([/Ау/]);
  // Going back to Tim's conversation puts his message in front of the reader, so its push has to
  // disappear without a tap.
  await button(page, 'Назад').click();
  await expect(presentedPushes(page)).toHaveCount(0);
});
