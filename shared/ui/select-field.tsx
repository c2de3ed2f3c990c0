/*
 * Joins a field to a sheet of options. A press on the field opens the sheet; a pick is reported
 * through `onChange` and closes it. The field's text changes once the owner passes the new
 * `value`, as only the open state is kept here.
 */
import { useState, type ReactNode } from 'react';

import type { FieldSize } from '@/shared/ui/field-frame';
import { OptionSheet, type SheetOption } from '@/shared/ui/option-sheet';
import { PickerField } from '@/shared/ui/picker-field';

type SelectFieldProps<Value extends string | number> = {
  /** Also the title of the options' sheet. */
  label: string;
  placeholder: string;
  options: readonly SheetOption<Value>[];
  value?: Value;
  /** Also called for the chosen option. */
  onChange: (value: Value) => void;
  error?: string;
  hint?: string;
  isDisabled?: boolean;
  size?: FieldSize;
  /**
   * Used for the sheet's options and for the field itself, so a chosen option has the same leading
   * element in both.
   */
  renderOptionLeading?: (value: Value) => ReactNode;
};

/** A field whose value is picked from a sheet of options. */
export function SelectField<Value extends string | number>({
  label,
  placeholder,
  options,
  value,
  onChange,
  error,
  hint,
  isDisabled,
  size,
  renderOptionLeading,
}: SelectFieldProps<Value>) {
  const [isOpen, setIsOpen] = useState(false);
  // Undefined when no option carries `value`; the field then gets neither a text nor a leading
  // element.
  const chosen = options.find((option) => option.value === value);

  return (
    <>
      <PickerField
        label={label}
        placeholder={placeholder}
        valueText={chosen?.label}
        leading={chosen && renderOptionLeading?.(chosen.value)}
        error={error}
        hint={hint}
        isDisabled={isDisabled}
        size={size}
        isActive={isOpen}
        onPress={() => setIsOpen(true)}
      />
      <OptionSheet
        title={label}
        options={options}
        selectedValue={value}
        isVisible={isOpen}
        renderLeading={renderOptionLeading}
        onSelect={(picked) => {
          // The owner hears of the pick before the sheet closes.
          onChange(picked);
          setIsOpen(false);
        }}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
}
