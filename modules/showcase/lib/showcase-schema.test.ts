/*
 * Pins down how raw answers become what the screens show: trimming, fallbacks, and rejection of
 * malformed data.
 */
import {
  toShowcaseArtists,
  toShowcasePlaylistDetails,
} from '@/modules/showcase/lib/showcase-schema';

/**
 * The blank pseudonym must be passed over for the display name, which is then trimmed to 'Соня'.
 */
const user = {
  id: 'u',
  pseudonym: ' ',
  displayName: ' Соня ',
  avatar: 'a.jpg',
  publicSlug: 'sonya',
};

// The second artist has no user at all, so the name is the generic one and the profile key falls
// back to `userId`.
it('names an artist by what there is', () => {
  expect(
    toShowcaseArtists([
      { id: '1', userId: 'u', user },
      { id: '2', userId: 'u', user: null },
    ]),
  ).toEqual([
    { id: '1', name: 'Соня', avatarKey: 'a.jpg', profileKey: 'sonya' },
    { id: '2', name: 'Артист', avatarKey: null, profileKey: 'u' },
  ]);
});

it('fills in what a track of a playlist lacks', () => {
  // Blank strings count as absent for the name, the version becomes empty, and the empty
  // `imageKey` gives way to the release's thumbnail.
  const blank = { name: ' ', version: ' ', imageKey: '', release: { imageThumbKey: 'r.jpg' } };
  const full = { name: ' Снег', version: 'Live ', mainArtist: 'Мята', imageKey: 't.jpg' };
  const tracks = [
    { trackId: '1', track: blank },
    { trackId: '2', track: full },
  ];
  // The title keeps its trailing space, unlike the track names: the converter passes it through
  // untouched.
  expect(toShowcasePlaylistDetails({ id: 'p', title: 'Зима ', tracks })).toEqual({
    id: 'p',
    title: 'Зима ',
    description: '',
    coverUrl: null,
    tracks: [
      {
        id: '1',
        name: 'Без названия',
        version: '',
        artist: 'Неизвестный исполнитель',
        coverKey: 'r.jpg',
      },
      { id: '2', name: 'Снег', version: 'Live', artist: 'Мята', coverKey: 't.jpg' },
    ],
  });
});

// In turn: a null title, a second track without `trackId`, and a numeric track name. A track entry
// without `track` is allowed, so in the second case the missing id is what fails.
it.each([
  { id: 'p', title: null },
  { id: 'p', title: 'Зима', tracks: [{ trackId: '1' }, { track: null }] },
  { id: 'p', title: 'Зима', tracks: [{ trackId: '1', track: { name: 7 } }] },
])('refuses a playlist of another shape', (data) => {
  expect(() => toShowcasePlaylistDetails(data)).toThrow();
});
