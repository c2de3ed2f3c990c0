import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { ApiError } from '@/shared/api/http-client';
import { useDelayedFlag } from '@/shared/lib/use-delayed-flag';
import { LoadError } from '@/shared/ui/load-error';
import { Spinner } from '@/shared/ui/spinner';

const WAITING_DELAY_MS = 300;

type QueryViewProps<Data> = {
  query: Pick<UseQueryResult<Data>, 'data' | 'error'>;
  /** Shown for failures that aren't failures of a request. */
  errorMessage: string;
  errorStyle?: StyleProp<ViewStyle>;
  /** What "Повторить" does. Left out: it loads everything again that failed on screen. */
  onRetry?: () => unknown;
  /** Shown while the record loads, unless it comes within a moment. Left out: a spinner. */
  waiting?: ReactNode;
  /** The length of that moment in milliseconds. */
  waitingDelay?: number;
  /** Takes the place of the failure when the server knows no such record. */
  notFound?: ReactNode;
  /** Whether a record stays when it can't be loaded again. Left out: it does. */
  outlivesFailure?: (data: Data) => boolean;
  children: (data: Data) => ReactNode;
};

/** The one view of a record that is loaded. */
export function QueryView<Data>({
  query: { data, error },
  errorMessage,
  errorStyle,
  onRetry,
  waiting = <Spinner />,
  waitingDelay = WAITING_DELAY_MS,
  notFound,
  outlivesFailure = () => true,
  children,
}: QueryViewProps<Data>) {
  const isSlow = useDelayedFlag(data === undefined && !error, waitingDelay);

  if (data !== undefined && (!error || outlivesFailure(data))) return children(data);
  if (!error) return isSlow ? waiting : null;
  if (notFound && error instanceof ApiError && error.status === 404) return notFound;
  return (
    <LoadError error={error} fallbackMessage={errorMessage} onRetry={onRetry} style={errorStyle} />
  );
}
