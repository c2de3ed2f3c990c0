/*
 * Runs the compiled ReadFrames program on a small text file that plays the film, then compares the
 * lines it prints. The last line tells how many decoders are still open and must be zero after
 * success and failure alike.
 */
import { execFileSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import path from 'node:path';

import { describeOnPhone } from '@/platform/phone-media/played-phone';

const UNLIMITED = '2147483647';

describeOnPhone("the phone's reader of frames", (folder) => {
  const film = path.join(folder, 'film');

  function readFrames(...request: string[]): string[] {
    writeFileSync(film, '1080 1920 10');
    const run = execFileSync('java', ['-cp', folder, 'ReadFrames', ...request]);
    return run.toString().trim().split('\n');
  }

  // The limits keep the shape: 640 against a height of 1920 gives a third, 360x640; a width of 160
  // gives a height of 284.4, rounded to 284.
  it.each([
    ['as large as they are', `file://${film}`, [UNLIMITED, UNLIMITED, '0', '9.5'], '1080x1920'],
    ['within both limits', `content://videos${film}`, ['640', '640', '1', '5'], '360x640'],
    ['no larger than they are', film, ['4000', UNLIMITED, '1', '5'], '1080x1920'],
    ['from the network', `https://storage${film}`, ['160', UNLIMITED, '0.5', '1'], '160x284'],
  ])('reads frames %s', (_, source, request, size) => {
    expect(readFrames(source, ...request)).toEqual([size, size, '0 open']);
  });

  // Second 1 has a picture, yet only the failure at second 10 is printed: no partial result.
  it.each([
    ['a moment without a picture', film, 'No picture at 10.0 s'],
    ['a film that is gone', '/nowhere', expect.stringContaining('/nowhere')],
  ])('fails for %s and holds no decoder', (_, source, failure) => {
    expect(readFrames(source, UNLIMITED, UNLIMITED, '1', '10')).toEqual([failure, '0 open']);
  });
});
