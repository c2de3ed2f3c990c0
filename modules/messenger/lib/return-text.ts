import { leaveDraft, readDraft } from '@/shared/lib/use-draft';

/** Gives a text that could not be sent back to its field, before what was typed there meanwhile. */
export const returnText = (draftName: string, text: string): void =>
  leaveDraft(draftName, [text, readDraft<string>(draftName)].filter(Boolean).join('\n'));
