/*
 * Runs `sendOutgoing` against chat senders that live in memory, so that each test decides what is
 * refused, what arrives and whose answer is lost. A plain error plays a refusal;
 * `createNetworkFailure()` plays a lost answer, after which the message may stand in the thread
 * all the same. The first tests press once and compare what was delivered with what is left to
 * send. Several later ones press twice with the same draft name, and the connection comes back in
 * between, so the second press has to work out what arrived during the first.
 */
import { randomUUID } from 'node:crypto';

import type { LocalAttachment } from '@/modules/messenger/lib/chat-attachments';
import { type ChatSender, sendOutgoing } from '@/modules/messenger/lib/send-outgoing';
import { createNetworkFailure, SessionOverError } from '@/shared/api/http-client';
import { clearSessionTokens, saveSessionTokens } from '@/shared/api/session-tokens';

jest.mock('@/shared/lib/show-toast');

/**
 * Just the fields that `sendOutgoing` itself looks at are filled in, hence the casts.
 */
const photo = { id: 'photo', isImage: true } as LocalAttachment;
const other = { id: 'other', isImage: true } as LocalAttachment;
const file = { id: 'file', isImage: false } as LocalAttachment;

type Message = { id: string };

/** Sends the text "Привет" as an answer to message 7, where everything of those names fails. */
async function send(attachments: LocalAttachment[], failing: string[] = [], text = 'Привет') {
  const delivered: string[] = [];
  // The id that comes back spells out what the message went out with; empty parts are dropped.
  // `accept('photo', 'Привет', '7')` yields 'photo Привет →7', while `accept('other', '', null)`
  // yields 'other'.
  const accept = async (name: string, words: string, reply: string | null) => {
    if (failing.includes(name)) throw new Error('refused');
    return { id: [name, words, reply && `→${reply}`].filter(Boolean).join(' ') };
  };
  const sender: ChatSender<Message> = {
    sendText: (words, reply) => accept('text', words, reply),
    uploadAttachment: ({ attachment, caption, replyToMessageId }) =>
      accept(attachment.id, caption, replyToMessageId),
    deliver: ({ id }) => delivered.push(id),
  };
  const outcome = await sendOutgoing(sender, {
    draftName: 'chat',
    text,
    attachments,
    replyToMessageId: '7',
  });
  const unsent = outcome.unsentAttachments.map(({ id }) => id);
  return { delivered, unsentText: outcome.unsentText, unsent };
}

// The columns after the name: files, what fails, ids delivered in order, text left, files left. A
// refused file doesn't stop the ones after it. A caption stays with its photo, so it comes back
// when the photo fails, even if a later file went out. The quote belongs to the first file alone:
// where that file fails, the text goes out without '→7'.
it.each([
  ['a text alone', [], [], ['text Привет →7'], '', []],
  ['a refused text', [], ['text'], [], 'Привет', []],
  ['a caption', [photo, other], [], ['photo Привет →7', 'other'], '', []],
  ['a text after files', [file, photo], [], ['file →7', 'photo', 'text Привет'], '', []],
  ['a refused second photo', [photo, other], ['other'], ['photo Привет →7'], '', ['other']],
  ['a caption that failed', [photo, file], ['photo'], ['file'], 'Привет', ['photo']],
  ['a text without its file', [file], ['file'], ['text Привет'], '', ['file']],
])('%s', async (_, attachments, failing, delivered, unsentText, unsent) => {
  expect(await send(attachments, failing)).toEqual({ delivered, unsentText, unsent });
});

it('files alone leave no text to send, even when they fail', async () => {
  expect(await send([photo, file], ['photo', 'file'], '')).toEqual({
    delivered: [],
    unsentText: '',
    unsent: ['photo', 'file'],
  });
});

/** A server that nobody hears of at first, and that never gets the `missing` photos until then. */
function openSilentChat(missing: string[] = []) {
  const thread: Message[] = [];
  const isReachable = { now: false };
  const sender: ChatSender<Message> = {
    sendText: jest.fn(),
    uploadAttachment: async ({ attachment: { id } }) => {
      // The message is in the thread before the failure below is thrown, which is what makes it
      // arrive unheard. The thread's length in the id shows the order of arrival and tells a
      // second upload of the same photo from the first.
      if (isReachable.now || !missing.includes(id)) thread.push({ id: `${id} ${thread.length}` });
      if (isReachable.now) return thread.at(-1)!;
      throw createNetworkFailure();
    },
    deliver: jest.fn(),
    watch: () => {
      // The copy has to be made when `watch` is called, before the upload; the search then yields
      // just what has been added since. Messages are compared by identity, not by id.
      const known = [...thread];
      return async () => {
        if (!isReachable.now) throw createNetworkFailure();
        return thread.filter((message) => !known.includes(message));
      };
    },
  };
  const press = async (attachments: LocalAttachment[]) => {
    const message = { draftName: 'chat', text: '', attachments, replyToMessageId: null };
    return (await sendOutgoing(sender, message)).unsentAttachments.map(({ id }) => id);
  };
  return { thread, isReachable, press };
}

// The first press leaves 'photo 0' in the thread but reports the photo as unsent. The second must
// recognise it and upload `other` alone; another upload would add 'photo 1'.
it('a photo that arrived unheard is not sent again with the next press', async () => {
  const { thread, isReachable, press } = openSilentChat();
  expect(await press([photo])).toEqual(['photo']);
  isReachable.now = true;
  expect(await press([photo, other])).toEqual([]);
  expect(thread).toEqual([{ id: 'photo 0' }, { id: 'other 1' }]);
});

// The search fails once and would find a photo from then on. After a file went unheard,
// `sendOutgoing` hands over no search for the next one, because whatever turns up may be the
// earlier file. Otherwise 'late photo' would pass for `other`, and `other` would be missing from
// the unsent files.
it('a photo that turns up late is never taken for the next one', async () => {
  const search = jest
    .fn()
    .mockRejectedValueOnce(createNetworkFailure())
    .mockResolvedValue([{ id: 'late photo' }]);
  const sender: ChatSender<Message> = {
    sendText: jest.fn(),
    uploadAttachment: () => Promise.reject(createNetworkFailure()),
    deliver: jest.fn(),
    watch: () => search,
  };
  const message = {
    draftName: 'chat',
    text: '',
    attachments: [photo, other],
    replyToMessageId: null,
  };
  expect((await sendOutgoing(sender, message)).unsentAttachments).toEqual([photo, other]);
});

// The first press leaves 'other 0' alone in the thread, with both photos unheard. The next press
// must really upload `photo`, which gets the id 'photo 1'; if 'other 0' were taken for it, that id
// would be missing.
it('of two photos that went out unheard, none is taken for the other', async () => {
  const { thread, isReachable, press } = openSilentChat(['photo']);
  expect(await press([photo, other])).toEqual(['photo', 'other']);
  isReachable.now = true;
  expect(await press([photo, other])).toEqual([]);
  expect(thread).toContainEqual({ id: 'photo 1' });
});

// The first press sends 'Да' and hears nothing; the columns give the text and files of the second
// press and all words in the thread afterwards. The part before a line break is looked for as a
// text of its own, so 'Да\nИду' sends 'Иду' alone. With files the whole text is looked for too,
// which leaves the photo without a caption: 'photo ' with its trailing space.
it.each([
  ['another line', 'Да\nИду', [], ['Да', 'Иду']],
  ['the same typed once more', 'Да\nДа', [], ['Да', 'Да']],
  ['a photo', 'Да', [photo], ['Да', 'photo ']],
  ['a photo and another line', 'Да\nИду', [photo], ['Да', 'photo Иду']],
])('a text that arrived unheard goes out no second time with %s', async (_, text, files, sent) => {
  const thread: (Message & { words: string })[] = [];
  const isReachable = { now: false };
  const accept = async (words: string) => {
    const message = { id: randomUUID(), words };
    thread.push(message);
    if (isReachable.now) return message;
    throw createNetworkFailure();
  };
  const sender: ChatSender<Message> = {
    sendText: accept,
    uploadAttachment: ({ attachment, caption }) => accept(`${attachment.id} ${caption}`),
    deliver: jest.fn(),
    // Finds by words in the whole thread, without a copy of what was there before.
    watch: (sought) => async () => {
      if (!isReachable.now) throw createNetworkFailure();
      return thread.filter(({ words }) => words === sought);
    },
  };
  const press = (words: string, attachments: LocalAttachment[]) =>
    sendOutgoing(sender, { draftName: 'chat', text: words, attachments, replyToMessageId: null });
  expect((await press('Да', [])).unsentText).toBe('Да');
  isReachable.now = true;
  expect(await press(text, files)).toEqual({ unsentText: '', unsentAttachments: [] });
  expect(thread.map(({ words }) => words)).toEqual(sent);
});

// The file is no picture, so the text would go out after it as a message of its own. By then the
// session that the press began in is over, and both must come back unsent.
it('nothing goes out in the name of whoever signs in next', async () => {
  await saveSessionTokens({ accessToken: 'first' });
  const sendText = jest.fn();
  const sender: ChatSender<Message> = {
    sendText,
    uploadAttachment: async () => {
      // Somebody is signed in again before the upload fails, so asking merely whether there is a
      // session would not notice the change.
      await clearSessionTokens();
      await saveSessionTokens({ accessToken: 'next' });
      throw new SessionOverError();
    },
    deliver: jest.fn(),
  };
  const message = {
    draftName: 'chat',
    text: 'Привет',
    attachments: [file],
    replyToMessageId: null,
  };
  expect(await sendOutgoing(sender, message)).toEqual({
    unsentText: 'Привет',
    unsentAttachments: [file],
  });
  expect(sendText).not.toHaveBeenCalled();
});
