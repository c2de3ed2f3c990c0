/*
 * Edits the rights holder's name and the release's own UPC. The name is always shown but may be
 * locked; the UPC stays folded into an add row until it is wanted. Once the release is live the
 * code can only be read.
 */
import { useWatch } from 'react-hook-form';

import { FieldColumn } from '@/modules/release-editor/components/field-column';
import { LABEL_MAX_LENGTH, UPC_MAX_LENGTH } from '@/modules/release-editor/lib/release-form';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { useOptionalField } from '@/modules/release-editor/lib/use-optional-field';
import { FormTextField } from '@/shared/ui/form-text-field';
import { IconButton } from '@/shared/ui/icon-button';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { OptionalAddRow } from '@/shared/ui/optional-add';

export function LabelFields({ canUseCustomCopyright }: { canUseCustomCopyright: boolean }) {
  const { control } = useEditorForm();
  return (
    <FieldColumn>
      <FormTextField
        control={control}
        name="labelName"
        label="Правообладатель"
        placeholder="Введите название лейбла"
        hint="Это имя, которое площадки покажут как владельца прав на релиз."
        maxLength={LABEL_MAX_LENGTH}
        isDisabled={!canUseCustomCopyright}
      />
      <UpcField />
    </FieldColumn>
  );
}

/** Codes are mostly pasted, with blanks and dashes between their digits. */
const keepDigits = (text: string) => text.replace(/\D/g, '').slice(0, UPC_MAX_LENGTH);

function UpcField() {
  const { control, change } = useEditorForm();
  const { isLive } = useReleaseLocks();
  // Watches just whether a code is there, so typing further digits doesn't render this component
  // again.
  const hasUpc = useWatch({ control, name: 'upc', compute: (upc) => upc !== '' });
  const { isOpen, setIsOpen } = useOptionalField(hasUpc);

  // A live release can't be given a code any more, so when the field is closed not even the add
  // row is left.
  if (!isOpen) {
    return isLive ? null : (
      <OptionalAddRow label="Указать свой UPC" onPress={() => setIsOpen(true)} />
    );
  }
  // keepDigits drops everything but digits first and cuts to the limit afterwards, so separators
  // don't use up the length: '4 601-234' becomes '4601234'. The field takes the focus only when it
  // opens empty, not when it shows a stored code.
  return (
    <FormTextField
      control={control}
      name="upc"
      label="UPC"
      placeholder="Введите UPC"
      hint={
        isLive
          ? 'UPC выпущенного релиза не меняется'
          : 'Это штрихкод релиза из 12–13 цифр. По нему площадки отличают один релиз от другого.'
      }
      inputMode="numeric"
      autoFocus={!hasUpc}
      formatValue={keepDigits}
      isDisabled={isLive}
      trailing={
        isLive ? null : (
          <IconButton
            size="compact"
            icon={XmarkSolidIcon}
            accessibilityLabel="Убрать UPC"
            onPress={() => {
              // Folding the field alone would leave the code in the form, so the value is cleared
              // too.
              setIsOpen(false);
              change('upc', '');
            }}
          />
        )
      }
    />
  );
}
