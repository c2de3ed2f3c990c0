import { Hono, type HonoRequest } from 'hono';

import type { Endpoint } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type { Account } from '@/server/state/account';
import type { State } from '@/server/state/state';

async function readBody(request: HonoRequest): Promise<unknown> {
  if (!request.header('content-type')?.startsWith('application/json')) return undefined;
  return request.json().catch(() => {
    throw new Refusal(400, 'Тело запроса не разобрано');
  });
}

function findAccount(request: HonoRequest, { sessions, accounts }: State): Account {
  const token = request.header('authorization')?.replace(/^Bearer /, '');
  const accountId = token && sessions.findAccountId(token);
  const account = accounts.find(({ profile }) => profile.id === accountId);
  if (!account) throw new Refusal(401, 'Unauthorized');
  return account;
}

/** Serves families of endpoints. */
export function restApi(families: Record<string, Endpoint>[], getState: () => State): Hono {
  const app = new Hono();
  for (const { method, path, isPublic, answer } of families.flatMap(Object.values<Endpoint>)) {
    app.on(method, path.replace(/{(\w+)}/g, ':$1'), async (context) => {
      const state = getState();
      const result = await answer({
        body: (await readBody(context.req)) as never,
        path: context.req.param(),
        query: context.req.query(),
        request: context.req,
        state,
        account: isPublic ? (undefined as never) : findAccount(context.req, state),
      });
      return result === undefined ? context.body(null, 204) : context.json(result);
    });
  }
  return app.onError((error, context) => {
    if (error instanceof Refusal) return context.json(error.body, error.status);
    console.error(error);
    return context.json({ message: 'Internal server error' }, 500);
  });
}
