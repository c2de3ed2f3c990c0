import { useState } from 'react';
import { ActivityIndicator, Pressable, TextInput, View } from 'react-native';

import { type AttachKind, AttachSheet } from '@/modules/messenger/components/attach-sheet';
import { ComposerBanner } from '@/modules/messenger/components/composer-banner';
import { PaperclipIcon } from '@/modules/messenger/components/paperclip-icon';
import { PendingAttachments } from '@/modules/messenger/components/pending-attachments';
import { type ComposerOptions, useComposer } from '@/modules/messenger/lib/use-composer';
import { useBlurWithKeyboard } from '@/shared/lib/use-blur-with-keyboard';
import { usePalette } from '@/shared/theme/appearance';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { LARGE_CONTROL_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { TEXT_STYLE } from '@/shared/theme/typography';
import { CommentFieldButton } from '@/shared/ui/comment-field-button';
import { FieldEdge, getCaretColors } from '@/shared/ui/field-style';
import { PaperPlaneIcon } from '@/shared/ui/icons/paper-plane-icon';
import { PenWritingSolidIcon } from '@/shared/ui/icons/pen-writing-solid-icon';
import { UndoSolidIcon } from '@/shared/ui/icons/undo-solid-icon';
import { KeyboardBar } from '@/shared/ui/keyboard-bar';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

const FIELD_RADIUS = LARGE_CONTROL_HEIGHT / 2;
const MAX_TEXT_HEIGHT = 140;
const TEXT_STYLE_NAME = 'contentBody';

type MessageComposerProps = ComposerOptions & {
  placeholder: string;
  maxLength: number;
  /** Left out: no release can be attached. */
  onAttachRelease?: () => void;
};

/** Where messages are written, beneath the thread of every chat. */
export function MessageComposer({
  placeholder,
  maxLength,
  onAttachRelease,
  ...options
}: MessageComposerProps) {
  const styles = useThemedStyles();
  const palette = usePalette();
  const composer = useComposer(options);
  const [isFocused, setIsFocused] = useState(false);
  useBlurWithKeyboard(isFocused);
  const [isAttaching, setIsAttaching] = useState(false);
  const attachSheet = useOverlayTransition({
    isVisible: isAttaching,
    onClose: () => setIsAttaching(false),
  });
  const { text, attachments, isDisabled, canSend } = composer;

  const choose = (kind: AttachKind) => {
    if (kind === 'release') onAttachRelease?.();
    else composer.attach(kind);
  };

  return (
    <KeyboardBar style={styles.bar}>
      <Banner {...options} />
      {attachments.length > 0 ? (
        <PendingAttachments
          attachments={attachments}
          isLocked={composer.isLocked}
          onRemove={composer.removeAttachment}
        />
      ) : null}
      <View style={styles.row}>
        <View style={styles.field}>
          <TextInput
            multiline
            aria-label="Сообщение"
            value={text}
            placeholder={placeholder}
            placeholderTextColor={palette.composerFaint}
            {...getCaretColors(palette)}
            // A text that came back after a failure may be longer.
            maxLength={Math.max(maxLength, text.length)}
            onChangeText={composer.setText}
            onFocus={() => setIsFocused(true)}
            onBlur={() => setIsFocused(false)}
            style={styles.input}
          />
          {options.editing ? null : (
            <CommentFieldButton
              icon={PaperclipIcon}
              accessibilityLabel="Прикрепить"
              isDisabled={isDisabled}
              onPress={() => setIsAttaching(true)}
            />
          )}
          <FieldEdge
            color={isFocused ? palette.fieldFocusBorder : 'transparent'}
            radius={FIELD_RADIUS}
          />
        </View>
        {canSend || isDisabled ? (
          <Pressable
            role="button"
            aria-label="Отправить"
            aria-busy={isDisabled}
            disabled={!canSend}
            onPress={composer.submit}
            style={({ pressed }) => [styles.send, pressed && styles.pressed]}
          >
            {isDisabled ? (
              <ActivityIndicator size="small" color={palette.accentText} />
            ) : (
              <PaperPlaneIcon size={22} color={palette.accentText} />
            )}
          </Pressable>
        ) : null}
      </View>
      {attachSheet.isShown ? (
        <AttachSheet
          transition={attachSheet}
          hasReleaseChoice={onAttachRelease !== undefined}
          onChoose={choose}
        />
      ) : null}
    </KeyboardBar>
  );
}

/** The message being edited, or else the one being answered. */
function Banner({ editing, reply, onCancelReply }: ComposerOptions) {
  if (editing) {
    return (
      <ComposerBanner
        icon={PenWritingSolidIcon}
        title="Редактирование"
        snippet={editing.snippet}
        cancelLabel="Отменить редактирование"
        onCancel={editing.onCancel}
      />
    );
  }
  if (!reply) return null;
  return (
    <ComposerBanner
      icon={UndoSolidIcon}
      title={reply.isOwnMessage ? 'Ответ на своё сообщение' : `Ответ для ${reply.author}`}
      snippet={reply.snippet}
      cancelLabel="Отменить ответ"
      onCancel={onCancelReply}
    />
  );
}

const { lineHeight } = TEXT_STYLE[TEXT_STYLE_NAME];

const useThemedStyles = createThemedStyles((palette) => ({
  bar: {
    gap: SPACE.sm,
    paddingTop: SPACE.sm,
    paddingHorizontal: SPACE.md,
    borderTopWidth: 1,
    borderTopColor: palette.contentSeparator,
    backgroundColor: palette.canvas,
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.xs },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    minHeight: LARGE_CONTROL_HEIGHT,
    borderRadius: FIELD_RADIUS,
    backgroundColor: palette.framedFill,
  },
  input: {
    ...TEXT_STYLE[TEXT_STYLE_NAME],
    flex: 1,
    maxHeight: MAX_TEXT_HEIGHT,
    paddingVertical: (LARGE_CONTROL_HEIGHT - lineHeight) / 2,
    paddingLeft: SPACE.lg + SPACE.xs,
    paddingRight: 0,
    color: palette.contentText,
    textAlignVertical: 'top',
    includeFontPadding: false,
  },
  send: {
    width: LARGE_CONTROL_HEIGHT,
    height: LARGE_CONTROL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.6 },
}));
