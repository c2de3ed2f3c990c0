/*
 * Connects the shared select field to react-hook-form, so the form owns the value and supplies the
 * error text.
 */
import type { ComponentProps } from 'react';
import { useController, type Control, type FieldPath, type FieldValues } from 'react-hook-form';

import { SelectField } from '@/shared/ui/select-field';

/**
 * Value, onChange and error are removed from the props because the controller provides them; a
 * caller passes control and name instead.
 */
type FormSelectFieldProps<Values extends FieldValues, Value extends string | number> = Omit<
  ComponentProps<typeof SelectField<Value>>,
  'value' | 'onChange' | 'error'
> & { control: Control<Values>; name: FieldPath<Values> };

/** A select field bound to a field of a form. */
export function FormSelectField<Values extends FieldValues, Value extends string | number>({
  control,
  name,
  ...fieldProps
}: FormSelectFieldProps<Values, Value>) {
  const { field, fieldState } = useController({ control, name });
  return (
    <SelectField
      {...fieldProps}
      value={field.value}
      onChange={field.onChange}
      error={fieldState.error?.message}
    />
  );
}
