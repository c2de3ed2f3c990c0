/*
 * Collects the email address as one step of sign-up and hands the validated values to the parent.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';

import { EmailField } from '@/modules/account/components/email-field';
import { StepForm } from '@/modules/auth/components/step-form';
import { emailFormSchema, EXAMPLE_EMAIL } from '@/modules/auth/lib/auth-schemas';
import type { SignUpDraft } from '@/modules/auth/lib/sign-up-steps';

type EmailStepProps = {
  /**
   * Read when the form is created; a later change of this prop does not rewrite what the user has
   * typed.
   */
  defaultEmail?: string;
  onNext: (passed: SignUpDraft) => void;
};

export function EmailStep({ defaultEmail = '', onNext }: EmailStepProps) {
  const { control, handleSubmit } = useForm({
    resolver: zodResolver(emailFormSchema),
    defaultValues: { email: defaultEmail },
  });
  // Both StepForm and the keyboard's submit key go through this handler, so onNext runs only after
  // the schema has accepted the address.
  const submit = handleSubmit((values) => onNext(values));

  return (
    <StepForm onSubmit={submit}>
      <EmailField
        control={control}
        size="large"
        placeholder={EXAMPLE_EMAIL}
        returnKeyType="next"
        onSubmitEditing={() => submit()}
      />
    </StepForm>
  );
}
