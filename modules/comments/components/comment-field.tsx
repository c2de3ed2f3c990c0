import type { ReactNode, RefObject } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { useAccountProfile } from '@/modules/account/lib/account-profile';
import { CONTENT_GUTTER, LARGE_CONTROL_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { ProfileAvatar } from '@/shared/ui/profile-avatar';
import { useLateFocus } from '@/shared/ui/use-late-focus';
import { WritingBar } from '@/shared/ui/writing-bar';

const AVATAR_SIZE = 32;
/** What holds the field has finished opening by then. */
const FOCUS_DELAY_MS = 600;

type CommentFieldProps = {
  value: string;
  placeholder: string;
  maxLength: number;
  canSend: boolean;
  isSending: boolean;
  isFocusedAtStart?: boolean;
  inputRef: RefObject<TextInputInstance | null>;
  /** Stands over the field. */
  banner?: ReactNode;
  attachButton?: ReactNode;
  gutter?: number;
  onChangeText: (text: string) => void;
  onSend: () => void;
};

/** Where the signed-in user writes a comment, beneath the others. Its owner holds the text. */
export function CommentField({
  isFocusedAtStart = false,
  inputRef,
  gutter = CONTENT_GUTTER,
  ...writing
}: CommentFieldProps) {
  const { data: profile } = useAccountProfile();

  useLateFocus(inputRef, { isWanted: isFocusedAtStart, delayMs: FOCUS_DELAY_MS });

  return (
    <WritingBar
      look="comment"
      accessibilityLabel="Комментарий"
      inputRef={inputRef}
      leading={
        <View style={styles.avatar}>
          <ProfileAvatar avatar={profile?.avatar} size={AVATAR_SIZE} />
        </View>
      }
      rowStyle={[styles.row, { paddingLeft: gutter, paddingRight: gutter - SPACE.sm }]}
      {...writing}
    />
  );
}

const styles = StyleSheet.create({
  row: { gap: SPACE.sm },
  // Level with the first line of the field.
  avatar: { marginBottom: (LARGE_CONTROL_HEIGHT - AVATAR_SIZE) / 2 },
});
