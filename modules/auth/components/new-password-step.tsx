import { zodResolver } from '@hookform/resolvers/zod';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { AuthErrorLine } from '@/modules/auth/components/auth-error-line';
import { AuthQuietLink } from '@/modules/auth/components/auth-quiet-link';
import { LockIcon } from '@/modules/auth/components/lock-icon';
import { NewPasswordField } from '@/modules/auth/components/new-password-field';
import { getAuthErrorMessage } from '@/modules/auth/lib/auth-errors';
import { newPasswordSchema } from '@/modules/auth/lib/auth-schemas';
import type { SubmitKeyboardGap } from '@/modules/auth/lib/use-submit-keyboard-gap';
import { useAuthResetPassword } from '@/shared/api/generated/endpoints/auth/auth';
import { useSingleRun } from '@/shared/lib/use-single-run';
import { SPACE } from '@/shared/theme/tokens';
import { Button } from '@/shared/ui/button';

type NewPasswordStepProps = {
  /** Of the confirmed reset. */
  token: string;
  keyboard: SubmitKeyboardGap;
  onCompleted: () => void;
  onRequestAgain: () => void;
};

export function NewPasswordStep({
  token,
  keyboard,
  onCompleted,
  onRequestAgain,
}: NewPasswordStepProps) {
  const { control, handleSubmit } = useForm({
    resolver: zodResolver(newPasswordSchema),
    defaultValues: { password: '' },
  });
  const password = useWatch({ control, name: 'password' });
  const completion = useAuthResetPassword({
    request: { skipAuthRefresh: true },
    // The password is changed even when its user has left the step meanwhile.
    mutation: { onSuccess: onCompleted },
  });
  const submit = useSingleRun(
    handleSubmit((values) =>
      completion.mutateAsync({ data: { token, newPassword: values.password } }),
    ),
  );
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
          isDisabled={completion.isPending}
          onFocus={passwordBox.onFocus}
          onSubmitEditing={() => submit()}
        />
      </View>
      {completion.error ? (
        <AuthErrorLine
          message={getAuthErrorMessage(
            completion.error,
            'Не удалось изменить пароль. Попробуйте ещё раз',
          )}
        />
      ) : null}
      <View onLayout={keyboard.trackSubmit}>
        <Button
          label={completion.isPending ? 'Сохраняем…' : 'Сохранить пароль'}
          variant="tintedAccent"
          size="large"
          isLoading={completion.isPending}
          onPress={submit}
        />
      </View>
      {completion.isError ? (
        <AuthQuietLink label="Запросить сброс заново" onPress={onRequestAgain} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: SPACE.lg } });
