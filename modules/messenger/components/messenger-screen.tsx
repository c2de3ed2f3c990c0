/*
 * Shows the messenger with tabs for support, forums and direct messages, and the chosen section
 * below them. The choice is state of the screen, but a blocked community overrides it with
 * support. The tabs receive the section that is really shown, so the selected tab and the content
 * agree.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { DirectNotificationsToggle } from '@/modules/messenger/components/direct-notifications-toggle';
import { DirectSection } from '@/modules/messenger/components/direct-section';
import { ForumSection } from '@/modules/messenger/components/forum-section';
import { SupportSection } from '@/modules/messenger/components/support-section';
import { useDirectUnreadCount } from '@/modules/messenger/lib/direct-queries';
import { useForumUnreadTotal } from '@/modules/messenger/lib/forum-queries';
import { useSupportUnreadTotal } from '@/modules/messenger/lib/support-queries';
import { CONTENT_GUTTER, CONTROL_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { ControlStrip } from '@/shared/ui/control-strip';
import { SegmentTab } from '@/shared/ui/segment-tab';

type Section = 'support' | 'forums' | 'direct';

/**
 * The sections are separate components, so a switch unmounts the old one and its local state is
 * lost.
 */
const SECTION_VIEWS = { support: SupportSection, forums: ForumSection, direct: DirectSection };

export function MessengerScreen() {
  const { isBlocked } = useCommunityAccess();
  const [chosen, setChosen] = useState<Section>('support');
  // The choice is kept for the day when the community opens again.
  const shown = isBlocked ? 'support' : chosen;
  const SectionView = SECTION_VIEWS[shown];

  return (
    <CabinetScreen title="Сообщения" isRoot>
      <View style={styles.bar}>
        <View style={styles.tabs}>
          <SectionTabs shown={shown} isBlocked={isBlocked} onChange={setChosen} />
        </View>
        {shown === 'direct' && <DirectNotificationsToggle />}
      </View>
      <SectionView />
    </CabinetScreen>
  );
}

type SectionTabsProps = {
  shown: Section;
  isBlocked: boolean;
  onChange: (section: Section) => void;
};

function SectionTabs({ shown, isBlocked, onChange }: SectionTabsProps) {
  // The counts come from hooks called inside this list, so all three run on each render, blocked
  // or not. Building the list only for the open tabs would change the number of hooks between
  // renders, which React forbids.
  const tabs: { section: Section; label: string; count: number }[] = [
    { section: 'support', label: 'Поддержка', count: useSupportUnreadTotal() },
    { section: 'forums', label: 'Форумы', count: useForumUnreadTotal() },
    { section: 'direct', label: 'Директ', count: useDirectUnreadCount() },
  ];

  // Keeps the first tab alone, so support has to stay first in the list.
  const openTabs = isBlocked ? tabs.slice(0, 1) : tabs;

  // The index is looked up among the open tabs. When blocked, the shown section is support and the
  // index is 0.
  return (
    <ControlStrip
      accessibilityRole="tablist"
      revealedIndex={openTabs.findIndex(({ section }) => section === shown)}
      fadeWidth={SPACE.xl}
      contentContainerStyle={styles.strip}
    >
      {openTabs.map(({ section, ...tab }) => (
        <SegmentTab
          key={section}
          {...tab}
          isSelected={section === shown}
          onPress={() => onChange(section)}
        />
      ))}
    </ControlStrip>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: CONTROL_HEIGHT,
    marginBottom: SPACE.sm,
  },
  tabs: { flex: 1 },
  strip: { gap: SPACE.xs, paddingHorizontal: CONTENT_GUTTER },
});
