import type { Hono } from 'hono';

import type { Endpoint } from '@/server/core/endpoint';
import type { State } from '@/server/core/state';

/** A part of the service that lives in a folder of its own. */
export type Family = {
  /** Stands before its paths; "/api" when absent. */
  base?: string;
  endpoints?: Record<string, Endpoint>;
  /** What neither takes nor gives JSON: streams and files. */
  routes?: (getState: () => State) => Hono;
  /** What happens outside of the app: commands of the control path. */
  control?: Record<string, (state: State, ...values: never[]) => unknown>;
};
