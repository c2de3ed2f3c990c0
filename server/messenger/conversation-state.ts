/*
 * Handles what a member sets for themselves: archiving, muting or deleting a direct conversation,
 * and one general switch for notifications. The first two are kept as sets of member ids on the
 * conversation, so one member's choice leaves the others' alone, while the switch is a personal
 * slice. Changes are followed by a realtime event addressed to the member concerned.
 */
import { success } from '@/server/core/answers';
import { del, type EndpointsOf, get, patch, put } from '@/server/core/endpoint';
import { createPersonalSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import {
  type Conversation,
  getConversations,
  requireConversation,
} from '@/server/messenger/conversations';
import type * as ConversationState from '@/shared/api/generated/endpoints/direct-conversation-state/direct-conversation-state';
import type * as NotificationSettings from '@/shared/api/generated/endpoints/direct-notification-settings/direct-notification-settings';

/**
 * Notifications are on until the member changes them.
 */
const getSettings = createPersonalSlice(() => ({ enabled: true }));

/** What a member sets for themselves is nobody else's matter. */
const tellOwner = (
  state: State,
  { id, archivedBy, mutedBy }: Conversation,
  ownerId: string,
  isHidden = false,
): void =>
  state.realtime.publish(
    {
      type: 'direct.conversation_state',
      payload: {
        conversationId: id,
        archived: archivedBy.has(ownerId),
        muted: mutedBy.has(ownerId),
        hidden: isHidden,
      },
    },
    [ownerId],
  );

/**
 * Adding an id that is present or removing one that is absent does nothing, so a repeated request
 * leaves the same state.
 */
function setMember(members: Set<string>, id: string, isIn: boolean): void {
  if (isIn) members.add(id);
  else members.delete(id);
}

export const conversationState: EndpointsOf<typeof ConversationState> = {
  directConversationStateArchive: patch(
    '/direct/conversations/{conversationId}/archive',
    ({ me, state, path, body }) => {
      const conversation = requireConversation(state, me, path.conversationId);
      setMember(conversation.archivedBy, me.profile.id, body.archived);
      // `tellOwner` reads the sets, so it has to come after the change.
      tellOwner(state, conversation, me.profile.id);
    },
  ),

  directConversationStateSetNotifications: patch(
    '/direct/conversations/{conversationId}/notifications',
    ({ me, state, path, body }) => {
      const conversation = requireConversation(state, me, path.conversationId);
      // The request says whether notifications are on and the set holds those who muted them,
      // hence the negation: `enabled: false` adds the member.
      setMember(conversation.mutedBy, me.profile.id, !body.enabled);
      tellOwner(state, conversation, me.profile.id);
      return success({ enabled: body.enabled });
    },
  ),

  directConversationStateDelete: del(
    '/direct/conversations/{conversationId}',
    ({ me, state, path, body }) => {
      const conversation = requireConversation(state, me, path.conversationId);
      const { memberIds, messages, archivedBy, deletedCounts } = conversation;
      const conversations = getConversations(state);
      // Deleting for everyone takes the conversation itself off the list; otherwise it stays there
      // for the other members.
      if (body.forEveryone) conversations.splice(conversations.indexOf(conversation), 1);
      for (const id of body.forEveryone ? memberIds : [me.profile.id]) {
        // Notes how many messages there were at the deletion: with 12 messages the count is 12,
        // which is also the index that the next one will get.
        deletedCounts.set(id, messages.length);
        // Done before the event, which therefore says `archived: false` along with `hidden: true`.
        // Muting is left as it was.
        archivedBy.delete(id);
        tellOwner(state, conversation, id, true);
      }
    },
  ),
};

export const notificationSettings: EndpointsOf<typeof NotificationSettings> = {
  directNotificationSettingsGetSettings: get('/direct/notification-settings', ({ me }) =>
    success(getSettings(me)),
  ),

  directNotificationSettingsUpdateSettings: put(
    '/direct/notification-settings',
    ({ me, state, body }) => {
      // `Object.assign` changes the kept object and returns it, so the event and the answer both
      // carry the stored settings.
      const settings = Object.assign(getSettings(me), { enabled: body.enabled });
      state.realtime.publish({ type: 'direct.notification_settings', payload: settings }, [
        me.profile.id,
      ]);
      return success(settings);
    },
  ),
};
