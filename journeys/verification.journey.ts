/*
 * Follows an identity application from the form to what the service stores. `fillForm` opens the
 * page, attaches the scan and types everything, leaving the submission to each test. The tests
 * then compare the page's messages with the service's own count of requests, which shows whether a
 * press sent nothing, one application or repeated tries.
 */
import { createHash } from 'node:crypto';

import type { Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';

const EMAIL = 'newcomer@example.com';
const SUBMISSION = 'POST /verification-api/verification';
const LIST_REQUEST = 'GET /verification-api/scan-access-list';

/**
 * `latin1` writes each `\x` escape as a single byte, where UTF-8 would write two. The same buffer
 * is hashed later, so the stored scan must match it byte for byte.
 */
const SCAN = Buffer.from('\xff\xd8\xff\xe0 a passport', 'latin1');

test.use({ account: EMAIL });

const submitButton = (page: Page) => page.getByRole('button', { name: 'Подать заявку' });

async function fillForm(page: Page, birthDate: string): Promise<void> {
  await page.goto('/settings/verification');
  // The wait starts before the click, or the event could pass unnoticed.
  const picker = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Выберите файл' }).click();
  await (await picker).setFiles({ name: 'passport.jpg', mimeType: 'image/jpeg', buffer: SCAN });
  await page.getByLabel('Фамилия').fill('Рассвет');
  await page.getByLabel('Имя').fill('Соня');
  await page.getByLabel('Номер документа').fill('4500 123456');
  await expect(submitButton(page)).toBeDisabled();
  // Types digit by digit, so the field handles each key as it would a person's typing. The button
  // stays disabled until this last field.
  await page.getByLabel('Дата рождения').pressSequentially(birthDate);
}

test('an application reaches its readers, and nobody files it twice', async ({ page, service }) => {
  await fillForm(page, '31022000');
  // 31 February does not exist, so the form must refuse it before any request is sent.
  await submitButton(page).click();
  await expect(page.getByRole('alert')).toHaveText('Некорректная дата рождения');
  expect(await service.requests(SUBMISSION)).toEqual([]);

  // 2000 was a leap year, so this day exists; it is stored as 2000-02-29.
  await page.getByLabel('Дата рождения').fill('29.02.2000');
  // The delay keeps the first submission under way while the second tap lands.
  await service.fault(SUBMISSION, { delay: 1000 });
  await submitButton(page).dblclick();
  await expect(page.getByRole('button', { name: 'Отправка…' })).toBeVisible();
  await expect(page.getByText('Заявка на рассмотрении')).toBeVisible();
  await expect(page.getByRole('status')).toHaveText('Заявка подана успешно');
  expect(await service.requests(SUBMISSION)).toHaveLength(1);
  expect(await service.readVerification(EMAIL)).toMatchObject({
    personalData: { first_name: 'Соня', last_name: 'Рассвет', birth_date: '2000-02-29' },
    scan: { sha256: createHash('sha256').update(SCAN).digest('hex') },
  });
});

test('a rejected application is renewed for readers who change meanwhile', async ({
  page,
  service,
}) => {
  const rejection_reason = 'Скан обрезан';
  await service.reviewVerification(EMAIL, { status: 'rejected', rejection_reason });
  await fillForm(page, '12051990');
  await expect(page.getByText('Причина: Скан обрезан')).toBeVisible();

  await service.changeScanReaders(2);
  await submitButton(page).click();
  await expect(page.getByRole('alert')).toHaveText('Обновите страницу и попробуйте снова');
  // Two list requests by now and four after the next press: the second press asks twice more, and
  // this time succeeds.
  expect(await service.requests(LIST_REQUEST)).toHaveLength(2);

  await service.changeScanReaders(1);
  await submitButton(page).click();
  await expect(page.getByText('Заявка на рассмотрении')).toBeVisible();
  expect(await service.requests(LIST_REQUEST)).toHaveLength(4);
});
