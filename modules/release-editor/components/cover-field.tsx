/*
 * Lets the user pick the release cover and shows its state, its notes and a question about how it
 * was made. The form holds up to three sources of a picture: a running attempt, a checked cover
 * and the key of the current one. They are tried in that order, so the newest choice is what the
 * user sees. `useCoverAttempt` supplies the actions for picking and removing, and this component
 * redraws from the watched form values.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { PicturePreview } from '@/modules/release-editor/components/picture-preview';
import { useCoverAttempt } from '@/modules/release-editor/lib/cover-attempt';
import type { ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { PremoderationNote } from '@/modules/releases/components/premoderation-note';
import { toPremoderationNotes } from '@/modules/releases/lib/premoderation-notes';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ChoiceChip } from '@/shared/ui/choice-chip';
import { FilePickField } from '@/shared/ui/file-pick-field';
import { ImagePlusIcon } from '@/shared/ui/icons/image-plus-icon';

/** The cover of the release: picked, checked and explained. */
export function CoverField() {
  const { control } = useEditorForm();
  const [attempt, cover, imageKey, ownNotes] = useWatch({
    control,
    name: ['coverAttempt', 'cover', 'coverImageKey', 'coverNotes'],
  });
  // Removal is offered only for an attempt or a picked cover. A picture known just by
  // `coverImageKey` can be replaced but not removed here.
  const { chooseCover, removeCover } = useCoverAttempt();

  // While an attempt runs, the notes of the previous cover are held back, since they don't
  // describe the picture on show; the form's own notes stay. The fallback to [] matters because
  // the condition can give false or undefined, which can't be spread into an array.
  const notes = toPremoderationNotes([...ownNotes, ...((!attempt && cover?.notes) || [])]);

  return (
    <View style={styles.field}>
      <FilePickField
        icon={ImagePlusIcon}
        title="Нажмите, чтобы выбрать обложку"
        hint="JPEG, PNG или WebP от 2000 px по короткой стороне, до 100 МБ"
        file={describeFile({ coverAttempt: attempt, cover, coverImageKey: imageKey })}
        onPick={chooseCover}
        onRemove={attempt || cover ? removeCover : undefined}
      />
      {notes.map((note) => (
        <PremoderationNote key={note.key} note={note} />
      ))}
      {attempt || cover || imageKey ? <ArtworkQuestion /> : null}
    </View>
  );
}

type CoverValues = Pick<ReleaseEditorValues, 'coverAttempt' | 'cover' | 'coverImageKey'>;

/**
 * Picks what the field shows, the first match winning. With both an attempt and an older cover,
 * the name and preview come from the attempt and the hint says that it is being checked.
 */
function describeFile({ coverAttempt, cover, coverImageKey }: CoverValues) {
  if (coverAttempt) {
    const { fileName: name, uri } = coverAttempt;
    return { name, hint: 'Проверяем обложку…', preview: <PicturePreview imageKey={uri} /> };
  }
  // By now no attempt is running, so the summary belongs to the picture in the preview.
  if (cover) {
    return {
      name: cover.fileName,
      hint: cover.summary,
      preview: <PicturePreview imageKey={cover.uri} />,
    };
  }
  // Null means that there is no picture from any source, the same condition under which the
  // question below the field is hidden.
  if (!coverImageKey) return null;
  return {
    name: 'Текущая обложка',
    hint: 'Нажмите, чтобы заменить',
    preview: <PicturePreview imageKey={coverImageKey} />,
  };
}

/**
 * `as const` keeps the values as the literals 'no' and 'yes', so that `change` gets an exact
 * answer and not just a string.
 */
const ANSWERS = [
  { value: 'no', label: 'Нет' },
  { value: 'yes', label: 'Да' },
] as const;

/**
 * Asks about the artwork separately from the songs. The chips compare the form's answer with their
 * own value, so neither is selected before the user has answered, and choosing the other one
 * replaces the answer.
 */
function ArtworkQuestion() {
  const { control, change } = useEditorForm();
  const answer = useWatch({ control, name: 'aiArtworkAnswer' });
  return (
    <View style={styles.question}>
      <AppText variant="callout" tone="secondary">
        Обложку создала нейросеть?
      </AppText>
      <View
        collapsable={false}
        role="radiogroup"
        aria-label="Обложку создала нейросеть?"
        style={styles.answers}
      >
        {ANSWERS.map(({ value, label }) => (
          <ChoiceChip
            key={value}
            label={label}
            isSelected={answer === value}
            onPress={() => change('aiArtworkAnswer', value)}
            style={styles.answer}
          />
        ))}
      </View>
      <AppText variant="caption" tone="tertiary">
        Например, Midjourney, Шедеврум или Кандинский. Площадки от этого не меняются.
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: SPACE.sm },
  question: { gap: SPACE.sm, marginTop: SPACE.sm },
  answers: { flexDirection: 'row', gap: SPACE.sm },
  answer: { flex: 1 },
});
