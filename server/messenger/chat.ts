/*
 * Answers the app's requests about forums and their messages. Handlers look up the forum or
 * message, change the kept object in place, and publish an event so that connected clients can
 * follow. The lookups throw a refusal when they find nothing, so handlers go on without checks of
 * their own. Kept messages are not sent out as they are: `describeForumMessage` makes the form
 * that both the event and the answer carry.
 */
import { del, type EndpointsOf, get, patch, post } from '@/server/core/endpoint';
import { includesText } from '@/server/core/includes-text';
import { getOrigin } from '@/server/core/origin';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import {
  describeForum,
  describeForumMessage,
  getForums,
  type KeptForum,
  type KeptForumMessage,
  listForumMessages,
  markForumRead,
  requireForum,
} from '@/server/messenger/forums';
import {
  describeMember,
  makeMessage,
  type NewMessage,
  pageMessages,
  react,
  requireText,
  takeBackReaction,
} from '@/server/messenger/messages';
import { readFileMessage } from '@/server/messenger/uploads';
import type { Person } from '@/server/people/person';
import type * as Chat from '@/shared/api/generated/endpoints/chat/chat';

/** Everybody hears of it at once. */
export function sendToForum(
  state: State,
  forum: KeptForum,
  sender: Person,
  { origin, ...given }: Omit<NewMessage, 'senderId'> & { origin: string },
): Chat.ForumMessage {
  // Set after `given` has been spread, so the message belongs to `sender` whatever else was passed
  // in.
  const senderId = sender.profile.id;
  const kept = { ...makeMessage({ ...given, senderId }), senderId };
  forum.messages.push(kept);
  const message = describeForumMessage(state, forum, kept, origin);
  state.realtime.publish({ type: 'forum.message', payload: { forumId: forum.id, message } });
  return message;
}

/**
 * A message id comes without its forum, so the forums are searched in turn. Callers change the
 * message that they get, so it has to be the kept object and not a copy.
 */
function findMessage(state: State, id: string): { forum: KeptForum; message: KeptForumMessage } {
  for (const forum of getForums(state)) {
    const message = listForumMessages(forum).find((each) => each.id === id);
    if (message) return { forum, message };
  }
  throw new Refusal(404, 'Сообщение не найдено');
}

/**
 * An unknown id is refused with 404 before ownership is looked at, and somebody else's message
 * with 403. Reactions go through `findMessage` instead, since they are open to people other than
 * the sender.
 */
function findOwnMessage(state: State, me: Person, id: string) {
  const found = findMessage(state, id);
  if (found.message.senderId !== me.profile.id) throw new Refusal(403, 'Это чужое сообщение');
  return found;
}

/**
 * To be called after the change, because it describes the message as it stands at that moment.
 */
function publishChange(
  state: State,
  { forum, message }: ReturnType<typeof findMessage>,
  origin: string,
): Chat.ForumMessage {
  const changed = describeForumMessage(state, forum, message, origin);
  state.realtime.publish({ type: 'forum.message_updated', payload: { message: changed } });
  return changed;
}

export const chat: EndpointsOf<typeof Chat> = {
  chatGetForums: get('/chat/forums', ({ me, state }) =>
    getForums(state).map((forum) => describeForum(forum, me)),
  ),

  chatMarkForumAsRead: post('/chat/forums/{forumId}/read', ({ me, state, path }) =>
    markForumRead(requireForum(state, path.forumId), me),
  ),

  chatGetForumMessages: get('/chat/forums/{id}/messages', (call) => {
    const { state, path, query } = call;
    const forum = requireForum(state, path.id);
    // The whole list is needed for `total`, which counts all messages of the forum and not those
    // on the page. Only the page is described.
    const messages = listForumMessages(forum);
    return {
      messages: pageMessages(messages, query).messages.map((message) =>
        describeForumMessage(state, forum, message, getOrigin(call)),
      ),
      total: messages.length,
    };
  }),

  chatSearchAllForums: get('/chat/search', ({ state, query }) => {
    // Hits keep the order of the forums and are cut off after they are gathered: if the first
    // forum has 25, the default limit of 20 is filled from it alone.
    const hits = getForums(state).flatMap((forum) =>
      listForumMessages(forum)
        .filter(({ message }) => includesText(query.q, message))
        .map(({ id, message }) => ({ id, message, forumId: forum.id, forumName: forum.name })),
    );
    return { messages: hits.slice(0, Number(query.limit ?? 20)) };
  }),

  chatCreateMessage: post('/chat/messages', (call) => {
    const { me, state, body } = call;
    // Arguments are evaluated from left to right, so an unknown forum is refused before the text
    // is looked at.
    return sendToForum(state, requireForum(state, body.forumId), me, {
      message: requireText(body.message),
      replyToId: body.replyToMessageId,
      origin: getOrigin(call),
    });
  }),

  chatUploadForumFile: post('/chat/forums/{forumId}/upload', async (call) => {
    const { me, state, path } = call;
    // Comes before the upload is read, so that a wrong forum id is refused first.
    const forum = requireForum(state, path.forumId);
    // `chatId` is taken out so that it is not spread into the forum message with the rest.
    const { chatId: _, ...file } = await readFileMessage(call, { maxMb: 25 });
    return sendToForum(state, forum, me, { ...file, origin: getOrigin(call) });
  }),

  chatUpdateMessage: patch('/chat/messages/{id}', (call) => {
    const { me, state, path, body } = call;
    const found = findOwnMessage(state, me, path.id);
    // If `requireText` throws, the assignment does not happen and the old text stays.
    found.message.message = requireText(body.message);
    return publishChange(state, found, getOrigin(call));
  }),

  chatDeleteMessage: del('/chat/messages/{id}', ({ me, state, path }) => {
    const { message } = findOwnMessage(state, me, path.id);
    // The message is only marked and stays in the forum's list. The event carries just its id,
    // unlike the one for an edit.
    message.isDeleted = true;
    state.realtime.publish({ type: 'forum.message_deleted', payload: { messageId: message.id } });
  }),

  chatAddReaction: post('/chat/messages/{id}/reactions', (call) => {
    const { me, state, path, body } = call;
    const found = findMessage(state, path.id);
    // The reaction is put on the message before the change is published, so the event already
    // includes it.
    const reaction = react(found.message, me.profile.id, body.emoji);
    publishChange(state, found, getOrigin(call));
    return { ...reaction, user: describeMember(state, reaction.userId) };
  }),

  chatRemoveReaction: del('/chat/messages/{id}/reactions/{emoji}', (call) => {
    const { me, state, path } = call;
    // Whether the reaction was there is not checked here; the change is published in either case.
    const found = findMessage(state, path.id);
    takeBackReaction(found.message, me.profile.id, path.emoji);
    publishChange(state, found, getOrigin(call));
  }),
};
