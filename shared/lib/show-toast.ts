import { getRequestErrorMessage } from '@/shared/api/http-client';
import { showShortToast } from '@/shared/lib/short-toast';

export const showToast = (text: string): void => showShortToast(text);

/** Shows what the failure itself says, or the fallback when it says nothing fit to show. */
export const showFailureToast = (error: unknown, fallback: string): void =>
  showShortToast(getRequestErrorMessage(error, fallback));
