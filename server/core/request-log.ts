import type { MiddlewareHandler } from 'hono';

import { matchesRequest } from '@/server/core/request-pattern';
import { hideSecrets } from '@/server/core/secrets';

export type LoggedRequest = {
  method: string;
  path: string;
  /** With its question mark, or empty. */
  query: string;
  /** The body of a JSON request. */
  body?: unknown;
  /** None before the answer. */
  status?: number;
};

const LENGTH = 1000;

/** The latest requests in the order of their arrival, without tokens and passwords. */
export class RequestLog {
  private entries: LoggedRequest[] = [];

  add(entry: LoggedRequest): void {
    this.entries = [...this.entries.slice(1 - LENGTH), entry];
  }

  find(pattern = '*'): LoggedRequest[] {
    return this.entries.filter((entry) => matchesRequest(pattern, entry));
  }
}

export const recordRequests =
  (getLog: () => RequestLog): MiddlewareHandler =>
  async (context, next) => {
    const { method, path, url } = context.req;
    const entry: LoggedRequest = {
      method,
      path: hideSecrets(path),
      query: hideSecrets(new URL(url).search),
    };
    getLog().add(entry);
    if (context.req.header('content-type')?.startsWith('application/json')) {
      const body: unknown = await context.req.json().catch(() => null);
      entry.body = JSON.parse(hideSecrets(JSON.stringify(body)));
    }
    await next();
    entry.status = context.res.status;
  };
