/*
 * Plays conversations in the messenger: support tickets, direct chats and forums. Messages are
 * found by their spoken names, which begin with the sender, "Вы" for the user's own. Many of the
 * tests let a request fail, or let it arrive and lose the answer, and then check both the thread
 * and the text field: what was typed must be in one of them, and a message must not stand there
 * twice. The service fixture causes these faults and lists the requests; watchDraws and holdStream
 * are set up before the page opens.
 */
import type { Locator, Page } from '@playwright/test';

import { holdStream } from '@/journeys/support/hold-stream';
import { expect, test } from '@/journeys/support/journey';
import { watchDraws } from '@/journeys/support/react-draws';
import { pressLong } from '@/journeys/support/touch';

const field = (page: Page) => page.getByRole('textbox', { name: 'Сообщение', exact: true });
/**
 * A plain text matches any part of a name, so "Изображение" also finds a longer label. Tests that
 * need one certain message pass a pattern tied to the beginning.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** Presses its text: what stands below it, as reactions, has presses of its own. */
const openActions = (message: Locator) => message.click({ position: { x: 30, y: 16 } });

/**
 * fill() replaces whatever the field holds, so this serves for a new message as well as for a
 * changed one. It does not wait for the message to be sent.
 */
async function write(page: Page, text: string): Promise<void> {
  await field(page).fill(text);
  await button(page, 'Отправить').click();
}

/**
 * Takes at least one name, as the button that removes the last file tells when the files are in.
 * The names and types alone make a photo or a document: the content is the same picture in both
 * cases.
 */
async function attach(page: Page, kind: 'Фото' | 'Файл', names: string[]): Promise<void> {
  const mimeType = kind === 'Фото' ? 'image/png' : 'application/pdf';
  await button(page, 'Прикрепить').click();
  // The wait begins before the click that opens the dialog. Started afterwards, it could miss the
  // event and hang.
  const picker = page.waitForEvent('filechooser');
  await button(page, kind).click();
  await (await picker).setFiles(names.map((name) => ({ name, mimeType, buffer: PICTURE })));
  await expect(button(page, `Убрать ${names.at(-1)}`)).toBeVisible();
}

/** One green dot. */
const PICTURE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR4nGNgYPj/HwADAgH/p7mXhgAAAABJRU5ErkJggg==',
  'base64',
);

test('a question to support: written, answered, with a release, renamed and archived', async ({
  page,
  service,
}) => {
  // The draft in the address has to fill the field without being sent.
  await page.goto('/messenger/support/ticket-empty?draft=Где');
  await expect(page.getByText('Поддержка Vuduvu · ')).toBeVisible();
  await expect(field(page)).toHaveValue('Где');
  await write(page, 'Где взять договор?');
  const question = button(page, /^Вы: Где взять договор\?/);
  await expect(question).toBeInViewport();
  await expect(field(page)).toHaveValue('');
  await expect(page.getByText('Сегодня', { exact: true })).toBeVisible();

  await service.answerTicket('artist@example.com', 'ticket-empty', 'В разделе «Документы»');
  await button(page, /^Поддержка Vuduvu: В разделе «Документы»/).click();
  await button(page, 'Ответить').click();
  await expect(page.getByText('Ответ для Поддержка Vuduvu')).toBeVisible();
  await button(page, 'Прикрепить').click();
  await button(page, 'Релиз').click();
  await expect(page.getByRole('heading', { name: 'Выберите релиз' })).toBeVisible();
  await button(page, /^Первый снег/).click();
  // A release goes out as soon as it is picked, with no press on the send button. It takes the
  // quote along, so the bar above the field has to close.
  await expect(button(page, /^Релиз Первый снег/)).toBeInViewport();
  await expect(page.getByText('Ответ для Поддержка Vuduvu')).toBeHidden();

  await button(page, 'Действия с чатом').click();
  await button(page, 'Переименовать обращение').click();
  const title = page.getByRole('textbox', { name: 'Название обращения' });
  // This title leaves the button disabled. The next one is accepted, and its spaces are tidied: "
  // Где   договор " becomes "Где договор".
  await title.fill('Contract');
  await expect(button(page, 'Сохранить')).toBeDisabled();
  await title.fill('  Где   договор ');
  await button(page, 'Сохранить').click();
  await expect(page.getByRole('heading', { name: 'Где договор', exact: true })).toBeVisible();

  await button(page, 'Действия с чатом').click();
  await button(page, 'В архив').click();
  await expect(page.getByText('Чат в архиве')).toBeVisible();
});

test('a conversation: a reaction comes and goes, it is muted and deleted for both', async ({
  page,
  service,
}) => {
  await page.goto('/messenger/direct/conversation-sonya');
  const message = button(page, /^Соня Рассвет: Давай соберёмся/);
  const reaction = button(page, 'Реакция 👍: Вы');
  // The finger is lifted where the backdrop of the menu lies by then.
  await pressLong(page, message);
  await button(page, 'Поставить реакцию 👍').click();
  await expect(reaction).toBeVisible();
  // A press on one's own reaction takes it back.
  await reaction.click();
  await expect(reaction).toBeHidden();

  await button(page, 'Действия с чатом').click();
  await button(page, 'Отключить уведомления').click();
  await expect(page.getByText('Уведомления диалога выключены')).toBeVisible();

  await button(page, 'Действия с чатом').click();
  await button(page, 'Удалить диалог').click();
  await page.getByRole('checkbox', { name: 'Также удалить у Соня Рассвет' }).click();
  await expect(page.getByText('Переписка удалится у вас и собеседника.')).toBeVisible();
  await button(page, 'Удалить').click();
  await expect(page.getByText('Диалог удалён')).toBeVisible();
  await expect(message).toBeHidden();
  // The chat that was open no longer exists on the server. The page must not try to load it and
  // then offer to repeat the failure.
  await expect(page.getByText('Повторить')).toBeHidden();
  // The page looks the same whether the chat is deleted for one side or for both, so the body of
  // the request is checked for what the box promised.
  const [deletion] = await service.requests('DELETE /api/direct/conversations/conversation-sonya');
  expect(deletion?.body).toEqual({ forEveryone: true });
});

test('a link leads to a message of the third page; own messages are changed and deleted', async ({
  page,
}) => {
  // The message lies outside what a chat loads first, so older pages have to be fetched before the
  // list can go to it. The ratio of 1 asks for the whole message to be in view, not just an edge.
  await page.goto('/messenger/forum/forum-mixing?messageId=forum-message-2');
  await expect(button(page, /: Наушники и терпение/)).toBeInViewport({ ratio: 1 });

  await page.goto('/messenger/forum/forum-mixing');
  await openActions(button(page, /^Вы: Вот это настоящая студия!/));
  await button(page, 'Изменить').click();
  await expect(field(page)).toHaveValue('Вот это настоящая студия!');
  await write(page, 'Вот это студия!');
  const changed = button(page, /^Вы: Вот это студия!/);
  await expect(changed).toBeVisible();
  await expect(page.getByText('Редактирование')).toBeHidden();
  await openActions(changed);
  await button(page, 'Удалить').click();
  // The menu and the question that follows have a button of the same name. Waiting for the
  // question keeps the second press from landing on the menu.
  await page.getByText('Удалить сообщение?').waitFor();
  await button(page, 'Удалить').click();
  await expect(changed).toBeHidden();
});

test('what could not be sent comes back, and is sent once', async ({ page, service }) => {
  const TEXT = 'POST /api/direct/conversations/conversation-tim/messages';
  const FILE = 'POST /api/direct/conversations/conversation-tim/upload';
  await page.goto('/messenger/direct/conversation-tim');
  // The delay leaves time to see the field emptied at once and to type on. When the refusal comes,
  // the lost text returns above the newer one, on a line of its own.
  await service.fault(TEXT, { delay: 600, status: 503 });
  await write(page, 'Слышно хорошо');
  await expect(field(page)).toHaveValue('');
  await field(page).fill('И ещё');
  await expect(field(page)).toHaveValue('Слышно хорошо\nИ ещё');

  await attach(page, 'Фото', ['one.png', 'two.png']);
  // Two faults for one endpoint are used up in turn: the first photo is merely slowed down, the
  // second is refused. So only two.png stays attached, while the text has already gone with
  // one.png.
  await service.fault(FILE, { delay: 10 });
  await service.fault(FILE, { status: 500 });
  await button(page, 'Отправить').click();
  await expect(button(page, 'Убрать two.png')).toBeVisible();
  await expect(button(page, 'Убрать one.png')).toBeHidden();
  await expect(field(page)).toHaveValue('');
  await button(page, 'Отправить').click();
  await expect(button(page, 'Убрать two.png')).toBeHidden();
  await expect(button(page, /^Вы: Изображение\. Слышно хорошо/)).toBeVisible();
  await expect(button(page, /^Вы: Изображение/)).toHaveCount(2);
  // One request for the first photo and two for the second: what had arrived is not sent again.
  expect(await service.requests(FILE)).toHaveLength(3);
});

test('what is typed waits in its chat, also when it fails after its writer has come back', async ({
  page,
}) => {
  const openChat = async (name: RegExp) => {
    await button(page, 'Назад').click();
    await button(page, name).click();
  };
  await page.goto('/messenger');
  await page.getByRole('tab', { name: 'Директ' }).click();
  await button(page, /^Тим Гроза/).click();
  // Given its real value as soon as the promise below is made. The route waits for that promise,
  // so the test itself picks the moment of the refusal, after the user has left the chat and come
  // back.
  let refuse = () => {};
  const isRefused = new Promise<void>((resolve) => (refuse = resolve));
  await page.route('**/conversation-tim/messages', async (route) => {
    await isRefused;
    await route.fulfill({ status: 503 });
  });
  await write(page, 'Слышно хорошо');
  await openChat(/^Соня Рассвет/);
  await expect(field(page)).toHaveValue('');
  await openChat(/^Тим Гроза/);
  await field(page).fill('И ещё');
  refuse();
  await expect(field(page)).toHaveValue('Слышно хорошо\nИ ещё');
  // The text that came back belongs to one chat: the other must stay empty, and the first must
  // still have it after another visit.
  await openChat(/^Соня Рассвет/);
  await expect(field(page)).toHaveValue('');
  await openChat(/^Тим Гроза/);
  await expect(field(page)).toHaveValue('Слышно хорошо\nИ ещё');
});

// Two ways to learn nothing from an answer: it never comes, or it comes without the message. In
// both the server has stored the text.
for (const [answer, fault] of [
  ['was lost', {}],
  ['brought no message', { json: {} }],
] as const) {
  test(`a text that arrived though its answer ${answer} is there once`, async ({
    page,
    service,
  }) => {
    // Nobody knows yet what stood there before.
    await service.fault('GET /api/chat/forums/forum-stage/messages', { delay: 5000 });
    await page.goto('/messenger/forum/forum-stage');
    await service.fault('POST /api/chat/messages', { isAnswerLost: true, ...fault });
    await write(page, 'Кто идёт в субботу?');
    // The limit of 3.5 seconds is below the 5 seconds for which the history is held back. The text
    // is thus known to have been sent while the page could not yet compare it with older messages.
    await expect
      .poll(() => service.requests('POST /api/chat/messages'), { timeout: 3500 })
      .toHaveLength(1);
    await expect(button(page, /^Вы: Кто идёт/)).toHaveCount(1);
    await expect(button(page, 'Отправить')).toBeHidden();
    await expect(field(page)).toHaveValue('');
  });
}

// The counterpart of the lost answer: here the server has refused the text, but an older message
// with the same words turns up in the history. It must not be taken for the new one, or the user's
// text would vanish.
test('a text that never arrived comes back, though the same stood there before', async ({
  page,
  service,
}) => {
  const TEXT = 'Вот это настоящая студия!';
  await service.fault('GET /api/chat/forums/forum-mixing/messages', { delay: 2000 });
  await page.goto('/messenger/forum/forum-mixing');
  await service.fault('POST /api/chat/messages', { status: 503 });
  await write(page, TEXT);
  await expect(field(page)).toHaveValue(TEXT);
  await button(page, 'Отправить').click();
  // The old message and the one sent at the second attempt.
  await expect(button(page, `Вы: ${TEXT}`)).toHaveCount(2);
  await expect(field(page)).toHaveValue('');
});

test('a release that arrived though its answer was lost is there once', async ({
  page,
  service,
}) => {
  const MESSAGE = 'POST /api/support/chat/messages';
  await page.goto('/messenger/support/ticket-empty');
  await button(page, 'Прикрепить').click();
  await button(page, 'Релиз').click();
  // The server keeps the release and only its answer is lost. The page has to find it in the chat
  // instead of reporting a failure or adding it again.
  await service.fault(MESSAGE, { isAnswerLost: true });
  await button(page, /^Первый снег/).click();
  await expect(button(page, /^Релиз Первый снег/)).toHaveCount(1);
  await expect(button(page, 'Отправить')).toBeHidden();
  await expect(page.getByText('Не удалось отправить релиз')).toBeHidden();
});

test('a changed text is stored though its answer was lost, and outlives its message', async ({
  page,
  context,
  service,
}) => {
  const FORUM = '/messenger/forum/forum-mixing';
  const edit = async (text: RegExp) => {
    await openActions(button(page, text));
    await button(page, 'Изменить').click();
  };
  await page.goto(FORUM);
  // A draft is already there when the editing begins. After the change is stored, neither the
  // draft nor the edited text is left in the field.
  await field(page).fill('Набросок');
  await edit(/^Вы: Вот это настоящая студия!/);
  await service.fault('PATCH /api/chat/messages/*', { isAnswerLost: true });
  await write(page, 'Вот это студия!');
  await expect(button(page, /^Вы: Вот это студия!/)).toBeVisible();
  await expect(page.getByText('Редактирование')).toBeHidden();
  await expect(field(page)).toHaveValue('');

  await edit(/^Вы: Вот это студия!/);
  await field(page).fill('Вот это студия, а не подвал!');
  // A second page of the same context, so it is signed in as the same user and can delete the
  // message that is being edited in the first.
  const elsewhere = await context.newPage();
  await elsewhere.goto(FORUM);
  await openActions(button(elsewhere, /^Вы: Вот это студия!/));
  await button(elsewhere, 'Удалить').click();
  await elsewhere.getByText('Удалить сообщение?').waitFor();
  await button(elsewhere, 'Удалить').click();
  await expect(page.getByText('Редактирование')).toBeHidden();
  // With its message gone there is nothing left to edit, but the words stay in the field as
  // ordinary text.
  await expect(field(page)).toHaveValue('Вот это студия, а не подвал!');
});

test('photos that arrived though their answers were lost are there once', async ({
  page,
  service,
}) => {
  const FILE = 'POST /api/direct/conversations/conversation-tim/upload';
  await page.goto('/messenger/direct/conversation-tim');
  await attach(page, 'Фото', ['one.png', 'two.png']);
  await field(page).fill('С репетиции');
  await service.fault(FILE, { isAnswerLost: true, times: 2 });
  await button(page, 'Отправить').click();
  await expect(button(page, /^Вы: Изображение/)).toHaveCount(2);
  await expect(button(page, /^Убрать /)).toHaveCount(0);
  await expect(field(page)).toHaveValue('');
  // Two photos, two requests: neither is uploaded again although both answers were lost.
  expect(await service.requests(FILE)).toHaveLength(2);
});

test('a picture whose address has expired gets another', async ({ page }) => {
  // Every load of the chat brings another address.
  await holdStream(page);
  const addresses: string[] = [];
  // Breaks off the first load of a picture and lets later ones through, noting every address. Two
  // different addresses prove that the page asked for a fresh one instead of trying the old one
  // again.
  await page.route('**/files/signed/*', (route) => {
    addresses.push(route.request().url());
    return addresses.length === 1 ? route.abort() : route.continue();
  });
  await page.goto('/messenger/direct/conversation-asya');
  await expect.poll(() => new Set(addresses).size).toBe(2);
  await page.getByRole('button', { name: 'Изображение', exact: true }).click();
  await button(page, 'Закрыть').click();
});

test('a quote leads to message 5 of 120, pictures open full screen or are answered, files open in the browser', async ({
  page,
  context,
}) => {
  await page.goto('/messenger/direct/conversation-asya');
  await button(page, /^Ответ на сообщение\. Вы: Альбом/).click();
  await expect(button(page, /^Вы: Альбом назовём «Крыши»/)).toBeInViewport({ ratio: 1 });

  await page.goto('/messenger/direct/conversation-tim');
  await attach(page, 'Фото', ['dot.png']);
  await attach(page, 'Файл', ['Договор.pdf']);
  await button(page, 'Отправить').click();
  // The file opens in a tab of its own. The wait for it starts before the click, so that a quick
  // tab is not missed.
  const tab = context.waitForEvent('page');
  await button(page, 'Открыть файл Договор.pdf').click();
  expect((await tab).url()).toContain('/files/signed/');
  const picture = button(page, 'Изображение').last();
  // A short press opens the picture and a long one its actions. Both are tried on the same
  // picture, as one must not set off the other.
  await picture.click();
  await button(page, 'Закрыть').click();
  await pressLong(page, picture);
  await button(page, 'Ответить').click();
  await expect(page.getByText('Ответ на своё сообщение')).toBeVisible();
});

test('a chat keeps what is typed while its record cannot be loaded', async ({ page, service }) => {
  const RECORD = 'GET /api/direct/conversations/conversation-tim';
  await holdStream(page);
  // The answer is late as well as missing, which leaves time to type before the error appears.
  // Loading again must then keep the field as it is.
  await service.fault(RECORD, { delay: 1500, status: 404 });
  await page.goto('/messenger/direct/conversation-tim');
  await field(page).fill('Не потеряйся');
  await button(page, 'Повторить').click();
  await expect(field(page)).toHaveValue('Не потеряйся');
  await expect(page.getByRole('heading', { name: 'Тим Гроза' })).toBeVisible();
});

test('a link that names no chat asks the server for none', async ({ page, service }) => {
  // Decoded, the last part reads "../profile" and would lead a request out of the conversations to
  // another address. The star in the check below stands for any method.
  await page.goto('/messenger/direct/..%2Fprofile');
  await expect(page.getByText('Чат\u00A0не\u00A0найден')).toBeVisible();
  expect(await service.requests('* /api/direct/conversations*')).toEqual([]);
});

test.describe('a thread of 1,000 messages', () => {
  test.use({ account: 'label@example.com' });

  // The draws are polled every 2.5 seconds until none has been added, so that the drawing of older
  // messages does not count as an effect of typing. Clearing the field is left out of the count,
  // too. The limit of three allows one draw more than the new message and its neighbour need.
  test('typing draws no message, a new one draws itself and its neighbour', async ({ page }) => {
    const countDraws = await watchDraws(page, ['isOwn', 'isFirstInRun', 'time']);
    await page.goto('/messenger/direct/conversation-thousand');
    await expect(button(page, /прочитано$/).first()).toBeVisible();
    // Messages beyond the window are drawn when there is time.
    await expect.poll(countDraws, { intervals: [2500] }).toBe(0);

    await field(page).pressSequentially('Привет');
    expect(await countDraws()).toBe(0);
    await field(page).fill('');
    await countDraws();
    await write(page, 'Слышите?');
    await expect(button(page, /: Слышите\?/)).toBeInViewport();
    expect(await countDraws()).toBeLessThanOrEqual(3);
  });

  test('a mouse wheel reads back after a message was sent; what is sent next is shown', async ({
    page,
    service,
  }) => {
    await page.goto('/messenger/direct/conversation-thousand');
    await write(page, 'Слышите?');
    const sent = button(page, /: Слышите\?/);
    await expect(sent).toBeInViewport();
    // The wheel acts on what lies under the pointer, so the pointer is put on the list first.
    await sent.hover();
    for (let turn = 0; turn < 10; turn++) {
      await page.mouse.wheel(0, -700);
      // The list draws older messages meanwhile.
      await page.waitForTimeout(150);
    }
    // Ten turns of 700 make 7,000 pixels. The sent message has to lie far below the screen by now;
    // if the list had jumped back to it, its position would be a small number.
    expect((await sent.boundingBox())?.y).toBeGreaterThan(5000);

    // While the message is on its way, the wheel moves a little sideways and down. Neither may be
    // taken for reading back, which would keep the list from showing the new message.
    await service.fault('POST /api/direct/conversations/*/messages', { delay: 1500 });
    await write(page, 'Ау!');
    await page.mouse.wheel(3, 0);
    await page.mouse.wheel(0, 100);
    await expect(button(page, /: Ау!/)).toBeInViewport();
  });
});
