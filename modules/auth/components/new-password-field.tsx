import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { PasswordRequirements } from '@/modules/account/components/password-requirements';
import { toLatinLayout } from '@/modules/auth/lib/latin-layout';
import { SPACE } from '@/shared/theme/tokens';
import { FormTextField } from '@/shared/ui/form-text-field';

type NewPasswordFieldProps<Values extends FieldValues> = ComponentProps<
  typeof FormTextField<Values>
> & {
  /** What the field holds now, for the checklist. */
  password: string;
};

export function NewPasswordField<Values extends FieldValues>({
  password,
  ...fieldProps
}: NewPasswordFieldProps<Values>) {
  return (
    <View style={styles.column}>
      <FormTextField
        {...fieldProps}
        size="large"
        isSecure
        formatValue={toLatinLayout}
        autoCapitalize="none"
        autoComplete="new-password"
        textContentType="newPassword"
        submitBehavior={fieldProps.returnKeyType === 'next' ? 'submit' : 'blurAndSubmit'}
      />
      <PasswordRequirements password={password} />
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: SPACE.sm } });
