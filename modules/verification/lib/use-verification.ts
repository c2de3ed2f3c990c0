import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

import { discardScanCopy } from '@/modules/verification/lib/passport-scan';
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

export const useMyVerification = () =>
  useQuery({ queryKey: MY_VERIFICATION_QUERY_KEY, queryFn: getMyVerification });

export const selectVerificationStatus = (
  application: VerificationApplication | null | undefined,
): VerificationStatus | null => application?.status ?? null;

/** For the form that holds the scan: one submission at a time, wherever in the app it was started. */
export function useSubmitVerification(userId: string | undefined) {
  const queryClient = useQueryClient();
  const isFormOpen = useRef(false);

  useEffect(() => {
    isFormOpen.current = true;
    return () => {
      isFormOpen.current = false;
    };
  }, []);

  const submit = useMutation({
    mutationKey: SUBMIT_VERIFICATION_KEY,
    mutationFn: async (input: VerificationInput) => {
      if (!userId) throw new PersonalDataError('Войдите в аккаунт заново и попробуйте ещё раз');
      return submitVerification(input, userId);
    },
    onSuccess: async (application, { scan }) => {
      discardScanCopy(scan.uri);
      // A refresh that began before the application was filed would bring back its absence.
      await queryClient.cancelQueries({ queryKey: MY_VERIFICATION_QUERY_KEY });
      if (application) queryClient.setQueryData(MY_VERIFICATION_QUERY_KEY, application);
      else void queryClient.resetQueries({ queryKey: MY_VERIFICATION_QUERY_KEY });
    },
    onError: (_error, { scan }) => {
      // An open form keeps the scan for the next try.
      if (!isFormOpen.current) discardScanCopy(scan.uri);
    },
  });

  const isSubmitting = () => queryClient.isMutating({ mutationKey: SUBMIT_VERIFICATION_KEY }) > 0;

  return { submit, isSubmitting };
}
