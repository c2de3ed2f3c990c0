/*
 * Uses the query client's pending mutations as the locks, so there is no separate state to release
 * when a request ends. Every component under the same client sees the same locked messages.
 */
import { useMutationState, useQueryClient } from '@tanstack/react-query';

import { type Command, startCommand } from '@/shared/lib/command';

type LockedWork = Pick<Command<void, unknown>, 'send'> & { failed: string };

const LOCK = 'message-lock';

/** Lets one request about a message run at a time. Presses meanwhile are dropped, not queued. */
export function useMessageLocks() {
  const client = useQueryClient();
  // A mutation key filter matches by prefix, so `[LOCK]` finds the lock of any message, and the
  // key's second part is that message's id.
  const running = useMutationState({
    filters: { mutationKey: [LOCK], status: 'pending' },
    select: ({ options }) => options.mutationKey?.[1] as string,
  });

  return {
    lockedMessageIds: new Set(running),
    runLocked: (messageId: string, { send, failed }: LockedWork): void => {
      startCommand(
        client,
        {
          subject: [LOCK, messageId],
          name: 'change',
          isExclusive: true,
          send,
          texts: { anyFailure: failed },
        },
        undefined,
      );
    },
  };
}
