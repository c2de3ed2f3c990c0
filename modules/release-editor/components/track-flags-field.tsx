/*
 * Shows the yes-or-no properties of a track as checkboxes, followed by the AI field when it
 * applies. Changes go through one setter, because the remix flag also has to keep the list of
 * remixers in step. Each checkbox watches its own value, so the parent subscribes only to what
 * decides about the AI field.
 */
import { useWatch } from 'react-hook-form';

import { FieldColumn } from '@/modules/release-editor/components/field-column';
import { TrackAiField } from '@/modules/release-editor/components/track-ai-field';
import { filledNames } from '@/modules/release-editor/lib/artist-names';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { AppText } from '@/shared/ui/app-text';
import { Checkbox } from '@/shared/ui/checkbox';

/**
 * The names are form keys, and the literal types kept by `as const` are the source of TrackFlag. A
 * new entry therefore needs a boolean field of that name on the track.
 */
const TRACK_FLAG_OPTIONS = [
  { name: 'isExplicit', label: 'Ненормативная лексика (Explicit)' },
  { name: 'isDrugReference', label: 'Упоминание наркотиков' },
  { name: 'isLive', label: 'Концертная запись (Live)' },
  { name: 'isCover', label: 'Кавер-версия (Cover)' },
  { name: 'isRemix', label: 'Ремикс (Remix)' },
  { name: 'isInstrumental', label: 'Инструментал, без слов' },
] as const;

type TrackFlag = (typeof TRACK_FLAG_OPTIONS)[number]['name'];

export function TrackFlagsField({ index }: { index: number }) {
  const { control, getValues, change } = useEditorForm();
  // The AI field also stays while the track still has an aiUsage value, even if the release is no
  // longer marked as AI-generated.
  const [isAiGenerated, aiUsage] = useWatch({
    control,
    name: ['isAiGenerated', `tracks.${index}.aiUsage`],
  });

  const setFlag = (name: TrackFlag, isChecked: boolean) => {
    change(`tracks.${index}.${name}`, isChecked);
    if (name !== 'isRemix') return;
    // A remix has a remixer: his row waits among the credits.
    const remixers = getValues(`tracks.${index}.remixers`);
    // Adds a blank row only to an empty list, so names already entered are not overwritten.
    if (isChecked && remixers.length === 0) change(`tracks.${index}.remixers`, [{ name: '' }]);
    // Takes back only blank rows. Ticking and unticking goes from [] to [{ name: '' }] to [],
    // while a list with a filled name survives the untick.
    if (!isChecked && filledNames(remixers).length === 0) change(`tracks.${index}.remixers`, []);
  };

  return (
    <FieldColumn>
      <AppText variant="callout" tone="secondary">
        Что есть в треке
      </AppText>
      {TRACK_FLAG_OPTIONS.map(({ name, label }) => (
        <FlagCheckbox
          key={name}
          path={`tracks.${index}.${name}`}
          label={label}
          onChange={(isChecked) => setFlag(name, isChecked)}
        />
      ))}
      {isAiGenerated || aiUsage !== null ? <TrackAiField index={index} /> : null}
    </FieldColumn>
  );
}

type FlagCheckboxProps = {
  /**
   * Limits the path to the flags above, so the watched value is known to be a boolean.
   */
  path: `tracks.${number}.${TrackFlag}`;
  label: string;
  onChange: (isChecked: boolean) => void;
};

function FlagCheckbox({ path, label, onChange }: FlagCheckboxProps) {
  const { control } = useEditorForm();
  const isChecked = useWatch({ control, name: path });
  return (
    <Checkbox tone="quiet" isChecked={isChecked} onChange={onChange}>
      <AppText variant="callout">{label}</AppText>
    </Checkbox>
  );
}
