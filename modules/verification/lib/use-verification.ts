import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import {
  getMyVerification,
  submitVerification,
  type VerificationApplication,
  type VerificationStatus,
} from '@/modules/verification/lib/verification-api';
import {
  MY_VERIFICATION_QUERY_KEY,
  SUBMIT_VERIFICATION_KEY,
} from '@/modules/verification/lib/verification-constants';
import {
  PersonalDataError,
  type VerificationInput,
} from '@/modules/verification/lib/verification-crypto';
import type { FileDraft } from '@/shared/lib/file-draft';
import { discardCachedFile } from '@/shared/lib/picker-files';

export const useMyVerification = () =>
  useQuery({ queryKey: MY_VERIFICATION_QUERY_KEY, queryFn: getMyVerification });

export const selectVerificationStatus = (
  application: VerificationApplication | null | undefined,
): VerificationStatus | null => application?.status ?? null;

/** For the form that holds the scan: one submission at a time, wherever in the app it was started. */
export function useSubmitVerification(userId: string | undefined, draft: FileDraft) {
  const queryClient = useQueryClient();

  const submit = useMutation({
    mutationKey: SUBMIT_VERIFICATION_KEY,
    mutationFn: async (input: VerificationInput) => {
      if (!userId) throw new PersonalDataError('Войдите в аккаунт заново и попробуйте ещё раз');
      return draft.hold(() => submitVerification(input, userId));
    },
    onSuccess: async (application, { scan }) => {
      discardCachedFile(scan.uri);
      // A refresh that began before the application was filed would bring back its absence.
      await queryClient.cancelQueries({ queryKey: MY_VERIFICATION_QUERY_KEY });
      if (application) queryClient.setQueryData(MY_VERIFICATION_QUERY_KEY, application);
      else void queryClient.resetQueries({ queryKey: MY_VERIFICATION_QUERY_KEY });
    },
  });

  const isSubmitting = () => queryClient.isMutating({ mutationKey: SUBMIT_VERIFICATION_KEY }) > 0;

  return { submit, isSubmitting };
}
