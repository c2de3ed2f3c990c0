/*
 * Carries a new answer about AI from the release to its tracks and to the choice of platforms.
 */
import {
  type AiPart,
  isAiGeneratedAnswer,
  type YesOrNo,
} from '@/modules/release-editor/lib/ai-parts';
import { getDefaultTrackAiUsage, isSameAiUsage } from '@/modules/release-editor/lib/ai-usage';
import type { FieldForm } from '@/modules/release-editor/lib/use-editor-form';

/** Writes the answer for the release. Tracks follow it unless they were given an answer of their own. */
export function applyAiAnswer(
  { getValues, change }: Pick<FieldForm, 'getValues' | 'change'>,
  answer: YesOrNo,
  parts: AiPart[],
): void {
  // The old answer has to be read before the changes below, since it tells which tracks were still
  // following it.
  const { aiAnswer, aiParts, platformMode, tracks } = getValues();
  const isAiGenerated = isAiGeneratedAnswer(answer, parts);
  const previousUsage = getDefaultTrackAiUsage(aiAnswer, aiParts);
  const usage = getDefaultTrackAiUsage(answer, parts);

  tracks.forEach((track, index) => {
    // When music gives way to lyrics, a track with audio_generated becomes text_generated, while
    // one set to tuned stays.
    if (isSameAiUsage(track.aiUsage, previousUsage)) change(`tracks.${index}.aiUsage`, usage);
  });
  change('aiAnswer', answer);
  change('aiParts', parts);
  change('isAiGenerated', isAiGenerated);
  const isRegional = platformMode === 'russian' || platformMode === 'foreign';
  if (isAiGenerated && isRegional) change('platformMode', 'all');
}
