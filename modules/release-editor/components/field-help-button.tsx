/*
 * Puts an info button beside a field and opens a sheet with the field's explanation. The isOpen
 * flag drives the overlay transition, and the transition reports back through onClose.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FieldHelp } from '@/modules/release-editor/lib/video-help';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { IconButton } from '@/shared/ui/icon-button';
import { CircleInfoSolidIcon } from '@/shared/ui/icons/circle-info-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

/** Tells on request what a field takes. */
export function FieldHelpButton({ help }: { help: FieldHelp }) {
  const [isOpen, setIsOpen] = useState(false);
  // This onClose is the only place that sets isOpen back to false. The sheet's own button calls
  // transition.dismiss instead of touching the flag, so closing stays in the hands of the
  // transition.
  const transition = useOverlayTransition({ isVisible: isOpen, onClose: () => setIsOpen(false) });
  // The label serves both as the button's accessible name and as the sheet's title. Notes are
  // keyed by their text, so no two notes of one help may be equal.
  const { label, lead, notes } = help;

  return (
    <>
      <IconButton
        icon={CircleInfoSolidIcon}
        accessibilityLabel={label}
        onPress={() => setIsOpen(true)}
      />
      <BottomSheet
        transition={transition}
        title={label}
        footer={<PillAction tone="accent" label="Понятно" onPress={transition.dismiss} />}
      >
        <View style={styles.texts}>
          <AppText tone="secondary">{lead}</AppText>
          {notes.map((note) => (
            <AppText key={note} variant="callout" tone="secondary">
              {note}
            </AppText>
          ))}
        </View>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  texts: { gap: SPACE.md, paddingHorizontal: SHEET_CONTENT_INSET },
});
