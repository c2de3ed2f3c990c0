import { zodResolver } from '@hookform/resolvers/zod';
import { useMutation } from '@tanstack/react-query';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { AuthErrorLine } from '@/modules/auth/components/auth-error-line';
import { AuthOptionTile } from '@/modules/auth/components/auth-option-tile';
import { EmailField } from '@/modules/auth/components/email-field';
import { EnvelopeIcon } from '@/modules/auth/components/envelope-icon';
import { getAuthErrorMessage } from '@/modules/auth/lib/auth-errors';
import { emailFormSchema } from '@/modules/auth/lib/auth-schemas';
import {
  requestPasswordReset,
  TelegramResetRejectedError,
  type ResetMethod,
} from '@/modules/auth/lib/request-password-reset';
import type { SubmitKeyboardGap } from '@/modules/auth/lib/use-submit-keyboard-gap';
import { useSingleRun } from '@/shared/lib/use-single-run';
import { SPACE } from '@/shared/theme/tokens';
import { EnvelopeSolidIcon } from '@/shared/ui/icons/envelope-solid-icon';
import { TelegramIcon } from '@/shared/ui/icons/telegram-icon';

const METHODS = [
  { method: 'email', icon: EnvelopeSolidIcon, label: 'Получить ссылку на\u00a0почту' },
  { method: 'telegram', icon: TelegramIcon, label: 'Подтвердить в\u00a0Telegram' },
] as const;

const getFailureMessage = (error: Error) =>
  error instanceof TelegramResetRejectedError
    ? 'Не нашли аккаунт с\u00a0таким email, или к\u00a0нему не\u00a0привязан Telegram'
    : getAuthErrorMessage(error, 'Не удалось отправить запрос. Попробуйте ещё раз через минуту');

type ResetRequestStepProps = {
  defaultEmail: string;
  /** Shown until the first request. */
  initialErrorMessage?: string;
  keyboard: SubmitKeyboardGap;
  onSubmit: (email: string) => void;
  onEmailSent: () => void;
  onTelegramRequested: (token: string) => void;
};

export function ResetRequestStep({
  defaultEmail,
  initialErrorMessage,
  keyboard,
  onSubmit,
  onEmailSent,
  onTelegramRequested,
}: ResetRequestStepProps) {
  const { control, handleSubmit } = useForm({
    resolver: zodResolver(emailFormSchema),
    defaultValues: { email: defaultEmail },
  });
  const request = useMutation({
    mutationFn: ({ method, email }: { method: ResetMethod; email: string }) =>
      requestPasswordReset(method, email),
  });
  const submit = useSingleRun((method: ResetMethod) =>
    handleSubmit(({ email }) => {
      onSubmit(email);
      // Given with the run, so that nobody hears of an outcome after leaving the step.
      return request.mutateAsync(
        { method, email },
        {
          onSuccess: (outcome) => {
            if (outcome.kind === 'email-sent') onEmailSent();
            else onTelegramRequested(outcome.token);
          },
        },
      );
    })(),
  );
  const errorMessage = request.isIdle
    ? initialErrorMessage
    : request.error && getFailureMessage(request.error);
  const emailBox = keyboard.trackField('email');

  return (
    <View style={styles.step}>
      <View onLayout={emailBox.onLayout}>
        <EmailField
          control={control}
          isLabelHidden
          placeholder="Введите ваш email…"
          icon={EnvelopeIcon}
          returnKeyType="done"
          isDisabled={request.isPending}
          onFocus={emailBox.onFocus}
          onSubmitEditing={() => submit('email')}
        />
      </View>
      {errorMessage ? <AuthErrorLine message={errorMessage} /> : null}
      <View style={styles.methods} onLayout={keyboard.trackSubmit}>
        {METHODS.map(({ method, icon, label }) => {
          const isRunning = request.isPending && request.variables.method === method;
          return (
            <AuthOptionTile
              key={method}
              icon={icon}
              label={isRunning ? 'Отправляем…' : label}
              isLoading={isRunning}
              isDisabled={request.isPending && !isRunning}
              onPress={() => submit(method)}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: SPACE.md },
  methods: { flexDirection: 'row', gap: SPACE.md },
});
