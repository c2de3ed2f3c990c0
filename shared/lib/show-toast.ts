import { getRequestErrorMessage, SessionOverError } from '@/shared/api/http-client';
import { showShortToast } from '@/shared/lib/short-toast';

export const showToast = (text: string): void => showShortToast(text);

/** Shows what the failure itself says, or the fallback when it says nothing fit to show. */
export function showFailureToast(error: unknown, fallback: string): void {
  if (error instanceof SessionOverError) return;
  showShortToast(getRequestErrorMessage(error, fallback));
}
