/*
 * Edits one list of artist names in the editor's form, with a text field per row. The form owns
 * the list: each edit builds a new array and hands it to `field.onChange`, and the next render
 * draws the rows from it. Row keys are kept beside the form, because the entries are told apart
 * only by their place. Suggestions fill the first row and disappear once it has text.
 */
import { useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { SuggestionChips } from '@/modules/release-editor/components/suggestion-chips';
import type { ArtistEntry } from '@/modules/release-editor/lib/artist-names';
import type { ArtistSuggestion } from '@/modules/release-editor/lib/artist-suggestions';
import { ARTIST_MAX_LENGTH } from '@/modules/release-editor/lib/release-form';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { useRowKeys } from '@/modules/release-editor/lib/use-row-keys';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { IconButton } from '@/shared/ui/icon-button';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { OptionalAddRow } from '@/shared/ui/optional-add';
import { TextField } from '@/shared/ui/text-field';

type TrackNameList = 'mainArtists' | 'additionalArtists' | 'vocalists' | 'producers' | 'remixers';

type ArtistNamesFieldProps = {
  /** The list of names in the editor's form. */
  name: 'mainArtists' | 'additionalArtists' | `tracks.${number}.${TrackNameList}`;
  label: string;
  rowLabel: string;
  addLabel: string;
  firstAddLabel: string;
  /** How many rows can't be removed. */
  minCount: number;
  placeholder?: string;
  /** Offered while the first row is blank. */
  suggestions?: ArtistSuggestion[];
};

export function ArtistNamesField({
  name,
  label,
  rowLabel,
  addLabel,
  firstAddLabel,
  minCount,
  placeholder = 'Имя или псевдоним',
  suggestions = [],
}: ArtistNamesFieldProps) {
  const { control } = useEditorForm();
  const { field } = useController({ control, name });
  const rows = field.value;
  // An index as key would tie a field to its position, and removing a row would pass its native
  // input on to the next name.
  const { keys, forgetKey } = useRowKeys(rows.length);
  const changeRows = (changed: ArtistEntry[]) => field.onChange(changed);
  // Replaces the one entry and reuses the others, so the array held by the form isn't mutated.
  const rename = (index: number, text: string) =>
    changeRows(rows.map((row, other) => (other === index ? { name: text } : row)));
  // The button for this exists only while there are more rows than `minCount`: with a minimum of 1
  // and two rows either can go, and then the remaining one can't.
  const remove = (index: number) => {
    // The key goes first, while `index` still points at it. The row count alone would say that a
    // row is gone, but not which one.
    forgetKey(keys[index]!);
    changeRows(rows.filter((_, other) => other !== index));
  };

  // With no rows at all `rows[0]?.name` is undefined, not '', so nothing is offered. Names already
  // in the list are left out: for rows '' and 'A' and suggestions A and B, only B remains. The
  // comparison ignores spaces around the typed name but not its case.
  const offered =
    rows[0]?.name.trim() === ''
      ? suggestions.filter((suggestion) => rows.every((row) => row.name.trim() !== suggestion.name))
      : [];

  return (
    <View style={styles.field}>
      <AppText variant="callout" tone="secondary">
        {label}
      </AppText>
      {rows.map((row, index) => {
        // Counts from 1 for people; it also names the remove button while the row is blank.
        const position = `${rowLabel} ${index + 1}`;
        return (
          <TextField
            key={keys[index]}
            isLabelHidden
            label={position}
            placeholder={placeholder}
            maxLength={ARTIST_MAX_LENGTH}
            value={row.name}
            onChangeText={(text) => rename(index, text)}
            onBlur={field.onBlur}
            trailing={
              rows.length > minCount ? (
                <IconButton
                  size="compact"
                  icon={XmarkSolidIcon}
                  accessibilityLabel={`Убрать: ${row.name || position}`}
                  onPress={() => remove(index)}
                />
              ) : null
            }
          />
        );
      })}
      <SuggestionChips suggestions={offered} onPick={(suggested) => rename(0, suggested)} />
      <OptionalAddRow
        label={rows.length > 0 ? addLabel : firstAddLabel}
        onPress={() => changeRows([...rows, { name: '' }])}
      />
    </View>
  );
}

const styles = StyleSheet.create({ field: { gap: SPACE.sm } });
