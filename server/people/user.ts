/*
 * Lets people read and change their own profile, store its pictures, check a public address and
 * list their live tracks. Changes go straight into the profile object of the asking person, so
 * whoever finds that person in the state sees them at once.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get, post, put } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { storeImage } from '@/server/files/upload';
import { findByEmail, isSameEmail, type Person } from '@/server/people/person';
import { getCatalogue } from '@/server/releases/catalogue';
import { listUserTracks } from '@/server/releases/release-tracks';
import type * as User from '@/shared/api/generated/endpoints/user/user';

/**
 * The asking person is skipped, so keeping one's own slug is no clash. Capitals do not count, and
 * a closed page still holds its slug.
 */
const isSlugFree = (people: Person[], asking: Person, slug: string) =>
  people.every(
    (other) => other === asking || other.profile.publicSlug?.toLowerCase() !== slug.toLowerCase(),
  );

export const user: EndpointsOf<typeof User> = {
  userGetProfile: get('/user/profile', ({ me }) => success(me.profile)),

  userUpdateProfile: put('/user/profile', ({ me, body, state }) => {
    // currentPassword is taken out here, or Object.assign would write it into the profile.
    const { currentPassword, ...changes } = body;
    if (changes.email !== undefined && !isSameEmail(me.profile.email, changes.email)) {
      if (currentPassword !== me.password) {
        throw new Refusal(400, 'Текущий пароль указан неверно');
      }
      if (findByEmail(state, changes.email)) {
        throw new Refusal(409, 'Этот email уже занят', { code: 'USER_EXISTS' });
      }
    }
    // An empty or null slug skips the check, so several people can be without one.
    if (changes.publicSlug && !isSlugFree(state.people, me, changes.publicSlug)) {
      throw new Refusal(409, 'Этот адрес уже занят');
    }
    // The checks come before this line, so a refused request changes nothing.
    Object.assign(me.profile, changes);
    return success(changes);
  }),

  userUploadAvatar: post('/user/avatar', async (call) => {
    const { url } = await storeImage(call, 'avatars', 'avatar');
    call.me.profile.avatar = url;
    return success({ avatarUrl: url });
  }),

  userUploadBanner: post('/user/banner', async (call) => {
    const { url } = await storeImage(call, 'banners', 'banner');
    call.me.profile.banner = url;
    return success({ bannerUrl: url });
  }),

  userCheckSlug: post('/user/check-slug', ({ me, body, state }) =>
    success({ available: isSlugFree(state.people, me, body.slug) }),
  ),

  userGetUserTracks: get('/user/tracks', ({ me }) =>
    success(
      getCatalogue(me)
        .releases.filter(({ isLive }) => isLive)
        .flatMap(listUserTracks),
    ),
  ),
};
