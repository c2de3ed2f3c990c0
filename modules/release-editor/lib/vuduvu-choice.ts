import { getAnswerInTime } from '@/shared/api/answer-in-time';
import { releaseSetPublishOnVuduvu } from '@/shared/api/generated/endpoints/release/release';
import type { CommandRun } from '@/shared/lib/command';

type VuduvuChoice = { releaseId: string; publishOnVuduvu: boolean };

/** Sends the choice of the service's own platform where the server may hold another one. */
export function createVuduvuSync() {
  // A lost answer or a failed reload leaves the loaded release behind what was sent.
  let lastSent: boolean | null = null;

  return async (saved: VuduvuChoice, publish: boolean, run?: CommandRun): Promise<void> => {
    if (publish === saved.publishOnVuduvu && publish === (lastSent ?? publish)) return;
    lastSent = publish;
    await getAnswerInTime((signal) =>
      releaseSetPublishOnVuduvu(saved.releaseId, { publish }, { ...run, signal }),
    );
  };
}
