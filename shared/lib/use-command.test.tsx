/*
 * Drives `useCommand` through the whole life of a command: queued, sent, answered, refused, lost
 * or given up. `openApp` builds one query client with a hand-operated server, and its `openScreen`
 * mounts the hook as often as a test needs, so that several views share one mutation cache. A
 * press goes through `run` to `send`, which records the wish and leaves a promise open; the test
 * settles it through `answers` and then calls `settle` before it looks at the outcome. Time is
 * faked, so limits pass only when a test advances them.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { ApiError, createNetworkFailure } from '@/shared/api/http-client';
import { clearSessionTokens, saveSessionTokens } from '@/shared/api/session-tokens';
import { CalledOffError, type Command, type CommandRun } from '@/shared/lib/command';
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';

jest.mock('@/shared/lib/show-toast');

const LIST = ['posts'];
const refusal = new ApiError(409, undefined, 'Уже поздно');

/**
 * Settles the promise of one `send`; the answers lie in the order of sending, so `answers[0]`
 * belongs to the first wish sent, not to the first press.
 */
type Answer = { end: () => void; refuse: (error?: Error) => void };

/** A server that answers each wish when the test says so. */
function openApp(options: Partial<Command<string, void>> = {}) {
  // With this mode mutations start without asking whether the device is online.
  const client = new QueryClient({ defaultOptions: { mutations: { networkMode: 'always' } } });
  const sent: string[] = [];
  const answers: Answer[] = [];
  const reload = jest.spyOn(client, 'invalidateQueries');
  const runs: CommandRun[] = [];
  const send = (wish: string, run: CommandRun) => {
    sent.push(wish);
    runs.push(run);
    return new Promise<void>((end, refuse) =>
      answers.push({ end, refuse: (error = refusal) => refuse(error) }),
    );
  };
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  // What a screen is given wins over the options of the app, and these over the defaults.
  const openScreen = (given: Partial<Command<string, void>> = {}) =>
    renderHook(
      () =>
        useCommand<void, string>({
          subject: ['post', 1],
          name: 'change',
          send,
          reads: [LIST],
          texts: { done: 'Готово', failed: 'Не вышло' },
          ...options,
          ...given,
        }),
      { wrapper },
    );
  return { client, sent, runs, answers, reload, openScreen };
}

/**
 * Advancing by zero lets pending promise callbacks and due timers run without using up any of a
 * command's time limit.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(0));

beforeEach(async () => {
  jest.useFakeTimers();
  jest.mocked(showToast).mockReset();
  // A command belongs to a session, so each test begins with a user signed in.
  await saveSessionTokens({ accessToken: 'ann', refreshToken: 'ann' });
});

it('sends wishes in the order of the presses, also after the screen was left', async () => {
  const { sent, answers, openScreen } = openApp();
  const first = await openScreen();
  // The promise of `run` settles only with the command, which the test itself has yet to answer:
  // awaiting it here would never end.
  await act(async () => void first.result.current.run('show'));
  await act(async () => void first.result.current.run('show'));
  await first.unmount();
  const second = await openScreen({ name: 'other' });
  await act(async () => void second.result.current.run('hide'));
  await act(async () => void second.result.current.run('show'));
  // The second view has another name but the same subject, and its wishes still wait for the first
  // answer.
  expect(sent).toEqual(['show']);
  answers[0]?.end();
  await settle();
  answers[1]?.refuse();
  await settle();
  // Four presses give three sends: the repeated `show` is dropped, while the one after `hide`
  // counts again. The refusal of `hide` does not stop what waits behind it.
  expect(sent).toEqual(['show', 'hide', 'show']);
});

it.each([
  ['success', (answer: Answer) => answer.end(), 'Готово'],
  ['a lost answer', (answer: Answer) => answer.refuse(createNetworkFailure()), /Нет связи/],
  ['a refusal', (answer: Answer) => answer.refuse(), 'Уже поздно'],
])('after %s reads what may have changed, and tells', async (_, end, text) => {
  const { answers, reload, openScreen } = openApp();
  const { result } = await openScreen();
  await act(async () => void result.current.run('show'));
  end(answers[0]!);
  await settle();
  // The list is read again after failures too, since a lost answer may hide a change that was
  // made.
  expect(reload).toHaveBeenCalledTimes(1);
  expect(showToast).toHaveBeenCalledWith(expect.stringMatching(text));
});

it('reads again what its user has called off, and says nothing', async () => {
  const { answers, reload, openScreen } = openApp();
  const { result } = await openScreen();
  await act(async () => void result.current.run('show'));
  answers[0]?.refuse(new CalledOffError());
  await settle();
  expect(reload).toHaveBeenCalledTimes(1);
  expect(showToast).not.toHaveBeenCalled();
});

it('takes back a refused change alone', async () => {
  const { client, answers, openScreen } = openApp();
  client.setQueryData(LIST, ['a']);
  const show = (post: string) => {
    client.setQueryData<string[]>(LIST, (posts = []) => [...posts, post]);
    return () => {
      // The undo removes its own post from the list as it is now. Putting back the list from
      // before the press, `['a']`, would lose `c` as well.
      client.setQueryData<string[]>(LIST, (posts = []) => posts.filter((other) => other !== post));
    };
  };
  const one = await openScreen({ show, subject: ['post', 1] });
  const two = await openScreen({ show, subject: ['post', 2] });
  await act(async () => void one.result.current.run('b'));
  await act(async () => void two.result.current.run('c'));
  answers[0]?.refuse();
  await settle();
  expect(client.getQueryData(LIST)).toEqual(['a', 'c']);
});

it('gives a command up after 30 seconds, and its request with it', async () => {
  const { sent, runs, openScreen } = openApp();
  const { result } = await openScreen();
  await act(async () => void result.current.run('show'));
  await act(async () => void result.current.run('hide'));
  await act(() => jest.advanceTimersByTimeAsync(30000));
  expect(sent).toEqual(['show', 'hide']);
  // `hide` is sent only when `show` is given up at 30 seconds, and then has 30 seconds of its own,
  // so its signal is still untouched.
  expect(runs.map(({ signal }) => signal.aborted)).toEqual([true, false]);
  await act(() => jest.advanceTimersByTimeAsync(30000));
  expect(result.current).toMatchObject({ isRunning: false, isDone: false });
  expect(result.current.errorMessage).toMatch(/^Сервер долго не отвечает/);
});

it('counts a command that was given up as done when the server has carried it out', async () => {
  // No answer ever comes here: the check alone turns the command that ran out of time into a done
  // one.
  const { openScreen } = openApp({ wasCarriedOut: async (wish) => wish === 'show' });
  const { result } = await openScreen();
  await act(async () => void result.current.run('show'));
  await act(() => jest.advanceTimersByTimeAsync(30000));
  expect(result.current).toMatchObject({ isDone: true, errorMessage: null });
});

it.each<[string, { isSecret?: boolean; isTypedAnew?: boolean }, string[]]>([
  ['looks for what nobody heard of before a view opened anew sends it again', {}, ['new']],
  ['sends once more what was typed once more', { isTypedAnew: true }, ['new', 'new']],
  ['forgets a secret with the view that sent it', { isSecret: true }, ['new', 'new']],
])('%s', async (_, { isSecret, isTypedAnew }, expected) => {
  const { sent, answers, openScreen } = openApp({ isSecret });
  let posts: string[] | null = null;
  const findOtherThan = (known: string[]) => async () => {
    // As long as `posts` is null the look-up fails as well, so the outcome stays unknown.
    if (!posts) throw createNetworkFailure();
    return posts.some((post) => !known.includes(post));
  };
  const { result, unmount } = await openScreen({ wasCarriedOut: findOtherThan(['old']) });
  await act(async () => void result.current.run('new'));
  answers[0]?.refuse(createNetworkFailure());
  await settle();
  // This press sends nothing in any of the three cases: the first one is still unheard of, and the
  // look-up fails again.
  await act(async () => void result.current.run('new'));
  expect(result.current.errorMessage).toMatch(/^Нет связи/);

  await unmount();
  posts = ['new', 'old'];
  // This view's own check knows both posts and would find nothing new. The first case can end as
  // done only by the check kept from the first press, which knew just `old` and now finds `new`.
  const next = await openScreen({ wasCarriedOut: findOtherThan(posts) });
  if (isTypedAnew) next.result.current.forgetUnheard();
  await act(async () => void next.result.current.run('new'));
  expect(sent).toEqual(expected);
  // Where the wish went out twice, the second answer is still open, so the command is not done.
  expect(next.result.current.isDone).toBe(expected.length === 1);
});

it('drops a press while another command about the same thing runs, if it is exclusive', async () => {
  const { sent, answers, openScreen } = openApp({ isExclusive: true });
  const one = await openScreen();
  const other = await openScreen({ name: 'other' });
  await act(async () => void one.result.current.run('like'));
  await act(async () => void one.result.current.run('unlike'));
  await act(async () => void other.result.current.run('repost'));
  answers[0]?.end();
  await settle();
  // The dropped `unlike` leaves no trace: the view still shows the run of `like`.
  expect(one.result.current).toMatchObject({ isDone: true, variables: 'like' });
  expect(other.result.current).toMatchObject({ isRunning: false, isDone: false });
  expect(sent).toEqual(['like']);
});

it('waits for what comes into view, 5 seconds at most', async () => {
  const { answers, reload, openScreen } = openApp({ reads: [], waitsFor: [LIST] });
  // Reading again never ends here, so only the limit can finish the command: it still runs at 4900
  // ms and is done at 5000 ms.
  reload.mockReturnValue(new Promise(() => {}));
  const { result } = await openScreen();
  await act(async () => void result.current.run('show'));
  answers[0]?.end();
  await act(() => jest.advanceTimersByTimeAsync(4900));
  expect(result.current.isRunning).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(result.current.isDone).toBe(true);
});

it('neither sends nor tells anything in the name of the next user', async () => {
  const { sent, answers, openScreen } = openApp();
  const { result } = await openScreen();
  await act(async () => void result.current.run('show'));
  await act(async () => void result.current.run('hide'));
  await clearSessionTokens();
  await saveSessionTokens({ accessToken: 'ben', refreshToken: 'ben' });
  // The refusal of Ann's `show` arrives when Ben is signed in: it raises no toast, and the `hide`
  // that waited behind it is not sent.
  answers[0]?.refuse();
  await settle();
  expect(sent).toEqual(['show']);
  expect(showToast).not.toHaveBeenCalled();
});
