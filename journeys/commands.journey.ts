/*
 * Plays commands on a release in the browser while the network or the server lets them down: an
 * answer lost after the server has acted, a request that gets no answer, a refusal with a message.
 * Each journey sets its trouble up before the click that sends the command, through page.route or
 * service.fault. What the page then shows is the proof.
 */
import type { Page, Route } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

/**
 * Without exact, 'Отправить' would match 'Отправить на модерацию' as well, because names match by
 * substring.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** The server acts, and nobody hears of it. */
const loseAnswer = async (route: Route) => {
  // Awaited before the abort, so the server has answered by the time the page sees its request
  // fail.
  await route.fetch();
  await route.abort();
};

test('a submission whose answer was lost is found out about', async ({ page }) => {
  await page.route('**/api/releases/release-polar-day/submit', loseAnswer);
  await page.goto('/releases/release-polar-day');
  await button(page, 'Отправить на модерацию').click();
  await button(page, 'Отправить').click();
  await expect(heading(page, 'Релиз отправлен на модерацию')).toBeVisible();
  await button(page, 'Закрыть').last().click();
  await expect(heading(page, 'Релиз ждёт проверки')).toBeVisible();
});

test('a command without an answer lets its dialog go, and can’t arrive later', async ({ page }) => {
  // The DELETE is neither answered nor aborted here, so it hangs until the page gives up; other
  // methods pass through.
  await page.route('**/api/releases/release-polar-day', (route) =>
    route.request().method() === 'DELETE' ? undefined : route.fallback(),
  );
  const departure = page.waitForRequest((request) => request.method() === 'DELETE');
  // Installed before goto, so that the page starts its timers on this clock and 31 seconds pass at
  // once below.
  await page.clock.install();
  await page.goto('/releases/release-polar-day');
  await button(page, 'Ещё действия').click();
  await button(page, 'Удалить').click();
  await button(page, 'Удалить').last().click();
  await expect(button(page, 'Удаление…')).toBeVisible();
  await page.clock.fastForward(31000);
  await expect(page.getByText('Сервер долго не отвечает.')).toBeVisible();
  // The page itself has cancelled the request, so no late answer can reach it.
  expect((await departure).failure()?.errorText).toBe('net::ERR_ABORTED');
  await button(page, 'Отмена').click();
  await expect(heading(page, 'Удалить релиз?')).toHaveCount(0);
});

test('what was typed outlives its dialog, and a refusal only the text that was refused', async ({
  page,
  service,
}) => {
  const openTakedown = async () => {
    await button(page, 'Ещё действия').click();
    await button(page, 'Снять с площадок').click();
  };
  const reason = page.getByLabel('Причина отзыва');
  // The fault is spent on the first request, which is why the second press below succeeds.
  await service.fault('POST /api/releases/release-night-drive/takedown-request', {
    status: 400,
    json: { message: 'Опишите подробнее' },
  });
  await page.goto('/releases/release-night-drive');
  await openTakedown();
  await reason.fill('Ошибка');
  await button(page, 'Отправить запрос').click();
  await expect(page.getByText('Опишите подробнее')).toBeVisible();
  await reason.fill('Ошибка в названии');
  await expect(page.getByText('Опишите подробнее')).toHaveCount(0);

  await page.touchscreen.tap(200, 20);
  await expect(reason).toHaveCount(0);
  await openTakedown();
  await expect(reason).toHaveValue('Ошибка в названии');
  await button(page, 'Отправить запрос').click();
  await expect(heading(page, 'Запрос на отзыв отправлен модератору')).toBeVisible();
});
