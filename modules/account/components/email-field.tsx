/*
 * Binds the shared form field to `email` and passes its input through `dropInvisibleSigns`. Other
 * props are spread last, so a caller may override the keyboard or autofill settings, but not the
 * name, label or formatting.
 */
import { dropInvisibleSigns } from '@/modules/account/lib/email-address';
import { FormTextField, type FormTextFieldProps } from '@/shared/ui/form-text-field';

/** The user's own address, wherever it is typed. */
export function EmailField<Values extends { email: string }>(
  props: Omit<FormTextFieldProps<Values>, 'name' | 'label' | 'formatValue'>,
) {
  return (
    <FormTextField
      name={'email' as FormTextFieldProps<Values>['name']}
      label="Email"
      formatValue={dropInvisibleSigns}
      keyboardType="email-address"
      autoCapitalize="none"
      autoComplete="email"
      textContentType="emailAddress"
      {...props}
    />
  );
}
