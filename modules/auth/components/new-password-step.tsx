/*
 * Asks for the new password and sends it with the token of the confirmed reset. The form validates
 * locally, while the command that saves the password belongs to the parent, so its progress and
 * error are read from there. Field and button positions are reported to the keyboard helper.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { AuthErrorLine } from '@/modules/auth/components/auth-error-line';
import { AuthQuietLink } from '@/modules/auth/components/auth-quiet-link';
import { LockIcon } from '@/modules/auth/components/lock-icon';
import { NewPasswordField } from '@/modules/auth/components/new-password-field';
import type { PasswordReset } from '@/modules/auth/lib/auth-commands';
import { newPasswordSchema } from '@/modules/auth/lib/auth-schemas';
import type { SubmitKeyboardGap } from '@/modules/auth/lib/use-submit-keyboard-gap';
import { type CommandState, useShownCommand } from '@/shared/lib/use-command';
import { SPACE } from '@/shared/theme/tokens';
import { Button } from '@/shared/ui/button';

type NewPasswordStepProps = {
  /** Names the reset that the user has confirmed. */
  token: string;
  /** Outlives the step: who goes back before the answer has a new password all the same. */
  completion: CommandState<PasswordReset>;
  /**
   * Needs both measurements, the password box and the submit button, as well as the focus event.
   */
  keyboard: SubmitKeyboardGap;
  onRequestAgain: () => void;
};

export function NewPasswordStep({
  token,
  completion,
  keyboard,
  onRequestAgain,
}: NewPasswordStepProps) {
  const { control, handleSubmit } = useForm({
    resolver: zodResolver(newPasswordSchema),
    defaultValues: { password: '' },
  });
  // Subscribes to the field so the checklist is redrawn with each change.
  const password = useWatch({ control, name: 'password' });
  useShownCommand(completion);
  // The command runs only with values the schema has accepted.
  const submit = handleSubmit((values) => completion.run({ token, newPassword: values.password }));
  // The command may still hold the failure of an earlier reset. If it last ran with token A and
  // this step has token B, the message stays hidden; it shows when the tokens match, and with it
  // the link to request again.
  const errorMessage = completion.variables?.token === token ? completion.errorMessage : null;
  const passwordBox = keyboard.trackField('password');

  return (
    <View style={styles.step}>
      <View onLayout={passwordBox.onLayout}>
        <NewPasswordField
          control={control}
          name="password"
          password={password}
          label="Новый пароль"
          isLabelHidden
          icon={LockIcon}
          placeholder="Создайте надёжный пароль"
          returnKeyType="done"
          isDisabled={completion.isRunning}
          onFocus={passwordBox.onFocus}
          onSubmitEditing={() => submit()}
        />
      </View>
      {errorMessage ? <AuthErrorLine message={errorMessage} /> : null}
      <View onLayout={keyboard.trackSubmit}>
        <Button
          label={completion.isRunning ? 'Сохраняем…' : 'Сохранить пароль'}
          variant="tintedAccent"
          size="large"
          isLoading={completion.isRunning}
          onPress={submit}
        />
      </View>
      {errorMessage ? (
        <AuthQuietLink label="Запросить сброс заново" onPress={onRequestAgain} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: SPACE.lg } });
