import { type QueryClient, useQueryClient } from '@tanstack/react-query';

import {
  type PickedPicture,
  type ProfileImageKind,
  uploadProfileImage,
} from '@/modules/account/lib/profile-image';
import { PUBLIC_PROFILES_KEY } from '@/modules/public-profile/lib/profile-key';
import type { ApiEnvelope } from '@/shared/api/envelope';
import { authChangePassword } from '@/shared/api/generated/endpoints/auth/auth';
import {
  getUserGetProfileQueryKey,
  type UserProfile,
  userGetProfile,
  userUpdateProfile,
  useUserGetProfile,
} from '@/shared/api/generated/endpoints/user/user';
import { patchQueries } from '@/shared/api/patch-queries';
import { isSameValue } from '@/shared/lib/is-same-value';
import { useCommand } from '@/shared/lib/use-command';

const ACCOUNT_SUBJECT = ['settings', 'account'];

export type AccountChanges = {
  /** The current password goes along with a new e-mail address only. */
  profile?: { pseudonym: string; email: string; currentPassword?: string };
  password?: { currentPassword: string; newPassword: string };
};

export const useAccountProfile = () => useUserGetProfile({ query: { select: ({ data }) => data } });

/** Writes changed fields into the cached profile. A profile that was never loaded stays unknown. */
export function patchAccountProfile(
  queryClient: QueryClient,
  fields: Partial<UserProfile> | undefined,
): void {
  patchQueries<ApiEnvelope<UserProfile>>(
    queryClient,
    { queryKey: getUserGetProfileQueryKey() },
    (answer) => ({ ...answer, data: { ...answer.data, ...fields } }),
  );
}

/** The profile goes first: what it changed stays when the password is refused. */
export function useSaveAccount() {
  const queryClient = useQueryClient();
  return useCommand({
    subject: ACCOUNT_SUBJECT,
    name: 'save',
    isExclusive: true,
    isSecret: true,
    send: async ({ profile, password }: AccountChanges, run) => {
      if (profile) {
        const { pseudonym, email } = profile;
        const answer = await userUpdateProfile(profile, run);
        patchAccountProfile(queryClient, { pseudonym, email, ...answer?.data });
      }
      if (password) await authChangePassword(password, run);
    },
    wasCarriedOut: async ({ profile, password }, run) => {
      // Nobody tells which password holds.
      if (password) return false;
      const { data } = await userGetProfile(run);
      return isSameValue({ ...data, pseudonym: profile?.pseudonym, email: profile?.email }, data);
    },
    // A refusal may come from what another device has changed.
    reads: [getUserGetProfileQueryKey(), PUBLIC_PROFILES_KEY],
    texts: { done: 'Настройки сохранены', failed: 'Ошибка обновления профиля' },
  });
}

const UPLOADED: Record<ProfileImageKind, string> = {
  avatar: 'Аватар обновлён',
  banner: 'Фон обновлён',
};

export function useProfileImageUpload(kind: ProfileImageKind) {
  const queryClient = useQueryClient();
  return useCommand({
    // A picture of the other kind waits for nothing.
    subject: [...ACCOUNT_SUBJECT, kind],
    name: 'upload',
    isExclusive: true,
    isUpload: true,
    send: async (picture: PickedPicture, run) =>
      patchAccountProfile(queryClient, { [kind]: await uploadProfileImage(kind, picture, run) }),
    reads: [PUBLIC_PROFILES_KEY],
    texts: { done: UPLOADED[kind], failed: ({ message }) => message },
  });
}
