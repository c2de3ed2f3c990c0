import type { HttpBindings } from '@hono/node-server';
import type { MiddlewareHandler } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

import { matchesRequest } from '@/server/core/request-pattern';

/** What happens to a request before its answer, or in place of it. */
export type Fault = {
  /** How many requests it meets; 1 when absent. */
  times?: number;
  /** Milliseconds before anything else. */
  delay?: number;
  /**
   * The endpoint acts, and its answer is lost: the connection breaks, unless one of the others
   * below takes the answer's place. Without it, with those the request never reaches its endpoint.
   */
  isAnswerLost?: boolean;
  /** No answer ever comes. */
  isSilent?: boolean;
  /** The status that is answered instead: 200 for a body without one. */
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

/**
 * Browsers send a request again when a kept connection closes without a word, and the endpoint
 * would act twice: so it closes with one that is no answer.
 */
const breakConnection = ({ outgoing }: HttpBindings): void => void outgoing.socket?.end('lost');

export const applyFaults =
  (getFaults: () => Faults): MiddlewareHandler =>
  async (context, next) => {
    const fault = getFaults().take(context.req) ?? {};
    const { delay, isAnswerLost, isSilent, status, json, html } = fault;
    const isReplaced = [status, json, html].some((part) => part !== undefined);
    if (delay) await wait(delay);
    if (isAnswerLost || !(isSilent || isReplaced)) await next();
    if (isSilent) await new Promise(() => {});
    if (isReplaced) {
      context.res = undefined;
      context.res =
        html === undefined
          ? context.json(json === undefined ? {} : json, status)
          : context.html(html, status);
    } else if (isAnswerLost) {
      breakConnection(context.env);
    }
  };
