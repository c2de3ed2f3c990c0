/*
 * Follows comments under a post through writing, answering, editing, deleting, liking and linking,
 * mostly with a request that is slow, refused or unheard. A journey arms service.fault just before
 * the action it should hit, then reads the outcome from the page. Where a repeated request would
 * do harm, the requests that the service has recorded are counted too. The journeys that check for
 * something not happening wait a while first, since such a check would otherwise pass too early.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { returnLater } from '@/journeys/support/return-later';
import { scroll } from '@/journeys/support/touch';

/**
 * One pattern for both uses: it arms the faults and picks the requests to count.
 */
const WRITE = 'POST /api/profile/posts/comments';

/**
 * A string matches any part of a name here, so 'Удалить' covers 'Удалить комментарий' too.
 * Patterns with ^ pin the start.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const field = (page: Page) => page.getByRole('textbox', { name: 'Комментарий' });

async function write(page: Page, text: string): Promise<void> {
  await field(page).fill(text);
  await button(page, 'Отправить').click();
}

test('the first comment of a post, an answer to it, changed and deleted', async ({
  page,
  service,
}) => {
  await page.goto('/posts/post-quiet');
  await expect(page.getByText('Здесь пока тихо')).toBeVisible();
  // The comment is stored, but its answer doesn't come back. One text on the page and one recorded
  // request show that the page found it without sending it again.
  await service.fault(WRITE, { isAnswerLost: true });
  await write(page, 'Слышно отлично');
  await expect(page.getByText('Слышно отлично')).toHaveCount(1);
  await expect(button(page, 'Комментарии: 1')).toBeVisible();
  await expect(field(page)).toHaveValue('');
  expect(await service.requests(WRITE)).toHaveLength(1);

  await button(page, 'Ответить').click();
  await expect(page.getByText('Ответ для Лея Норд')).toBeVisible();
  // Whether it has arrived can't be told before the next press.
  await service.fault(WRITE, { isAnswerLost: true });
  await service.fault('GET /api/profile/posts/*/comments', { status: 503 });
  await write(page, 'И правда');
  await expect(page.getByText(/^Нет связи с сервером/)).toBeVisible();
  await returnLater(page, 5);
  // Still the same comment.
  await field(page).fill('И правда ');
  await button(page, 'Отправить').click();
  await expect(field(page)).toHaveValue('');
  await expect(page.getByText('И правда')).toBeInViewport();
  // One request for the comment and one for the answer to it. The second press, with a space added
  // at the end, has sent nothing new.
  expect(await service.requests(WRITE)).toHaveLength(2);
  await expect(page.getByText('Ответ для Лея Норд')).toBeHidden();

  await button(page, 'Действия с комментарием').last().click();
  await button(page, 'Редактировать').click();
  await expect(field(page)).toHaveValue('И правда');
  // Saving fails and so does reading the comments again, so the page can't tell whether the change
  // was made. It has to say so and keep the text in the field; the next press then goes through.
  await service.fault('PUT /api/profile/posts/comments/*', { status: 500 });
  await service.fault('GET /api/profile/posts/*/comments', { status: 503 });
  await write(page, 'И правда отлично');
  await expect(page.getByRole('status')).toBeVisible();
  await expect(field(page)).toHaveValue('И правда отлично');
  await button(page, 'Отправить').click();
  await expect(page.getByText('· сейчас · изменено')).toBeVisible();
  await expect(page.getByText('Редактирование')).toBeHidden();

  await button(page, 'Действия с комментарием').first().click();
  await button(page, 'Удалить комментарий').click();
  await expect(page.getByText('Ответы на него тоже удалятся.')).toBeVisible();
  await service.fault('DELETE /api/profile/posts/comments/*', { isAnswerLost: true });
  await button(page, 'Удалить').click();
  // It is gone by now, and that is what was wanted.
  await expect(page.getByText('Здесь пока тихо')).toBeVisible();
  // The count falls to zero although a comment and an answer were there: the answer goes with its
  // comment.
  await expect(button(page, 'Комментарии: 0')).toBeVisible();
});

test('what is written while a comment is on its way stays', async ({ page, service }) => {
  await page.goto('/posts/post-quiet');
  // The second of delay leaves time to replace the text in the field while the first comment is
  // still on its way.
  await service.fault(WRITE, { delay: 1000 });
  await write(page, 'Раз-раз');
  await field(page).fill('Два-два');
  await expect(page.getByText('Раз-раз')).toBeVisible();
  // The arrival of 'Раз-раз' must not empty a field that holds something else by now.
  await expect(field(page)).toHaveValue('Два-два');
  await button(page, 'Отправить').click();
  await expect(field(page)).toHaveValue('');
  await expect(page.getByText('Два-два')).toBeVisible();

  await button(page, 'Действия с комментарием').first().click();
  await button(page, 'Редактировать').click();
  await service.fault('PUT /api/profile/posts/comments/*', { delay: 1000 });
  await write(page, 'Раз-раз-раз');
  // The same for a change: the saved text is 'Раз-раз-раз', the field has moved on, and so editing
  // stays open with the longer text.
  await field(page).fill('Раз-раз-раз, приём');
  await expect(page.getByText('· изменено')).toBeVisible();
  await expect(field(page)).toHaveValue('Раз-раз-раз, приём');
  await expect(page.getByText('Редактирование')).toBeVisible();
  // What is gone can't be changed any more.
  await button(page, 'Действия с комментарием').first().click();
  await button(page, 'Удалить комментарий').click();
  await button(page, 'Удалить').click();
  await expect(page.getByText('Редактирование')).toBeHidden();
});

test('a photo that is taken out on its way is no failure', async ({ page, service }) => {
  await page.goto('/posts/post-quiet');
  await service.fault('POST /api/comments/image', { delay: 3000 });
  // The wait starts before the click, or the event could pass unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Прикрепить фото').click();
  await (await chooser).setFiles('journeys/support/files/cover.jpg');
  await button(page, 'Убрать фото').click();
  await expect(button(page, 'Убрать фото')).toHaveCount(0);
  // A message about a failed upload might come a moment late. Counting without this pause would
  // pass before it could appear.
  await page.waitForTimeout(500);
  expect(await page.getByRole('status').count()).toBe(0);
});

test('a thread opens ten by ten and closes', async ({ page }) => {
  await page.goto('/posts/post-gallery');
  await button(page, '23 ответа').click();
  await scroll(page, 800);
  // Ten of the 23 answers are open, which leaves 13; the next ten leave 3.
  await button(page, 'Показать ещё 13 ответов').click();
  await scroll(page, 800);
  await expect(button(page, 'Показать ещё 3 ответа')).toBeVisible();
  await button(page, 'Скрыть').click();
  await expect(button(page, 'Показать ещё 3 ответа')).toHaveCount(0);
  await scroll(page, -5000);
  await expect(button(page, '23 ответа')).toBeVisible();
});

test('a link leads to a hidden answer of the third page; one to a comment that is gone leads nowhere', async ({
  page,
}) => {
  const answer = page.getByText('Сюда ведёт ссылка из уведомления.');
  await page.goto('/posts/post-gallery?commentId=comment-deep');
  await expect(answer).toBeInViewport();
  await page.goto('/posts/post-gallery?commentId=comment-gone');
  // The closed thread shows that the comments have loaded. Without this the count of zero below
  // would pass on a page that is still empty.
  await expect(button(page, '23 ответа')).toBeVisible();
  await expect(answer).toHaveCount(0);
});

test('whoever writes twice is not led back to the comment that a link had shown', async ({
  page,
  service,
}) => {
  await page.goto('/posts/post-gallery?commentId=comment-4');
  await expect(page.getByText('Записывали ночью на кухне')).toBeInViewport();
  await write(page, 'Раз-раз');
  await expect(page.getByText('Раз-раз')).toBeInViewport();
  // The second comment stays on its way for 4 seconds, and the check below falls within that time.
  await service.fault(WRITE, { delay: 4000 });
  await write(page, 'Два-два');
  await page.waitForTimeout(1500);
  // The short timeout keeps the check inside the delay: 1500 and 500 ms make 2000, well before
  // 4000. A longer one could pass thanks to a later scroll.
  await expect(page.getByText('Раз-раз')).toBeInViewport({ timeout: 500 });
});

test('an answer in a closed thread is shown there, once the comments have loaded again', async ({
  page,
  service,
}) => {
  await page.goto('/posts/post-gallery');
  await page.getByText('А чем вы сводите вокал, если студии нет?').click();
  await expect(page.getByText('Ответ для Ася Лис')).toBeVisible();
  // Slows the loading that follows the writing, so the answer has to be brought into view after
  // the list has come, not just after the press.
  await service.fault('GET /api/profile/posts/post-gallery/comments', { delay: 1000 });
  await write(page, 'В наушниках, под одеялом');
  await expect(page.getByText('В наушниках, под одеялом')).toBeInViewport();
  // 'Скрыть' belongs to an open thread, so the thread was opened for the new answer.
  await expect(button(page, 'Скрыть')).toBeVisible();
});

test('a like that is refused goes back alone', async ({ page, service }) => {
  await page.goto('/posts/post-own');
  // Found by the start of its name, because the number in it changes during the journey; nth
  // counts from zero, so this is the third.
  const like = button(page, /^Нравится/).nth(2);
  await expect(like).toHaveAccessibleName('Нравится: 7');
  // The 300 ms leave time to see 8 before the refusal brings back 7.
  await service.fault('POST /api/profile/posts/comments/*/like', { status: 500, delay: 300 });
  await like.click();
  await expect(like).toHaveAccessibleName('Нравится: 8');
  await expect(page.getByRole('status')).toHaveText(
    'Не получилось поставить лайк. Попробуйте ещё раз',
  );
  await expect(like).toHaveAccessibleName('Нравится: 7');
});
