import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';

import {
  type PickedPicture,
  type ProfileImageKind,
  uploadProfileImage,
} from '@/modules/account/lib/profile-image';
import type { ApiEnvelope } from '@/shared/api/envelope';
import { authChangePassword } from '@/shared/api/generated/endpoints/auth/auth';
import {
  getUserGetProfileQueryKey,
  type UserProfile,
  userUpdateProfile,
  useUserGetProfile,
} from '@/shared/api/generated/endpoints/user/user';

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
  return useMutation({
    mutationKey: ['settings', 'account', 'save'],
    mutationFn: async ({ profile, password }: AccountChanges) => {
      if (profile) patchAccountProfile(queryClient, (await userUpdateProfile(profile))?.data);
      if (password) await authChangePassword(password);
    },
  });
}

export function useProfileImageUpload(kind: ProfileImageKind) {
  const queryClient = useQueryClient();
  return useMutation({
    mutationKey: ['settings', 'account', kind],
    mutationFn: (picture: PickedPicture) => uploadProfileImage(kind, picture),
    onSuccess: (url) => patchAccountProfile(queryClient, { [kind]: url }),
  });
}
