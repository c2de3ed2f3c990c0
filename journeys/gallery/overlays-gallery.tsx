/*
 * Opens sheets, dialogs and a picture over the page, one at a time. A single state holds the name
 * of the open overlay, the buttons set it and `close` puts it back to null. Some overlays stay
 * mounted and follow a flag, so they keep their own state between openings; others are mounted
 * only while open and start afresh. The long sheet goes one step further and keeps a second
 * overlay of its own.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GalleryGroup } from '@/journeys/gallery/gallery-group';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { Button } from '@/shared/ui/button';
import { ConfirmDialog } from '@/shared/ui/confirm-dialog';
import { FloatingSheet } from '@/shared/ui/floating-sheet';
import { LinkSolidIcon } from '@/shared/ui/icons/link-solid-icon';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { ImageViewer } from '@/shared/ui/image-viewer';
import { LeaveEditorDialog } from '@/shared/ui/leave-editor-dialog';
import { OptionSheet } from '@/shared/ui/option-sheet';
import { SheetActions } from '@/shared/ui/sheet-actions';
import { SheetMenuItem } from '@/shared/ui/sheet-menu-item';
import { TextField } from '@/shared/ui/text-field';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type Overlay =
  | 'sheet'
  | 'deaf'
  | 'long'
  | 'options'
  | 'many'
  | 'confirm'
  | 'tall'
  | 'leave'
  | 'floating'
  | 'picture';

/**
 * The `Record` type makes the compiler ask for a caption for every name in `Overlay`. The order of
 * the keys is the order of the buttons.
 */
const OVERLAYS: Record<Overlay, string> = {
  sheet: 'Меню',
  deaf: 'Лист, о котором забыли',
  long: 'Длинный лист с полем',
  options: 'Выбор',
  many: 'Длинный выбор',
  confirm: 'Подтверждение',
  tall: 'Высокий вопрос',
  leave: 'Выход из редактора',
  floating: 'Плавающий лист',
  picture: 'Картинка',
};

/**
 * The last label is long on purpose of the sample: a single option has to cope with more text than
 * its neighbours.
 */
const STATUSES = [
  { value: 'all', label: 'Все' },
  { value: 'paid', label: 'Оплаченные' },
  { value: 'new', label: 'Новые, которые ещё никто не оплатил и не отменил' },
];

/**
 * Values count from 0 and labels from 1, so the selected value 199 is the option `Язык 200`, deep
 * in the list and far from where it opens at the top.
 */
const LANGUAGES = Array.from({ length: 250 }, (_, index) => ({
  value: index,
  label: `Язык ${index + 1}`,
}));

/**
 * Filler for the long sheet, the tall question and the floating sheet. The lines differ from each
 * other, which lets them serve as React keys.
 */
const LINES = Array.from({ length: 40 }, (_, index) => `Строка ${index + 1}`);

/**
 * An image inside its own address, so the viewer needs no network. The markup has to be encoded,
 * as raw angle brackets, quotes and spaces don't belong in a URI.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="200"><rect width="300" height="200" fill="teal"/></svg>',
)}`;

/** What opens over a screen. Every button opens one overlay, which closes in all its ways. */
export function OverlaysGallery() {
  const [open, setOpen] = useState<Overlay | null>(null);
  // Kept apart from `open`, so the choice is still marked when the sheet is opened again.
  const [status, setStatus] = useState<string | null>('all');
  const close = () => setOpen(null);

  return (
    <GalleryGroup title="Поверх экрана" style={styles.buttons}>
      {(Object.keys(OVERLAYS) as Overlay[]).map((name) => (
        <Button key={name} size="compact" label={OVERLAYS[name]} onPress={() => setOpen(name)} />
      ))}

      <MenuSheet isVisible={open === 'sheet'} onClose={close} />
      <MenuSheet isVisible={open === 'deaf'} onClose={() => {}} />
      <LongSheet isVisible={open === 'long'} onClose={close} />
      <OptionSheet
        title="Статус"
        options={STATUSES}
        selectedValue={status}
        isVisible={open === 'options'}
        onSelect={(value) => {
          // The sheet is closed by hand after the choice is stored. The language sheet below
          // passes `close` alone and drops the value, so its mark stays at 199.
          setStatus(value);
          close();
        }}
        onClose={close}
      />
      <OptionSheet
        title="Язык"
        options={LANGUAGES}
        selectedValue={199}
        isVisible={open === 'many'}
        onSelect={close}
        onClose={close}
      />
      {open === 'tall' ? <TallQuestion onClose={close} /> : null}
      <Deletion isOpen={open === 'confirm'} onClose={close} />
      {open === 'leave' ? <LeaveEditorDialog onLeave={close} onStay={close} /> : null}
      {open === 'floating' ? (
        <FloatingSheet accessibilityLabel="Ещё" onClose={close}>
          {LINES.map((line) => (
            <Button key={line} variant="quiet" label={line} onPress={close} />
          ))}
        </FloatingSheet>
      ) : null}
      {open === 'picture' ? (
        <ImageViewer uri={PICTURE} description="Обложка" onClose={close} />
      ) : null}
    </GalleryGroup>
  );
}

type SheetProps = {
  isVisible: boolean;
  onClose: () => void;
};

/**
 * Used twice. The second use gets an `onClose` that does nothing, so `isVisible` stays true after
 * the sheet asks to close, which shows how it behaves under a parent that doesn't answer.
 */
function MenuSheet({ isVisible, onClose }: SheetProps) {
  const palette = usePalette();
  // The items call `transition.dismiss` and not `onClose`, so that leaving by an item goes through
  // the transition, which was given `onClose` for the purpose.
  const transition = useOverlayTransition({ isVisible, onClose });
  // Shared by the two neutral items; the deleting one sets its own danger colours.
  const action = { color: palette.textPrimary, fill: palette.neutralFill };

  return (
    <BottomSheet transition={transition} title="Релиз" subtitle="Ночной эфир">
      <SheetMenuItem
        {...action}
        icon={LinkSolidIcon}
        label="Скопировать ссылку"
        onPress={transition.dismiss}
      />
      <SheetMenuItem
        {...action}
        isDisabled
        icon={LinkSolidIcon}
        label="Смарт-ссылка"
        note="скоро"
        onPress={transition.dismiss}
      />
      <SheetMenuItem
        icon={TrashSolidIcon}
        label="Удалить"
        color={palette.danger}
        fill={palette.dangerTint}
        onPress={transition.dismiss}
      />
    </BottomSheet>
  );
}

/** Its button asks in a second overlay. */
function LongSheet({ isVisible, onClose }: SheetProps) {
  const transition = useOverlayTransition({ isVisible, onClose });
  // Counts the calls of `onScrollToEnd` and is shown in the title, so a call that is missing or
  // repeated can be seen while scrolling.
  const [ends, setEnds] = useState(0);
  // Belongs to the sheet and not to the gallery, because the question opens while the sheet is
  // still there. Closing the question clears this flag and leaves the sheet open; confirming
  // dismisses the sheet itself.
  const [isAsking, setIsAsking] = useState(false);

  return (
    <BottomSheet
      transition={transition}
      title={`До конца: ${ends}`}
      onScrollToEnd={() => setEnds((count) => count + 1)}
      footer={
        <SheetActions
          confirmLabel="Сохранить"
          onConfirm={() => setIsAsking(true)}
          onCancel={transition.dismiss}
        />
      }
    >
      <View style={styles.form}>
        <TextField label="Название" />
        {LINES.map((line) => (
          <AppText key={line}>{line}</AppText>
        ))}
      </View>
      <ConfirmDialog
        isOpen={isAsking}
        note="Сохранение"
        title="Сохранить изменения?"
        confirmLabel="Да, сохранить"
        onConfirm={transition.dismiss}
        onClose={() => setIsAsking(false)}
      />
    </BottomSheet>
  );
}

/**
 * Forty lines inside the dialog make its content much taller than a usual question. Both answers
 * simply close it.
 */
function TallQuestion({ onClose }: { onClose: () => void }) {
  return (
    <ConfirmDialog
      note="Модерация"
      title="Отправить релиз с замечаниями?"
      text="Их лучше исправить до отправки."
      confirmLabel="Отправить"
      onConfirm={onClose}
      onClose={onClose}
    >
      {LINES.map((line) => (
        <AppText key={line}>{line}</AppText>
      ))}
    </ConfirmDialog>
  );
}

/** Fails the first time and succeeds the second. */
function Deletion({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  // Decides what the dialog shows: at 0 the plain question, at 1 the error, at 2 the success.
  const [attempts, setAttempts] = useState(0);
  const [isConfirming, setIsConfirming] = useState(false);

  // Imitates a request of one second. The busy flag goes up at once, then comes down together with
  // the count, so the dialog goes from busy straight to its result.
  const confirm = () => {
    setIsConfirming(true);
    setTimeout(() => {
      setIsConfirming(false);
      setAttempts((count) => count + 1);
    }, 1000);
  };

  return (
    <ConfirmDialog
      note="Удаление"
      title="Удалить релиз?"
      text="Его нельзя будет вернуть."
      subject="Ночной эфир"
      subjectTone="danger"
      confirmLabel="Удалить"
      confirmingLabel="Удаляем…"
      confirmVariant="softDanger"
      isConfirming={isConfirming}
      errorMessage={attempts === 1 ? 'Не удалось удалить релиз' : null}
      success={attempts === 2 ? { title: 'Релиз удалён' } : null}
      isOpen={isOpen}
      onConfirm={confirm}
      onClose={() => {
        // `Deletion` stays mounted while closed, so the count has to be reset here. Otherwise the
        // next opening would begin with the old error or success instead of the question.
        setAttempts(0);
        onClose();
      }}
    />
  );
}

/**
 * No gap is set for the buttons, since `GalleryGroup` already gives one. The form takes its side
 * padding from the sheet module to line up with the rest of the sheet.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap' },
  form: { gap: SPACE.sm, paddingHorizontal: SHEET_CONTENT_INSET },
});
