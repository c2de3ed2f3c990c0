/*
 * Runs the password reset as a small state machine on one screen. A request leads either to the
 * letter notice or to a Telegram confirmation, and the latter leads on to choosing a new password.
 * The current step selects the headings, the content and the footer, while the email and the reset
 * command live above the steps and survive their changes. Success, or going back from the first
 * step, returns to sign-in.
 */
import { useNavigation, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { AuthHandwriting } from '@/modules/auth/components/auth-handwriting';
import { AUTH_KEYBOARD_GAP, AuthHeroLayout } from '@/modules/auth/components/auth-hero-layout';
import { AuthSwitchPrompt } from '@/modules/auth/components/auth-switch-prompt';
import { EmailSentStep } from '@/modules/auth/components/email-sent-step';
import { NewPasswordStep } from '@/modules/auth/components/new-password-step';
import { ResetRequestStep } from '@/modules/auth/components/reset-request-step';
import { TelegramConfirmationStep } from '@/modules/auth/components/telegram-confirmation-step';
import { useResetPassword } from '@/modules/auth/lib/auth-commands';
import {
  getPasswordResetCopy,
  getPreviousResetStep,
  type PasswordResetStep,
} from '@/modules/auth/lib/password-reset-copy';
import { useSubmitKeyboardGap } from '@/modules/auth/lib/use-submit-keyboard-gap';
import { useHardwareBack } from '@/shared/lib/use-hardware-back';
import { useAddressParams } from '@/shared/navigation/use-address-params';

const NOT_CONFIRMED = 'Вы не подтвердили сброс в\u00a0Telegram. Попробуйте\u00a0ещё\u00a0раз';

export function PasswordResetScreen() {
  const router = useRouter();
  const navigation = useNavigation();
  const params = useAddressParams<{ email?: string }>();
  // The address parameter only seeds the state; submitting the request replaces it, and the value
  // later prefills the form and sign-in.
  const [email, setEmail] = useState(params.email ?? '');
  const [step, setStep] = useState<PasswordResetStep>({ name: 'request' });
  const keyboard = useSubmitKeyboardGap(AUTH_KEYBOARD_GAP);
  const { eyebrow, ...headings } = getPasswordResetCopy(step, email);

  // The flag is the string 'true', as route parameters travel as text. Without a result, just the
  // email is passed.
  const returnToSignIn = (result?: { isPasswordChanged: 'true' }) =>
    router.dismissTo({ pathname: '/sign-in', params: { email, ...result } });

  const completion = useResetPassword();
  // An effect event sees the current email and focus without making them dependencies, so the
  // effect below reacts to completion alone.
  const finish = useEffectEvent(() => {
    // The answer may come when its user has long left for another page.
    if (navigation.isFocused()) returnToSignIn({ isPasswordChanged: 'true' });
  });
  useEffect(() => {
    if (completion.isDone) finish();
  }, [completion.isDone]);

  // Called without a message, it also clears the error of an earlier attempt; the email is kept.
  const startAgain = (errorMessage?: string) => setStep({ name: 'request', errorMessage });
  // Shared by the header and the hardware button, so both step back through the flow before
  // leaving the screen.
  const goBack = () => {
    const previousStep = getPreviousResetStep(step);
    if (previousStep) setStep(previousStep);
    else returnToSignIn();
  };
  useHardwareBack(goBack);

  const renderStep = () => {
    switch (step.name) {
      case 'request':
        return (
          <ResetRequestStep
            defaultEmail={email}
            initialErrorMessage={step.errorMessage}
            keyboard={keyboard}
            onSubmit={setEmail}
            onEmailSent={() => setStep({ name: 'email-sent' })}
            onTelegramRequested={(token) => setStep({ name: 'telegram-confirmation', token })}
          />
        );
      case 'email-sent':
        return <EmailSentStep email={email} onReturnToSignIn={() => returnToSignIn()} />;
      // The token moves on to the new-password step unchanged, since saving the password must name
      // the same reset that was confirmed.
      case 'telegram-confirmation':
        return (
          <TelegramConfirmationStep
            token={step.token}
            onConfirmed={() => setStep({ name: 'new-password', token: step.token })}
            onRejected={() => startAgain(NOT_CONFIRMED)}
            onChooseAnotherMethod={() => startAgain()}
          />
        );
      case 'new-password':
        return (
          <NewPasswordStep
            token={step.token}
            completion={completion}
            keyboard={keyboard}
            onRequestAgain={() => startAgain()}
          />
        );
    }
  };

  return (
    <AuthHeroLayout
      {...headings}
      eyebrow={<AuthHandwriting>{eyebrow}</AuthHandwriting>}
      contentKey={step.name}
      hasLegal={false}
      keyboardGap={keyboard.keyboardGap}
      onBack={goBack}
      footer={
        step.name === 'request' ? (
          <AuthSwitchPrompt
            question="Вспомнили пароль?"
            actionLabel="Войти"
            onPress={() => returnToSignIn()}
          />
        ) : undefined
      }
    >
      {renderStep()}
    </AuthHeroLayout>
  );
}
