/*
 * Checks the Java converter from outside: each case writes bytes to a source file, runs Convert in
 * a process of its own and reads back the WAV file it leaves. Tones are judged by level, delay and
 * purity, hand-made files by their exact samples. The program's standard output gives the length
 * in seconds, and its error output the reason of a failure.
 */
import { spawnSync } from 'node:child_process';
import { globSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { createWavHeader, parseWavHeader } from '@/modules/release-editor/lib/wav-header';
import { describeOnPhone } from '@/platform/phone-media/played-phone';
import { makeTone, measureTone, readSides } from '@/platform/phone-media/tones';

/** The chunks of a WAV file; a size of their own is one that lies. */
function makeWav(name: string, ...chunks: [name: string, body: Buffer, size?: number][]): Buffer {
  const parts = chunks.flatMap(([chunk, body, size = body.length]) => {
    const head = Buffer.from(`${chunk}____`);
    head.writeUInt32LE(size, 4);
    // A body of odd length is followed by a zero byte that its size doesn't count: three bytes of
    // sound take 8 + 3 + 1 = 12.
    return [head, body, Buffer.alloc(body.length % 2)];
  });
  // The size of the whole file stays four underscores, so a reader that relied on it would fail
  // here.
  return Buffer.concat([Buffer.from(`${name}____WAVE`), ...parts]);
}

type Form = { kind: number; channelCount?: number; bits: number; speakers?: number };

/**
 * The extensible form of a WAV format: the tag at 0 only announces it, and the real kind stands at
 * 24. Bytes per second and per frame stay zero, so the frame size has to follow from channels and
 * bits.
 */
function makeFormat({ kind, channelCount = 1, bits, speakers = 0 }: Form): Buffer {
  const format = Buffer.alloc(40);
  format.writeUInt16LE(0xfffe, 0);
  format.writeUInt16LE(channelCount, 2);
  format.writeUInt32LE(44100, 4);
  format.writeUInt16LE(bits, 14);
  format.writeUInt32LE(speakers, 20);
  format.writeUInt16LE(kind, 24);
  return format;
}

/** Three samples of 8 bits. */
const SOUND = Buffer.from([64, 192, 128]);

describeOnPhone("the phone's converter", (folder) => {
  const source = path.join(folder, 'source');
  const target = path.join(folder, 'target.wav');

  function convert(bytes: Uint8Array) {
    writeFileSync(source, bytes);
    // The small heap makes a conversion that needs more than 16 MB fail.
    const run = spawnSync('java', ['-Xmx16m', '-cp', folder, 'Convert', source, target], {
      encoding: 'utf8',
    });
    if (run.status !== 0) throw new Error(run.stderr);
    const wav = new Uint8Array(readFileSync(target));
    return {
      seconds: Number(run.stdout),
      format: parseWavHeader(wav, wav.length),
      ...readSides(wav),
    };
  }

  it.each<[what: string, sampleRate: number, levels: number[], left: number, right: number]>([
    ['mono', 44100, [1], 1, 1],
    ['48 kHz', 48000, [1, 0.5], 1, 0.5],
    ['96 kHz', 96000, [1, 0.5], 1, 0.5],
    ['a lower rate', 32000, [1, 0.5], 1, 0.5],
    ['a rate that nobody knows', 47999, [1, 0.5], 1, 0.5],
  ])(
    'keeps a tone of %s pure, in time and as loud as it was',
    (_, sampleRate, levels, ...sides) => {
      const frequency = 10000;
      const { seconds, format, ...sound } = convert(makeTone({ sampleRate, frequency, levels }));
      expect(seconds).toBeCloseTo(0.5, 4);
      expect(format).toEqual({
        isPcm: true,
        isFloat: false,
        sampleRate: 44100,
        channelCount: 2,
        bitsPerSample: 16,
        durationSeconds: seconds,
      });
      [sound.left, sound.right].forEach((side, place) => {
        const { level, delay, purity } = measureTone(side, frequency);
        expect(level).toBeCloseTo(sides[place]!, 3);
        expect(delay).toBeCloseTo(0, 4);
        // The tone at half level lies 6 dB lower above the same rounding noise, so less purity is
        // asked of it.
        expect(purity).toBeGreaterThan(sides[place] === 1 ? 90 : 86);
      });
    },
  );

  // 26 kHz lies above 22.05 kHz, the most that 44.1 kHz can hold, and unfiltered it would come
  // back as a tone of 18.1 kHz. The ends are left out, since the tone starts and stops abruptly
  // there.
  it('lets nothing fall back from above what can be heard', () => {
    const { left } = convert(makeTone({ sampleRate: 96000, frequency: 26000, levels: [1] }));
    expect(Math.max(...left.subarray(200, -200))).toBeLessThan(3 / 32768);
  });

  // Expected values are 16-bit samples. An 8-bit 64 gives (64 - 128) * 256 = -16384. The 24-bit
  // values 0x40007f and 0x400080, divided by 256, are 16384.496 and 16384.5, hence 16384 and
  // 16385. The float 1 would be 32768 and is cut to 32767.
  it.each<[what: string, form: Form, sound: number[], left: number[], right?: number[]]>([
    ['8 bits', { kind: 1, bits: 8 }, [64, 192, 128], [-16384, 16384, 0]],
    ['24 bits, rounded', { kind: 1, bits: 24 }, [0x7f, 0, 0x40, 0x80, 0, 0x40], [16384, 16385]],
    [
      'floats, cut where too loud',
      { kind: 3, bits: 32 },
      [0, 0, 0, 0xbf, 0, 0, 0x80, 0x3f],
      [-16384, 32767],
    ],
    [
      '5.1: the centre on both sides, the bass on none',
      { kind: 1, bits: 8, channelCount: 6 },
      [192, 128, 128, 128, 128, 128, 128, 128, 192, 192, 128, 128],
      [6786, 4799],
      [0, 4799],
    ],
    [
      'four channels whose file tells that one is the bass',
      { kind: 1, bits: 8, channelCount: 4, speakers: 0b1111 },
      [128, 128, 128, 192, 192, 128, 128, 128],
      [0, 9598],
      [0, 0],
    ],
  ])('reads %s', (_, form, sound, left, right = left) => {
    const data = Buffer.from(sound);
    const converted = convert(makeWav('RIFF', ['fmt ', makeFormat(form)], ['data', data]));
    // Mixing scales the sum so that it can't overflow. In 5.1 the left channel gets 1 / (1 + 0.707
    // + 0.707), so 16384 becomes 6786, and the centre 0.707 of that, 4799. With four channels
    // there is only the centre to add: 16384 / 1.707 gives 9598.
    expect([...converted.left].map((level) => level * 32768)).toEqual(left);
    expect([...converted.right].map((level) => level * 32768)).toEqual(right);
  });

  it('finds the sound whatever its sizes tell', () => {
    const format = makeFormat({ kind: 1, bits: 8 });
    const notes = Buffer.alloc(9001, 255);
    const sizes = Buffer.alloc(28);
    // In RF64 the data size stands here, at byte 8 of ds64, while the data chunk itself says
    // 0xffffffff. The two cases with a false size and no ds64 lose their padding byte, as it would
    // be read as a fourth sample.
    sizes.writeUInt32LE(SOUND.length, 8);
    for (const wav of [
      makeWav('RIFF', ['LIST', notes], ['fmt ', format], ['data', SOUND], ['LIST', notes]),
      makeWav('RIFF', ['fmt ', format], ['data', SOUND, 0xffffffff]).subarray(0, -1),
      makeWav('RIFF', ['fmt ', format], ['data', SOUND, 0]).subarray(0, -1),
      makeWav(
        'RF64',
        ['ds64', sizes],
        ['fmt ', format],
        ['data', SOUND, 0xffffffff],
        ['LIST', notes],
      ),
    ]) {
      expect([...convert(wav).left]).toEqual([-0.5, 0.5, 0]);
    }
  });

  it.each(['audio/mp4a-latm', 'audio/flac', 'audio/flac old'])(
    'lets the phone decode %s',
    (mime) => {
      const { seconds, left, right } = convert(Buffer.from(mime));
      // Two stretches of 102400 samples, at 48000 and then 44100 a second: 2.1333 + 2.3220
      // seconds. The first becomes 94080 samples at 44.1 kHz, so the measurement from 94200 lies
      // wholly in the second.
      expect(seconds).toBeCloseTo((100 * 1024) / 48000 + (100 * 1024) / 44100, 4);
      // Across what the decoder announces anew, and after it has changed the rate.
      for (const start of [40000, 94200]) {
        const { level, purity } = measureTone(left.subarray(start), 1000);
        expect(level).toBeCloseTo(0.5, 3);
        expect(purity).toBeGreaterThan(86);
      }
      expect(measureTone(right, 1000).level).toBeCloseTo(0.25, 3);
    },
  );

  // 4294967295 read as a signed 32-bit number is -1, which the last message shows.
  it.each([
    ['what nobody reads', Buffer.from('text'), 'Failed to instantiate extractor'],
    ['a decoder that hangs', Buffer.from('audio/broken'), 'The decoder has stopped'],
    [
      'a head that lies',
      createWavHeader({ sampleRate: 4294967295, channelCount: 2, bitsPerSample: 24 }, 0),
      '-1 samples a second',
    ],
  ])('fails for %s and leaves nothing behind', (_, bytes, message) => {
    // Earlier cases write to the same target; a file left by them would look like one left by the
    // failure.
    rmSync(target, { force: true });
    expect(() => convert(bytes)).toThrow(message);
    expect(globSync(target)).toEqual([]);
  });
});
