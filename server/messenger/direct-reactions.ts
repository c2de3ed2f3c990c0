/*
 * Adds and removes emoji reactions on direct messages and tells both members of each change. The
 * path names only a message, so requireMessage first looks for it in the conversations the caller
 * still sees, then hands back the kept message with a function that publishes to its members. The
 * handlers change that message in place and publish afterwards.
 */
import { success } from '@/server/core/answers';
import { del, type EndpointsOf, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { listConversations, listMessagesOf } from '@/server/messenger/conversations';
import { react, takeBackReaction } from '@/server/messenger/messages';
import type { Person } from '@/server/people/person';
import type * as DirectReactions from '@/shared/api/generated/endpoints/direct-reactions/direct-reactions';

/**
 * Returns the kept object itself and not a copy, because react and takeBackReaction write into it.
 */
function requireMessage(state: State, member: Person, id: string) {
  for (const conversation of listConversations(state, member)) {
    const message = listMessagesOf(conversation, member).find((each) => each.id === id);
    if (message) {
      // Binds the conversation found here, so handlers can publish without knowing it. The one who
      // reacted is among the receivers too.
      const tellMembers = (change: object) =>
        state.realtime.publish(
          {
            type: 'direct.reaction',
            payload: { conversationId: conversation.id, messageId: id, ...change },
          },
          conversation.memberIds,
        );
      return { message, tellMembers };
    }
  }
  // Reached as well when the message exists but the caller is no member or has deleted it.
  throw new Refusal(404, 'Сообщение не найдено');
}

export const directReactions: EndpointsOf<typeof DirectReactions> = {
  directReactionsAddReaction: post(
    '/direct/messages/{messageId}/reactions',
    ({ me, state, path, body }) => {
      const { message, tellMembers } = requireMessage(state, me, path.messageId);
      // A repeated emoji yields the reaction already there, so the event then carries the same id
      // again.
      const reaction = react(message, me.profile.id, body.emoji);
      tellMembers({ action: 'add', reaction });
      return success(reaction);
    },
  ),

  directReactionsRemoveReaction: del(
    '/direct/messages/{messageId}/reactions/{emoji}',
    ({ me, state, path }) => {
      const userId = me.profile.id;
      const { message, tellMembers } = requireMessage(state, me, path.messageId);
      takeBackReaction(message, userId, path.emoji);
      tellMembers({ action: 'remove', userId, emoji: path.emoji });
    },
  ),
};
