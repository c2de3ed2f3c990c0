import { spawn } from 'node:child_process';

const METRO_PORT = '8081';

const metro = spawn('expo', ['start', '--port', METRO_PORT], { stdio: 'inherit' });
metro.on('exit', (code) => process.exit(code ?? 1));
process.on('exit', () => metro.kill());

process.env.METRO_URL = `http://localhost:${METRO_PORT}`;
void import('@/server/main');
