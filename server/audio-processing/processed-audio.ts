/*
 * Turns an uploaded file into audio that a track can refer to. `processAudio` finds the file by
 * its storage key, refuses it with 409 when it is absent or 422 when it is not WAV, and otherwise
 * keeps its path and length under a fresh id in a map tied to the state. `findAudio` reads the
 * same map, so it knows an id only after `processAudio` has stored it there.
 */
import { randomUUID } from 'node:crypto';

import { Refusal } from '@/server/core/refusal';
import { createSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import { getFilePath, getFiles } from '@/server/files/file-store';
import type { AudioSourceFormat } from '@/shared/api/generated/endpoints/audio-processing/audio-processing';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';

/** The only sound that is taken: 44,100 Hz, 16 bit, stereo. So the size tells the length. */
const BYTES_PER_SECOND = 44100 * 2 * 2;

type ProcessedAudio = { path: string; seconds: number };

const getProcessed = createSlice(() => new Map<string, ProcessedAudio>());

export const findAudio = (state: State, id: string): ProcessedAudio | undefined =>
  getProcessed(state).get(id);

function isWave(bytes: ArrayBuffer): boolean {
  // Latin-1 gives one character for each byte, so the four size bytes between the two marks can
  // hold any value without upsetting the check. An empty file gives an empty string and fails.
  const head = Buffer.from(bytes.slice(0, 12)).toString('latin1');
  return head.startsWith('RIFF') && head.endsWith('WAVE');
}

type GivenAudio = {
  trackId: string;
  /** The storage key of the uploaded file. */
  key: string;
  convertedFrom?: AudioSourceFormat | null;
};

/** Checks an uploaded file, and makes it one that a track can have. */
export function processAudio(state: State, { trackId, key, convertedFrom }: GivenAudio) {
  const file = getFiles(state).find(key);
  if (!file) throw new Refusal(409, 'Файл не дошёл до хранилища. Загрузите его ещё раз');

  const about = { subject_type: 'track', subject_id: trackId };
  if (!isWave(file.bytes)) {
    const message = 'В файле нет звука в формате WAV';
    const check: PremoderationCheck = {
      check_code: 'audio.format',
      severity: 'error',
      message,
      ...about,
    };
    const details = { results: [check] };
    throw new Refusal(422, message, { code: 'PREMODERATION_FAILED', details });
  }

  const processedFileId = randomUUID();
  // At 176,400 bytes a second, a file of 1,764,000 bytes lasts 10 seconds.
  const seconds = file.bytes.byteLength / BYTES_PER_SECOND;
  getProcessed(state).set(processedFileId, { path: getFilePath(key), seconds });
  // A missing or null source counts as not mono. The check is in the results either way, and only
  // its severity changes.
  const isMono = convertedFrom?.channels === 1;
  const results: PremoderationCheck[] = [
    {
      check_code: 'audio.stereo',
      severity: isMono ? 'hint' : 'ok',
      message: 'Исходник был моно: оба канала прозвучат одинаково',
      ...about,
    },
  ];
  return { processedFileId, duration: seconds, results };
}
