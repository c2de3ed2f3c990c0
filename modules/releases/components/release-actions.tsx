/*
 * Draws the row of actions for a release: a main pill, an edit circle and a circle that opens the
 * rest in a sheet. Which of them appear is decided by the release and its readiness. Editing
 * navigates to the editor, while other actions only pass a dialog kind up to the parent, which
 * shows the dialog.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ReleaseMoreSheet } from '@/modules/releases/components/release-more-sheet';
import { getReleaseActions } from '@/modules/releases/lib/release-actions';
import type { ReleaseDialogKind } from '@/modules/releases/lib/release-dialog-kind';
import type { ReleaseReadiness } from '@/modules/releases/lib/release-readiness';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { useOpenOnce } from '@/shared/navigation/use-open-once';
import { SPACE } from '@/shared/theme/tokens';
import { CircleAction } from '@/shared/ui/circle-action';
import { DotsSolidIcon } from '@/shared/ui/icons/dots-solid-icon';
import { PenWritingSolidIcon } from '@/shared/ui/icons/pen-writing-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';

type ReleaseActionsProps = {
  release: Release;
  readiness: ReleaseReadiness;
  onOpenDialog: (dialog: ReleaseDialogKind) => void;
};

export function ReleaseActions({ release, readiness, onOpenDialog }: ReleaseActionsProps) {
  const openOnce = useOpenOnce();
  // Only the sheet's visibility is kept here; the sheet is mounted while this is true and clears
  // it through onClose.
  const [isMoreOpen, setIsMoreOpen] = useState(false);
  const { main, hasEditCircle, more } = getReleaseActions(release, readiness);
  // Stands after the hooks, so they run in the same order on each render. Without it an empty row
  // would still take up a gap in the parent's layout.
  if (!main && !hasEditCircle && more.length === 0) return null;

  // Shared by the main pill and the edit circle, so both lead to the same place.
  const edit = () => openOnce({ pathname: '/release-editor/[id]', params: { id: release.id } });

  // Edit is the one main action that is not a dialog, so it is taken out before the kind goes to
  // onOpenDialog.
  return (
    <View style={styles.row}>
      {main && (
        <PillAction
          tone={main.tone}
          label={main.label}
          isOnCover
          onPress={() => (main.kind === 'edit' ? edit() : onOpenDialog(main.kind))}
          style={styles.main}
        />
      )}
      {hasEditCircle && (
        <CircleAction icon={PenWritingSolidIcon} label="Редактировать" onPress={edit} />
      )}
      {more.length > 0 && (
        <CircleAction
          icon={DotsSolidIcon}
          label="Ещё действия"
          onPress={() => setIsMoreOpen(true)}
        />
      )}
      {isMoreOpen && (
        <ReleaseMoreSheet
          actions={more}
          onSelect={onOpenDialog}
          onClose={() => setIsMoreOpen(false)}
        />
      )}
    </View>
  );
}

/**
 * The pill takes the free width up to 260, and past that the whole row stays centred.
 */
const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
  },
  main: { flex: 1, maxWidth: 260 },
});
