/*
 * Lays out one row: a label that takes the free width, a help button and a trash button. It keeps
 * no state and writes nothing to the form; pressing the trash just calls `onRemove`, so the owner
 * decides what removal does.
 */
import { StyleSheet, View } from 'react-native';

import { FieldHelpButton } from '@/modules/release-editor/components/field-help-button';
import type { FieldHelp } from '@/modules/release-editor/lib/video-help';
import { AppText } from '@/shared/ui/app-text';
import { IconButton } from '@/shared/ui/icon-button';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';

type OpenVideoHeaderProps = {
  label: string;
  help: FieldHelp;
  /**
   * Spoken by screen readers, as the button itself shows an icon without text.
   */
  removeLabel: string;
  onRemove: () => void;
};

/** Stands over an optional video that was asked for, with the way to do without it. */
export function OpenVideoHeader({ label, help, removeLabel, onRemove }: OpenVideoHeaderProps) {
  return (
    <View style={styles.header}>
      <AppText variant="callout" tone="secondary" style={styles.label}>
        {label}
      </AppText>
      <FieldHelpButton help={help} />
      <IconButton icon={TrashSolidIcon} accessibilityLabel={removeLabel} onPress={onRemove} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1 },
});
