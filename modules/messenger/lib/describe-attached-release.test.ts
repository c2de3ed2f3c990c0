import { describeAttachedRelease } from '@/modules/messenger/lib/describe-attached-release';

const release = { id: '1', version: null, type: null, releaseDate: null, coverUrl: null };

it.each([
  [
    { name: ' Луна ', version: ' Remix ', mainArtist: '', type: 1, releaseDate: '2024-05-17' },
    { title: 'Луна (Remix)', meta: 'Неизвестный исполнитель · Сингл · 2024' },
  ],
  [
    { name: ' ', version: '', mainArtist: 'Лея Норд', type: 'demo', releaseDate: 'скоро' },
    { title: 'Без названия', meta: 'Лея Норд' },
  ],
])('%j', (given, texts) => {
  expect(describeAttachedRelease({ ...release, ...given })).toEqual(texts);
});
