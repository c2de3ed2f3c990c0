import { Directory, File, Paths } from 'expo-file-system';

const folder = new Directory(Paths.cache, 'letters');

beforeEach(() => folder.create({ idempotent: true }));
afterEach(() => folder.exists && folder.delete());

it('reads back what was written, as text and bytes', async () => {
  const file = new File(folder, 'Письмо 100%.txt');
  file.write('Привет');

  expect(new File(file.uri).textSync()).toBe('Привет');
  expect(await file.bytes()).toEqual(new TextEncoder().encode('Привет'));
  expect(file).toMatchObject({ exists: true, size: 12, name: 'Письмо 100%.txt' });
  expect(file.uri.startsWith(Paths.cache.uri)).toBe(true);
});

it('refuses what a phone refuses', async () => {
  const file = new File(folder, 'a.txt');
  file.write('a');

  expect(() => new File(folder, 'missing', 'b.txt').write('b')).toThrow();
  expect(() => new Directory(folder, 'missing', 'deeper').create()).toThrow();
  expect(() => new File(folder, 'b.txt').delete()).toThrow();
  expect(() => file.create()).toThrow();
  await expect(file.copy(new File(folder, 'a.txt'))).rejects.toThrow();
});

it('deletes a folder with all that lies in it and nothing beside it', async () => {
  const inner = new Directory(folder, 'one', 'two');
  inner.create({ intermediates: true });
  const beside = new File(Paths.cache, 'letters.txt');
  beside.write('stays');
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
  const bytes = Uint8Array.from({ length: 300000 }, (_, index) => index % 251);
  file.write(bytes);

  const read = await new Response(file.stream()).arrayBuffer();
  expect(Buffer.from(read).equals(bytes)).toBe(true);
});
