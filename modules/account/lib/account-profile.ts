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
  userUpdateProfile,
  useUserGetProfile,
} from '@/shared/api/generated/endpoints/user/user';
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
  queryClient.setQueryData<ApiEnvelope<UserProfile>>(
    getUserGetProfileQueryKey(),
    (cached) => cached && { ...cached, data: { ...cached.data, ...fields } },
  );
}

/** The profile goes first: what it changed stays when the password is refused. */
export function useSaveAccount() {
  const queryClient = useQueryClient();
  return useCommand({
    subject: ACCOUNT_SUBJECT,
    name: 'save',
    isExclusive: true,
    send: async ({ profile, password }: AccountChanges, run) => {
      if (profile) {
        const { pseudonym, email } = profile;
        const answer = await userUpdateProfile(profile, run);
        patchAccountProfile(queryClient, { pseudonym, email, ...answer?.data });
      }
      if (password) await authChangePassword(password, run);
    },
    reads: [PUBLIC_PROFILES_KEY],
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
