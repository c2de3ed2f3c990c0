/*
 * Checks the messenger's three lists, support chats, forums and direct conversations, along with
 * the unread counts on their tabs. Rows are found by their accessible names, which hold title,
 * last message and unread count in one string, so a single pattern can check several facts.
 * Messages from other people are written through the service while the page is open and must
 * appear without a reload. Tests about live updates therefore first wait for the request that
 * opens the stream, and only then let somebody write.
 */
import type { Page } from '@playwright/test';

import { holdStream } from '@/journeys/support/hold-stream';
import { expect, test } from '@/journeys/support/journey';
import { scrollTo, tapTwice } from '@/journeys/support/touch';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

const openTab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name }).click();

/** What the rows of a list say, from the top on; the document has them in another order. */
const readRows = (page: Page, name: RegExp) =>
  page.getByRole('button', { name }).evaluateAll((rows) => {
    // Sorts by the position on the screen. This reads the rows at once and does not wait, so a
    // caller has to make sure first that they are there.
    const getTop = (row: Element) => row.getBoundingClientRect().top;
    return rows.sort((one, other) => getTop(one) - getTop(other)).map((row) => row.ariaLabel);
  });

/**
 * Compares the number, order and full text of the tabs. A count follows its label without a space,
 * as in 'Директ2'.
 */
const expectTabs = (page: Page, names: string[]) =>
  expect(page.getByRole('tablist').first().getByRole('tab')).toHaveText(names);

test('support chats: the latest first, an archive, a search', async ({ page, service }) => {
  await page.goto('/messenger');
  const chat = (name: RegExp) => page.getByRole('button', { name });
  await expect(chat(/^Обложка не проходит проверку\. .*непрочитанных: 1$/)).toBeVisible();
  await expect(chat(/^Обращение от \d+ \S+\. Да, пока/)).toBeVisible();
  await expect(chat(/^Когда придёт выплата\. .*Закрыто$/)).toContainText('Закрыто');
  await expect(chat(/^Удалённое обращение/)).toBeHidden();
  await expect(page.getByText('Нет сообщений')).toBeVisible();

  await openTab(page, 'Архив, 1');
  await expect(chat(/^Смена псевдонима/)).toBeVisible();
  await expect(chat(/^Обложка/)).toBeHidden();
  await expect(chat(/^Новое обращение/)).toBeHidden();

  await openTab(page, 'Все чаты');
  const search = page.getByRole('searchbox', { name: 'Поиск по обращениям' });
  // Four letters 100 ms apart, and just one search request expected below: the search waits for a
  // pause in the typing.
  await search.pressSequentially('выпл', { delay: 100 });
  await expect(chat(/^Обложка/)).toBeHidden();
  await expect(chat(/^Когда придёт выплата/)).toBeVisible();
  expect(await service.requests('GET /api/support/chats/search')).toHaveLength(1);
  await search.fill('абракадабра');
  await expect(page.getByText('Ничего не нашлось')).toBeVisible();
  await search.fill('а');
  await expect(chat(/^Обложка/)).toBeVisible();
});

test.describe('somebody who has written to nobody', () => {
  test.use({ account: 'newcomer@example.com' });

  test('opens the first support chat', async ({ page, service }) => {
    await page.goto('/messenger');
    await expect(page.getByText('Обращений пока нет')).toBeVisible();
    await expect(page.getByRole('searchbox')).toBeHidden();
    await openTab(page, 'Директ');
    await expect(page.getByText('Диалогов пока нет')).toBeVisible();
    await openTab(page, 'Поддержка');

    await service.fault('POST /api/support/chats', { status: 500 });
    const create = page.getByRole('button', { name: 'Новое обращение' });
    await create.click();
    await expect(page.getByText('Не удалось создать обращение')).toBeVisible();
    // After a failure the page must stay on the list and not open a chat that does not exist.
    await expect(page).toHaveURL(/\/messenger$/);
    // The chat is created but the answer is lost, and the button is tapped twice as well. Still
    // only one chat may come of it.
    await service.fault('POST /api/support/chats', { isAnswerLost: true });
    await tapTwice(page, create, 200);
    await expect(page.getByText('Обращение создано')).toBeVisible();
    await expect(page).toHaveURL(/\/messenger\/support\/[\w-]+$/);
    // One request for the failed try and one for the double tap.
    expect(await service.requests('POST /api/support/chats')).toHaveLength(2);
    await page.goBack();
    // Back in the list, a single row confirms that nothing was created twice.
    await expect(page.getByRole('button', { name: /^Обращение от/ })).toHaveCount(1);
  });
});

test('conversations: page by page, muted ones marked, the archive apart', async ({ page }) => {
  await page.goto('/messenger');
  await openTab(page, 'Директ, 2');
  const row = (name: RegExp) => page.getByRole('button', { name });
  await expect(row(/^Тим Гроза\. .*непрочитанных: 2$/)).toBeVisible();
  await expect(row(/^Мята и Дым\. Уведомления диалога отключены\./)).toBeVisible();
  await expect(row(/^Ася Лис\. Вы: /)).toBeVisible();
  await expect(row(/^Пользователь\./)).toBeAttached();

  await scrollTo(row(/^Полюс\. Добрый день/));

  await openTab(page, 'Архив, 2');
  await expect(row(/^Вечная Суббота/)).toBeVisible();
  expect(await readRows(page, /^(Фая|Вечная Суббота)\./)).toHaveLength(2);
});

test('the notifications of all conversations have one switch', async ({ page, service }) => {
  // The setting fails to load at first, so the switch is replaced by a button that loads it again.
  await service.fault('GET /api/direct/notification-settings', { status: 400 });
  await page.goto('/messenger');
  await openTab(page, /^Директ/);
  await page.getByRole('button', { name: 'Повторить загрузку уведомлений директа' }).click();
  await page.getByRole('button', { name: 'Отключить уведомления директа' }).click();
  await expect(page.getByText('Уведомления директа выключены')).toBeVisible();

  await service.fault('PUT /api/direct/notification-settings', { status: 500 });
  const switchOn = page.getByRole('button', { name: 'Включить уведомления директа' });
  await switchOn.click();
  await expect(
    page.getByText('Не удалось изменить уведомления. Попробуйте ещё раз.'),
  ).toBeVisible();
  // The change was refused, so the button still offers to switch on: the page must not show a
  // state that the service did not accept.
  await expect(switchOn).toBeVisible();
});

test('what others write is in the lists at once, also after the stream was gone', async ({
  page,
  service,
}) => {
  await page.goto('/messenger');
  await expectTabs(page, ['Поддержка1', 'Форумы99+', 'Директ2']);
  await openTab(page, /^Директ/);
  await expect(page.getByRole('button', { name: /^Тим Гроза/ })).toBeVisible();
  // Somebody writes only after the stream was asked for, so that the message tests the live path
  // and not the first load.
  await expect.poll(() => service.requests('GET /api/realtime/stream')).toHaveLength(1);

  await service.writeDirect('friend@example.com', 'conversation-sonya', 'Суббота в силе?');
  await expect(page.getByText('Суббота в силе?')).toBeVisible();
  // Sonya's conversation has to move above Tim's with the new message, so the topmost of the two
  // is taken.
  const [first] = await readRows(page, /^(Соня Рассвет|Тим Гроза)\./);
  expect(first).toMatch(/^Соня Рассвет\. Суббота в силе\? \d\d:\d\d\. непрочитанных: 1$/);
  await expectTabs(page, ['Поддержка1', 'Форумы99+', 'Директ3']);

  // The streams are cut before the next messages are written, so the page has to catch up on them
  // after it connects again.
  await service.dropStreams();
  await service.writeDirect('friend@example.com', 'conversation-sonya', 'Ау!');
  await service.answerTicket('artist@example.com', 'ticket-empty', 'Чем помочь?');
  await expect(page.getByText('Ау!')).toBeVisible();
  // Support rises from 1 to 2 with the answer to the ticket, direct from 3 to 4 with the second
  // message.
  await expectTabs(page, ['Поддержка2', 'Форумы99+', 'Директ4']);
});

test('forums tell how much is unread', async ({ page, service }) => {
  // Holds the stream back from the start. The list then loads without it, and the later counts can
  // be told apart from the first load.
  const openStream = await holdStream(page);
  // Once for the count on the tab, once for the list.
  await service.fault('GET /api/chat/forums', { status: 400, times: 2 });
  await page.goto('/messenger');
  await openTab(page, /^Форумы/);
  await page.getByRole('button', { name: 'Повторить' }).click();
  const forum = page.getByRole('button', { name: /^Концерты/ });
  await expect(forum).toHaveAccessibleName('Концерты');
  openStream();
  await expect.poll(() => service.requests('GET /api/realtime/stream')).toHaveLength(1);
  await service.writeToForum('friend@example.com', 'forum-stage', 'Кто едет на фестиваль?');
  await expect(forum).toHaveAccessibleName('Концерты, непрочитанных: 1');
  await service.writeToForum('artist@example.com', 'forum-stage', 'Мы!');
  await service.writeToForum('friend@example.com', 'forum-stage', 'Ура!');
  await expect(forum).toHaveAccessibleName('Концерты, непрочитанных: 2');
});

test.describe('a member kept out of the community', () => {
  test.use({ account: 'blocked@example.com' });

  test('has support alone', async ({ page, service }) => {
    await page.goto('/messenger');
    await expect(page.getByText('Обращений пока нет')).toBeVisible();
    await expectTabs(page, ['Поддержка']);
    // Hiding the tab is not enough: the conversations must not even be asked for.
    expect(await service.requests('GET /api/direct/conversations')).toEqual([]);
  });
});
