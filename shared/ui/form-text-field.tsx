import { useController, type Control, type FieldPath, type FieldValues } from 'react-hook-form';

import { TextField, type TextFieldProps } from '@/shared/ui/text-field';

export type FormTextFieldProps<Values extends FieldValues> = {
  control: Control<Values, any, any>;
  name: FieldPath<Values>;
  /** Applied to what is typed before the form gets it. */
  formatValue?: (text: string) => string;
  /** Told of what is typed, not of what the form is filled with. */
  onTyped?: (text: string) => void;
} & Omit<TextFieldProps, 'value' | 'onChangeText' | 'onBlur' | 'inputRef' | 'error'>;

/** A text field bound to a field of a form. */
export function FormTextField<Values extends FieldValues>({
  control,
  name,
  formatValue = (text) => text,
  onTyped,
  ...fieldProps
}: FormTextFieldProps<Values>) {
  const { field, fieldState } = useController({ control, name });
  return (
    <TextField
      {...fieldProps}
      value={field.value}
      onChangeText={(text) => {
        field.onChange(formatValue(text));
        onTyped?.(text);
      }}
      onBlur={field.onBlur}
      inputRef={field.ref}
      error={fieldState.error?.message}
    />
  );
}
