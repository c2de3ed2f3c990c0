/*
 * Presets a large form text field for typing an email address.
 */
import { FormTextField, type FormTextFieldProps } from '@/shared/ui/form-text-field';

/** The address field of the signed-out pages. */
export function EmailField<Values extends { email: string }>(
  props: Omit<FormTextFieldProps<Values>, 'name' | 'label'>,
) {
  // Props are spread last, so a caller can override the presets, except name and label, which its
  // type leaves out.
  return (
    <FormTextField
      name={'email' as FormTextFieldProps<Values>['name']}
      size="large"
      label="Email"
      keyboardType="email-address"
      autoCapitalize="none"
      autoComplete="email"
      textContentType="emailAddress"
      {...props}
    />
  );
}
