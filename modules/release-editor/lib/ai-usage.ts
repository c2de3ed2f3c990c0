import type { AiPart, YesOrNo } from '@/modules/release-editor/lib/ai-parts';
import type { AiUsage } from '@/shared/api/generated/endpoints/release/release-bodies';

/** Null: made without neural networks; an empty list: with them, but nobody said yet what. */
export type TrackAiUsage = AiUsage[] | null;

export const AI_USAGE_OPTIONS: readonly { value: AiUsage; label: string }[] = [
  { value: 'full', label: 'Всё: музыку, слова и голос' },
  { value: 'audio_generated', label: 'Музыку или голос' },
  { value: 'text_generated', label: 'Слова песни' },
  { value: 'tuned', label: 'Только обработку записи' },
];

/** Known values alone, each once, in the order of the options. */
export const sortAiUsage = (usage: readonly string[]): AiUsage[] =>
  AI_USAGE_OPTIONS.map(({ value }) => value).filter((value) => usage.includes(value));

/** What the answer for the whole release says about a track of which nothing else is said. */
export function getDefaultTrackAiUsage(answer: YesOrNo | null, parts: AiPart[]): TrackAiUsage {
  if (answer !== 'yes') return null;
  const has = (part: AiPart) => parts.includes(part);
  if (has('music') && has('lyrics') && has('vocals')) return ['full'];
  const usage: AiUsage[] = [];
  if (has('music') || has('vocals')) usage.push('audio_generated');
  if (has('lyrics')) usage.push('text_generated');
  if (has('processing')) usage.push('tuned');
  return usage;
}

export const isSameAiUsage = (one: TrackAiUsage, other: TrackAiUsage): boolean =>
  one === null || other === null ? one === other : one.join() === other.join();

export const addAiUsage = (current: TrackAiUsage, value: AiUsage): AiUsage[] =>
  value === 'full'
    ? [value]
    : sortAiUsage([...(current ?? []), value]).filter((kept) => kept !== 'full');

export const removeAiUsage = (current: TrackAiUsage, value: AiUsage): AiUsage[] =>
  (current ?? []).filter((kept) => kept !== value);
