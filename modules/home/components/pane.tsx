import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SectionActivityContext, useIsSectionActive } from '@/modules/home/lib/section-activity';
import { KEPT_HIDDEN } from '@/shared/ui/kept-hidden';

/** One of several views that fill the same place. Those behind stay as they were left. */
export function Pane({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const isAroundActive = useIsSectionActive();
  return (
    <View aria-hidden={!isShown} style={[styles.pane, !isShown && KEPT_HIDDEN]}>
      <SectionActivityContext value={isShown && isAroundActive}>{children}</SectionActivityContext>
    </View>
  );
}

const styles = StyleSheet.create({ pane: StyleSheet.absoluteFill });
