/*
 * Runs the project's checks side by side as npm scripts, prints a line for each, and ends with the
 * totals of the unit tests and journeys. The two test runs write JSON reports, which are read once
 * all the scripts have ended. The exit code follows the scripts and not the totals, so a failed
 * type check gives 1 even when every test has passed.
 */
import { spawn } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';

import { findChromium } from '@/scripts/find-chromium';
import { hasJavaCompiler } from '@/scripts/has-java-compiler';

const UNIT_REPORT = 'dist/unit.json';
const JOURNEYS_REPORT = 'dist/journeys.json';

type Totals = { passed: number; failed: number };

/** Runs a script of package.json; what it prints is shown only when it fails. */
function run(script: string, options: string[] = []): Promise<boolean> {
  const start = Date.now();
  return new Promise((resolve) => {
    const child = spawn('npm', ['run', '--silent', script, '--', ...options], {
      env: { ...process.env, PLAYWRIGHT_JSON_OUTPUT_FILE: JOURNEYS_REPORT },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    // The scripts run at the same time, so their output is held back; printed at once, it would
    // mix.
    const output: Buffer[] = [];
    child.stdout.on('data', (text) => output.push(text));
    child.stderr.on('data', (text) => output.push(text));
    // 'close' comes after both streams have ended, so the output is complete. A failure resolves
    // to false instead of rejecting, which lets Promise.all wait for the other scripts.
    child.on('close', (code) => {
      const seconds = ((Date.now() - start) / 1000).toFixed(1);
      if (code !== 0) console.log(`\n${Buffer.concat(output)}`);
      console.log(`${code === 0 ? '✓' : '✗'} ${script}, ${seconds} s`);
      resolve(code === 0);
    });
  });
}

/** The totals of a report; a run that left none has failed as a whole. */
function readTotals(file: string, count: (report: any) => Totals): Totals {
  return existsSync(file)
    ? count(JSON.parse(readFileSync(file, 'utf8')))
    : { passed: 0, failed: 1 };
}

async function main() {
  if (!findChromium()) {
    console.error(
      'The journeys need Chromium: install it (npx playwright install --with-deps chromium; on Debian: apt install chromium), or set CHROMIUM to its path.',
    );
    return false;
  }
  if (!hasJavaCompiler()) {
    console.warn(
      "The phone's readers of sounds and films aren't tested without a Java compiler: install one (Debian and Ubuntu: apt install default-jdk-headless).",
    );
  }
  // A report left by an earlier run would be counted as this one's, and readTotals takes a missing
  // file for a failure.
  for (const report of [UNIT_REPORT, JOURNEYS_REPORT]) rmSync(report, { force: true });

  // The journeys wait for both builds. If either fails they are skipped, and their missing report
  // counts as one failed test.
  const outcomes = await Promise.all([
    run('types'),
    run('format:check'),
    run('lint'),
    run('unit', ['--json', `--outputFile=${UNIT_REPORT}`]),
    run('bundle'),
    Promise.all([run('build'), run('build:gallery')]).then(
      (builds) => builds.every(Boolean) && run('journeys', ['--reporter=dot,json']),
    ),
  ]);

  // A test file that breaks before its tests start adds nothing to numFailedTests, so such files
  // are added here.
  const unit = readTotals(UNIT_REPORT, (report) => ({
    passed: report.numPassedTests,
    failed: report.numFailedTests + report.numRuntimeErrorTestSuites,
  }));
  const journeys = readTotals(JOURNEYS_REPORT, ({ stats }) => {
    if (stats.flaky) console.log(`journeys that passed only when tried again: ${stats.flaky}`);
    return { passed: stats.expected + stats.flaky, failed: stats.unexpected };
  });
  console.log(`${unit.passed + journeys.passed} passed, ${unit.failed + journeys.failed} failed`);
  return outcomes.every(Boolean);
}

void main().then((isGood) => {
  process.exitCode = isGood ? 0 : 1;
});
