/*
 * Stacks the galleries on one page in a fixed order and, on request from the address, puts that
 * page inside a blur target.
 */
import { StyleSheet } from 'react-native';

import { ButtonsGallery } from '@/journeys/gallery/buttons-gallery';
import { ContentGallery } from '@/journeys/gallery/content-gallery';
import { DesignSystemGallery } from '@/journeys/gallery/design-system-gallery';
import { FieldsGallery } from '@/journeys/gallery/fields-gallery';
import { LongLabelsGallery } from '@/journeys/gallery/long-labels-gallery';
import { OverlaysGallery } from '@/journeys/gallery/overlays-gallery';
import { StatesGallery } from '@/journeys/gallery/states-gallery';
import { PrimitivesScreen } from '@/modules/dev/components/primitives-screen';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { BlurTargetScreen } from '@/shared/ui/blur-target';

/**
 * The primitives, then every control of the kit in all variants and states. With `glass` in its
 * address, overlays show the page through frosted glass.
 */
export function GalleryScreen() {
  const { glass } = useAddressParams<{ glass?: string }>();
  // Built once and used by both branches below, so the two modes can't drift apart in what they
  // show.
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
  // The parameter is text, so any non-empty value turns the glass on, even `glass=0`. Changing it
  // swaps the root element, which mounts the galleries anew and resets their state.
  return glass ? <BlurTargetScreen style={styles.page}>{page}</BlurTargetScreen> : page;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
});
