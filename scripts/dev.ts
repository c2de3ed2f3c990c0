import { spawn } from 'node:child_process';

/** Metro takes the first free port from there on: on 8081 `npm run android` would take it for its own. */
const METRO_PORT = '8090';

// Through a pipe it doesn't offer its own address, where nobody can sign in.
const metro = spawn('expo', ['start', '--port', '0'], {
  env: { ...process.env, RCT_METRO_PORT: METRO_PORT },
  stdio: ['inherit', 'pipe', 'inherit'],
});
metro.on('exit', (code) => process.exit(code ?? 1));
process.on('exit', () => metro.kill());

metro.stdout.pipe(process.stdout);
metro.stdout.on('data', (text) => {
  const [, address] = /Waiting on .*?(http:[\w/:.-]+)/.exec(text) ?? [];
  if (!address) return;
  process.env.METRO_URL = address;
  void import('@/server/main');
});
