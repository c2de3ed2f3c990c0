/*
 * Checks the two text builders of the settings hub against literal Russian strings, so a changed
 * wording, address or plural form in the code fails here.
 */
import { describeOwnPage, describeVerification } from '@/modules/settings/lib/settings-hub-texts';

const PRIVATE = 'Страницу видите только вы';
const ADDRESS = 'cabinet.vuduvu.example/profile/leya';

// A count shows only when the page is public, has a slug and was seen at least once: 7 views
// without a slug give null.
it.each([
  [true, 'leya', 0, ADDRESS, null],
  [true, 'leya', 21, ADDRESS, '21 просмотр'],
  [true, 'leya', 12345, ADDRESS, '12\u00a0345 просмотров'],
  [true, null, 7, PRIVATE, null],
  [false, 'leya', 7, PRIVATE, null],
])('describes a page that is public: %s, at %s, seen %s times', (...given) => {
  const [isPublicProfile, publicSlug, publicProfileViewCount, meta, views] = given;
  expect(describeOwnPage({ isPublicProfile, publicSlug, publicProfileViewCount })).toEqual({
    meta,
    views,
  });
});

it('asks whoever never filed an application, and says nothing of a status it does not know', () => {
  expect(describeVerification(null)).toEqual({
    meta: 'Требуется верификация',
    isMetaWarning: true,
  });
  expect(describeVerification('archived' as never)).toEqual({});
});
