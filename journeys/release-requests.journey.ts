/*
 * Drives the release settings page in a browser to check how requests to show a release in the
 * user's profile are answered. The tests press buttons by their visible names, then compare
 * headings and messages with the requests the service has recorded. A fault is set before the
 * press or page load whose request it must meet. Where a test reloads, it is to see what the
 * server kept rather than what the screen assumed.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

const LIST = 'GET /api/me/release-requests';
const ANY_ACCEPT = 'POST /api/me/release-requests/*/accept';
const ANY_DECLINE = 'POST /api/me/release-requests/*/decline';

/**
 * Names match exactly, so "запросы" does not match "запросы · 3"; the bare heading therefore means
 * that no request is left.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const toast = (page: Page, text: string) => page.getByRole('status').filter({ hasText: text });
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).first().click();
/**
 * Counts once, without the retrying of an expect on a locator, so the screen must have settled
 * before the call.
 */
const countButtons = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).count();

test('requests are declined, shown and always shown, and their publisher asked again', async ({
  page,
  service,
}) => {
  await page.goto('/settings/releases');
  await expect(heading(page, 'запросы · 4')).toBeVisible();
  await expect(page.getByText('3 релиза ждут ответа')).toBeVisible();

  await press(page, 'Отклонить');
  await expect(heading(page, 'запросы · 3')).toBeVisible();
  await expect(page.getByText('Тим Гроза · отклонён')).toBeVisible();
  // Answers all that is left from this publisher: of the 3 requests, 2 go here and the single
  // "Показать" below empties the list.
  await press(page, 'Всегда показывать от этого артиста');
  await expect(
    page.getByText('Релизы уже в профиле. Следующие релизы Тим Гроза появятся сразу'),
  ).toBeVisible();
  await expect(page.getByText('@tim-groza')).toBeVisible();

  await press(page, 'Показать');
  await expect(page.getByText('Релиз уже в профиле. О следующих спросим')).toBeVisible();
  await expect(heading(page, 'запросы')).toBeVisible();

  await press(page, 'Отменить');
  await expect(page.getByText('Релизы уже в профиле. О следующих спросим')).toBeVisible();
  await expect(page.getByText('@tim-groza')).toBeHidden();
  // The array must match in length too, so exactly one DELETE may have been sent.
  await expect
    .poll(() => service.requests('DELETE /api/me/trusted-publishers/tim'))
    .toMatchObject([{ status: 204 }]);

  // What was declined before its publisher was trusted has stayed declined.
  await page.reload();
  await expect(page.getByText('Новых запросов нет')).toBeVisible();
  await expect(page.getByText('Тим Гроза · отклонён')).toHaveCount(1);
  await expect(page.getByText('Тим Гроза · в профиле')).toHaveCount(2);
});

test('a refused answer puts the request back, whatever was pressed meanwhile', async ({
  page,
  service,
}) => {
  await page.goto('/settings/releases');
  await expect(heading(page, 'запросы · 4')).toBeVisible();

  // The accept is refused after about one second and the decline after two, so the first refusal
  // arrives while the second answer is still open.
  await service.fault(ANY_ACCEPT, { delay: 1000, status: 500 });
  await service.fault(ANY_DECLINE, { delay: 2000, status: 500 });
  await press(page, 'Показать');
  await expect(heading(page, 'запросы · 3')).toBeVisible();
  await press(page, 'Убрать');
  await expect(toast(page, 'Не получилось сохранить ответ. Попробуйте ещё раз')).toBeVisible();
  await expect(heading(page, 'запросы · 4')).toBeVisible();
  await expect(page.getByText('3 релиза ждут ответа')).toBeVisible();

  await service.fault(ANY_ACCEPT, { status: 500 });
  await press(page, 'Всегда показывать от этого артиста');
  await expect(toast(page, 'Не получилось сохранить. Попробуйте ещё раз')).toBeVisible();
  await expect(heading(page, 'запросы · 4')).toBeVisible();
  // No trust was saved, so there must be nothing to undo.
  expect(await countButtons(page, 'Отменить')).toBe(0);
});

test('of two quick presses the later one holds', async ({ page, service }) => {
  await service.fault(ANY_DECLINE, { delay: 1000 });
  await page.goto('/settings/releases');
  // The first click declines and the second accepts. The delayed decline is still under way by
  // then, so an accept that overtook it could be overwritten.
  await page.getByRole('button', { name: 'Убрать', exact: true }).first().dblclick();
  for (const answer of [ANY_DECLINE, ANY_ACCEPT]) {
    await expect.poll(() => service.requests(answer)).toMatchObject([{ status: 204 }]);
  }
  await page.reload();
  await expect(page.getByText('Соня Рассвет · в профиле')).toBeVisible();
});

test('requests that could not be loaded are loaded again', async ({ page, service }) => {
  await service.fault(LIST, { status: 403 });
  await page.goto('/settings/releases');
  await press(page, 'Повторить');
  await expect(heading(page, 'запросы · 4')).toBeVisible();
});

test('trusted publishers that could not be loaded keep their place while they load again', async ({
  page,
  service,
}) => {
  const TRUSTED = 'GET /api/me/trusted-publishers';
  await service.fault(TRUSTED, { status: 403 });
  await page.goto('/settings/releases');
  // Holds the second load open long enough for the progress bar and the heading to be seen
  // together.
  await service.fault(TRUSTED, { delay: 1500 });
  await press(page, 'Повторить');
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(heading(page, 'всегда показывать')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Спрашивать снова' })).toHaveCount(2);
});
