import { Directory, File, Paths } from 'expo-file-system';

import { convertToWav } from '@/modules/release-editor/lib/audio-converter';
import {
  findLossyFormat,
  getFileExtension,
  isReadyWav,
  listWavProblems,
} from '@/modules/release-editor/lib/audio-requirements';
import { readFileStart } from '@/modules/release-editor/lib/read-file-start';
import { parseWavHeader, type WavFormat } from '@/modules/release-editor/lib/wav-header';
import type { AudioSourceFormat } from '@/shared/api/generated/endpoints/audio-processing/audio-processing';
import { discardFile } from '@/shared/lib/discard-file';
import { doLongWork } from '@/shared/lib/long-work';
import { pickDocuments } from '@/shared/lib/pick-documents';
import { isKeptElsewhere } from '@/shared/lib/picker-files';

export type PickedAudio = {
  /** The user's own file, where it lies. */
  file: File;
  name: string;
  mimeType: string | null;
};

/** A file in the form that the platforms take. */
export type PreparedAudio = {
  /** The picked file itself, or what it was converted to. */
  file: File;
  fileName: string;
  durationSeconds: number;
  /** Null when the picked file goes out as it is. */
  convertedFrom: AudioSourceFormat | null;
  lossyFormat: string | null;
};

/** Its message is the text to show. */
export class AudioFileProblem extends Error {}

const UNREADABLE = 'Не получилось прочитать файл. Возможно, он повреждён или это не аудио';

const convertedFolder = new Directory(Paths.cache, 'converted-audio');

/** Null when the user chose nothing. */
export async function pickAudioFile(): Promise<PickedAudio | null> {
  const [picked] = await pickDocuments({ type: 'audio/*' }, 1);
  if (!picked) return null;
  return { file: new File(picked.uri), name: picked.name, mimeType: picked.mimeType ?? null };
}

const toWavFileName = (name: string) => `${name.replace(/\.[^.]+$/, '')}.wav`;

function checkSound(sound: Pick<WavFormat, 'durationSeconds'>, file: File): void {
  const problems = listWavProblems(sound, file.size);
  if (problems.length > 0) throw new AudioFileProblem(problems.join(', '));
}

function describeSource({ name, mimeType }: PickedAudio, wav: WavFormat | null): AudioSourceFormat {
  if (!wav) {
    const format = findLossyFormat(name, mimeType) ?? getFileExtension(name);
    return { format: format.toLowerCase() };
  }
  return {
    format: 'wav',
    sampleRate: wav.sampleRate,
    bitDepth: wav.bitsPerSample,
    channels: wav.channelCount,
    float: wav.isFloat,
  };
}

function nameOwnFile(name: string): File {
  convertedFolder.create({ intermediates: true, idempotent: true });
  return new File(convertedFolder, `${name}-${Date.now()}.wav`);
}

/**
 * The file with its first bytes, or a copy of it: what lies in a cloud may tell no size, and give
 * its bytes in one row only. Only a copy is made aside: opened here, it would hold up the whole app.
 */
async function openSource(file: File, trackId: string) {
  const isAtHand = !isKeptElsewhere(file.uri) && file.size > 0;
  const start = isAtHand ? await readFileStart(file).catch(() => null) : null;
  if (start) return { file, start };
  const copy = nameOwnFile(`source-${trackId}`);
  try {
    await doLongWork(() => file.copy(copy));
    return { file: copy, start: await readFileStart(copy) };
  } catch (error) {
    discardFile(copy);
    throw error;
  }
}

async function convertSource(source: File, trackId: string) {
  const file = nameOwnFile(trackId);
  try {
    const { durationSeconds } = await doLongWork(() => convertToWav(source.uri, file.uri));
    checkSound({ durationSeconds }, file);
    return { file, durationSeconds };
  } catch (error) {
    discardFile(file);
    throw error instanceof AudioFileProblem ? error : new AudioFileProblem(UNREADABLE);
  }
}

type PrepareOptions = { trackId: string; onConversionStart: () => void };

/** Takes a ready WAV as it is, and converts everything else. */
export async function prepareAudio(
  picked: PickedAudio,
  { trackId, onConversionStart }: PrepareOptions,
): Promise<PreparedAudio> {
  const { name, mimeType } = picked;
  const fileName = toWavFileName(name);
  const { file, start } = await openSource(picked.file, trackId);
  let isTaken = false;
  try {
    const wav = parseWavHeader(start, file.size);
    if (wav && isReadyWav(wav)) {
      checkSound(wav, file);
      isTaken = true;
      const { durationSeconds } = wav;
      return { file, fileName, durationSeconds, convertedFrom: null, lossyFormat: null };
    }
    onConversionStart();
    return {
      ...(await convertSource(file, trackId)),
      fileName,
      convertedFrom: describeSource(picked, wav),
      lossyFormat: findLossyFormat(name, mimeType),
    };
  } finally {
    if (!isTaken) discardConvertedAudio(file.uri);
  }
}

/** Deletes what the app converted, never the user's own file. */
export function discardConvertedAudio(uri: string): void {
  if (uri.startsWith(convertedFolder.uri)) discardFile(new File(uri));
}

export const discardPreparedAudio = ({ file }: PreparedAudio): void =>
  discardConvertedAudio(file.uri);

export const clearConvertedAudio = (): void => discardFile(convertedFolder);
