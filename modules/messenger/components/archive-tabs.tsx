/*
 * Draws two tabs that switch between all chats and the archive. It keeps no state: the caller
 * passes the current side and gets the wanted one back through onChange.
 */
import { StyleSheet, View } from 'react-native';

import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { SegmentTab } from '@/shared/ui/segment-tab';

type ArchiveTabsProps = {
  isArchive: boolean;
  archivedCount: number;
  onChange: (isArchive: boolean) => void;
};

/** Chooses between the chats and those in the archive, as long as there is something to choose. */
export function ArchiveTabs({ isArchive, archivedCount, onChange }: ArchiveTabsProps) {
  // An archive that empties while it is open keeps its tabs, as they are the way back to the
  // chats.
  if (archivedCount === 0 && !isArchive) return null;
  return (
    <View role="tablist" style={styles.tabs}>
      <SegmentTab label="Все чаты" isSelected={!isArchive} onPress={() => onChange(false)} />
      <SegmentTab
        label="Архив"
        count={archivedCount}
        isSelected={isArchive}
        onPress={() => onChange(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: SPACE.xs,
    paddingHorizontal: CONTENT_GUTTER,
    paddingBottom: SPACE.sm,
  },
});
