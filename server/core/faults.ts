import type { MiddlewareHandler } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

import { matchesRequest } from '@/server/core/request-pattern';

/** What happens to a request before its answer, or in place of it. */
export type Fault = {
  /** How many requests it meets; 1 when absent. */
  times?: number;
  /** Milliseconds before anything else. */
  delay?: number;
  /** No answer ever comes. */
  isSilent?: boolean;
  /** With a status the request never reaches its endpoint. */
  status?: ContentfulStatusCode;
  json?: unknown;
  html?: string;
};

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The faults that wait for their requests. */
export class Faults {
  private waiting: { pattern: string; fault: Fault; left: number }[] = [];

  add(pattern: string, fault: Fault): void {
    this.waiting.push({ pattern, fault, left: fault.times ?? 1 });
  }

  take(request: { method: string; path: string }): Fault | undefined {
    const match = this.waiting.find(
      ({ pattern, left }) => left > 0 && matchesRequest(pattern, request),
    );
    if (match) match.left -= 1;
    return match?.fault;
  }
}

export const applyFaults =
  (getFaults: () => Faults): MiddlewareHandler =>
  async (context, next) => {
    const { delay, isSilent, status, json, html } = getFaults().take(context.req) ?? {};
    if (delay) await wait(delay);
    if (isSilent) await new Promise(() => {});
    if (!status) return next();
    return html === undefined ? context.json(json ?? {}, status) : context.html(html, status);
  };
