/*
 * Signs the user in and, when the server says that the email isn't confirmed, shows a confirmation
 * step in place of the form. Which of the two appears is derived on each render from the error of
 * the sign-in command, not kept in separate state. Forgetting the command therefore clears the
 * error and brings the form back. Address parameters from the password reset refill the email,
 * empty the password and change the heading.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { useForm } from 'react-hook-form';

import { AuthHandwriting } from '@/modules/auth/components/auth-handwriting';
import { AUTH_KEYBOARD_GAP, AuthHeroLayout } from '@/modules/auth/components/auth-hero-layout';
import { AuthSwitchPrompt } from '@/modules/auth/components/auth-switch-prompt';
import { ConfirmEmailStep } from '@/modules/auth/components/confirm-email-step';
import { SignInForm } from '@/modules/auth/components/sign-in-form';
import { useSignIn } from '@/modules/auth/lib/auth-commands';
import { getSignInFailure } from '@/modules/auth/lib/auth-errors';
import { signInSchema } from '@/modules/auth/lib/auth-schemas';
import { useSubmitKeyboardGap } from '@/modules/auth/lib/use-submit-keyboard-gap';
import { useShownCommand } from '@/shared/lib/use-command';
import { useHardwareBack } from '@/shared/lib/use-hardware-back';
import { useAddressParams } from '@/shared/navigation/use-address-params';

/** What the password reset sends back. */
type SignInParams = { email?: string; isPasswordChanged?: string };

export function SignInScreen() {
  const router = useRouter();
  const params = useAddressParams<SignInParams>();
  const keyboard = useSubmitKeyboardGap(AUTH_KEYBOARD_GAP);
  const { control, getValues, handleSubmit, resetField, setFocus } = useForm({
    resolver: zodResolver(signInSchema),
    defaultValues: { email: '', password: '' },
  });
  const login = useSignIn();
  useShownCommand(login);
  // The typed email is passed along as the address to show when the server's answer doesn't name
  // one.
  const failure = login.error && getSignInFailure(login.error, getValues('email'));
  const isConfirming = failure?.kind === 'email-not-confirmed';

  // Every return to this screen brings new parameters, even when they say the same.
  useEffect(() => {
    // Giving a new default replaces both the current value and the value that later resets return
    // to. Without an email parameter, the typed address is left alone.
    if (params.email) resetField('email', { defaultValue: params.email });
    // Goes back to the empty default, so the old password doesn't stay in the field after a
    // change.
    if (params.isPasswordChanged) resetField('password');
  }, [params, resetField]);

  // On the confirmation step, going back means returning to the form, which is the same screen and
  // not a route of its own.
  useHardwareBack(login.forget, isConfirming);

  const submit = () => {
    // The old error is dropped before validation, so it doesn't linger when the new input is
    // rejected and no request starts. A running command is kept, which leaves its progress
    // visible.
    if (!login.isRunning) login.forget();
    return handleSubmit(login.run)();
  };

  // This return has to stay below all the hooks, because React needs them in the same order on
  // every render.
  if (isConfirming) {
    return (
      <AuthHeroLayout
        contentKey="confirm-email"
        eyebrow={<AuthHandwriting>остался один шаг</AuthHandwriting>}
        title="Подтвердите email"
        hasLegal={false}
        onBack={login.forget}
      >
        <ConfirmEmailStep email={failure.email} onReturnToSignIn={login.forget} />
      </AuthHeroLayout>
    );
  }

  // The email handed to the reset screen is read straight from the field without validation, hence
  // the trim there.
  return (
    <AuthHeroLayout
      {...(params.isPasswordChanged ? PASSWORD_CHANGED : { title: 'Добро пожаловать в Dorudi' })}
      keyboardGap={keyboard.keyboardGap}
      footer={
        <AuthSwitchPrompt
          question="Нет аккаунта?"
          actionLabel="Зарегистрироваться"
          onPress={() => router.navigate('/sign-up')}
        />
      }
    >
      <SignInForm
        control={control}
        keyboard={keyboard}
        isSubmitting={login.isRunning}
        errorMessage={failure?.message ?? login.errorMessage ?? undefined}
        onNext={() => setFocus('password')}
        onSubmit={submit}
        onForgetPassword={() =>
          router.navigate({
            pathname: '/password-reset',
            params: { email: getValues('email').trim() },
          })
        }
      />
    </AuthHeroLayout>
  );
}

const PASSWORD_CHANGED = {
  eyebrow: <AuthHandwriting>с возвращением!</AuthHandwriting>,
  title: 'Пароль изменён',
  subtitle: 'Теперь войдите с новым паролем',
};
