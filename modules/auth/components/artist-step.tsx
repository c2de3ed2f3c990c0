/*
 * Collects the pseudonym and the account type in one sign-up step. The form starts from the draft,
 * and `artistSchema` checks it on submit. Only values that pass reach `onNext`; otherwise errors
 * go back to the fields, the choice showing its own through `fieldState`.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { Controller, useForm } from 'react-hook-form';

import { PSEUDONYM_MAX_LENGTH } from '@/modules/account/lib/pseudonym-length';
import { ChoiceField } from '@/modules/auth/components/choice-field';
import { StepForm } from '@/modules/auth/components/step-form';
import { artistSchema, type ArtistValues } from '@/modules/auth/lib/auth-schemas';
import { ACCOUNT_TYPE_OPTIONS } from '@/modules/auth/lib/sign-up-options';
import type { SignUpDraft } from '@/modules/auth/lib/sign-up-steps';
import { FormTextField } from '@/shared/ui/form-text-field';

type ArtistStepProps = {
  defaultValues: SignUpDraft;
  /**
   * Receives just this step's two values, not the whole draft, so the caller has to merge them.
   */
  onNext: (passed: SignUpDraft) => void;
};

export function ArtistStep({ defaultValues, onNext }: ArtistStepProps) {
  // A text field needs a string to be controlled, so a missing pseudonym becomes an empty one. A
  // missing account type stays undefined, which leaves the choice open.
  const { pseudonym = '', accountType } = defaultValues;
  const { control, handleSubmit } = useForm<ArtistValues>({
    resolver: zodResolver(artistSchema),
    defaultValues: { pseudonym, accountType },
  });

  return (
    <StepForm onSubmit={handleSubmit((values) => onNext(values))}>
      <FormTextField
        control={control}
        name="pseudonym"
        size="large"
        label="Псевдоним"
        placeholder="Ваш творческий псевдоним"
        maxLength={PSEUDONYM_MAX_LENGTH}
        autoCapitalize="none"
        autoComplete="username"
        textContentType="nickname"
        returnKeyType="done"
      />
      <Controller
        control={control}
        name="accountType"
        render={({ field, fieldState }) => (
          <ChoiceField
            label="Тип аккаунта"
            options={ACCOUNT_TYPE_OPTIONS}
            value={field.value}
            onChange={field.onChange}
            error={fieldState.error?.message}
          />
        )}
      />
    </StepForm>
  );
}
