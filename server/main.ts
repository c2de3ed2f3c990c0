import { describeAccounts } from '@/server/seeds/accounts';
import { createService } from '@/server/service';
import { exportedWebApp, liveWebApp } from '@/server/web-app';

const port = Number(process.env.PORT ?? 4100);
const metroUrl = process.env.METRO_URL ?? 'http://localhost:8081';

const isLive = process.argv.includes('--live');
const service = createService(isLive ? liveWebApp(metroUrl) : exportedWebApp('dist/web'));

service.start(port).then((address) => {
  console.log(`\n  ${address}\n\n${describeAccounts()}\n`);
});
