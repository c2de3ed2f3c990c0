/*
 * Gives the sign-up steps a shared layout of fields and a submit button, leaving validation and
 * requests to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { Button } from '@/shared/ui/button';

type StepFormProps = {
  children: ReactNode;
  buttonLabel?: string;
  isSubmitting?: boolean;
  /**
   * Affects the button alone. Fields that submit from the keyboard need their own check in
   * onSubmit, as the password step has for its consent.
   */
  isDisabled?: boolean;
  onSubmit: () => void;
};

/** The fields of a sign-up step over the button that passes it. */
export function StepForm({
  children,
  buttonLabel = 'Далее',
  isSubmitting,
  isDisabled,
  onSubmit,
}: StepFormProps) {
  return (
    <View style={styles.form}>
      {children}
      <Button
        label={buttonLabel}
        variant="tintedAccent"
        size="large"
        isLoading={isSubmitting}
        isDisabled={isDisabled}
        onPress={onSubmit}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: SPACE.lg },
  button: { marginTop: SPACE.sm },
});
