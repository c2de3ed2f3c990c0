import { execFileSync } from 'node:child_process';
import { randomUUID } from 'node:crypto';
import { globSync, mkdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { hasJavaCompiler } from '@/scripts/has-java-compiler';

const hasCompiler = hasJavaCompiler();

/**
 * Describes what the phone's Java does, with a few classes that play its decoders and files. They lie
 * compiled in the folder, which is there for the tests to use.
 */
export function describeOnPhone(name: string, define: (folder: string) => void): void {
  const describeJava = hasCompiler ? describe : describe.skip;
  describeJava(`${name}${hasCompiler ? '' : ' (skipped: no javac)'}`, () => {
    const folder = path.join(tmpdir(), `played-phone-${randomUUID()}`);
    beforeAll(() => {
      mkdirSync(folder);
      execFileSync('javac', ['-d', folder, ...globSync(`${__dirname}/**/*.java`)]);
    }, 60000);
    afterAll(() => rmSync(folder, { recursive: true }));
    define(folder);
  });
}
