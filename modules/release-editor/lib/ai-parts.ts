/** What neural networks made, as asked once for the whole release. */
export const AI_PARTS = [
  { value: 'music', label: 'Музыку', shortLabel: 'музыка' },
  { value: 'lyrics', label: 'Слова песни', shortLabel: 'слова' },
  { value: 'vocals', label: 'Голос', shortLabel: 'голос' },
  { value: 'processing', label: 'Только обработку записи', shortLabel: 'только обработка' },
] as const;

export type AiPart = (typeof AI_PARTS)[number]['value'];

export type YesOrNo = 'yes' | 'no';

export const summarizeAiParts = (parts: AiPart[]): string =>
  AI_PARTS.filter(({ value }) => parts.includes(value))
    .map(({ shortLabel }) => shortLabel)
    .join(', ');

/** Platforms take a recording that was only processed for one made by people. */
export const isAiGeneratedAnswer = (answer: YesOrNo | null, parts: AiPart[]): boolean =>
  answer === 'yes' && parts.some((part) => part !== 'processing');
