import { ENV } from '@/shared/config/env';

const SERVER_PREFIX = '/api/';

/** The absolute address of a file that the server names by its path, or null when it names none. */
export function getApiFileUrl(path: string | null | undefined): string | null {
  if (!path) return null;
  if (/^https?:\/\//.test(path)) return path;
  return path.startsWith(SERVER_PREFIX)
    ? `${ENV.apiUrl}/${path.slice(SERVER_PREFIX.length)}`
    : null;
}
