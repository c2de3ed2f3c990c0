/*
 * Tests the upload of chat attachments with the network replaced by a fake. The fake records the
 * name and content of each file it is given, then answers with the shared `status` and `body`,
 * which a test changes beforehand. Both are reset before each test, along with the picked file.
 * After each test the upload folder has to be empty, so cleaning up is checked for successes and
 * failures alike.
 */
import { Directory, File, Paths } from 'expo-file-system';

import {
  isLargerThan,
  type LocalAttachment,
  uploadChatAttachment,
} from '@/modules/messenger/lib/chat-attachments';
import { ApiError, SessionOverError } from '@/shared/api/http-client';
import { clearSessionTokens, saveSessionTokens } from '@/shared/api/session-tokens';
import { isAnswerLost } from '@/shared/lib/lost-answer';

/**
 * Has to be the folder that the upload copies into, or the check after each test would prove
 * nothing.
 */
const uploads = new Directory(Paths.cache, 'ChatUpload');
const source = new File(Paths.cache, 'picked');

/**
 * The size of 3 matches the content 'abc' that is written before each test.
 */
const attachment: LocalAttachment = {
  id: 'attachment-1',
  uri: source.uri,
  name: 'report.pdf',
  mimeType: 'application/pdf',
  size: 3,
  isImage: false,
};

const sent = jest.fn<void, [name: string, text: string]>();
/**
 * What the fake answers with; a status of 0 makes it throw as if the connection broke.
 */
let status = 200;
let body = '';

// The content is read first because the copy does not last: the upload is expected to delete it
// during the progress report, and the check right after that fails if it still exists.
jest.spyOn(File.prototype, 'upload').mockImplementation(async function (this: File, _, options) {
  sent(this.name, this.textSync());
  options?.onProgress?.({ bytesSent: 3, totalBytes: 3 });
  // By itself, Android would send what is still there once more.
  expect(this.exists).toBe(false);
  if (status === 0) throw new Error('ECONNRESET');
  return { status, body, headers: {} };
});

/**
 * The upload uses this to recognise a message in the answer; `null` or an object without an `id`
 * does not pass.
 */
const isMessage = (answer: unknown): answer is { id: string } =>
  typeof answer === 'object' && answer !== null && 'id' in answer;

const upload = (changes: Partial<LocalAttachment> = {}) =>
  uploadChatAttachment({
    url: 'https://example.com/upload',
    attachment: { ...attachment, ...changes },
    isUploadedMessage: isMessage,
  });

/**
 * Resolves with the error, so that a test can look at it. An upload that unexpectedly succeeds
 * yields the message instead.
 */
const fail = (changes?: Partial<LocalAttachment>) => upload(changes).catch((error) => error);

// The file is written anew each time, since one test deletes it.
beforeEach(() => {
  sent.mockClear();
  source.writeSync('abc');
  [status, body] = [200, '{"success":true,"data":{"id":"7"}}'];
});

afterEach(() => {
  expect(uploads.list()).toEqual([]);
});

// Characters such as `:`, `"`, `/`, `?` and the backslash become `_`, while `%`, `#` and brackets
// stay. Long names are cut by UTF-8 bytes, keeping the extension: 'Ж' takes 2 bytes, so 125 of
// them and '.pdf' make 254, and '🎵' takes 4, so 62 and '.mp3' make 252. One more character would
// give 256 in both cases. Empty names and those of one or two dots become 'file'.
it.each([
  ['Счёт: "май"/июнь?.pdf', 'Счёт_ _май__июнь_.pdf'],
  ['100% #1.pdf', '100% #1.pdf'],
  ['Демо [master] {v2} ^.wav', 'Демо [master] {v2} ^.wav'],
  ['..\\..\\tokens', '.._.._tokens'],
  [`${'Ж'.repeat(200)}.pdf`, `${'Ж'.repeat(125)}.pdf`],
  [`${'🎵'.repeat(200)}.mp3`, `${'🎵'.repeat(62)}.mp3`],
  ['', 'file'],
  ['.', 'file'],
  ['..', 'file'],
])('sends a document named "%s" as "%s"', async (name, sentName) => {
  expect(await upload({ name })).toEqual({ id: '7' });
  expect(sent).toHaveBeenCalledWith(sentName, 'abc');
});

it('sends a new copy once the session was renewed', async () => {
  await saveSessionTokens({ accessToken: 'old', refreshToken: 'refresh' });
  // Renewing the session goes through `fetch`, and only then does the fake upload start to answer
  // 200. The first try gets 401 and the second succeeds, with a new copy, since the first is
  // already deleted.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    status = 200;
    return Response.json({ accessToken: 'new' });
  });
  status = 401;
  expect(await upload()).toEqual({ id: '7' });
  expect(sent).toHaveBeenCalledTimes(2);
});

it('sends nothing in the name of whoever signs in while it is copied', async () => {
  await saveSessionTokens({ accessToken: 'ann', refreshToken: 'ann' });
  // The real method is saved before the spy takes its place. The spy swaps the session for another
  // account's and then copies as usual, so the change falls between the start of the upload and
  // the sending.
  const { copy } = File.prototype;
  jest.spyOn(File.prototype, 'copy').mockImplementationOnce(async function (this: File, ...to) {
    await clearSessionTokens();
    await saveSessionTokens({ accessToken: 'ben', refreshToken: 'ben' });
    return copy.apply(this, to);
  });
  expect(await fail()).toBeInstanceOf(SessionOverError);
  expect(sent).not.toHaveBeenCalled();
});

// The message may also be the whole body, without `success` and `data` around it.
it('takes an answer without an envelope', async () => {
  body = '{"id":"8"}';
  expect(await upload()).toEqual({ id: '8' });
});

// 'Too large' and an HTML page both give way to the general text, whereas a list of messages is
// joined with '; '. A 200 with `success: false` is a failure as well, and a broken connection
// becomes an `ApiError` with status 0.
it.each([
  [413, '{"message":"Too large"}', 'Ошибка загрузки файла'],
  [413, '{"message":["Слишком большой","too large"]}', 'Слишком большой; too large'],
  [502, '<html></html>', 'Ошибка загрузки файла'],
  [200, '{"success":false,"message":"Файл не принят"}', 'Файл не принят'],
  [0, '', 'Нет связи с сервером. Проверьте интернет и попробуйте ещё раз'],
])('turns an answer %d %s into a failure', async (answerStatus, answerBody, message) => {
  [status, body] = [answerStatus, answerBody];
  const failure = await fail();
  expect(failure).toBeInstanceOf(ApiError);
  expect(failure).toMatchObject({ status, message });
});

// The server reported success, but `data` holds no message, so the outcome counts as unknown and
// not as a refusal.
it('takes an answer without the message for a lost one', async () => {
  body = '{"success":true,"data":null}';
  expect(isAnswerLost(await fail())).toBe(true);
});

// The failure comes from the file system before a request is made, so it is not an `ApiError`.
it('sends nothing when the file is gone', async () => {
  source.delete();
  expect(await fail()).not.toBeInstanceOf(ApiError);
  expect(sent).not.toHaveBeenCalled();
});

// The folder is named after the attachment's id, so a leftover file stands exactly where the new
// copy goes. Sending 'abc' and not 'old' shows that it was replaced.
it('replaces the copy that an interrupted run left behind', async () => {
  const folder = new Directory(uploads, attachment.id);
  folder.create({ intermediates: true });
  new File(folder, attachment.name).writeSync('old');

  await upload();
  expect(sent).toHaveBeenCalledWith('report.pdf', 'abc');
});

// The limit itself is still allowed: with a limit of 10, a size of 10 passes and 11 does not. A
// size of `null` passes too.
it('never takes an attachment of unknown size for too large', () => {
  expect([null, 10, 11].map((size) => isLargerThan({ ...attachment, size }, 10))).toEqual([
    false,
    false,
    true,
  ]);
});
