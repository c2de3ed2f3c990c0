import { ScanAccessListError } from '@/modules/verification/lib/scan-access-list';
import { getSubmitErrorMessage } from '@/modules/verification/lib/verification-api';
import { PersonalDataError } from '@/modules/verification/lib/verification-crypto';
import { ApiError, createNetworkFailure } from '@/shared/api/http-client';

const refuse = (status: number, message: string | string[]) =>
  new ApiError(status, { message }, 'Текст запроса');

const FAILED = 'Ошибка при подаче заявки на верификацию';
const RELOAD = 'Обновите страницу и попробуйте снова';

it.each([
  [new PersonalDataError('Укажите имя и фамилию'), 'Укажите имя и фамилию'],
  [new ScanAccessListError('the list is broken'), FAILED],
  [
    refuse(409, 'the application is still being reviewed'),
    'У вас уже есть заявка на верификацию, которая рассматривается',
  ],
  [refuse(409, 'already verified'), 'Ваш аккаунт уже верифицирован'],
  [refuse(409, ['already verified']), RELOAD],
  [refuse(409, 'list of keys changed'), RELOAD],
  [refuse(503, 'storage is down'), 'Ошибка при загрузке документа'],
  [refuse(400, 'already verified'), FAILED],
  [createNetworkFailure(), FAILED],
])('explains %s', (error, message) => {
  expect(getSubmitErrorMessage(error)).toBe(message);
});
