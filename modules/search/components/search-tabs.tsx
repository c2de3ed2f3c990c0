/*
 * Draws a strip of tabs, one for all groups and then one for each group with its number of hits.
 * It keeps no state: `openKey` decides which tab is selected, and a press only reports a key, or
 * null for all.
 */
import { StyleSheet } from 'react-native';

import type { SearchGroup } from '@/modules/search/lib/search-hits';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { ControlStrip } from '@/shared/ui/control-strip';
import { SegmentTab, TAB_HIT_SLOP } from '@/shared/ui/segment-tab';

type SearchTabsProps = {
  groups: readonly SearchGroup[];
  /** Null: all of them. */
  openKey: string | null;
  onSelect: (key: string | null) => void;
};

/**
 * The added one makes room for the leading tab. With null, `findIndex` gives -1 and the index is
 * 0, the tab for all; the second group is at 1 and gives 2.
 */
export const SearchTabs = ({ groups, openKey, onSelect }: SearchTabsProps) => (
  <ControlStrip
    accessibilityRole="tablist"
    revealedIndex={groups.findIndex(({ key }) => key === openKey) + 1}
    touchOverflow={{ top: TAB_HIT_SLOP, bottom: TAB_HIT_SLOP }}
    style={styles.strip}
    contentContainerStyle={styles.tabs}
  >
    <SegmentTab
      key="all"
      label="Все"
      isSelected={openKey === null}
      onPress={() => onSelect(null)}
    />
    {groups.map(({ key, label, hits }) => (
      <SegmentTab
        key={key}
        label={label}
        count={hits.length}
        isSelected={key === openKey}
        onPress={() => onSelect(key)}
      />
    ))}
  </ControlStrip>
);

const styles = StyleSheet.create({
  strip: { marginBottom: SPACE.xs - TAB_HIT_SLOP },
  tabs: { paddingHorizontal: CONTENT_GUTTER },
});
