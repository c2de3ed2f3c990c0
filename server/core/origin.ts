import type { Call } from '@/server/core/endpoint';

/** Where the asking app reaches the service. */
export const getOrigin = ({ request }: Pick<Call<unknown>, 'request'>): string =>
  new URL(request.url).origin;
