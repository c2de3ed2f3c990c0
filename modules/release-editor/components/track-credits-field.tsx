/*
 * Edits the vocalists, producers and remixers of a track. Each role is either a chip that adds it
 * or a list of name inputs, and the length of its form list alone decides which. No separate open
 * state is kept, so a change to a list from elsewhere in the form also opens or closes its inputs.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { ArtistNamesField } from '@/modules/release-editor/components/artist-names-field';
import { FieldColumn } from '@/modules/release-editor/components/field-column';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { OptionalAddChip } from '@/shared/ui/optional-add';

/**
 * The order here is the order on screen. `as const` keeps the list names literal, so the paths
 * built from them are checked as form paths.
 */
const CREDIT_ROLES = [
  { list: 'vocalists', label: 'Вокалист', addLabel: 'Ещё вокалист' },
  { list: 'producers', label: 'Продюсер', addLabel: 'Ещё продюсер' },
  { list: 'remixers', label: 'Ремиксер', addLabel: 'Ещё ремиксер' },
] as const;

/** Who took part in a track besides its artists. */
export function TrackCreditsField({ index }: { index: number }) {
  const { control, change } = useEditorForm();
  // The names must stay in the same order as the destructured variables, since the result is
  // matched by position.
  const [vocalists, producers, remixers] = useWatch({
    control,
    name: [`tracks.${index}.vocalists`, `tracks.${index}.producers`, `tracks.${index}.remixers`],
  });
  const lists = { vocalists, producers, remixers };
  // Rows are counted, not filled names. After a press on the vocalist chip the list is [{ name: ''
  // }], of length 1, so its input appears and two chips remain. When the last row goes, the chip
  // returns.
  const emptyRoles = CREDIT_ROLES.filter(({ list }) => lists[list].length === 0);
  const filledRoles = CREDIT_ROLES.filter(({ list }) => lists[list].length > 0);

  return (
    <FieldColumn>
      <View style={styles.intro}>
        <AppText variant="callout" tone="secondary">
          Кто ещё участвовал в записи
        </AppText>
        <AppText variant="caption" tone="tertiary">
          Те, кто участвовал в записи, но не стоит в исполнителях трека.
        </AppText>
      </View>
      {emptyRoles.length > 0 ? (
        <View style={styles.chips}>
          {emptyRoles.map(({ list, label }) => (
            <OptionalAddChip
              key={list}
              label={label}
              onPress={() => change(`tracks.${index}.${list}`, [{ name: '' }])}
            />
          ))}
        </View>
      ) : null}
      {filledRoles.map(({ list, label, addLabel }) => (
        <ArtistNamesField
          key={list}
          name={`tracks.${index}.${list}`}
          label={label}
          rowLabel={label}
          addLabel={addLabel}
          firstAddLabel={label}
          minCount={0}
          placeholder="Введите псевдоним"
        />
      ))}
    </FieldColumn>
  );
}

const styles = StyleSheet.create({
  intro: { gap: SPACE.xs },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
});
