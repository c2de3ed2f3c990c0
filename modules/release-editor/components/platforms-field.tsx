/*
 * Edits where the release goes: a checkbox, a choice of mode and, in the manual mode, a list of
 * platforms by group. The choices live in the editor form, read with `useWatch` and written with
 * `change`, so the parts here share them without passing callbacks around. The catalogue arrives
 * as a prop for display, while filling an empty manual list asks the query client for it. If the
 * catalogue failed, a notice takes the place of the summary.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { FieldColumn } from '@/modules/release-editor/components/field-column';
import {
  explainUnknownPlatforms,
  getPresetPlatformIds,
  PLATFORM_MODE_OPTIONS,
  type PlatformMode,
  type PlatformScope,
  summarizePreset,
} from '@/modules/release-editor/lib/platform-presets';
import { getSentPlatformIds } from '@/modules/release-editor/lib/release-form';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { getReleaseGetPlatformsQueryOptions } from '@/shared/api/generated/endpoints/release/release';
import type { PlatformGroup } from '@/shared/api/generated/endpoints/release/release-records';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Checkbox } from '@/shared/ui/checkbox';
import { ChoiceChip } from '@/shared/ui/choice-chip';
import { Notice } from '@/shared/ui/notice';

/**
 * The groups are empty while the catalogue loads, so a failure needs a flag of its own to be told
 * apart from waiting.
 */
type PlatformsFieldProps = { platformGroups: PlatformGroup[]; isCatalogFailed: boolean };

export function PlatformsField({ platformGroups, isCatalogFailed }: PlatformsFieldProps) {
  const client = useQueryClient();
  const { control, getValues, change } = useEditorForm();
  const [publishOnVuduvu, mode, isAiGenerated] = useWatch({
    control,
    name: ['publishOnVuduvu', 'platformMode', 'isAiGenerated'],
  });
  const scope = { groups: platformGroups, isAiGenerated };

  /** An empty list begins with what was chosen before, once the catalogue is there. */
  const fillManualList = async (before: PlatformMode) => {
    // Answers from the cache if it can and fetches otherwise, so time may pass here. If the fetch
    // fails, this rejects and the list stays as it was.
    const { data: groups } = await client.ensureQueryData(getReleaseGetPlatformsQueryOptions());
    const values = getValues();
    // While the catalogue loaded, the user may have left the manual mode or ticked something, and
    // filling now would overwrite that. The same check keeps an earlier manual list when the mode
    // is picked again.
    if (values.platformMode !== 'manual' || values.manualPlatformIds.length > 0) return;
    // Takes the AI answer from the values just read, as `scope` belongs to the render in which the
    // chip was pressed and may be out of date by now.
    const known = { groups, isAiGenerated: values.isAiGenerated };
    change('manualPlatformIds', getPresetPlatformIds(before, known));
  };

  const pickMode = (picked: PlatformMode) => {
    change('platformMode', picked);
    // `mode` still holds the choice from before the press, although the form has the new one
    // already. That is how the list can begin with the platforms of the preset just left. The user
    // didn't ask for this step, so its failure is dropped and the list can be ticked by hand.
    if (picked === 'manual') fillManualList(mode).catch(() => undefined);
  };

  // Regional modes are offered only while the release isn't marked as AI-generated.
  return (
    <FieldColumn>
      <Checkbox
        tone="quiet"
        isChecked={publishOnVuduvu}
        onChange={(isChecked) => change('publishOnVuduvu', isChecked)}
      >
        <AppText variant="callout">Разместить на Dorudiе</AppText>
      </Checkbox>
      <AppText variant="callout" tone="secondary">
        Куда отправить релиз?
      </AppText>
      <View
        collapsable={false}
        role="radiogroup"
        aria-label="Куда отправить релиз?"
        style={styles.chips}
      >
        {PLATFORM_MODE_OPTIONS.filter(({ isRegional }) => !isRegional || !isAiGenerated).map(
          ({ value, label }) => (
            <ChoiceChip
              key={value}
              label={label}
              isSelected={value === mode}
              onPress={() => pickMode(value)}
            />
          ),
        )}
      </View>
      <ModeSummary mode={mode} scope={scope} isCatalogFailed={isCatalogFailed} />
      {mode === 'manual' ? <PlatformList {...scope} /> : null}
    </FieldColumn>
  );
}

type ModeSummaryProps = { mode: PlatformMode; scope: PlatformScope; isCatalogFailed: boolean };

function ModeSummary({ mode, scope, isCatalogFailed }: ModeSummaryProps) {
  // Has to come before the check for empty groups, or a failed catalogue would look like one still
  // loading and show nothing.
  if (isCatalogFailed) return <FailedCatalogNotice />;
  // While the catalogue loads there is nothing to count.
  if (scope.groups.length === 0) return null;
  const manualSummary = scope.isAiGenerated
    ? 'Для музыки с нейросетью доступны только российские площадки.'
    : 'Отметьте площадки в списке ниже.';
  // The manual mode has no preset to sum up, so it gets a fixed text that depends on the AI
  // answer.
  return (
    <AppText variant="caption" tone="tertiary">
      {mode === 'manual' ? manualSummary : summarizePreset(mode, scope)}
    </AppText>
  );
}

function FailedCatalogNotice() {
  const { control } = useEditorForm();
  const [platformMode, manualPlatformIds, isAiGenerated, aiParts] = useWatch({
    control,
    name: ['platformMode', 'manualPlatformIds', 'isAiGenerated', 'aiParts'],
  });
  const choice = { platformMode, manualPlatformIds, isAiGenerated, aiParts };
  // No catalogue came, so the ids to send are worked out against an empty one. Where
  // `explainUnknownPlatforms` has nothing to say about the choice, the general text is shown.
  return (
    <Notice
      tone="accent"
      message={
        explainUnknownPlatforms(choice, getSentPlatformIds(choice, [])) ??
        'Список площадок сейчас не загрузился. Релиз всё равно можно отправить: он уйдёт на основные площадки.'
      }
    />
  );
}

function PlatformList({ groups, isAiGenerated }: PlatformScope) {
  const { control, change } = useEditorForm();
  const pickedIds = useWatch({ control, name: 'manualPlatformIds' });

  const toggle = (id: number, isChecked: boolean) => {
    // The id is dropped first in both cases, so it can't be stored twice. With [3, 7], ticking 5
    // gives [3, 7, 5], ticking 7 gives [3, 7] again and unticking 7 gives [3].
    const others = pickedIds.filter((other) => other !== id);
    change('manualPlatformIds', isChecked ? [...others, id] : others);
  };

  return groups.map(({ title, platforms }) => (
    <View key={title} style={styles.group}>
      <AppText role="heading" variant="calloutStrong">
        {title}
      </AppText>
      {platforms.map(({ id, title: name, isRussian }) => {
        // AI-generated music may go to Russian platforms only. The others are shown disabled and
        // unticked even if their ids are in the form; drawing them so doesn't change the stored
        // list.
        const isAllowed = isRussian || !isAiGenerated;
        return (
          <Checkbox
            key={id}
            tone="quiet"
            isDisabled={!isAllowed}
            isChecked={isAllowed && pickedIds.includes(id)}
            onChange={(isChecked) => toggle(id, isChecked)}
          >
            <AppText variant="callout">{name}</AppText>
          </Checkbox>
        );
      })}
    </View>
  ));
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  group: { gap: SPACE.md },
});
