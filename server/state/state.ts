import { Faults } from '@/server/core/faults';
import { RequestLog } from '@/server/core/request-log';
import { seedAccounts } from '@/server/seeds/accounts';
import { FileStore } from '@/server/state/file-store';
import type { PasswordReset } from '@/server/state/password-reset';
import { Realtime } from '@/server/state/realtime';
import { Sessions } from '@/server/state/sessions';

/** What the service remembers: made anew at its start and at every reset. */
export const createState = () => ({
  accounts: seedAccounts(),
  sessions: new Sessions(),
  passwordResets: [] as PasswordReset[],
  files: new FileStore(),
  realtime: new Realtime(),
  log: new RequestLog(),
  faults: new Faults(),
});

export type State = ReturnType<typeof createState>;
