import { sign } from 'node:crypto';

import type {
  ScanAccessListAnswer,
  ScanAccessListBody,
} from '@/modules/verification/lib/scan-access-list';
import { OWNER_PRIVATE_KEY } from '@/server/verification/owner-key';
import { getReaderKey, type ReaderKey } from '@/server/verification/reader-keys';

/** Who may read applications now. With every change of the list one moderator goes and one comes. */
export class ScanReaders {
  version = 1;
  /** How many of the next applications will find the list changed while they were on their way. */
  changesToCome = 0;

  private get recovery(): ReaderKey {
    return getReaderKey(0);
  }

  private get moderators(): ReaderKey[] {
    return [getReaderKey(this.version + 1), getReaderKey(this.version + 2)];
  }

  /** In the order in which an application names them. */
  get readers(): ReaderKey[] {
    return [this.recovery, ...this.moderators];
  }

  get accessList(): ScanAccessListAnswer {
    // The one who went is still in the signed list, and only withdrawn.
    const gone = getReaderKey(this.version);
    const body: ScanAccessListBody = {
      version: this.version,
      recovery_key: this.recovery.entry,
      moderators: [gone, ...this.moderators].map(({ entry }) => entry),
    };
    const list = Buffer.from(JSON.stringify(body));
    return {
      list: list.toString('base64'),
      signature: sign('sha256', list, OWNER_PRIVATE_KEY).toString('base64'),
      version: this.version,
      revoked_key_ids: [gone.entry.key_id],
    };
  }

  /** Lets one of the changes to come happen. */
  settleChange(): void {
    if (this.changesToCome === 0) return;
    this.changesToCome -= 1;
    this.version += 1;
  }
}
