/*
 * Turns a record of endpoints into a Hono app. Each request has its body read and, unless the
 * endpoint is public, its sender found by the access token; then the endpoint's `answer` runs.
 * Whatever is thrown on the way ends in one error handler, which sends a `Refusal` with its own
 * status and body and anything else as a 500.
 */
import { Hono, type HonoRequest } from 'hono';

import type { Endpoint } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import type { Person } from '@/server/people/person';

async function readBody(request: HonoRequest): Promise<unknown> {
  // Other bodies are left unread, so that an endpoint can still take a form from `request` itself.
  if (!request.header('content-type')?.startsWith('application/json')) return undefined;
  return request.json().catch(() => {
    throw new Refusal(400, 'Тело запроса не разобрано');
  });
}

function findAsking(request: HonoRequest, { sessions, people }: State): Person {
  const token = request.header('authorization')?.replace(/^Bearer /, '');
  const personId = token && sessions.findPersonId(token);
  const person = people.find(({ profile }) => profile.id === personId);
  if (!person) throw new Refusal(401, 'Unauthorized');
  return person;
}

/** Serves the endpoints of a family. */
export function restApi(endpoints: Record<string, Endpoint>, getState: () => State): Hono {
  const app = new Hono();
  for (const { method, path, isPublic, answer } of Object.values(endpoints)) {
    // "/status/{token}" becomes "/status/:token", the form that Hono matches.
    app.on(method, path.replace(/{(\w+)}/g, ':$1'), async (context) => {
      const state = getState();
      // The fields are worked out in order, so a broken JSON body is refused with 400 before a
      // missing sign-in gets its 401.
      const result = await answer({
        body: (await readBody(context.req)) as never,
        path: context.req.param(),
        query: context.req.query(),
        request: context.req,
        state,
        me: isPublic ? (undefined as never) : findAsking(context.req, state),
      });
      return result === undefined ? context.body(null, 204) : context.json(result);
    });
  }
  return app.onError((error, context) => {
    if (error instanceof Refusal) return context.json(error.body, error.status);
    // Whoever stops an upload does so in the middle of its body.
    if (!('code' in error && error.code === 'ECONNRESET')) console.error(error);
    return context.json({ message: 'Internal server error' }, 500);
  });
}
