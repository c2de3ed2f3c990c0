/*
 * Checks which text getSubmitErrorMessage gives for each kind of failed submission. The table
 * pairs the expected text with an error, and refuse builds a service refusal from a status and a
 * message.
 */
import { ScanAccessListError } from '@/modules/verification/lib/scan-access-list';
import { getSubmitErrorMessage } from '@/modules/verification/lib/verification-api';
import { PersonalDataError } from '@/modules/verification/lib/verification-crypto';
import { ApiError, createNetworkFailure } from '@/shared/api/http-client';

const refuse = (status: number, message: string | string[]) =>
  new ApiError(status, { message }, 'Текст запроса');

const FAILED = 'Ошибка при подаче заявки на верификацию';
const RELOAD = 'Обновите страницу и попробуйте снова';

// The phrase is looked for only when the message is a string, so the same words in an array end in
// RELOAD. The status has to match as well: "already verified" under 400 gets the general text.
it.each([
  ['Укажите имя и фамилию', new PersonalDataError('Укажите имя и фамилию')],
  [FAILED, new ScanAccessListError('the list is broken')],
  [
    'У вас уже есть заявка на верификацию, которая рассматривается',
    refuse(409, 'the application is still being reviewed'),
  ],
  ['Ваш аккаунт уже верифицирован', refuse(409, 'already verified')],
  [RELOAD, refuse(409, ['already verified'])],
  [RELOAD, refuse(409, 'list of keys changed')],
  ['Ошибка при загрузке документа', refuse(503, 'storage is down')],
  [FAILED, refuse(400, 'already verified')],
  [FAILED, createNetworkFailure()],
])('answers a failed submission with "%s"', (message, error) => {
  expect(getSubmitErrorMessage(error)).toBe(message);
});
