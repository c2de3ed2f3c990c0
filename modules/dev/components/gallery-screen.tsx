/*
 * Assembles the page that displays the whole UI kit, handing the galleries to the primitives
 * screen as children so that they scroll together with it.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet } from 'react-native';

import { ButtonsGallery } from '@/modules/dev/components/buttons-gallery';
import { ContentGallery } from '@/modules/dev/components/content-gallery';
import { DesignSystemGallery } from '@/modules/dev/components/design-system-gallery';
import { FieldsGallery } from '@/modules/dev/components/fields-gallery';
import { LongLabelsGallery } from '@/modules/dev/components/long-labels-gallery';
import { OverlaysGallery } from '@/modules/dev/components/overlays-gallery';
import { PrimitivesScreen } from '@/modules/dev/components/primitives-screen';
import { StatesGallery } from '@/modules/dev/components/states-gallery';
import { BlurTargetScreen } from '@/shared/ui/blur-target';

/**
 * The primitives, then every control of the kit in all variants and states. With `glass` in its
 * address, overlays show the page through frosted glass.
 */
export function GalleryScreen() {
  // Any non-empty value turns the glass on, so `glass=0` and `glass=false` do too. Leaving it out
  // or empty keeps it off.
  const { glass } = useLocalSearchParams<{ glass?: string }>();
  // Built once for both cases. Switching `glass` changes the element around it, so React mounts
  // the page anew and local state, such as the selected tab, starts over.
  const page = (
    <PrimitivesScreen>
      <ButtonsGallery />
      <FieldsGallery />
      <StatesGallery />
      <ContentGallery />
      <LongLabelsGallery />
      <OverlaysGallery />
      <DesignSystemGallery />
    </PrimitivesScreen>
  );
  return glass ? <BlurTargetScreen style={styles.page}>{page}</BlurTargetScreen> : page;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
});
