/*
 * Starts the service on `PORT`, or on 4100 if that is unset, and prints its address with the
 * accounts.
 */
import { describeAccounts } from '@/server/people/seed-people';
import { createService } from '@/server/service';
import { findWebApp } from '@/server/web-app';

const service = createService(findWebApp());

service.start(Number(process.env.PORT ?? 4100)).then(
  (address) => console.log(`\n  ${address}\n\n${describeAccounts()}\n`),
  ({ message }: Error) => {
    // A failed start ends the process with code 1.
    console.error(`\n  ${message}\n  PORT chooses another port.\n`);
    process.exit(1);
  },
);
