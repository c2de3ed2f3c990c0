/*
 * Lets the user edit the catalogue's filters in a bottom sheet. The fields write to a local draft,
 * and the caller hears of it only on applying. Applying and resetting both notify the caller first
 * and then dismiss the sheet, while closing it in another way drops the draft.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  RELEASE_STATUS_OPTIONS,
  RELEASE_TYPE_OPTIONS,
  type ReleaseFilters,
} from '@/modules/releases/lib/release-filters';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet } from '@/shared/ui/bottom-sheet';
import { PillAction } from '@/shared/ui/pill-action';
import { SelectField } from '@/shared/ui/select-field';
import { SheetForm } from '@/shared/ui/sheet-form';
import { TextField } from '@/shared/ui/text-field';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type ReleaseFiltersSheetProps = {
  filters: ReleaseFilters;
  onApply: (filters: ReleaseFilters) => void;
  /**
   * The caller puts its own filters back to their defaults; the draft is not passed along.
   */
  onReset: () => void;
  onClose: () => void;
};

/** Works on a copy: the catalogue changes only when it is applied. */
export function ReleaseFiltersSheet({
  filters,
  onApply,
  onReset,
  onClose,
}: ReleaseFiltersSheetProps) {
  // Visible from the moment it is mounted, so the caller opens the sheet by rendering it and
  // learns through onClose when to remove it.
  const transition = useOverlayTransition({ isVisible: true, onClose });
  // Read once at mounting: later changes to the filters prop do not reach the draft.
  const [draft, setDraft] = useState(filters);
  // Merges one field into the latest draft, so choosing a status keeps the type and search, and
  // two quick changes do not overwrite each other.
  const change = (part: Partial<ReleaseFilters>) =>
    setDraft((current) => ({ ...current, ...part }));

  // Also runs when the search is submitted from the keyboard, which therefore applies the status
  // and type as well.
  const apply = () => {
    onApply(draft);
    transition.dismiss();
  };
  // The draft is left as it was, since the sheet goes away at once.
  const reset = () => {
    onReset();
    transition.dismiss();
  };

  return (
    <BottomSheet
      transition={transition}
      title="Фильтры релизов"
      footer={
        <View style={styles.actions}>
          <PillAction tone="accent" label="Применить" onPress={apply} style={styles.apply} />
          <PillAction tone="quiet" label="Сбросить" isInline onPress={reset} />
        </View>
      }
    >
      <SheetForm>
        <AppText variant="callout" tone="secondary">
          Найдите нужные релизы по параметрам
        </AppText>
        <SelectField
          label="Статус"
          placeholder="Все статусы"
          options={RELEASE_STATUS_OPTIONS}
          value={draft.status}
          onChange={(status) => change({ status })}
        />
        <SelectField
          label="Тип релиза"
          placeholder="Все типы"
          options={RELEASE_TYPE_OPTIONS}
          value={draft.type}
          onChange={(type) => change({ type })}
        />
        <TextField
          label="Поиск"
          placeholder="Название релиза или артист"
          value={draft.search}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          onChangeText={(search) => change({ search })}
          onSubmitEditing={apply}
        />
      </SheetForm>
    </BottomSheet>
  );
}

/**
 * The apply button takes the width that the reset button leaves.
 */
const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: SPACE.sm },
  apply: { flex: 1 },
});
