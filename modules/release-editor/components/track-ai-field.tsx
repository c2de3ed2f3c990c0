/*
 * Asks what neural networks did in one track, through checkboxes bound to two form fields. The
 * first box and the list of options share aiUsage and exclude each other, while the box for an AI
 * artist has a field of its own and changes independently.
 */
import { useController } from 'react-hook-form';

import { FieldColumn } from '@/modules/release-editor/components/field-column';
import { addAiUsage, AI_USAGE_OPTIONS, removeAiUsage } from '@/modules/release-editor/lib/ai-usage';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { AppText } from '@/shared/ui/app-text';
import { Checkbox } from '@/shared/ui/checkbox';

/** What neural networks made in one track. */
export function TrackAiField({ index }: { index: number }) {
  const { control } = useEditorForm();
  // Holds null or a list. null checks the first box and clears the options; an empty list, left by
  // unchecking that box, shows none of them checked, so no answer is not mistaken for nothing. The
  // add and remove helpers are given the current value, which may be null when the first option is
  // checked.
  const usage = useController({ control, name: `tracks.${index}.aiUsage` }).field;
  const aiArtist = useController({ control, name: `tracks.${index}.hasAiArtist` }).field;

  return (
    <FieldColumn>
      <AppText variant="callout" tone="secondary">
        Что сделала нейросеть в этом треке
      </AppText>
      <Checkbox
        tone="quiet"
        isChecked={usage.value === null}
        onChange={(isChecked) => usage.onChange(isChecked ? null : [])}
      >
        <AppText variant="callout">Ничего, этот трек без нейросети</AppText>
      </Checkbox>
      {AI_USAGE_OPTIONS.map(({ value, label }) => (
        <Checkbox
          key={value}
          tone="quiet"
          isChecked={usage.value?.includes(value) ?? false}
          onChange={(isChecked) =>
            usage.onChange((isChecked ? addAiUsage : removeAiUsage)(usage.value, value))
          }
        >
          <AppText variant="callout">{label}</AppText>
        </Checkbox>
      ))}
      <Checkbox tone="quiet" isChecked={aiArtist.value} onChange={aiArtist.onChange}>
        <AppText variant="callout">Исполнитель — ИИ-артист</AppText>
      </Checkbox>
    </FieldColumn>
  );
}
