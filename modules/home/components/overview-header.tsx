import { BlurView } from 'expo-blur';
import type { RefObject } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { CabinetHeader } from '@/modules/cabinet/components/cabinet-header';
import { OverviewSectionTabs } from '@/modules/home/components/overview-section-tabs';
import type { HomeSection } from '@/modules/home/lib/overview-section-tabs';
import { usePalette } from '@/shared/theme/appearance';
import { gradient } from '@/shared/theme/gradient';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';

type OverviewHeaderProps = {
  /** What scrolls beneath the header. */
  blurTarget: RefObject<ViewInstance | null>;
  section: HomeSection;
  onSelect: (section: HomeSection) => void;
  onHeightChange: (height: number) => void;
};

/** Floats over the sections of the home screen. */
export function OverviewHeader({
  blurTarget,
  section,
  onSelect,
  onHeightChange,
}: OverviewHeaderProps) {
  const { mode, headerShade, headerSeparator } = usePalette();

  return (
    <View
      // It draws nothing by itself, but holds the touches beside its controls.
      collapsable={false}
      onLayout={({ nativeEvent }) => onHeightChange(nativeEvent.layout.height)}
      style={styles.header}
    >
      <BlurView
        blurTarget={blurTarget}
        // Blurring is too slow before Android 12; a translucent layer stands in for it there.
        blurMethod="dimezisBlurViewSdk31Plus"
        intensity={50}
        tint={mode}
        style={styles.layer}
      />
      <View style={[styles.layer, gradient(headerShade)]} />
      <CabinetHeader isRoot title="Обзор" gutter={OVERVIEW_GUTTER} />
      <OverviewSectionTabs section={section} onSelect={onSelect} />
      <View style={[styles.separator, { backgroundColor: headerSeparator }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, right: 0, left: 0 },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  separator: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 1,
    pointerEvents: 'none',
  },
});
