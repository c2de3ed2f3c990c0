import { useMessageLocks } from '@/modules/messenger/lib/use-message-locks';
import type { CommandRun } from '@/shared/lib/command';

/** A press on a reaction, in the chat that `Place` names. */
export type ReactionPress<Place> = Place & {
  messageId: string;
  emoji: string;
  /** The user has given it: the press takes it back. */
  isMine: boolean;
};

type ReactionRequests<Place> = Record<
  'add' | 'remove',
  (press: ReactionPress<Place>, run: CommandRun) => Promise<unknown>
>;

/** Gives a reaction or takes it back, for each message one at a time. */
export function useLockedReactions<Place>({ add, remove }: ReactionRequests<Place>) {
  const { lockedMessageIds, runLocked } = useMessageLocks();

  return {
    busyMessageIds: lockedMessageIds,
    toggle: (press: ReactionPress<Place>): void =>
      runLocked(press.messageId, {
        send: (_, run) => (press.isMine ? remove : add)(press, run),
        failed: press.isMine ? 'Не удалось убрать реакцию' : 'Не удалось поставить реакцию',
      }),
  };
}
