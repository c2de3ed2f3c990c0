/*
 * Reads, likes, reposts, changes, deletes and comments on posts, moving between the list of cards
 * and the screens that open over it. Most of the risk lies in answers that are late, refused or
 * lost and in changes made by another device, so tests prepare these with service.fault and
 * sendElsewhere just before the press concerned. Afterwards they compare what the reader sees with
 * the requests the service received. The list can stay in the document under an opened screen,
 * which is why many locators take the last match.
 */
import type { Locator, Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { sendElsewhere } from '@/journeys/support/other-device';
import { openWithPushes, presentedPushes } from '@/journeys/support/pushes';
import { drag, scroll, scrollTo } from '@/journeys/support/touch';

const COVER = 'journeys/support/files/cover.jpg';
/** Of a post with a line too many for its card. */
const LAST_LINE = 'А потом начать всё сначала';
/**
 * The star stands for the post's id, so one pattern covers whichever post a test presses on.
 */
const LIKE = 'POST /api/profile/posts/*/like';
const REPOST = 'POST /api/profile/posts/*/repost';

/**
 * Names match in part here, unlike in the exact helpers of headings: "Репостнуть" also finds
 * "Репостнуть: 7". Callers therefore use last or anchored patterns, or pass a card to search
 * within it alone.
 */
const button = (page: Page | Locator, name: string | RegExp) => page.getByRole('button', { name });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const toast = (page: Page, text: string) => page.getByRole('status').filter({ hasText: text });

async function openCommunity(page: Page) {
  await page.goto('/home');
  await page.getByRole('tab', { name: 'Коммьюнити' }).click();
}

/** The card of the post with that text in the list in front. */
async function findCard(page: Page, text: string): Promise<Locator> {
  // The article holds only the text, while the buttons stand beside it, so the parent is returned
  // as the card. Being a locator, it is looked up anew at each use and still works after the list
  // has dropped the card and drawn it again.
  const body = page.getByRole('article').filter({ hasText: text });
  await scrollTo(body, { ratio: 0.6 });
  return body.locator('..');
}

test('a post opens whole; its heart counts here and in the list, and alone goes back when refused', async ({
  page,
  service,
}) => {
  // The clock must be installed before the page opens, or the page's timers would run on the real
  // one and the jump of six minutes below would not move them. Until that jump it ticks at the
  // normal pace.
  await page.clock.install();
  await openCommunity(page);
  const card = await findCard(page, LAST_LINE);
  await expect(button(card, 'ещё')).toBeVisible();
  await card.getByText('Семь утра').click();
  await expect(heading(page, 'Публикация')).toBeVisible();
  // The list underneath holds the same line, cut off in its card, so the last match is the one on
  // the opened screen.
  await expect(page.getByText(LAST_LINE).last()).toBeInViewport();

  // The delay keeps the first like on its way while the button already shows 19, which gives the
  // second press something to collide with.
  await service.fault(LIKE, { delay: 1500 });
  await button(page, 'Нравится: 18').click();
  // Pressed again on its way, it is neither sent nor queued.
  await button(page, 'Нравится: 19').click();
  // Outlasts the delay of the first like. A press that had merely been queued would be sent by now
  // and make the count 2.
  await page.waitForTimeout(1500);
  expect(await service.requests(LIKE)).toHaveLength(1);
  await button(page, 'Назад').click();
  await expect(button(card, 'Нравится: 19')).toBeVisible();

  // The heart is taken back this time, from 19 to 18, and the refusal has to bring it to 19 again.
  await service.fault(LIKE, { status: 500 });
  await button(card, 'Нравится: 19').click();
  await expect(toast(page, 'Не получилось поставить лайк. Попробуйте ещё раз')).toBeVisible();
  await expect(button(card, 'Нравится: 19')).toBeVisible();

  // Whoever reads on for minutes finds it as it was left.
  await expect(async () => {
    await scroll(page, 500);
    // The short timeout makes the loop scroll on at once; with the usual one each pass would wait
    // 10 seconds for a card that hasn't left yet.
    await expect(card).toHaveCount(0, { timeout: 100 });
  }).toPass();
  await page.clock.fastForward('06:00');
  await expect(async () => {
    await scroll(page, -300);
    await expect(card).toBeInViewport({ timeout: 100 });
  }).toPass();
  // The number is still 19 after the long absence, and pressing makes it 18, so the list remembers
  // that the like is the reader's own.
  await button(card, 'Нравится: 19').click();
  await expect(button(card, 'Нравится: 18')).toBeVisible();
});

test('a repost with a comment and a release comes to the own feed, and is taken back', async ({
  page,
  service,
}) => {
  await page.goto('/posts/repost-of-member');
  await button(page, 'Репостнуть: 7').click();
  await expect(heading(page, 'Репост в вашу ленту')).toBeVisible();
  // The spaces around the word are there to be cut off: the request below has to carry it without
  // them.
  await page.getByRole('textbox', { name: /^Добавить комментарий/ }).fill(' Слушайте ');
  await button(page, 'Релиз').click();
  await button(page, /^Фонари, /).click();
  await expect(page.getByText('или заменить на другое?')).toBeVisible();
  // The post's own button also begins with this word; the last match is the one in the sheet.
  await button(page, 'Репостнуть').last().click();
  await expect(toast(page, 'Репост в вашей ленте')).toBeVisible();
  await expect(heading(page, 'Репост в вашу ленту')).toBeHidden();

  const [request] = await service.requests(REPOST);
  expect(request).toMatchObject({
    // What the shown repost repeats, not itself.
    path: '/api/profile/posts/post-own/repost',
    body: { type: 'profile', comment: 'Слушайте', attachedReleaseId: expect.any(String) },
  });
  // The 7 reposts from before plus the reader's own make 8, and taking it back returns the number
  // to 7.
  await button(page, 'Убрать репост: 8').click();
  await expect(toast(page, 'Репост убран')).toBeVisible();
  await expect(button(page, 'Репостнуть: 7')).toBeVisible();

  await button(page, 'Репостнуть: 7').click();
  await button(page, 'Репостнуть').last().click();
  await expect(heading(page, 'Репост в вашу ленту')).toBeHidden();
  await openCommunity(page);
  await page.getByRole('tab', { name: 'Новые' }).click();
  // A repost made a moment ago is dated "сейчас", which tells it from older posts in the list.
  const own = page.getByRole('article').filter({ hasText: 'сейчас' });
  await own.getByText('Репост', { exact: true }).click();
  await expect(heading(page, 'Публикация')).toBeVisible();
  // The repost goes from under its reader.
  await button(page, 'Убрать репост: 8').last().click();
  await expect(page.getByText('Пост не найден')).toBeVisible();
});

/**
 * Opens the sheet on a post without reposts, which is why its tests end with a count of exactly 1.
 * The returned locators are looked up when used, so it doesn't matter that the sheet may still be
 * opening.
 */
async function openRepost(page: Page) {
  await page.goto('/posts/post-quiet');
  await button(page, /^Репостнуть/).click();
  return {
    comment: page.getByRole('textbox', { name: /^Добавить комментарий/ }),
    publish: button(page, 'Репостнуть').last(),
  };
}

test('a repost is made once, whatever happens to its photo and its answer', async ({
  page,
  service,
}) => {
  const { comment, publish } = await openRepost(page);
  await comment.fill('С картинкой');
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Фото', exact: true }).click();
  await (await chooser).setFiles(COVER);
  await expect(page.getByText('cover.jpg')).toBeVisible();
  // Choosing a photo sends nothing yet; the upload waits for the press that publishes.
  expect(await service.requests('POST /api/upload')).toHaveLength(0);

  await service.fault('POST /api/upload', { status: 500 });
  await publish.click();
  await expect(toast(page, 'Не удалось загрузить фото')).toBeVisible();
  await expect(page.getByText('cover.jpg')).toBeVisible();

  // Somebody had reposted it with the same account: the press has taken that back.
  await service.fault(REPOST, {
    status: 200,
    json: { success: true, data: { reposted: false, repostsCount: 0 } },
  });
  await publish.click();
  await expect(toast(page, 'Репост убран')).toBeVisible();
  // Taking a repost back is not what the writer pressed for, so the sheet stays open and keeps the
  // comment for another try.
  await expect(comment).toHaveValue('С картинкой');

  await service.fault(REPOST, { isAnswerLost: true });
  await publish.click();
  await expect(toast(page, 'Репост в вашей ленте')).toBeVisible();
  await expect(comment).toBeHidden();
  await expect(button(page, 'Убрать репост: 1')).toBeVisible();
  // One request had the prepared answer and one lost its answer. The press whose upload failed
  // never got as far as the repost, and the lost answer led to no third request.
  expect(await service.requests(REPOST)).toHaveLength(2);
});

test('a better comment takes the place of a repost that was made unheard', async ({
  page,
  context,
  service,
}) => {
  const { comment, publish } = await openRepost(page);
  await comment.fill('Слушайте');
  await service.fault(REPOST, { delay: 500, isAnswerLost: true });
  await publish.click();
  // The request is listed as soon as it arrives and gets a status only once it is answered, which
  // lets the test act between these two moments.
  const findRequest = async () => (await service.requests(REPOST))[0];
  await expect.poll(findRequest).toBeDefined();
  // Has to come after the request has arrived, or there would be no repost, and before its answer,
  // so that the app cannot look up what became of it.
  await context.setOffline(true);
  await expect.poll(findRequest).toHaveProperty('status');
  await expect(toast(page, 'Нет связи с сервером')).toBeVisible();
  await context.setOffline(false);
  await comment.fill('Слушайте до конца');
  await publish.click();
  await expect(toast(page, 'Репост в вашей ленте')).toBeVisible();
  await expect(comment).toBeHidden();
  // A count of 1 shows that the new comment replaced the unheard repost and did not add a second
  // one.
  await expect(button(page, 'Убрать репост: 1')).toBeVisible();
  await openCommunity(page);
  await page.getByRole('tab', { name: 'Новые' }).click();
  await expect(page.getByRole('article').getByText('Слушайте до конца')).toBeVisible();
});

test('a press does what it says, whatever another device has made of the repost', async ({
  page,
  service,
}) => {
  // The same request makes a repost and takes it back, so what a call does depends on how many
  // came before: the first below makes one, the second removes the one made by the page.
  const toggleElsewhere = () =>
    sendElsewhere(page, 'POST', '/profile/posts/post-quiet/repost', { type: 'profile' });
  await page.goto('/posts/post-quiet');
  await button(page, /^Репостнуть/).click();
  await toggleElsewhere();
  await page.getByRole('textbox', { name: /^Добавить комментарий/ }).fill('Слушайте');
  // The old one has to go before the new one can be made.
  await service.fault(REPOST, { delay: 10 });
  // Faults are used in the order they are laid down. The first request, which removes the old
  // repost, only gets a short delay; the second, for the new one, is refused, and the message has
  // to tell both halves.
  await service.fault(REPOST, { status: 429, json: { message: 'Слишком часто' } });
  const publish = button(page, 'Репостнуть').last();
  await publish.click();
  await expect(toast(page, 'Прежний репост убран, нового нет. Слишком часто')).toBeVisible();
  await publish.click();
  await expect(toast(page, 'Репост в вашей ленте')).toBeVisible();

  await toggleElsewhere();
  // The repost is already gone, so a bare toggle would make it again. The button promised to
  // remove it, and the count has to end at 0.
  await button(page, 'Убрать репост: 1').click();
  await expect(toast(page, 'Репост убран')).toBeVisible();
  await expect(button(page, 'Репостнуть: 0')).toBeVisible();
});

test('an own post is changed without losing its formats, and deleted', async ({
  page,
  service,
}) => {
  await openCommunity(page);
  const card = await findCard(page, 'Новый альбом готов.');
  await card.getByText('Новый альбом готов.').click();
  await expect(heading(page, 'Публикация')).toBeVisible();
  await button(page, 'Действия с постом').click();
  await button(page, 'Редактировать').click();
  const text = page.getByRole('textbox', { name: 'Введите текст поста...' });
  // Words typed at the very start take on the bold of the first sentence, and those at the very
  // end stay inside the quotation, as the expected content shows.
  await text.press('Control+Home');
  await text.pressSequentially('Ура! ');
  await text.press('Control+End');
  await text.pressSequentially(', Пётр');
  await button(page, 'Отмена').click();
  await expect(page.getByText('Выйти без сохранения?')).toBeVisible();
  await button(page, 'Остаться').click();
  // The change is made but its answer is lost; the editor has to find that out and close as if it
  // had heard.
  await service.fault('PUT /api/profile/posts/post-own', { isAnswerLost: true });
  await button(page, 'Сохранить').click();
  await expect(text).toBeHidden();
  await expect(page.getByText('— мой сосед, Пётр').last()).toBeVisible();
  await expect(page.getByRole('link', { name: /^Лея Норд, .* · изменено$/ })).toBeVisible();
  await expect(page.getByRole('link', { name: 'на сайте' }).last()).toBeVisible();
  const [request] = await service.requests('PUT /api/profile/posts/post-own');
  // Compared as a whole, so a lost link, line break or quotation fails the test even if the words
  // are right.
  expect(request?.body).toEqual({
    content:
      '<b>Ура! Новый альбом готов.</b> Подробности — <a href="https://example.com/album">на сайте</a>.' +
      '<div><br></div><blockquote>Лучшее, что я слышал этой зимой<br>— мой сосед, Пётр</blockquote>',
  });

  await button(page, 'Действия с постом').click();
  await button(page, 'Удалить').click();
  const question = page.getByRole('dialog', { name: 'Удалить пост?' });
  await service.fault('DELETE /api/profile/posts/post-own', { status: 500, times: 2 });
  await button(question, 'Удалить').click();
  await expect(question.getByText('Не удалось удалить пост')).toBeVisible();
  // The list's refresh takes 5 seconds while the card has to be gone within 2, so the card must be
  // removed without waiting for the new list.
  await service.fault('GET /api/profile/feed', { delay: 5000 });
  // What another device has deleted meanwhile is gone, as was wanted.
  await sendElsewhere(page, 'DELETE', '/profile/posts/post-own');
  await button(question, 'Удалить').click();
  await expect(heading(page, 'Обзор')).toBeVisible();
  await expect(card).toHaveCount(0, { timeout: 2000 });
});

test('a film pauses when another screen opens, and stays paused; a picture opens full screen', async ({
  page,
}) => {
  await openCommunity(page);
  const card = await findCard(page, 'Репетиция без купюр');
  const film = page.locator('video');
  // Reads the element's own state and not the look of its button, so it holds whatever the
  // controls show.
  const isPaused = () => film.evaluate((video: HTMLVideoElement) => video.paused);
  await button(card, 'Видео поста').click();
  await expect.poll(isPaused).toBe(false);
  // The film's own controls don't open the post.
  await film.click();
  await expect(heading(page, 'Обзор')).toBeVisible();
  // The click on the film may have paused it. Playing it again makes sure that the pause below
  // comes from opening the post.
  await film.evaluate((video: HTMLVideoElement) => video.play());

  await card.getByText('Репетиция без купюр').click();
  await expect(heading(page, 'Публикация')).toBeVisible();
  await expect.poll(isPaused).toBe(true);
  await button(page, 'Назад').click();
  await expect(heading(page, 'Обзор')).toBeVisible();
  // The film is paused already on return, so a check at once would pass too early. Half a second
  // gives an unwanted restart time to show.
  await page.waitForTimeout(500);
  expect(await isPaused()).toBe(true);

  await page.goto('/posts/post-gallery');
  await button(page, 'Картинка 1 из 4').click();
  await expect(page.getByRole('img', { name: 'Изображение поста' })).toBeVisible();
  await button(page, 'Закрыть').click();
  await expect(heading(page, 'Публикация')).toBeVisible();
});

test('on a card the text unfolds, a release plays and comments open over the list', async ({
  page,
  service,
}) => {
  await openCommunity(page);
  const release = await findCard(page, 'Вышел мой первый сингл!');
  await button(release, /^Слушать: /).click();
  await button(release, /^Пауза: /).click();
  await expect(button(release, /^Слушать: /)).toBeVisible();

  const long = await findCard(page, LAST_LINE);
  const text = long.getByText('Семь утра');
  const { x, y } = (await text.boundingBox())!;
  // Pulling down by 150 from a point on the text has to move the list, by more than 100 to leave
  // some slack, and must not open the post.
  await drag(page, { x: x + 40, y: y + 20 }, { y: 150 });
  await expect.poll(async () => (await text.boundingBox())!.y).toBeGreaterThan(y + 100);
  await button(long, 'ещё').press('Enter');
  await expect(button(long, 'ещё')).toHaveCount(0);
  // Still the list: neither the drag nor unfolding the text has opened the post.
  await expect(heading(page, 'Обзор')).toBeVisible();

  await button(long, 'Комментарии: 0').click();
  await expect(heading(page, 'Комментарии')).toBeVisible();
  await expect(page.getByText('Здесь пока тихо')).toBeVisible();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Прикрепить фото').click();
  await (await chooser).setFiles(COVER);
  await button(page, 'Отправить').click();
  await expect(button(page, 'Фото в комментарии')).toBeVisible();
  const [request] = await service.requests('POST /api/profile/posts/comments');
  // A photo is enough for a comment: the text goes out empty, and the key of the uploaded picture
  // stands for it.
  expect(request?.body).toEqual({
    postId: 'post-eight-lines',
    content: '',
    mediaKey: expect.any(String),
  });
  await button(page, 'Закрыть').last().click();
  await expect(button(long, 'Комментарии: 1')).toBeVisible();
});

test('a refused comment comes back to its field, also when its sheet was closed meanwhile', async ({
  page,
  service,
}) => {
  await openCommunity(page);
  const card = await findCard(page, LAST_LINE);
  const field = page.getByRole('textbox', { name: 'Комментарий' });
  // Waits until the field is gone, so that the next check cannot read the value of the sheet being
  // closed.
  const close = async () => {
    await button(page, 'Закрыть').last().click();
    await expect(field).toHaveCount(0);
  };
  await button(card, 'Комментарии: 0').click();
  await field.fill('Полчаса писал');
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Прикрепить фото').click();
  await (await chooser).setFiles(COVER);
  const photo = button(page, 'Убрать фото');
  await expect(photo).toBeVisible();
  // The delay leaves time to close the sheet before the refusal arrives, so the text has to find
  // its way back into a field that isn't on screen.
  await service.fault('POST /api/profile/posts/comments', { delay: 1500, status: 409 });
  await button(page, 'Отправить').click();
  await close();
  await button(card, 'Комментарии: 0').click();
  await expect(field).toHaveValue('Полчаса писал');
  await expect(photo).toBeVisible();
  await button(page, 'Отправить').click();
  await expect(field).toHaveValue('');
  await expect(photo).toBeHidden();
  const [refused, written] = await service.requests('POST /api/profile/posts/comments');
  // Equal bodies mean the same words and the same key of the photo, so nothing was lost between
  // the refusal and the second try.
  expect(written?.body).toEqual(refused?.body);
  await close();
  await button(card, 'Комментарии: 1').click();
  await expect(page.getByText('Полчаса писал')).toBeVisible();
  // Once the comment has been accepted, the kept draft must not come back with the reopened sheet.
  await expect(field).toHaveValue('');
});

test('a comment that is being written over the list outlives a message that is read meanwhile', async ({
  page,
  service,
}) => {
  await openWithPushes(page, '/home');
  await page.getByRole('tab', { name: 'Коммьюнити' }).click();
  const card = await findCard(page, LAST_LINE);
  await button(card, 'Комментарии: 0').click();
  const comment = page.getByRole('textbox', { name: 'Комментарий' });
  await comment.fill('Полчаса писал');
  await service.notify('artist@example.com', {
    type: 'forum_reply',
    message: 'Новый ответ в форуме «Сведение и мастеринг»',
    data: { forumId: 'forum-mixing', messageId: 'forum-message-2' },
  });
  // Opening the message leads away from the list and its sheet. Going back has to bring both
  // again, with the unfinished text.
  await presentedPushes(page).click();
  await expect(comment).toHaveCount(0);
  await button(page, 'Назад').click();
  await expect(comment).toHaveValue('Полчаса писал');
});

test('a link to a post that is gone says so', async ({ page }) => {
  await page.goto('/posts/nowhere');
  await expect(page.getByText('Пост не найден')).toBeVisible();
  // The link doesn't tell that the post is an editorial one.
  await page.goto('/posts/ecosystem-payouts');
  await expect(page.getByText('Выплаты за квартал уже на балансе')).toBeVisible();
});

test.describe('somebody kept out of the community', () => {
  test.use({ account: 'blocked@example.com' });

  test('reads, but neither writes nor likes', async ({ page }) => {
    await page.goto('/posts/post-gallery');
    // The dot stands for whatever space parts the number from the word. Finding this button also
    // proves that the post is loaded; the counts of 0 below would pass on an empty page.
    await expect(button(page, /^23.ответа$/)).toBeVisible();
    await expect(button(page, 'Нравится: 58').first()).toBeDisabled();
    await expect(button(page, /^Репостнуть/)).toHaveCount(0);
    await expect(button(page, 'Ответить')).toHaveCount(0);
    await expect(page.getByRole('textbox', { name: 'Комментарий' })).toHaveCount(0);
  });
});
