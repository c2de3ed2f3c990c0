import { createSecret } from '@/server/core/secrets';
import { createSlice } from '@/server/core/slices';

const LIFE_MS = 60 * 60 * 1000;

/** Addresses under which a file can be had for an hour without signing in. */
class FileLinks {
  private links: { token: string; key: string; ends: number }[] = [];

  /** The full address of the file, on the server at `origin`. */
  sign(key: string, origin: string): string {
    const token = createSecret();
    this.links.push({ token, key, ends: Date.now() + LIFE_MS });
    return `${origin}/api/files/signed/${token}`;
  }

  findKey(token: string): string | undefined {
    return this.links.find((link) => link.token === token && link.ends > Date.now())?.key;
  }

  endAll(): void {
    this.links = [];
  }
}

export const getFileLinks = createSlice(() => new FileLinks());
