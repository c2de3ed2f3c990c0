/*
 * Shows two lists of artist names, tied by `name` to the `mainArtists` and `additionalArtists`
 * values of the form. The main list has a minimum of one entry and is given the artist
 * suggestions; the guest list has a minimum of zero and gets no suggestions.
 */
import { ArtistNamesField } from '@/modules/release-editor/components/artist-names-field';
import { FieldColumn } from '@/modules/release-editor/components/field-column';
import { useArtistSuggestions } from '@/modules/release-editor/lib/artist-suggestions';

export function ReleaseArtistsFields() {
  const suggestions = useArtistSuggestions();
  return (
    <FieldColumn>
      <ArtistNamesField
        name="mainArtists"
        label="Основные исполнители"
        rowLabel="Основной исполнитель"
        addLabel="Ещё основной исполнитель"
        firstAddLabel="Добавить основного исполнителя"
        minCount={1}
        suggestions={suggestions}
      />
      <ArtistNamesField
        name="additionalArtists"
        label="Приглашённые исполнители · feat."
        rowLabel="Приглашённый исполнитель"
        addLabel="Ещё приглашённый исполнитель"
        firstAddLabel="Добавить приглашённого исполнителя"
        minCount={0}
      />
    </FieldColumn>
  );
}
