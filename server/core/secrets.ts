import { randomBytes } from 'node:crypto';

/** Everything secret that the service hands out begins alike, so that the request log can hide it. */
export const createSecret = () => `secret-${randomBytes(24).toString('base64url')}`;

/** The text of an address or a JSON body without the secrets and passwords in it. */
export const hideSecrets = (text: string) =>
  text.replace(/secret-[\w-]+/g, '***').replace(/("\w*password":)"(?:[^"\\]|\\.)*"/gi, '$1"***"');
