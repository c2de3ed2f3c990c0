/*
 * Logs in through the real endpoint with the seed password and shapes both tokens as Playwright
 * storage state. They are bound to the origin given as `address`, so pages of another origin would
 * not see them.
 */
import { SEED_PASSWORD } from '@/server/people/seed-people';

/** What the browser holds after somebody has signed in. */
export async function signedInStorage(address: string, email: string) {
  const answer = await fetch(`${address}/api/auth/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ email, password: SEED_PASSWORD }),
  });
  const { accessToken, refreshToken } = await answer.json();
  const localStorage = [
    { name: 'session.access-token', value: accessToken },
    { name: 'session.refresh-token', value: refreshToken },
  ];
  return { cookies: [], origins: [{ origin: address, localStorage }] };
}
