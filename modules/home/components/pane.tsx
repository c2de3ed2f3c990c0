import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { SectionActivityContext, useIsSectionActive } from '@/modules/home/lib/section-activity';
import { KeptRoom } from '@/shared/ui/kept-room';

/** One of several views that fill the same place. Those behind stay as they were left. */
export function Pane({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const isAroundActive = useIsSectionActive();
  return (
    <KeptRoom isHidden={!isShown} style={styles.pane}>
      <SectionActivityContext value={isShown && isAroundActive}>{children}</SectionActivityContext>
    </KeptRoom>
  );
}

const styles = StyleSheet.create({ pane: StyleSheet.absoluteFill });
