/*
 * Lays out the email and password fields, the sign-in button and the link for a forgotten
 * password. It keeps no state and does no validation itself: the screen owns the form and the
 * request, and passes in the control, the progress and the callbacks. Pressing next in the email
 * field calls onNext, while done in the password field and the button share onSubmit. The
 * positions of both fields and of the button are reported to the keyboard object.
 */
import type { Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { EmailField } from '@/modules/account/components/email-field';
import { PasswordField } from '@/modules/account/components/password-field';
import { AuthErrorLine } from '@/modules/auth/components/auth-error-line';
import { AuthQuietLink } from '@/modules/auth/components/auth-quiet-link';
import { EnvelopeIcon } from '@/modules/auth/components/envelope-icon';
import { LockIcon } from '@/modules/auth/components/lock-icon';
import type { SubmitKeyboardGap } from '@/modules/auth/lib/use-submit-keyboard-gap';
import { SPACE } from '@/shared/theme/tokens';
import { Button } from '@/shared/ui/button';

type SignInFormProps = {
  /**
   * The form must have exactly these two text values, since the fields register themselves under
   * those names.
   */
  control: Control<{ email: string; password: string }>;
  keyboard: SubmitKeyboardGap;
  isSubmitting: boolean;
  /**
   * Stands between the fields and the button, and takes no room when empty or undefined.
   */
  errorMessage?: string;
  /**
   * Expected to move the focus to the password. The email field submits without blurring, so the
   * keyboard can stay open during the move.
   */
  onNext: () => void;
  onSubmit: () => void;
  onForgetPassword: () => void;
};

export function SignInForm({
  control,
  keyboard,
  isSubmitting,
  errorMessage,
  onNext,
  onSubmit,
  onForgetPassword,
}: SignInFormProps) {
  // Each tracker is used in two places: its layout handler sits on the wrapping view and its focus
  // handler on the input. Both are needed to relate the focused field to a position, so a new
  // field here should be wired the same way.
  const emailBox = keyboard.trackField('email');
  const passwordBox = keyboard.trackField('password');

  return (
    <View style={styles.form}>
      <View onLayout={emailBox.onLayout}>
        <EmailField
          control={control}
          size="large"
          isLabelHidden
          placeholder="Введите ваш email…"
          icon={EnvelopeIcon}
          returnKeyType="next"
          submitBehavior="submit"
          isDisabled={isSubmitting}
          onFocus={emailBox.onFocus}
          onSubmitEditing={onNext}
        />
      </View>
      <View onLayout={passwordBox.onLayout}>
        <PasswordField
          control={control}
          name="password"
          size="large"
          label="Пароль"
          isLabelHidden
          placeholder="Введите пароль…"
          icon={LockIcon}
          autoComplete="current-password"
          textContentType="password"
          returnKeyType="done"
          isDisabled={isSubmitting}
          onFocus={passwordBox.onFocus}
          onSubmitEditing={onSubmit}
        />
      </View>
      {errorMessage ? <AuthErrorLine message={errorMessage} /> : null}
      <View style={styles.submit} onLayout={keyboard.trackSubmit}>
        <Button
          label={isSubmitting ? 'Вход…' : 'Войти в аккаунт'}
          variant="tintedAccent"
          size="large"
          isLoading={isSubmitting}
          onPress={onSubmit}
        />
      </View>
      <AuthQuietLink label="Забыли пароль?" onPress={onForgetPassword} />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: SPACE.md },
  submit: { marginTop: SPACE.sm },
});
