/*
 * Reads and updates the caller's profile, stores its pictures, checks addresses for the public
 * page and lists the tracks of live releases. Emails and slugs must be unique among accounts, so
 * those checks run over all accounts in the shared state and skip the one that asks.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get, post, put } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { storeImage } from '@/server/endpoints/upload';
import { listUserTracks } from '@/server/releases/release-tracks';
import { type Account, isSameEmail } from '@/server/state/account';
import type * as User from '@/shared/api/generated/endpoints/user/user';

/**
 * The asking account is skipped, so a person's own present slug counts as free to them.
 */
const isSlugFree = (accounts: Account[], asking: Account, slug: string) =>
  accounts.every((other) => other === asking || other.profile.publicSlug !== slug);

function requireFreeEmail(accounts: Account[], asking: Account, email: string): void {
  const isTaken = accounts.some(
    (other) => other !== asking && isSameEmail(other.profile.email, email),
  );
  if (isTaken) throw new Refusal(409, 'Этот email уже занят', { code: 'USER_EXISTS' });
}

export const user: EndpointsOf<typeof User> = {
  userGetProfile: get('/user/profile', ({ account }) => success(account.profile)),

  userUpdateProfile: put('/user/profile', ({ account, body, state }) => {
    // The password is split off so that it is neither merged into the profile nor sent back in the
    // answer.
    const { currentPassword, ...changes } = body;
    // The password is needed only when the email really changes; sending the present one along
    // with other fields does not ask for it.
    if (changes.email !== undefined && !isSameEmail(changes.email, account.profile.email)) {
      if (currentPassword !== account.password) {
        throw new Refusal(400, 'Текущий пароль указан неверно');
      }
      requireFreeEmail(state.accounts, account, changes.email);
    }
    if (changes.publicSlug && !isSlugFree(state.accounts, account, changes.publicSlug)) {
      throw new Refusal(409, 'Этот адрес уже занят');
    }
    // All checks come before this line, so a refused request changes nothing. Fields absent from
    // the body keep their values.
    Object.assign(account.profile, changes);
    return success(changes);
  }),

  userUploadAvatar: post('/user/avatar', async (call) => {
    // The profile is changed only after the image is stored, so a failed upload leaves the old
    // avatar in place.
    const { url } = await storeImage(call, 'avatars', 'avatar');
    call.account.profile.avatar = url;
    return success({ avatarUrl: url });
  }),

  userUploadBanner: post('/user/banner', async (call) => {
    const { url } = await storeImage(call, 'banners', 'banner');
    call.account.profile.banner = url;
    return success({ bannerUrl: url });
  }),

  userCheckSlug: post('/user/check-slug', ({ account, body, state }) =>
    success({ available: isSlugFree(state.accounts, account, body.slug) }),
  ),

  userGetUserTracks: get('/user/tracks', ({ account }) =>
    success(account.releases.filter(({ isLive }) => isLive).flatMap(listUserTracks)),
  ),
};
