import type { ContentfulStatusCode } from 'hono/utils/http-status';

import type { ApiErrorBody } from '@/shared/api/http-client';

/** A request that the server declines, with the body that the app will read. */
export class Refusal extends Error {
  readonly body: ApiErrorBody;

  constructor(
    readonly status: ContentfulStatusCode,
    message: string,
    details: Omit<ApiErrorBody, 'message'> = {},
  ) {
    super(message);
    this.body = { message, ...details };
  }
}
