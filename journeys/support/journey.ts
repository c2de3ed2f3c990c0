import { test as base } from '@playwright/test';

import { controlService, type ServiceControl } from '@/journeys/support/service-control';
import { signedInStorage } from '@/journeys/support/signed-in-storage';
import { pressUnhurried } from '@/journeys/support/unhurried-presses';
import { createService } from '@/server/service';
import { findWebApp } from '@/server/web-app';

type Host = { address: string; start: () => Promise<string>; stop: () => Promise<void> };

type Journey = {
  /** E-mail of the seeded account that is signed in when the journey begins, or null for nobody. */
  account: string | null;
  /** The worker's own service, with nothing but its seeds when the journey begins. */
  service: ServiceControl;
};

export const test = base.extend<Journey, { webFolder: string | undefined; host: Host }>({
  /** Holds another browser build than the app's. */
  webFolder: [undefined, { option: true, scope: 'worker' }],
  host: [
    async ({ webFolder }, provide) => {
      const { start, stop } = createService(findWebApp(webFolder));
      const address = await start(0);
      await provide({ address, start: () => start(Number(new URL(address).port)), stop });
      await stop();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ host }, provide) => provide(host.address),
  service: [
    async ({ host }, provide) => {
      const control = controlService(host.address);
      await control.reset();
      await provide(control);
    },
    { auto: true },
  ],
  account: ['artist@example.com', { option: true }],
  storageState: async ({ account, host, service: _ }, provide) =>
    provide(account === null ? undefined : await signedInStorage(host.address, account)),
  page: async ({ page }, provide) => {
    pressUnhurried(page);
    await provide(page);
  },
});

export { expect } from '@playwright/test';
