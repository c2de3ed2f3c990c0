/*
 * Checks the whole sentence about a conversion, from the name of the source to the remark on what
 * was lost.
 */
import { describeConversion } from '@/modules/release-editor/lib/audio-describe';

const wav = (sampleRate: number, bitDepth: number, channels = 2, float = false) => ({
  format: 'wav',
  sampleRate,
  bitDepth,
  channels,
  float,
});

const SAME = 'На слух разницы не будет.';
const POORER = 'Качество исходника ниже, и перевод его не улучшит.';

// Each row holds a source, its name in the sentence and the expected ending. The 22.05 kHz mono
// row shows that poorer quality takes precedence over the remark about mono.
it.each([
  [{ format: 'flac' }, 'FLAC', SAME],
  [{ format: '' }, 'файл другого формата', SAME],
  [wav(48000, 24), 'WAV 48 кГц · 24 бит', SAME],
  [wav(44100, 32, 2, true), 'WAV 44,1 кГц · 32 бит float', SAME],
  [
    wav(44100, 16, 1),
    'WAV 44,1 кГц · 16 бит · моно',
    'Запись была моно, теперь в обоих каналах одинаковый звук.',
  ],
  [wav(22050, 16, 1), 'WAV 22,05 кГц · 16 бит · моно', POORER],
  [
    wav(48000, 24, 6),
    'WAV 48 кГц · 24 бит · 6 канала',
    'Все каналы записи свели в два, как в обычном стерео.',
  ],
])('explains what became of %j', (source, name, ending) => {
  expect(describeConversion(source)).toBe(
    `Был ${name}, стал WAV 44,1 кГц · 16 бит · стерео. ` +
      `Площадки принимают только такой формат. ${ending}`,
  );
});
