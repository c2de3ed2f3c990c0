/*
 * Reads the user's application and files a new one, with the query cache between the two. The
 * submission writes the service's answer under the key that `useMyVerification` reads, so its
 * readers change without waiting for another request. The command's subject and name also make up
 * the mutation key by which `isSubmitting` finds a submission under way.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';

import {
  getMyVerification,
  getSubmitErrorMessage,
  submitVerification,
  type VerificationApplication,
  type VerificationStatus,
} from '@/modules/verification/lib/verification-api';
import { MY_VERIFICATION_QUERY_KEY } from '@/modules/verification/lib/verification-constants';
import {
  PersonalDataError,
  type VerificationInput,
} from '@/modules/verification/lib/verification-crypto';
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';

const VERIFICATION_SUBJECT = ['verification'];
const SUBMIT_NAME = 'submit';

export const useMyVerification = () =>
  useQuery({
    queryKey: MY_VERIFICATION_QUERY_KEY,
    // The signal goes along so that React Query can cancel the request when its result is no
    // longer wanted.
    queryFn: ({ signal }) => getMyVerification({ signal }),
  });

/**
 * Null stands both for no application and for one that is not loaded yet; a caller who must tell
 * them apart needs the query itself.
 */
export const selectVerificationStatus = (
  application: VerificationApplication | null | undefined,
): VerificationStatus | null => application?.status ?? null;

const FILED = 'Заявка подана успешно';

/** One submission at a time, wherever in the app it was started. */
export function useSubmitVerification(userId: string | undefined) {
  const queryClient = useQueryClient();

  /** The next read may fail, and the form would stand there again as if nothing had been filed. */
  const keep = (application: VerificationApplication | null) => {
    // Null is not written, so an answer without an application can't wipe out one that the cache
    // holds.
    if (application) queryClient.setQueryData(MY_VERIFICATION_QUERY_KEY, application);
  };

  const submit = useCommand({
    subject: VERIFICATION_SUBJECT,
    name: SUBMIT_NAME,
    isExclusive: true,
    isUpload: true,
    isSecret: true,
    send: async (input: VerificationInput, run) => {
      // Thrown before anything is sent, since the submission needs the id. Within `send` it counts
      // as a failure of the command, like an error of the service.
      if (!userId) throw new PersonalDataError('Войдите в аккаунт заново и попробуйте ещё раз');
      keep(await submitVerification(input, userId, run));
    },
    waitsFor: [MY_VERIFICATION_QUERY_KEY],
    // Tells from the service's present state whether the submission arrived. Only "pending"
    // counts: null means that nothing was filed, and "rejected" can be left from an earlier
    // application. What was read is kept in the cache either way.
    wasCarriedOut: async (_, run) => {
      const application = await getMyVerification(run);
      keep(application);
      return application?.status === 'pending';
    },
    onDone: () => showToast(FILED),
    texts: { done: FILED, failed: getSubmitErrorMessage },
  });

  // Asked between two draws, when `submit` may not know yet.
  const isSubmitting = () =>
    queryClient.isMutating({ mutationKey: [...VERIFICATION_SUBJECT, SUBMIT_NAME] }) > 0;

  return { submit, isSubmitting };
}
