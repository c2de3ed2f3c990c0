/*
 * Lets the user pick a genre in a sheet and then, if that genre has any, a subgenre in a select.
 * Both ids live in the editor form; only the sheet's visibility is local.
 */
import { useState } from 'react';
import { useController, useWatch } from 'react-hook-form';

import { FieldColumn } from '@/modules/release-editor/components/field-column';
import { GenreSheet } from '@/modules/release-editor/components/genre-sheet';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import type { Genre } from '@/shared/api/generated/endpoints/release/release-records';
import { PickerField } from '@/shared/ui/picker-field';
import { SelectField } from '@/shared/ui/select-field';

/**
 * Stands for null in the select, whose values are strings here.
 */
const NO_SUBGENRE = { value: '', label: 'Без поджанра' };

export function GenreFields({ genres }: { genres: Genre[] }) {
  const { control, change } = useEditorForm();
  const { field, fieldState } = useController({ control, name: 'genreId' });
  const subGenreId = useWatch({ control, name: 'subGenreId' });
  const [isOpen, setIsOpen] = useState(false);
  // No genre picked, or an id missing from the list, leaves this undefined: the field then shows
  // its placeholder and the subgenre select is hidden.
  const genre = genres.find(({ id }) => id === field.value);
  const subgenres = genre?.subgenres ?? [];

  const pickGenre = (id: number) => {
    // A subgenre belongs to its genre, so another genre clears it. Picking the same genre again
    // keeps the subgenre.
    if (id !== field.value) change('subGenreId', null);
    field.onChange(id);
    setIsOpen(false);
  };

  // Subgenre ids pass through the select as text: 12 goes in as '12' and returns as the number 12.
  return (
    <FieldColumn>
      <PickerField
        isLabelHidden
        label="Жанр"
        placeholder="Выберите жанр"
        valueText={genre?.name}
        error={fieldState.error?.message}
        isActive={isOpen}
        onPress={() => setIsOpen(true)}
      />
      {subgenres.length > 0 ? (
        <SelectField
          label="Поджанр"
          placeholder={NO_SUBGENRE.label}
          options={[
            NO_SUBGENRE,
            ...subgenres.map(({ id, name }) => ({ value: String(id), label: name })),
          ]}
          value={subGenreId === null ? NO_SUBGENRE.value : String(subGenreId)}
          onChange={(id) => change('subGenreId', id === NO_SUBGENRE.value ? null : Number(id))}
        />
      ) : null}
      <GenreSheet
        genres={genres}
        selectedGenreId={field.value}
        isVisible={isOpen}
        onSelect={pickGenre}
        onClose={() => setIsOpen(false)}
      />
    </FieldColumn>
  );
}
