/*
 * Puts the properties of audio files into words for the user. The required format is built once
 * from AUDIO_REQUIREMENTS and shared by the line about an uploaded file and the sentence about a
 * conversion. That sentence joins the source's description with one remark about the loss.
 */
import { AUDIO_REQUIREMENTS } from '@/modules/release-editor/lib/audio-requirements';
import { formatClock } from '@/modules/release-editor/lib/isrc-clock';
import type { AudioSourceFormat } from '@/shared/api/generated/endpoints/audio-processing/audio-processing';
import { formatMegabytes } from '@/shared/lib/format-megabytes';

export const toPercent = (share: number): number => Math.round(share * 100);

/**
 * The decimal point becomes a comma: 44100 gives "44,1 кГц" and 48000 gives "48 кГц".
 */
export const formatSampleRate = (hertz: number): string =>
  `${String(hertz / 1000).replace('.', ',')} кГц`;

export function describeChannels(count: number): string {
  if (count === 1) return 'моно';
  return count === 2 ? 'стерео' : `${count} канала`;
}

/** What every uploaded file is like. */
const REQUIRED_FORM = [
  formatSampleRate(AUDIO_REQUIREMENTS.sampleRate),
  `${AUDIO_REQUIREMENTS.bitsPerSample} бит`,
  describeChannels(AUDIO_REQUIREMENTS.channelCount),
].join(' · ');

type UploadedAudio = { durationSeconds: number; sizeBytes: number };

export const describeUploadedAudio = ({ durationSeconds, sizeBytes }: UploadedAudio): string =>
  [formatClock(durationSeconds), REQUIRED_FORM, formatMegabytes(sizeBytes)].join(' · ');

function describeSource({ format, ...wav }: AudioSourceFormat): string {
  const name = format.toUpperCase();
  const { sampleRate, bitDepth, channels, float: isFloat } = wav;
  // Without both the rate and the depth only the name of the format is given, or a general phrase
  // when even that is empty.
  if (!sampleRate || !bitDepth) return name || 'файл другого формата';
  // Stereo and an unknown channel count go unmentioned: the empty array disappears in flat() and
  // leaves no stray separator.
  const parts = [
    formatSampleRate(sampleRate),
    `${bitDepth} бит${isFloat ? ' float' : ''}`,
    channels && channels !== 2 ? describeChannels(channels) : [],
  ];
  return `${name} ${parts.flat().join(' · ')}`;
}

/**
 * Only one remark is given, so the order of the checks matters: lower quality comes before the
 * channels. Unknown values don't count as lower, and an unknown channel count is taken for stereo.
 */
function describeLoss({ sampleRate, bitDepth, channels = 2 }: AudioSourceFormat): string {
  const isPoorer =
    (sampleRate && sampleRate < AUDIO_REQUIREMENTS.sampleRate) ||
    (bitDepth && bitDepth < AUDIO_REQUIREMENTS.bitsPerSample);
  if (isPoorer) return 'Качество исходника ниже, и перевод его не улучшит.';
  if (channels === 1) return 'Запись была моно, теперь в обоих каналах одинаковый звук.';
  if (channels > 2) return 'Все каналы записи свели в два, как в обычном стерео.';
  return 'На слух разницы не будет.';
}

export const describeConversion = (source: AudioSourceFormat): string =>
  `Был ${describeSource(source)}, стал WAV ${REQUIRED_FORM}. ` +
  `Площадки принимают только такой формат. ${describeLoss(source)}`;
