import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';

import { StepForm } from '@/modules/auth/components/step-form';
import { emailFormSchema, EXAMPLE_EMAIL } from '@/modules/auth/lib/auth-schemas';
import type { SignUpDraft } from '@/modules/auth/lib/sign-up-steps';
import { FormTextField } from '@/shared/ui/form-text-field';

interface EmailStepProps {
  defaultEmail?: string;
  onNext: (passed: SignUpDraft) => void;
}

export function EmailStep({ defaultEmail = '', onNext }: EmailStepProps) {
  const { control, handleSubmit } = useForm({
    resolver: zodResolver(emailFormSchema),
    defaultValues: { email: defaultEmail },
  });
  const submit = handleSubmit((values) => onNext(values));

  return (
    <StepForm onSubmit={submit}>
      <FormTextField
        control={control}
        name="email"
        size="large"
        label="Email"
        placeholder={EXAMPLE_EMAIL}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        textContentType="emailAddress"
        returnKeyType="next"
        onSubmitEditing={submit}
      />
    </StepForm>
  );
}
