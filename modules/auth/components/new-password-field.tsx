/*
 * Pairs a password input with a checklist that follows what is typed.
 */
import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { PasswordField } from '@/modules/account/components/password-field';
import { PasswordRequirements } from '@/modules/account/components/password-requirements';
import { SPACE } from '@/shared/theme/tokens';

type NewPasswordFieldProps<Values extends FieldValues> = ComponentProps<
  typeof PasswordField<Values>
> & {
  /** What the field holds now, for the checklist. */
  password: string;
};

/**
 * The password is taken out of the props and goes to the checklist alone. Size, autofill hints and
 * submit behaviour come after the spread, so callers cannot override them. With returnKeyType
 * "next" the keyboard stays up for the following field; any other key closes it.
 */
export function NewPasswordField<Values extends FieldValues>({
  password,
  ...fieldProps
}: NewPasswordFieldProps<Values>) {
  return (
    <View style={styles.column}>
      <PasswordField
        {...fieldProps}
        size="large"
        autoComplete="new-password"
        textContentType="newPassword"
        submitBehavior={fieldProps.returnKeyType === 'next' ? 'submit' : 'blurAndSubmit'}
      />
      <PasswordRequirements password={password} />
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: SPACE.sm } });
