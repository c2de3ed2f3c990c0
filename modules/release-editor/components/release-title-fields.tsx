/*
 * Edits a release's name, version and title language as one column of fields bound to the shared
 * editor form. Typing a name also writes the detected language into the form, as long as
 * isLanguageChosenByHand is unset. Picking a language sets that flag, which ends detection for
 * later typing.
 */
import { useController, useWatch } from 'react-hook-form';

import { FieldColumn } from '@/modules/release-editor/components/field-column';
import { NAME_MAX_LENGTH, VERSION_MAX_LENGTH } from '@/modules/release-editor/lib/release-form';
import {
  detectTitleLanguage,
  TITLE_LANGUAGE_OPTIONS,
} from '@/modules/release-editor/lib/title-language';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { FormTextField } from '@/shared/ui/form-text-field';
import { SelectField } from '@/shared/ui/select-field';
import { TextField } from '@/shared/ui/text-field';

/**
 * Built once when the module loads, as the options don't depend on the form. An option without a
 * nativeName shows its label alone, with no dot after it.
 */
const LANGUAGES = TITLE_LANGUAGE_OPTIONS.map(({ value, label, nativeName }) => ({
  value,
  label: nativeName ? `${label} · ${nativeName}` : label,
}));

export function ReleaseTitleFields() {
  const { control } = useEditorForm();
  return (
    <FieldColumn>
      <ReleaseNameField />
      <FormTextField
        control={control}
        name="version"
        label="Версия релиза"
        placeholder="Например, Remix или Deluxe"
        hint="Необязательно"
        maxLength={VERSION_MAX_LENGTH}
      />
      <TitleLanguageField />
    </FieldColumn>
  );
}

/** Until the user has picked a language, it follows what is typed here. */
function ReleaseNameField() {
  const { control, getValues, change } = useEditorForm();
  const { field, fieldState } = useController({ control, name: 'name' });

  const changeName = (name: string) => {
    field.onChange(name);
    // The flag is read at the moment of typing, so this field needs no subscription to it. When
    // nothing is detected, the language already in the form stays.
    const language = getValues('isLanguageChosenByHand') ? null : detectTitleLanguage(name);
    if (language) change('metadataLanguage', language);
  };

  return (
    <TextField
      label="Название релиза"
      placeholder="Введите название"
      maxLength={NAME_MAX_LENGTH}
      value={field.value}
      onChangeText={changeName}
      onBlur={field.onBlur}
      inputRef={field.ref}
      error={fieldState.error?.message}
    />
  );
}

function TitleLanguageField() {
  const { control, change } = useEditorForm();
  const [name, language, isChosenByHand] = useWatch({
    control,
    name: ['name', 'metadataLanguage', 'isLanguageChosenByHand'],
  });

  // Worked out anew from the name, not stored: a language that differs from what the name suggests
  // gets no hint, even if nobody picked it by hand.
  const isDetected = !isChosenByHand && detectTitleLanguage(name) === language;

  return (
    <SelectField
      label="Язык названия"
      placeholder="Выберите язык"
      hint={isDetected ? 'Определили по названию' : undefined}
      options={LANGUAGES}
      value={language}
      onChange={(picked) => {
        change('metadataLanguage', picked);
        // Set even when the picked language equals the detected one, so that later typing can't
        // replace the choice.
        change('isLanguageChosenByHand', true);
      }}
    />
  );
}
