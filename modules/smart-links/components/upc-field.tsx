/*
 * Takes the UPC of a release and starts the search for its platforms. The code lives in the form,
 * and useUpcLookup runs the search and reports its outcome, which replaces the hint under the
 * field. What is found goes out through addTargets, so this component never touches the list of
 * targets itself.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import type { IsoDay } from '@/modules/release-editor/lib/release-days';
import { useLinkForm } from '@/modules/smart-links/lib/use-link-form';
import { type AddTargets, useUpcLookup } from '@/modules/smart-links/lib/use-upc-lookup';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FormTextField } from '@/shared/ui/form-text-field';
import { Notice } from '@/shared/ui/notice';
import { PillAction } from '@/shared/ui/pill-action';

/**
 * Below this the button is disabled: 7 digits can't be searched, 8 can.
 */
const SEARCHED_DIGITS_MIN = 8;
const TYPED_DIGITS_MAX = 16;

/**
 * The digits are picked out before the cut, so spaces and dashes in a pasted code don't use up its
 * length: "12-34 56 78" becomes "12345678", which is just long enough to search.
 */
const readDigits = (text: string): string => text.replace(/\D/g, '').slice(0, TYPED_DIGITS_MAX);

type UpcFieldProps = {
  /** The day on which the form was opened. */
  today: IsoDay;
  /**
   * Passed on to the lookup untouched.
   */
  addTargets: AddTargets;
};

export function UpcField({ today, addTargets }: UpcFieldProps) {
  const { control } = useLinkForm();
  const upc = useWatch({ control, name: 'upc' });
  const { isSearching, outcome, search } = useUpcLookup({ today, addTargets });

  return (
    <View style={styles.field}>
      <FormTextField
        control={control}
        name="upc"
        label="UPC релиза"
        keyboardType="number-pad"
        formatValue={readDigits}
        trailing={
          <PillAction
            tone="accent"
            label={isSearching ? 'Ищем…' : 'Найти'}
            isLoading={isSearching}
            isDisabled={upc.length < SEARCHED_DIGITS_MIN}
            onPress={() => void search()}
            style={styles.search}
          />
        }
      />
      {outcome ? (
        <Notice tone={outcome.tone} message={outcome.message} />
      ) : (
        <AppText variant="caption" tone="tertiary">
          Вставьте UPC — площадки подтянутся сами.
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: SPACE.sm },
  search: { minWidth: 96, paddingVertical: 14 },
});
