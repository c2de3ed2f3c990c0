/*
 * Covers two rules: a name of digits alone or a UUID before its dot counts as no name, and a
 * cached file discarded during a job is deleted only once that job ends.
 */
import { File, Paths } from 'expo-file-system';

import { discardCachedFile, getOriginalFileName, holdCachedFiles } from '@/shared/lib/picker-files';

it.each([
  ['123.jpg', null],
  ['4A1C0F3E-0b1d-4c55-9d0a-1f2e3d4c5b6a.png', null],
  ['', null],
  ['IMG_123.jpg', 'IMG_123.jpg'],
  ['2024-05-01.png', '2024-05-01.png'],
  ['123', '123'],
])('tells the names of people from those of pickers: %s', (given, name) => {
  expect(getOriginalFileName(given)).toBe(name);
});

it('keeps a file that is discarded while a job may still send it', async () => {
  // It has to lie in the cache, since discarding ignores files elsewhere.
  const file = new File(Paths.cache, 'cover.jpg');
  file.create();
  await holdCachedFiles(async () => {
    discardCachedFile(file.uri);
    expect(file.exists).toBe(true);
  });
  expect(file.exists).toBe(false);
});
