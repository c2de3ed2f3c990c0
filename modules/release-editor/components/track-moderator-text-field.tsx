/*
 * Shows a card telling whether a track has a text for the moderator, and opens a sheet to edit it.
 * The card watches the text in the form, so its wording follows a save at once. The sheet is
 * mounted only while it is open and works on its own state: saving writes the text to the form and
 * then dismisses, while cancelling dismisses without writing.
 */
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { getTrackTitle, TRACK_TEXT_MAX_LENGTH } from '@/modules/release-editor/lib/track-form';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { FileContentSolidIcon } from '@/shared/ui/icons/file-content-solid-icon';
import { OptionalAddCard } from '@/shared/ui/optional-add';
import { PillAction } from '@/shared/ui/pill-action';
import { TextAreaField } from '@/shared/ui/text-area-field';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

const EMPTY = {
  title: 'Добавить текст для модератора',
  hint: 'Необязательно. На площадки он не уйдёт, зато проверка пройдёт быстрее',
};
const FILLED = {
  title: 'Текст для модератора добавлен',
  hint: 'На площадки он не уйдёт. Нажмите, чтобы изменить',
};

export function TrackModeratorTextField({ index }: { index: number }) {
  const { control } = useEditorForm();
  // Text of spaces alone counts as none, so the card then keeps the wording that invites the user
  // to add it.
  const text = useWatch({ control, name: `tracks.${index}.text` });
  const [isOpen, setIsOpen] = useState(false);

  return (
    <>
      <OptionalAddCard
        icon={FileContentSolidIcon}
        {...(text.trim() ? FILLED : EMPTY)}
        onPress={() => setIsOpen(true)}
      />
      {isOpen ? <ModeratorTextSheet index={index} onClose={() => setIsOpen(false)} /> : null}
    </>
  );
}

/** Edits a copy, which reaches the form only when it is saved. */
function ModeratorTextSheet({ index, onClose }: { index: number; onClose: () => void }) {
  const { control, getValues, change } = useEditorForm();
  const name = useWatch({ control, name: `tracks.${index}.name` });
  // Read once per mount, so each opening starts from what the form holds and an abandoned draft
  // goes away with the sheet.
  const [text, setText] = useState(() => getValues(`tracks.${index}.text`));
  // Always visible here: the parent opens the sheet by mounting it and takes it away in onClose.
  const transition = useOverlayTransition({ isVisible: true, onClose });

  // The text is trimmed on its way to the form, so saving only spaces or line breaks stores an
  // empty string and the card goes back to its first wording.
  const save = () => {
    change(`tracks.${index}.text`, text.trim());
    transition.dismiss();
  };

  return (
    <BottomSheet
      transition={transition}
      title={getTrackTitle({ name }, index)}
      footer={
        <View style={styles.actions}>
          <PillAction tone="accent" label="Сохранить" onPress={save} style={styles.save} />
          <PillAction isInline tone="quiet" label="Отмена" onPress={transition.dismiss} />
        </View>
      }
    >
      <View style={styles.body}>
        <AppText variant="callout" tone="secondary">
          Только для модерации
        </AppText>
        <TextAreaField
          value={text}
          placeholder="Вставьте текст трека. Для инструментала оставьте пустым."
          maxLength={TRACK_TEXT_MAX_LENGTH}
          onChangeText={setText}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  body: { gap: SPACE.md, paddingHorizontal: SHEET_CONTENT_INSET },
  actions: { flexDirection: 'row', gap: SPACE.md },
  save: { flex: 1 },
});
