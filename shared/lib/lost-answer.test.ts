/*
 * Follows one named wish over two presses with a change of session between them. The second press
 * must fail without sending, so `send` runs once.
 */
import { createNetworkFailure, SessionOverError } from '@/shared/api/http-client';
import { clearSessionTokens, saveSessionTokens } from '@/shared/api/session-tokens';
import { sendOnce } from '@/shared/lib/lost-answer';

it('sends nothing in the name of whoever signs in while it asks for what seemed lost', async () => {
  await saveSessionTokens({ accessToken: 'ann', refreshToken: 'ann' });
  const send = jest.fn().mockRejectedValue(createNetworkFailure());
  // The question fails as well, so the wish stays remembered and the next press asks before it
  // sends.
  const find = jest.fn().mockRejectedValueOnce(createNetworkFailure());
  const press = () => sendOnce(send, find, { wish: ['message', 'Привет'] });
  await expect(press()).rejects.toThrow(createNetworkFailure());

  // Signs in someone else while the question is still running.
  find.mockImplementationOnce(async () => {
    await clearSessionTokens();
    await saveSessionTokens({ accessToken: 'ben', refreshToken: 'ben' });
  });
  await expect(press()).rejects.toBeInstanceOf(SessionOverError);
  expect(send).toHaveBeenCalledTimes(1);
});
