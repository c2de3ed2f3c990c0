import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';

export type NoteSeverity = 'error' | 'warn' | 'hint';

/** One premoderation result, ready to show. */
export type CheckNote = {
  key: string;
  severity: NoteSeverity;
  /** The subject and the explanation in one text. */
  message: string;
  subject: string | null;
  detail: string;
};

const SEVERITIES: readonly NoteSeverity[] = ['error', 'warn', 'hint'];

/** Whether the results of an upload, whose answers nobody else checks, can be shown. */
export const isCheckList = (results: unknown): results is PremoderationCheck[] =>
  Array.isArray(results) && results.every((check) => typeof check === 'object' && check !== null);

/** What a check says; a result without words still says that there is one. */
export const getCheckMessage = ({ message }: Pick<PremoderationCheck, 'message'>): string =>
  message?.trim() ? message : 'У автоматической проверки есть замечание';

/** Leaves out what has passed and puts the gravest first. */
export function toPremoderationNotes(checks: readonly PremoderationCheck[]): CheckNote[] {
  return SEVERITIES.flatMap((severity) =>
    checks.filter((check) => check.severity === severity).map((check) => ({ severity, check })),
  ).map(({ severity, check }, position) => {
    const detail = getCheckMessage(check);
    return {
      key: `${check.check_code}-${check.subject_id ?? ''}-${position}`,
      severity,
      message: check.subject_label ? `${check.subject_label}: ${detail}` : detail,
      subject: check.subject_label || null,
      detail,
    };
  });
}

export const countNotes = (
  notes: readonly Pick<CheckNote, 'severity'>[],
  severity: NoteSeverity,
): number => notes.filter((note) => note.severity === severity).length;
