/*
 * Edits the name, version and two author credits of one track. The name and version are plain form
 * fields, while each author input also offers suggestions as long as it is blank. A picked
 * suggestion goes through the same change handler as typed text, which fills the input and thereby
 * takes the suggestions away.
 */
import { useController, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { FieldColumn } from '@/modules/release-editor/components/field-column';
import { SuggestionChips } from '@/modules/release-editor/components/suggestion-chips';
import {
  type AuthorField,
  findAuthorSuggestions,
} from '@/modules/release-editor/lib/author-suggestions';
import {
  TRACK_CREDIT_MAX_LENGTH,
  TRACK_NAME_MAX_LENGTH,
  TRACK_VERSION_MAX_LENGTH,
} from '@/modules/release-editor/lib/track-form';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FormTextField } from '@/shared/ui/form-text-field';
import { TextField } from '@/shared/ui/text-field';

export function TrackBasicFields({ index }: { index: number }) {
  const { control } = useEditorForm();
  return (
    <FieldColumn>
      <FormTextField
        control={control}
        name={`tracks.${index}.name`}
        label="Название трека"
        placeholder="Введите название"
        maxLength={TRACK_NAME_MAX_LENGTH}
      />
      <FormTextField
        control={control}
        name={`tracks.${index}.version`}
        label="Версия трека"
        placeholder="Например, Remix"
        hint="Необязательно"
        maxLength={TRACK_VERSION_MAX_LENGTH}
      />
      <AuthorFieldInput index={index} name="author" label="Автор слов" />
      <AuthorFieldInput index={index} name="composer" label="Автор музыки" />
      <AppText variant="caption" tone="tertiary">
        Настоящие ФИО, а не псевдонимы. Если авторов несколько, перечислите их через запятую.
      </AppText>
    </FieldColumn>
  );
}

type AuthorFieldInputProps = { index: number; name: AuthorField; label: string };

/**
 * Binds the input by hand, because the component needs the current value to decide about the
 * suggestions. The value is trimmed for that test only: "  " still counts as blank and keeps the
 * chips, but the spaces stay in the form.
 */
function AuthorFieldInput({ index, name, label }: AuthorFieldInputProps) {
  const { control } = useEditorForm();
  const { field } = useController({ control, name: `tracks.${index}.${name}` });
  return (
    <View style={styles.author}>
      <TextField
        label={label}
        placeholder="Фамилия Имя Отчество"
        maxLength={TRACK_CREDIT_MAX_LENGTH}
        value={field.value}
        onChangeText={field.onChange}
        onBlur={field.onBlur}
        inputRef={field.ref}
      />
      {field.value.trim() ? null : (
        <AuthorSuggestions index={index} name={name} onPick={field.onChange} />
      )}
    </View>
  );
}

type AuthorSuggestionsProps = {
  index: number;
  name: AuthorField;
  onPick: (author: string) => void;
};

/**
 * Kept as its own component so that the watch on the whole track list exists only while an author
 * input is blank.
 */
function AuthorSuggestions({ index, name, onPick }: AuthorSuggestionsProps) {
  const { control } = useEditorForm();
  const suggestions = useWatch({
    control,
    name: 'tracks',
    // Suggestions depend on all tracks as well as this index and field. Computing them inside the
    // watch means that edits which leave the result equal do not render the chips again.
    compute: (tracks) => findAuthorSuggestions(tracks, index, name),
  });
  return <SuggestionChips suggestions={suggestions} onPick={onPick} />;
}

const styles = StyleSheet.create({ author: { gap: SPACE.sm } });
