import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';

/** What the editor asks for in its own words. */
const ASKED_BY_EDITOR = [
  'release.title',
  'release.copyright',
  'release.date',
  'release.tracks',
  'release.artists',
  'release.language',
  'cover.present',
  'track.title',
  'track.author',
  'track.composer',
  'track.ai_usage',
  'audio.present',
];

/** The same for two reports of one problem, whatever they say of it. */
export const getLiveCheckKey = ({ check_code, field = '', subject_id = '' }: PremoderationCheck) =>
  `check-${check_code}-${field}-${subject_id}`;

export const isShownWhileTyping = ({ check_code, severity, field }: PremoderationCheck): boolean =>
  severity !== 'ok' && !!field && !ASKED_BY_EDITOR.includes(check_code);

/** What was shown stays in its place, in its newest words; what is new comes last. */
export function keepFixedChecks(
  shownChecks: PremoderationCheck[],
  results: PremoderationCheck[],
): PremoderationCheck[] {
  const fresh = new Map(results.map((check) => [getLiveCheckKey(check), check]));
  const kept = shownChecks.map((check) => {
    const key = getLiveCheckKey(check);
    const current = fresh.get(key) ?? check;
    fresh.delete(key);
    return current;
  });
  return [...kept, ...fresh.values()];
}
