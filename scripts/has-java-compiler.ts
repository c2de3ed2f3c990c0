/*
 * Without javac on PATH, the status is null and the answer false.
 */
import { spawnSync } from 'node:child_process';

export const hasJavaCompiler = (): boolean => spawnSync('javac', ['-version']).status === 0;
