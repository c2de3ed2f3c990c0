/*
 * Tests how an upload picks its way, retries, queues and reads answers, with both transports and
 * the service calls mocked. Each test starts from mocks that succeed and changes only what it
 * needs, while fake timers pass over the waits. The uploading module keeps its queue and its
 * choice of way between tests, so a test must let its uploads end, and the order of the tests
 * matters.
 */
import { File, Paths } from 'expo-file-system';

import { uploadPreparedAudio } from '@/modules/release-editor/lib/audio-upload';
import {
  audioProcessingConfirmUpload,
  audioProcessingCreateUploadUrl,
} from '@/shared/api/generated/endpoints/audio-processing/audio-processing';
import { ApiError, createNetworkFailure } from '@/shared/api/http-client';
import { UnansweredUploadError } from '@/shared/api/send-file';
import { uploadWithSession } from '@/shared/api/session-upload';
import { uploadToStorage } from '@/shared/api/storage-upload';

jest.mock('@/shared/api/generated/endpoints/audio-processing/audio-processing', () => ({
  audioProcessingCreateUploadUrl: jest.fn(),
  audioProcessingConfirmUpload: jest.fn(),
  // A plain function, not a mock, so the reset before each test leaves its answer in place.
  getAudioProcessingUploadValidatedFilesToS3Url: () => '/through-api',
}));
jest.mock('@/shared/api/storage-upload', () => ({ uploadToStorage: jest.fn() }));
// Only the sending is replaced; the parsing of answers and the making of failures stay real, since
// the last test checks for ApiError.
jest.mock('@/shared/api/session-upload', () => ({
  ...jest.requireActual('@/shared/api/session-upload'),
  uploadWithSession: jest.fn(),
}));

const ticket = jest.mocked(audioProcessingCreateUploadUrl);
const confirm = jest.mocked(audioProcessingConfirmUpload);
const storage = jest.mocked(uploadToStorage);
const api = jest.mocked(uploadWithSession);

const audio = {
  file: new File(Paths.cache, 'song.wav'),
  fileName: 'song.wav',
  durationSeconds: 5,
  convertedFrom: null,
  lossyFormat: null,
};

/**
 * The default controller is never aborted, so no upload here ends by being stopped.
 */
const upload = (trackId = 't1', { signal } = new AbortController()) =>
  uploadPreparedAudio(audio, { trackId, signal, onProgress: jest.fn(), onUploaded: jest.fn() });

/** How the upload ends, with the waits between its tries passed over. */
async function settle(promise: Promise<unknown>): Promise<unknown> {
  // Both handlers are attached before the timers run, so a rejection on the way is never left
  // unhandled. A failure turns into its message, which lets tests compare it like a result.
  const ending = promise.then(
    (result) => result,
    (error: Error) => error.message,
  );
  await jest.runAllTimersAsync();
  return ending;
}

const RESULT = { processedFileId: 'p1', durationSeconds: 5, results: [] };

beforeEach(() => {
  jest.useFakeTimers();
  // The reset also drops implementations, so the successful answers have to be set again below.
  jest.resetAllMocks();
  ticket.mockResolvedValue({ success: true, data: { uploadUrl: 'https://storage', s3Key: 'k1' } });
  confirm.mockResolvedValue({
    success: true,
    data: { processedFileId: 'p1', duration: 5, results: [] },
  });
  storage.mockResolvedValue({ status: 200, body: '' });
  // The id differs from the p1 of the direct way, so a result shows which way the file took.
  const uploadedFiles = [{ processedFileId: 'p2', results: [] }];
  api.mockResolvedValue({ status: 200, body: JSON.stringify({ data: { uploadedFiles } }) });
});
afterEach(() => jest.useRealTimers());

it.each<[what: string, status: number, tries: number, ending: string]>([
  ['gives up on a refusal', 403, 1, 'Хранилище отклонило файл (403)'],
  ['tries three times while the storage is down', 503, 3, 'Хранилище отклонило файл (503)'],
])('%s', async (_, status, tries, ending) => {
  // Progress above zero marks the file as partly sent. Without it a 503 would count as a storage
  // out of reach, and the upload would turn to the service instead of trying three times.
  storage.mockImplementation(async (_file, { onProgress }) => {
    onProgress?.(0.5, 5);
    return { status, body: '' };
  });
  expect(await settle(upload())).toBe(ending);
  expect(storage).toHaveBeenCalledTimes(tries);
  expect(api).not.toHaveBeenCalled();
});

it('asks for a file that went out whole, instead of sending it again', async () => {
  // An unanswered storage upload is not taken as a failure: the confirmation that follows decides,
  // and here it knows the file.
  storage.mockRejectedValue(new UnansweredUploadError());
  expect(await settle(upload())).toEqual(RESULT);
  expect(storage).toHaveBeenCalledTimes(1);
});

it('fails when the service has no file to show for it', async () => {
  confirm.mockResolvedValue({ data: { results: [] } } as never);
  expect(await settle(upload())).toMatch('На сервере что-то пошло не так');
});

// The first row gives the duration as text, which is still read as 5; in both rows results that
// are no list of checks become an empty list.
it.each([
  { duration: '5', results: 'none' },
  { duration: 5, results: { 0: null } },
])('takes a file whose checks cannot be read as one without any: %j', async (answer) => {
  confirm.mockResolvedValue({ data: { processedFileId: 'p1', ...answer } } as never);
  expect(await settle(upload())).toEqual(RESULT);
});

it('ends although the word on the file never comes', async () => {
  // The promise never settles, so only the time limit on the confirmation, run out by the fake
  // clock, can end the upload.
  confirm.mockReturnValue(new Promise(() => {}));
  expect(await settle(upload())).toMatch('Нет связи с сервером');
});

it('sends three files at a time, and the next in line as soon as one has ended', async () => {
  // Holds one function per storage call, in the order of the calls; that upload stays pending
  // until its function is called.
  const endings: (() => void)[] = [];
  storage.mockImplementation(
    () => new Promise((resolve) => endings.push(() => resolve({ status: 200, body: '' }))),
  );
  const uploads = ['a', 'b', 'c', 'd'].map((trackId) => upload(trackId));
  await jest.runAllTimersAsync();
  expect(storage).toHaveBeenCalledTimes(3);

  // Ending b hands its place to d, which was already waiting. The newcomer e joins behind d, so
  // the last ticket asked for is d's.
  endings[1]?.();
  const late = upload('e');
  await jest.runAllTimersAsync();
  expect(ticket.mock.lastCall?.[0]).toMatchObject({ trackId: 'd' });

  // Timers run after each ending so that e can start and add the fifth function before the loop
  // gets to it. Ending b a second time does nothing, as its promise is already resolved.
  for (let next = 0; next < 5; next += 1) {
    endings[next]?.();
    await jest.runAllTimersAsync();
  }
  expect(await Promise.all([...uploads, late])).toEqual(Array(5).fill(RESULT));
});

// The last one: the way straight to the storage stays closed for the rest of the run.
it('goes through the service for good where the storage is out of reach', async () => {
  // A network failure before any progress closes the direct way, and the same try goes on through
  // the service.
  storage.mockRejectedValue(createNetworkFailure());
  expect(await settle(upload())).toMatchObject({ processedFileId: 'p2' });
  expect(api.mock.lastCall?.[1].parameters).toEqual({
    trackIds: '["t1"]',
    convertedFrom: '[null]',
  });

  // From here on a ticket would mean a return to the direct way. Neither refusal below is retried,
  // so these uploads end without the timers being run.
  ticket.mockClear();
  api.mockResolvedValue({ status: 422, body: '{"code":"PREMODERATION_FAILED"}' });
  await expect(upload()).rejects.toBeInstanceOf(ApiError);
  // Unlike the direct way, this one refuses a file whose checks cannot be read, even with status
  // 200.
  const uploadedFiles = [{ processedFileId: 'p2', results: [null] }];
  api.mockResolvedValue({ status: 200, body: JSON.stringify({ data: { uploadedFiles } }) });
  await expect(upload()).rejects.toBeInstanceOf(ApiError);
  expect(ticket).not.toHaveBeenCalled();

  // The service may still be looking at it.
  api.mockClear().mockRejectedValue(new UnansweredUploadError());
  expect(await settle(upload())).toBe('Сервис временно недоступен. Попробуйте через минуту');
  expect(api).toHaveBeenCalledTimes(1);
});
