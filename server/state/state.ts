/*
 * Builds everything the service holds in memory in one call, from seeded records and newly made
 * stores. Each call runs the seeds and constructors again and keeps no reference to the result, so
 * whoever calls it has to hold on to the object and hand that same one round.
 */
import { Faults } from '@/server/core/faults';
import { RequestLog } from '@/server/core/request-log';
import { seedAccounts } from '@/server/seeds/accounts';
import { seedChart } from '@/server/seeds/chart';
import { seedEcosystemPosts } from '@/server/seeds/ecosystem-posts';
import { seedOthersReleases } from '@/server/seeds/releases';
import { seedStories } from '@/server/seeds/stories';
import { FileStore } from '@/server/state/file-store';
import type { PasswordReset } from '@/server/state/password-reset';
import { Realtime } from '@/server/state/realtime';
import { Sessions } from '@/server/state/sessions';
import { ScanReaders } from '@/server/verification/scan-readers';

/** What the service remembers: made anew at its start and at every reset. */
export const createState = () => ({
  accounts: seedAccounts(),
  sessions: new Sessions(),
  passwordResets: [] as PasswordReset[],
  /** Of people without an account. */
  othersReleases: seedOthersReleases(),
  stories: seedStories(),
  ecosystemPosts: seedEcosystemPosts(),
  chart: seedChart(),
  files: new FileStore(),
  scanReaders: new ScanReaders(),
  realtime: new Realtime(),
  log: new RequestLog(),
  faults: new Faults(),
});

/**
 * Follows what `createState` returns, so a member added there joins the type by itself.
 */
export type State = ReturnType<typeof createState>;
