/*
 * Tests direct messages between two people: live delivery and read marks across two browsers,
 * messages and files that arrive although their answer is lost, and a stranger who is turned away.
 * Each browser has a context and a signed-in storage of its own. What the page shows is checked
 * against the requests that the service has recorded, so a message sent twice is noticed even if
 * the page hides it.
 */
import type { Browser, Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { signedInStorage } from '@/journeys/support/signed-in-storage';

const message = (page: Page, name: RegExp) => page.getByRole('button', { name });

/** A browser of somebody's own. */
async function openBrowserOf(browser: Browser, address: string, email: string) {
  const storageState = await signedInStorage(address, email);
  // A context shares no cookies or storage with others, so two accounts can be signed in side by
  // side.
  const context = await browser.newContext({ storageState, reducedMotion: 'reduce' });
  const page = await context.newPage();
  const openConversation = async (name: RegExp) => {
    await page.goto('/messenger');
    await page.getByRole('tab', { name: /^Директ/ }).click();
    await page.getByRole('button', { name }).click();
  };
  const write = async (text: string) => {
    await page.getByRole('textbox', { name: 'Сообщение', exact: true }).fill(text);
    await page.getByRole('button', { name: 'Отправить' }).click();
  };
  return { page, openConversation, write };
}

test('two people in two browsers see at once what the other wrote, and that it was read', async ({
  browser,
  host,
  service,
}) => {
  const artist = await openBrowserOf(browser, host.address, 'artist@example.com');
  const friend = await openBrowserOf(browser, host.address, 'friend@example.com');
  await artist.page.goto('/messenger');
  const tab = artist.page.getByRole('tab', { name: /^Сообщения/ });
  await expect(tab).toHaveAccessibleName('Сообщения, непрочитанных: 3');
  await friend.openConversation(/^Лея Норд/);
  // One stream for each browser. Written earlier, the message might miss a page that isn't
  // listening yet, and its arrival would prove nothing about live delivery.
  await expect
    .poll(async () => (await service.requests('GET /api/realtime/stream')).length)
    .toBe(2);

  await friend.write('Суббота в силе?');
  await expect(message(friend.page, /^Вы: Суббота в силе\?.* не прочитано$/)).toBeVisible();
  // The artist's page has not been touched since it showed 3, so the fourth comes from the server.
  await expect(tab).toHaveAccessibleName('Сообщения, непрочитанных: 4');

  await artist.openConversation(/^Соня Рассвет\. Суббота в силе\?/);
  await expect(message(artist.page, /^Соня Рассвет: Суббота в силе\?/)).toBeVisible();
  // The dot before the word matters: without it the pattern would match 'не прочитано' as well.
  await expect(message(friend.page, /^Вы: Суббота в силе\?.*\. прочитано$/)).toBeVisible();

  await artist.write('Да, в пять');
  await expect(message(friend.page, /^Лея Норд: Да, в пять/)).toBeVisible();
  // The friend has the conversation open, so the answer counts as read without any further step.
  await expect(message(artist.page, /^Вы: Да, в пять.*\. прочитано$/)).toBeVisible();
  // Left open, they would go on asking while the next journeys run.
  await Promise.all([artist, friend].map(({ page }) => page.context().close()));
});

test('what arrived unheard, just before the network went, is not sent again', async ({
  page,
  context,
  service,
}) => {
  const SENDING = 'POST /api/direct/conversations/*/messages';
  await page.goto('/messenger/direct/conversation-sonya');
  await expect(message(page, /^Вы: Договорились/)).toBeVisible();
  const field = page.getByRole('textbox', { name: 'Сообщение', exact: true });
  const send = async (text: string) => {
    await field.fill(text);
    await page.getByRole('button', { name: 'Отправить' }).click();
  };
  // The message reaches the server, but the network goes within the 500 ms before its answer. The
  // page puts the text back above what was typed meanwhile: 'Выезжаю' and 'Ждите' end up on two
  // lines.
  const sendUnheard = async (text: string) => {
    await service.fault(SENDING, { delay: 500, isAnswerLost: true });
    await send(text);
    await field.fill('Ждите');
    await context.setOffline(true);
    await expect(field).toHaveValue(`${text}\nЖдите`);
    await context.setOffline(false);
  };
  await sendUnheard('Выезжаю');
  // The field holds both lines, but the server already has 'Выезжаю'. One of each shows that just
  // the new line was sent.
  await page.getByRole('button', { name: 'Отправить' }).click();
  await expect(field).toHaveValue('');
  await expect(message(page, /^Вы: Ждите/)).toHaveCount(1);
  await expect(message(page, /^Вы: Выезжаю/)).toHaveCount(1);

  // Whoever has taken it out of the field and types it later means it anew.
  await sendUnheard('Ок');
  // fill replaces both lines, which takes 'Ок' out of the field. Typed again afterwards, it has to
  // go out as a second message.
  await send('Ждите');
  await expect(message(page, /^Вы: Ждите/)).toHaveCount(2);
  await send('Ок');
  await expect(message(page, /^Вы: Ок/)).toHaveCount(2);
  // 'Выезжаю', 'Ждите', 'Ок', 'Ждите' and 'Ок' make five, with no repeat of an unheard one.
  expect(await service.requests(SENDING)).toHaveLength(5);

  const UPLOAD = 'POST /api/direct/conversations/*/upload';
  await page.getByRole('button', { name: 'Прикрепить' }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Файл' }).click();
  await (await chooser).setFiles('journeys/support/files/cover.jpg');
  const remove = page.getByRole('button', { name: 'Убрать cover.jpg' });
  await service.fault(UPLOAD, { delay: 500, isAnswerLost: true });
  await send('Обложка\nнашего сингла');
  // The upload has to have reached the service before the network goes, or there would be nothing
  // there to find again.
  await expect.poll(async () => (await service.requests(UPLOAD)).length).toBe(1);
  await context.setOffline(true);
  // Enabled again, the button shows that the page has stopped sending and given the file back.
  await expect(remove).toBeEnabled();
  await context.setOffline(false);
  await page.getByRole('button', { name: 'Отправить' }).click();
  await expect(remove).toHaveCount(0);
  await expect(message(page, /^Вы: .*Обложка/)).toHaveCount(1);
  // Still one upload after the second press: the file was recognised as already there.
  expect(await service.requests(UPLOAD)).toHaveLength(1);
});

test.describe('somebody else', () => {
  test.use({ account: 'newcomer@example.com' });

  test('has no way into the conversation of two', async ({ page, service }) => {
    await page.goto('/messenger/direct/conversation-sonya');
    await expect(page.getByRole('alert').filter({ visible: true })).toHaveText('Диалог не найден');
    const answers = await service.requests('GET /api/direct/conversations/*');
    // A set, because the page may ask more than once: each answer must be 404, and no request at
    // all would fail too.
    expect(new Set(answers.map(({ status }) => status))).toEqual(new Set([404]));
  });
});
