/*
 * Draws the tabs of the home sections in a strip and tells it which one to reveal. The community's
 * tab is left out while the member is blocked from it.
 */
import { StyleSheet } from 'react-native';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { type HomeSection, OVERVIEW_SECTION_TABS } from '@/modules/home/lib/overview-section-tabs';
import { SPACE } from '@/shared/theme/tokens';
import { ControlStrip } from '@/shared/ui/control-strip';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';
import { SegmentTab, TAB_HIT_SLOP } from '@/shared/ui/segment-tab';

/**
 * Serves as both the width of the fade and the inset of the revealed tab, which keeps that tab
 * from stopping under the fade.
 */
const FADE = 56;

type OverviewSectionTabsProps = { section: HomeSection; onSelect: (section: HomeSection) => void };

export function OverviewSectionTabs({ section, onSelect }: OverviewSectionTabsProps) {
  const { isBlocked } = useCommunityAccess();
  // The revealed index is looked up in this shortened list, not in the full one: without the
  // community, `showcase` is at 2 instead of 3.
  const tabs = OVERVIEW_SECTION_TABS.filter((tab) => !isBlocked || tab.section !== 'community');

  return (
    <ControlStrip
      accessibilityRole="tablist"
      revealedIndex={tabs.findIndex((tab) => tab.section === section)}
      revealInset={FADE}
      fadeWidth={FADE}
      touchOverflow={{ top: TAB_HIT_SLOP, bottom: TAB_HIT_SLOP }}
      style={styles.strip}
      contentContainerStyle={styles.tabs}
    >
      {tabs.map(({ section: value, ...tab }) => (
        <SegmentTab
          key={value}
          {...tab}
          isSelected={value === section}
          onPress={() => onSelect(value)}
        />
      ))}
    </ControlStrip>
  );
}

/**
 * The vertical margins are cut by the same slop that `touchOverflow` gives the strip, so the gaps
 * seen stay 9 and `SPACE.md`. The left gutter is padding of the content, which lets the tabs
 * scroll to the screen's edge.
 */
const styles = StyleSheet.create({
  strip: {
    marginTop: 9 - TAB_HIT_SLOP,
    marginRight: OVERVIEW_GUTTER,
    marginBottom: SPACE.md - TAB_HIT_SLOP,
  },
  tabs: { paddingLeft: OVERVIEW_GUTTER },
});
