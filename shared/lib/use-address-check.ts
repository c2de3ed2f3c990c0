import { type QueryKey, useQuery } from '@tanstack/react-query';

import { useDebouncedValue } from '@/shared/lib/use-debounced-value';

const TYPING_PAUSE_MS = 500;

type AddressCheckOptions<Answer> = {
  /** As it would be saved. */
  address: string;
  /** While the field is left alone nothing waits for its typing to rest. */
  isTyping?: boolean;
  /** Whether the server has to be asked: the record's own address, or a broken one, needs no answer. */
  isAsked: (rested: string) => boolean;
  queryKey: QueryKey;
  ask: (rested: string, signal: AbortSignal) => Promise<Answer>;
};

export type AddressCheck<Answer> = {
  /** The address that the answer is about. */
  rested: string;
  /** The typing has rested: what follows is about the address as it stands. */
  isSettled: boolean;
  /** Null as long as nobody knows. */
  answer: Answer | null;
  isChecking: boolean;
};

/** Asks about an address once its typing rests. Each has an answer of its own. */
export function useAddressCheck<Answer>({
  address,
  isTyping = true,
  isAsked,
  queryKey,
  ask,
}: AddressCheckOptions<Answer>): AddressCheck<Answer> {
  const rested = useDebouncedValue(address, isTyping ? TYPING_PAUSE_MS : 0);
  const enabled = isAsked(rested);

  const { data, isError, isFetching } = useQuery({
    queryKey: [...queryKey, rested],
    queryFn: ({ signal }) => ask(rested, signal),
    enabled,
    staleTime: 0,
  });

  return {
    rested,
    isSettled: rested === address,
    answer: enabled && data !== undefined && !isError ? data : null,
    isChecking: enabled && isFetching,
  };
}
