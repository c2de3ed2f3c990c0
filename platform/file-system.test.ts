/*
 * Pins down how files and folders behave behind the expo-file-system interface: reading, writing,
 * handles, streams and the operations that must throw. Each test works in a fresh folder in the
 * cache, which is removed afterwards.
 */
import { Directory, File, FileMode, Paths } from 'expo-file-system';

const folder = new Directory(Paths.cache, 'letters');

beforeEach(() => folder.create({ idempotent: true }));
// One test deletes the folder itself, and deleting what isn't there throws, hence the check.
afterEach(() => folder.exists && folder.delete());

it('reads back what was written, as text and bytes', async () => {
  const file = new File(folder, 'Письмо 100%.txt');
  file.writeSync('Привет');

  expect(new File(file.uri).textSync()).toBe('Привет');
  expect(await file.bytes()).toEqual(new TextEncoder().encode('Привет'));
  // The size is in bytes: six Cyrillic letters of two bytes each.
  expect(file).toMatchObject({ exists: true, size: 12, name: 'Письмо 100%.txt' });
  expect(file.uri.startsWith(Paths.cache.uri)).toBe(true);
});

it('refuses what a phone refuses', async () => {
  const file = new File(folder, 'a.txt');
  file.writeSync('a');

  expect(() => new File(folder, 'missing', 'b.txt').writeSync('b')).toThrow();
  expect(() => new Directory(folder, 'missing', 'deeper').create()).toThrow();
  expect(() => new File(folder, 'b.txt').delete()).toThrow();
  expect(() => file.create()).toThrow();
  await expect(file.copy(new File(folder, 'a.txt'))).rejects.toThrow();
});

it('refuses an address with brackets, which the library leaves in a joined name', () => {
  const name = 'Демо [master].wav';
  expect(() => new File(folder, name).writeSync('a')).toThrow();
  // Encoding turns the brackets into %5B and %5D, which the address may hold. The name is still
  // given back decoded.
  const file = new File(folder.uri + encodeURIComponent(name));
  file.writeSync('a');
  expect(file).toMatchObject({ exists: true, name });
});

it('writes later unless told to do it at once, and appends', async () => {
  const file = new File(folder, 'a.txt');
  const done = file.write('a');
  // write has only been called, not awaited, so nothing may be on the disk yet.
  expect(file.exists).toBe(false);
  await done;
  file.writeSync('b', { append: true });
  await file.write(new Uint8Array([99]), { append: true });
  expect(file.textSync()).toBe('abc');
});

it('writes and reads through handles', async () => {
  const file = new File(folder, 'header.wav');
  const handle = file.open();
  await handle.writeBytes(new Uint8Array(44));
  handle.writeBytesSync(new Uint8Array([1, 2, 3]));
  // Moves back onto the last byte of the 44-byte header. Writing there replaces that byte and
  // doesn't insert one.
  handle.offset = 43;
  await handle.writeBytes(new Uint8Array([9]));
  // The size is 44 + 3 = 47, and the single byte written at 43 leaves the offset at 44. Of the
  // nine bytes asked for next, only the three that remain are returned.
  expect(handle).toMatchObject({ offset: 44, size: 47 });
  expect([...(await handle.readBytes(9))]).toEqual([1, 2, 3]);
  handle.close();

  expect([...file.bytesSync().subarray(42)]).toEqual([0, 9, 1, 2, 3]);
  expect(() => handle.readBytesSync(1)).toThrow();
  expect(() => file.open(FileMode.ReadOnly).writeBytesSync(new Uint8Array(1))).toThrow();
});

it('deletes a folder with all that lies in it and nothing beside it', async () => {
  const inner = new Directory(folder, 'one', 'two');
  inner.create({ intermediates: true });
  // Its path begins with the same letters as the folder's, so a deletion that matched by bare
  // prefix would take it too.
  const beside = new File(Paths.cache, 'letters.txt');
  beside.writeSync('stays');
  // Copying into a folder keeps the file's name.
  await beside.copy(inner);

  expect(inner.list().map((entry) => entry.name)).toEqual(['letters.txt']);
  folder.delete();
  expect([inner.exists, new File(inner, 'letters.txt').exists, beside.exists]).toEqual([
    false,
    false,
    true,
  ]);
});

it('hands out a file piece by piece', async () => {
  const file = new File(folder, 'long.bin');
  // The pattern repeats every 251 bytes, which doesn't fit evenly into pieces sized by powers of
  // two. Swapped or repeated pieces would therefore show as wrong bytes.
  const bytes = Uint8Array.from({ length: 300000 }, (_, index) => index % 251);
  file.writeSync(bytes);

  const read = await new Response(file.stream()).arrayBuffer();
  expect(Buffer.from(read).equals(bytes)).toBe(true);
});
