/*
 * Asks for first name, last name and country, and passes them on only when the schema accepts all
 * three. The form starts from the sign-up draft, so a user who comes back finds the values saved
 * there. The parent gets the checked values and decides what comes next.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';

import { FormSelectField } from '@/modules/auth/components/form-select-field';
import { StepForm } from '@/modules/auth/components/step-form';
import { profileSchema, type ProfileValues } from '@/modules/auth/lib/auth-schemas';
import { COUNTRY_OPTIONS } from '@/modules/auth/lib/sign-up-options';
import type { SignUpDraft } from '@/modules/auth/lib/sign-up-steps';
import { CountryFlag } from '@/shared/ui/country-flag';
import { FormTextField } from '@/shared/ui/form-text-field';

type ProfileStepProps = {
  defaultValues: SignUpDraft;
  onNext: (passed: SignUpDraft) => void;
};

/**
 * The draft is read as starting values only: react-hook-form keeps its own copy from the first
 * render, so later typing stays in the form until onNext carries it out.
 */
export function ProfileStep({ defaultValues, onNext }: ProfileStepProps) {
  // The names fall back to empty strings to keep the text inputs controlled from the start. The
  // country has no such fallback and stays undefined until one is chosen.
  const { firstName = '', lastName = '', country } = defaultValues;
  const { control, handleSubmit, setFocus } = useForm<ProfileValues>({
    resolver: zodResolver(profileSchema),
    defaultValues: { firstName, lastName, country },
  });

  // handleSubmit returns a function that validates first, so onNext isn't called while a field is
  // invalid.
  return (
    <StepForm onSubmit={handleSubmit((values) => onNext(values))}>
      <FormTextField
        control={control}
        name="firstName"
        size="large"
        label="Имя"
        placeholder="Иван"
        autoCapitalize="words"
        autoComplete="given-name"
        textContentType="givenName"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => setFocus('lastName')}
      />
      <FormTextField
        control={control}
        name="lastName"
        size="large"
        label="Фамилия"
        placeholder="Иванов"
        autoCapitalize="words"
        autoComplete="family-name"
        textContentType="familyName"
        returnKeyType="done"
      />
      <FormSelectField
        control={control}
        name="country"
        size="large"
        label="Страна"
        placeholder="Выберите страну"
        options={COUNTRY_OPTIONS}
        renderOptionLeading={(code) => <CountryFlag code={code} />}
      />
    </StepForm>
  );
}
