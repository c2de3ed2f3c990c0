import { startTransition, useState } from 'react';
import { Keyboard } from 'react-native';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { type HomeSection, OVERVIEW_SECTION_TABS } from '@/modules/home/lib/overview-section-tabs';

/** So many sections stay as they were left. */
const MOUNTED_COUNT = 2;

/** Which section of the home screen is open, and which wait behind it. */
export function useHomeSections() {
  const { isBlocked } = useCommunityAccess();
  const [selected, setSelected] = useState<HomeSection>('overview');
  const [opened, setOpened] = useState<{ active: HomeSection; mounted: HomeSection[] }>({
    active: 'overview',
    mounted: ['overview'],
  });

  // The choice outlives a block: it counts again as soon as that is lifted.
  const isHidden = (section: HomeSection) => isBlocked && section === 'community';
  const visible = isHidden(opened.active) ? 'overview' : opened.active;
  const mounted = opened.mounted.filter((section) => !isHidden(section));

  return {
    /** The tab moves at once, its section follows when it is ready. */
    selected: isHidden(selected) ? 'overview' : selected,
    visible,
    // Always in one order: a view that moves among its siblings forgets how far it was scrolled.
    mounted: OVERVIEW_SECTION_TABS.map(({ section }) => section).filter(
      (section) => section === visible || mounted.includes(section),
    ),
    open: (section: HomeSection) => {
      Keyboard.dismiss();
      setSelected(section);
      startTransition(() =>
        setOpened(({ mounted: before }) => ({
          active: section,
          mounted: [...before.filter((other) => other !== section), section].slice(-MOUNTED_COUNT),
        })),
      );
    },
  };
}
