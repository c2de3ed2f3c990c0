import type { MessageReaction } from '@/shared/api/generated/endpoints/direct/direct';

/** The reactions of one message with one emoji. */
export type ReactionGroup = {
  emoji: string;
  count: number;
  isMine: boolean;
  /** The people in the order in which they reacted. */
  userIds: string[];
};

/** Whose reaction with which emoji; a message holds each pair once. */
export type ReactionOwner = Pick<MessageReaction, 'userId' | 'emoji'>;

export const QUICK_REACTIONS = ['❤️', '👍', '🔥', '😂', '😮', '😢'] as const;

const compareTexts = (one: string, other: string) => (one < other ? -1 : Number(one > other));

/** One group for each emoji, in the order of its first reaction. */
export function groupReactions(
  reactions: readonly MessageReaction[],
  myId: string | null,
): ReactionGroup[] {
  const groups = new Map<string, ReactionGroup>();
  const sorted = [...reactions].sort((one, other) => compareTexts(one.createdAt, other.createdAt));
  for (const { emoji, userId } of sorted) {
    const group = groups.get(emoji) ?? { emoji, count: 0, isMine: false, userIds: [] };
    group.count += 1;
    group.isMine ||= userId === myId;
    group.userIds.push(userId);
    groups.set(emoji, group);
  }
  return [...groups.values()];
}

const isOf =
  ({ userId, emoji }: ReactionOwner) =>
  (reaction: ReactionOwner) =>
    reaction.userId === userId && reaction.emoji === emoji;

export const hasReaction = (reactions: readonly MessageReaction[], owner: ReactionOwner): boolean =>
  reactions.some(isOf(owner));

export const addReaction = (
  reactions: readonly MessageReaction[],
  reaction: MessageReaction,
): MessageReaction[] =>
  hasReaction(reactions, reaction) ? [...reactions] : [...reactions, reaction];

export function removeReaction(
  reactions: readonly MessageReaction[],
  owner: ReactionOwner,
): MessageReaction[] {
  const isRemoved = isOf(owner);
  return reactions.filter((reaction) => !isRemoved(reaction));
}

/** What a reaction says to a screen reader. */
export function describeReactionGroup(
  { emoji, isMine, userIds }: ReactionGroup,
  { myId, nameOf }: { myId: string | null; nameOf: (userId: string) => string },
): string {
  const others = [...new Set(userIds)].filter((userId) => userId !== myId).map(nameOf);
  return `Реакция ${emoji}: ${[...(isMine ? ['Вы'] : []), ...others].join(', ')}`;
}
