import type { LocalAttachment } from '@/modules/messenger/lib/chat-attachments';
import { type ChatSender, sendOutgoing } from '@/modules/messenger/lib/send-outgoing';
import { createNetworkFailure, SessionOverError } from '@/shared/api/http-client';
import { clearSessionTokens, saveSessionTokens } from '@/shared/api/session-tokens';

jest.mock('@/shared/lib/show-toast');

const photo = { id: 'photo', isImage: true } as LocalAttachment;
const other = { id: 'other', isImage: true } as LocalAttachment;
const file = { id: 'file', isImage: false } as LocalAttachment;

type Message = { id: string };

/** Sends the text "Привет" as an answer to message 7, where everything of those names fails. */
async function send(attachments: LocalAttachment[], failing: string[] = [], text = 'Привет') {
  const delivered: string[] = [];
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
  return { delivered, isTextSent: outcome.isTextSent, unsent };
}

it.each([
  ['a text alone', [], [], ['text Привет →7'], true, []],
  ['a refused text', [], ['text'], [], false, []],
  ['a caption', [photo, other], [], ['photo Привет →7', 'other'], true, []],
  ['a text after files', [file, photo], [], ['file →7', 'photo', 'text Привет'], true, []],
  ['a refused second photo', [photo, other], ['other'], ['photo Привет →7'], true, ['other']],
  ['a caption that failed', [photo, file], ['photo'], ['file'], false, ['photo']],
  ['a text without its file', [file], ['file'], ['text Привет'], true, ['file']],
])('%s', async (_, attachments, failing, delivered, isTextSent, unsent) => {
  expect(await send(attachments, failing)).toEqual({ delivered, isTextSent, unsent });
});

it('files alone leave no text to send, even when they fail', async () => {
  expect(await send([photo, file], ['photo', 'file'], '')).toEqual({
    delivered: [],
    isTextSent: true,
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
      if (isReachable.now || !missing.includes(id)) thread.push({ id: `${id} ${thread.length}` });
      if (isReachable.now) return thread.at(-1)!;
      throw createNetworkFailure();
    },
    deliver: jest.fn(),
    watch: () => {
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

it('a photo that arrived unheard is not sent again with the next press', async () => {
  const { thread, isReachable, press } = openSilentChat();
  expect(await press([photo])).toEqual(['photo']);
  isReachable.now = true;
  expect(await press([photo, other])).toEqual([]);
  expect(thread).toEqual([{ id: 'photo 0' }, { id: 'other 1' }]);
});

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

it('of two photos that went out unheard, none is taken for the other', async () => {
  const { thread, isReachable, press } = openSilentChat(['photo']);
  expect(await press([photo, other])).toEqual(['photo', 'other']);
  isReachable.now = true;
  expect(await press([photo, other])).toEqual([]);
  expect(thread).toContainEqual({ id: 'photo 1' });
});

it.each([
  ['a line typed below', 'Да\nИду', [], 'text Иду'],
  ['a photo', 'Да', [photo], 'photo'],
  ['both', 'Да\nИду', [photo], 'photo Иду'],
])(
  'a text that arrived unheard goes out no second time with %s',
  async (...[, text, files, sent]) => {
    const thread: Message[] = [];
    const isReachable = { now: false };
    const accept = async (...words: string[]) => {
      thread.push({ id: words.filter(Boolean).join(' ') });
      if (isReachable.now) return thread.at(-1)!;
      throw createNetworkFailure();
    };
    const sender: ChatSender<Message> = {
      sendText: (words) => accept('text', words),
      uploadAttachment: ({ attachment, caption }) => accept(attachment.id, caption),
      deliver: jest.fn(),
      watch: () => () =>
        isReachable.now ? Promise.resolve(thread) : Promise.reject(createNetworkFailure()),
    };
    const press = (words: string, attachments: LocalAttachment[]) =>
      sendOutgoing(sender, { draftName: 'chat', text: words, attachments, replyToMessageId: null });
    expect((await press('Да', [])).isTextSent).toBe(false);
    isReachable.now = true;
    expect(await press(text, files)).toEqual({ isTextSent: true, unsentAttachments: [] });
    expect(thread).toEqual([{ id: 'text Да' }, { id: sent }]);
  },
);

it('nothing goes out in the name of whoever signs in next', async () => {
  await saveSessionTokens({ accessToken: 'first' });
  const sendText = jest.fn();
  const sender: ChatSender<Message> = {
    sendText,
    uploadAttachment: async () => {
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
    isTextSent: false,
    unsentAttachments: [file],
  });
  expect(sendText).not.toHaveBeenCalled();
});
