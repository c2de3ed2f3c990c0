/*
 * Groups the performance language, the ISRC and the preview start of a track. The language is a
 * plain choice whose first option follows the release, and its label is built from the release's
 * title language. The ISRC stays folded behind an add row until it has a value or the user opens
 * it, and release locks can make it read-only.
 */
import { useController, useWatch } from 'react-hook-form';

import { FieldColumn } from '@/modules/release-editor/components/field-column';
import { TrackPreviewStartField } from '@/modules/release-editor/components/track-preview-start-field';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { TITLE_LANGUAGE_OPTIONS } from '@/modules/release-editor/lib/title-language';
import { INSTRUMENTAL_LANGUAGE, RELEASE_LANGUAGE } from '@/modules/release-editor/lib/track-form';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { useOptionalField } from '@/modules/release-editor/lib/use-optional-field';
import { FormTextField } from '@/shared/ui/form-text-field';
import { IconButton } from '@/shared/ui/icon-button';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { OptionalAddRow } from '@/shared/ui/optional-add';
import { SelectField } from '@/shared/ui/select-field';

/**
 * Fifteen characters: twelve of code and three hyphens. A code typed without hyphens fits as well.
 */
const ISRC_MAX_LENGTH = 'RU-A01-24-00001'.length;

export function TrackDetailsFields({ index }: { index: number }) {
  return (
    <FieldColumn>
      <TrackLanguageField index={index} />
      <TrackIsrcField index={index} />
      <TrackPreviewStartField index={index} />
    </FieldColumn>
  );
}

const SAME_AS_RELEASE = 'Как у релиза';

function TrackLanguageField({ index }: { index: number }) {
  const { control } = useEditorForm();
  const { field } = useController({ control, name: `tracks.${index}.language` });
  // Used only for the label of the first option. The track stores RELEASE_LANGUAGE itself, so a
  // change of the release's language alters the wording but not the track's value.
  const titleLanguage = useWatch({ control, name: 'metadataLanguage' });
  // Undefined when no option matches, in which case the label goes without the bracketed name.
  const language = TITLE_LANGUAGE_OPTIONS.find(({ value }) => value === titleLanguage);

  return (
    <SelectField
      label="Язык исполнения"
      placeholder={SAME_AS_RELEASE}
      options={[
        {
          value: RELEASE_LANGUAGE,
          label: language ? `${SAME_AS_RELEASE} (${language.label})` : SAME_AS_RELEASE,
        },
        { value: INSTRUMENTAL_LANGUAGE, label: 'Без слов' },
        ...TITLE_LANGUAGE_OPTIONS,
      ]}
      value={field.value}
      onChange={field.onChange}
    />
  );
}

function TrackIsrcField({ index }: { index: number }) {
  const { control, change } = useEditorForm();
  const { lockedIsrcTrackIds } = useReleaseLocks();
  const [trackId, isrc] = useWatch({
    control,
    name: [`tracks.${index}.trackId`, `tracks.${index}.isrc`],
  });
  // Whether the field is open is kept apart from its value, because a field just opened is still
  // empty and must not fold away.
  const { isOpen, setIsOpen } = useOptionalField(isrc !== '');
  // Looked up by id and not by index, so the lock stays with the track when tracks are reordered.
  const isLocked = lockedIsrcTrackIds.includes(trackId);

  if (!isOpen) {
    return <OptionalAddRow label="Указать свой ISRC" onPress={() => setIsOpen(true)} />;
  }
  // Focus is taken only when the code is empty, as after a press on the add row, so expanding a
  // track with a code does not call up the keyboard. A locked field is disabled and also loses its
  // clear button.
  return (
    <FormTextField
      control={control}
      name={`tracks.${index}.isrc`}
      label="ISRC"
      placeholder="RU-A01-24-00001"
      hint={
        isLocked
          ? 'ISRC выпущенного трека не меняется'
          : 'Это код записи трека. По нему площадки считают прослушивания и начисляют роялти.'
      }
      autoCapitalize="characters"
      autoCorrect={false}
      autoFocus={!isrc}
      maxLength={ISRC_MAX_LENGTH}
      isDisabled={isLocked}
      trailing={
        isLocked ? null : (
          <IconButton
            size="compact"
            icon={XmarkSolidIcon}
            accessibilityLabel="Убрать ISRC"
            onPress={() => {
              setIsOpen(false);
              // Folding only hides the input. Without this the code would stay in the form and be
              // kept with the track unseen.
              change(`tracks.${index}.isrc`, '');
            }}
          />
        )
      }
    />
  );
}
