/*
 * Collects the new password and the consent that together finish a sign-up. The password lives in
 * a react-hook-form form checked by a zod schema, while the consent is plain component state
 * beside it. The button and the keyboard's done key both lead to the same submit function, which
 * hands the parent the bare password once both conditions hold. The parent owns the request and
 * passes its progress and error text back in.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';

import { AuthErrorLine } from '@/modules/auth/components/auth-error-line';
import { NewPasswordField } from '@/modules/auth/components/new-password-field';
import { StepForm } from '@/modules/auth/components/step-form';
import { TermsConsent } from '@/modules/auth/components/terms-consent';
import { newPasswordSchema } from '@/modules/auth/lib/auth-schemas';

type PasswordStepProps = {
  isSubmitting: boolean;
  errorMessage?: string;
  onSubmit: (password: string) => void;
};

export function PasswordStep({ isSubmitting, errorMessage, onSubmit }: PasswordStepProps) {
  const [hasConsent, setHasConsent] = useState(false);
  const { control, handleSubmit } = useForm({
    resolver: zodResolver(newPasswordSchema),
    defaultValues: { password: '' },
  });
  // Subscribes to the field, so each keystroke renders this step again and the field gets the
  // current text.
  const password = useWatch({ control, name: 'password' });
  // The consent check is repeated here because the keyboard's done key calls this directly, past
  // the disabled button. Without it a valid password could be sent with the box unchecked.
  const submit = () => {
    if (hasConsent) void handleSubmit((values) => onSubmit(values.password))();
  };

  return (
    <StepForm
      buttonLabel={isSubmitting ? 'Создание…' : 'Создать аккаунт'}
      isSubmitting={isSubmitting}
      isDisabled={!hasConsent}
      onSubmit={submit}
    >
      <NewPasswordField
        control={control}
        name="password"
        password={password}
        label="Пароль"
        placeholder="Создайте надёжный пароль"
        returnKeyType="done"
        isDisabled={isSubmitting}
        onSubmitEditing={submit}
      />
      <TermsConsent isChecked={hasConsent} onChange={setHasConsent} isDisabled={isSubmitting} />
      {errorMessage ? <AuthErrorLine message={errorMessage} /> : null}
    </StepForm>
  );
}
