/*
 * Walks a new user through email, profile, artist and password, then asks to confirm the email.
 * The current step and the draft collected so far sit in one state value, so they change together.
 * Each form step hands its values to a function that merges them into the draft and opens the next
 * step. The last step builds the register request from the draft and the password, and success
 * leads to the confirmation step.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { ArtistStep } from '@/modules/auth/components/artist-step';
import { AuthHeroLayout } from '@/modules/auth/components/auth-hero-layout';
import { AuthStepIndicator } from '@/modules/auth/components/auth-step-indicator';
import { AuthSwitchPrompt } from '@/modules/auth/components/auth-switch-prompt';
import { ConfirmEmailStep } from '@/modules/auth/components/confirm-email-step';
import { EmailStep } from '@/modules/auth/components/email-step';
import { PasswordStep } from '@/modules/auth/components/password-step';
import { ProfileStep } from '@/modules/auth/components/profile-step';
import { useSignUp } from '@/modules/auth/lib/auth-commands';
import {
  getPreviousSignUpStep,
  getRegisterBody,
  getSignUpCopy,
  getSignUpStepNumber,
  SIGN_UP_FORM_STEP_COUNT,
  type SignUpDraft,
  type SignUpStep,
} from '@/modules/auth/lib/sign-up-steps';
import { useShownCommand } from '@/shared/lib/use-command';
import { useHardwareBack } from '@/shared/lib/use-hardware-back';

export function SignUpScreen() {
  const router = useRouter();
  // The form steps carry a draft, while the confirmation step carries only an email, so nothing
  // collected earlier is available there.
  const [step, setStep] = useState<SignUpStep>({ name: 'email', draft: {} });
  // The account may be there when its user has already gone back to an earlier step.
  const register = useSignUp((email) => setStep({ name: 'confirm-email', email }));
  useShownCommand(register);
  // Without a number the layout loses the step indicator, the compact form and its back action.
  const stepNumber = getSignUpStepNumber(step);

  // Used for moves by the user, where an old error shouldn't follow to another step. Successful
  // registration sets the step directly instead.
  const moveTo = (newStep: SignUpStep) => {
    // A running request stays in sight, so that the last step can't send another beside it.
    if (!register.isRunning) register.forget();
    setStep(newStep);
  };
  // Goes back to the sign-in screen already in the history instead of stacking a second one on
  // top.
  const returnToSignIn = () => router.dismissTo('/sign-in');
  // When there is no earlier step, going back leaves sign-up for sign-in.
  const goBack = () => {
    const previousStep = getPreviousSignUpStep(step);
    if (previousStep) moveTo(previousStep);
    else returnToSignIn();
  };
  useHardwareBack(goBack);

  const renderStep = () => {
    if (step.name === 'confirm-email') {
      return <ConfirmEmailStep email={step.email} onReturnToSignIn={returnToSignIn} />;
    }
    const { draft } = step;
    const passTo = (name: 'profile' | 'artist' | 'password') => (passed: SignUpDraft) =>
      moveTo({ name, draft: { ...draft, ...passed } });
    switch (step.name) {
      case 'email':
        return <EmailStep defaultEmail={draft.email} onNext={passTo('profile')} />;
      case 'profile':
        return <ProfileStep defaultValues={draft} onNext={passTo('artist')} />;
      case 'artist':
        return <ArtistStep defaultValues={draft} onNext={passTo('password')} />;
      case 'password':
        // The password goes straight into the request and is not merged into the draft.
        return (
          <PasswordStep
            isSubmitting={register.isRunning}
            errorMessage={register.errorMessage ?? undefined}
            onSubmit={(password) => register.run(getRegisterBody(draft, password))}
          />
        );
    }
  };

  return (
    <AuthHeroLayout
      {...getSignUpCopy(step)}
      contentKey={step.name}
      eyebrow={
        stepNumber ? (
          <AuthStepIndicator current={stepNumber} total={SIGN_UP_FORM_STEP_COUNT} />
        ) : undefined
      }
      isCompact={stepNumber !== null}
      hasLegal={false}
      onBack={stepNumber ? goBack : undefined}
      footer={
        step.name === 'email' ? (
          <AuthSwitchPrompt
            question="Уже есть аккаунт?"
            actionLabel="Войти"
            onPress={returnToSignIn}
          />
        ) : undefined
      }
    >
      {renderStep()}
    </AuthHeroLayout>
  );
}
