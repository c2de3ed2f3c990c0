/*
 * Shows a question in a sheet at the bottom of an overlay and, once `success` is set, the result
 * in the same sheet. The overlay transition hook takes `isOpen` and `onClose` and gives back the
 * `progress` that scrim and sheet share, along with `dismiss`, through which each way out of the
 * dialog goes. The owner runs the action: it gets `onConfirm` and answers with `isConfirming`,
 * `errorMessage`, `success` or `isFinished`.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { ButtonVariant } from '@/shared/ui/button';
import { DialogSheet } from '@/shared/ui/dialog-sheet';
import { Handwriting, toNote } from '@/shared/ui/handwriting';
import { Notice } from '@/shared/ui/notice';
import { OverlayScrim } from '@/shared/ui/overlay-scrim';
import { OverlayWindow } from '@/shared/ui/overlay-window';
import { PillAction, type PillTone } from '@/shared/ui/pill-action';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type ConfirmDialogProps = {
  /** A word or two over the title that name the matter. */
  note: string;
  title: string;
  text?: string;
  /** The thing concerned, on a line of its own. */
  subject?: string;
  subjectTone?: 'primary' | 'danger';
  confirmLabel: string;
  /**
   * Falls back to `confirmLabel`, which has to stand before it in the destructured props for the
   * default to read it.
   */
  confirmingLabel?: string;
  /**
   * Sets the confirm pill's tone only while confirming is the recommended choice; otherwise that
   * pill is quiet.
   */
  confirmVariant?: ButtonVariant;
  /** Null: no cancel pill. */
  cancelLabel?: string | null;
  /** The recommended pill is the lower one. */
  recommended?: 'confirm' | 'cancel';
  isConfirming?: boolean;
  isConfirmDisabled?: boolean;
  /** There is nothing left to ask: the dialog closes by itself. */
  isFinished?: boolean;
  /**
   * Shown above the pills, which stay in place for another try. Null and an empty text show
   * nothing, and `success` hides it.
   */
  errorMessage?: string | null;
  /** Turns the dialog into a card that tells what was done. */
  success?: { title: string; text?: string } | null;
  children?: ReactNode;
  isOpen?: boolean;
  onConfirm: () => void;
  onClose: () => void;
};

/**
 * Variants left out here, like a missing variant, end up as the accent tone.
 */
const CONFIRM_TONES: Partial<Record<ButtonVariant, PillTone>> = {
  softDanger: 'danger',
  softWarning: 'warning',
  secondary: 'quiet',
  quiet: 'quiet',
  quietDanger: 'quiet',
};

export function ConfirmDialog({
  note,
  title,
  text,
  subject,
  subjectTone = 'primary',
  confirmLabel,
  confirmingLabel = confirmLabel,
  confirmVariant,
  cancelLabel = 'Отмена',
  recommended = 'confirm',
  isConfirming = false,
  isConfirmDisabled = false,
  isFinished = false,
  errorMessage,
  success,
  children,
  isOpen = true,
  onConfirm,
  onClose,
}: ConfirmDialogProps) {
  const palette = usePalette();
  const { top } = useSafeAreaInsets();
  const { progress, dismiss, isShown } = useOverlayTransition({ isVisible: isOpen, onClose });

  // Guards the scrim and the back action, so that neither closes the dialog while the action runs;
  // the cancel pill is disabled for the same time.
  const close = () => {
    if (!isConfirming) dismiss();
  };

  // Calls `dismiss` directly, not `close`: `CommandDialog` sets `isConfirming` and `isFinished`
  // together, and the guard in `close` would then keep the dialog open. As an effect event it sees
  // the latest `dismiss` without being a dependency, so the effect runs again only when
  // `isFinished` changes.
  const leave = useEffectEvent(dismiss);
  useEffect(() => {
    if (isFinished) leave();
  }, [isFinished]);

  const isCancelRecommended = recommended === 'cancel';
  // For example, 'softDanger' gives 'danger' and 'quietDanger' gives 'quiet', while no variant
  // gives 'accent'.
  const confirmTone = (confirmVariant && CONFIRM_TONES[confirmVariant]) ?? 'accent';

  // The pills are laid out as an array, hence the keys; with them React moves a pill instead of
  // rebuilding it when the recommended side changes. A null entry leaves just the confirm pill.
  const cancelPill =
    cancelLabel === null ? null : (
      <PillAction
        key="cancel"
        tone={isCancelRecommended ? 'accent' : 'quiet'}
        label={cancelLabel}
        isDisabled={isConfirming}
        onPress={dismiss}
      />
    );
  // A running action is passed as loading and not as disabled; `isConfirmDisabled` is for a
  // question that can't be confirmed yet.
  const confirmPill = (
    <PillAction
      key="confirm"
      tone={isCancelRecommended ? 'quiet' : confirmTone}
      label={isConfirming ? confirmingLabel : confirmLabel}
      isLoading={isConfirming}
      isDisabled={isConfirmDisabled}
      onPress={onConfirm}
    />
  );

  return (
    <OverlayWindow label={success?.title ?? title} isShown={isShown} onBack={close}>
      <OverlayScrim color={palette.scrim} opacity={progress} onPress={close} />
      <KeyboardAvoidingView behavior="padding" style={[styles.window, { paddingTop: top }]}>
        <DialogSheet
          progress={progress}
          actions={
            success ? (
              <PillAction tone="quiet" label="Закрыть" onPress={dismiss} />
            ) : (
              <>
                {errorMessage ? <Notice tone="danger" message={errorMessage} /> : null}
                <View style={styles.pills}>
                  {isCancelRecommended ? [confirmPill, cancelPill] : [cancelPill, confirmPill]}
                </View>
              </>
            )
          }
        >
          {success ? (
            <Heading note="Готово" title={success.title} text={success.text} />
          ) : (
            <>
              <Heading note={note} title={title} text={text} />
              {subject ? (
                <AppText
                  variant="dialogSubject"
                  style={{
                    color: subjectTone === 'danger' ? palette.danger : palette.contentBody,
                  }}
                >
                  {subject}
                </AppText>
              ) : null}
              {children}
            </>
          )}
        </DialogSheet>
      </KeyboardAvoidingView>
    </OverlayWindow>
  );
}

/**
 * Serves both the question and the success card, so the two keep the same layout when one replaces
 * the other.
 */
function Heading({ note, title, text }: { note: string; title: string; text?: string }) {
  const palette = usePalette();

  return (
    <View style={styles.heading}>
      <View style={styles.title}>
        <Handwriting variant="sectionNote" color={palette.handwriting} isTilted={false}>
          {toNote(note)}
        </Handwriting>
        <AppText role="heading" variant="rootTitle" style={{ color: palette.headingText }}>
          {title}
        </AppText>
      </View>
      {text ? (
        <AppText variant="dialogText" style={{ color: palette.composerFaint }}>
          {text}
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // Touches beside the card reach the scrim.
  window: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  heading: { gap: 10 },
  title: { gap: 3 },
  pills: { gap: SPACE.md },
});
