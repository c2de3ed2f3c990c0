/*
 * Starts a password reset from an email address by one of two methods, a letter or Telegram. Each
 * tile, and the keyboard's done key for the letter, goes through one submit function that
 * validates the address, reports it to the parent and runs the request. The outcome then picks
 * which parent callback moves the flow on. The keyboard object is told where the field and the
 * tiles lie, so the layout can make room for them.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { EmailField } from '@/modules/account/components/email-field';
import { AuthErrorLine } from '@/modules/auth/components/auth-error-line';
import { AuthOptionTile } from '@/modules/auth/components/auth-option-tile';
import { EnvelopeIcon } from '@/modules/auth/components/envelope-icon';
import { useRequestPasswordReset } from '@/modules/auth/lib/auth-commands';
import { emailFormSchema } from '@/modules/auth/lib/auth-schemas';
import type { ResetMethod } from '@/modules/auth/lib/request-password-reset';
import type { SubmitKeyboardGap } from '@/modules/auth/lib/use-submit-keyboard-gap';
import { useShownCommand } from '@/shared/lib/use-command';
import { SPACE } from '@/shared/theme/tokens';
import { EnvelopeSolidIcon } from '@/shared/ui/icons/envelope-solid-icon';
import { TelegramIcon } from '@/shared/ui/icons/telegram-icon';

/**
 * The const assertion keeps the method names as literal types, which lets them be passed to submit
 * as a ResetMethod. The array order is the order of the tiles.
 */
const METHODS = [
  { method: 'email', icon: EnvelopeSolidIcon, label: 'Получить ссылку на\u00a0почту' },
  { method: 'telegram', icon: TelegramIcon, label: 'Подтвердить в\u00a0Telegram' },
] as const;

type ResetRequestStepProps = {
  defaultEmail: string;
  /** Shown until the first request. */
  initialErrorMessage?: string;
  keyboard: SubmitKeyboardGap;
  /**
   * Called with the validated address before the request starts, so it says nothing about success.
   */
  onSubmit: (email: string) => void;
  onEmailSent: () => void;
  /**
   * The token comes from the request's outcome and identifies the reset in the later steps.
   */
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
  // The outcome is told apart by its kind, and only the Telegram one carries a token.
  const request = useRequestPasswordReset((outcome) => {
    if (outcome.kind === 'email-sent') onEmailSent();
    else onTelegramRequested(outcome.token);
  });
  useShownCommand(request);
  // Validation runs before either method, so an invalid address neither reaches the parent nor
  // starts a request. The parent learns the address first and therefore already has it when the
  // outcome callback fires.
  const submit = (method: ResetMethod) =>
    handleSubmit(({ email }) => {
      onSubmit(email);
      request.run({ method, email });
    })();
  // The variables show that a request was made. From then on only its own error counts, even when
  // it has none, so the initial message doesn't come back during or after a request.
  const errorMessage = request.variables ? request.errorMessage : initialErrorMessage;
  const emailBox = keyboard.trackField('email');

  return (
    <View style={styles.step}>
      <View onLayout={emailBox.onLayout}>
        <EmailField
          control={control}
          size="large"
          isLabelHidden
          placeholder="Введите ваш email…"
          icon={EnvelopeIcon}
          returnKeyType="done"
          isDisabled={request.isRunning}
          onFocus={emailBox.onFocus}
          onSubmitEditing={() => submit('email')}
        />
      </View>
      {errorMessage ? <AuthErrorLine message={errorMessage} /> : null}
      <View style={styles.methods} onLayout={keyboard.trackSubmit}>
        {METHODS.map(({ method, icon, label }) => {
          // Only the tile whose method is being sent shows progress, and the other is disabled
          // meanwhile. With 'telegram' running, the Telegram tile reads «Отправляем…» and the
          // email tile can't be pressed.
          const isRunning = request.isRunning && request.variables?.method === method;
          return (
            <AuthOptionTile
              key={method}
              icon={icon}
              label={isRunning ? 'Отправляем…' : label}
              isLoading={isRunning}
              isDisabled={request.isRunning && !isRunning}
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
