import type { FieldValues } from 'react-hook-form';

import { toLatinLayout } from '@/modules/auth/lib/latin-layout';
import { FormTextField, type FormTextFieldProps } from '@/shared/ui/form-text-field';

/** Every password of the app: what one place takes for the same letters, all others do. */
export const PasswordField = <Values extends FieldValues>(
  props: Omit<FormTextFieldProps<Values>, 'isSecure' | 'formatValue'>,
) => <FormTextField {...props} isSecure formatValue={toLatinLayout} />;
