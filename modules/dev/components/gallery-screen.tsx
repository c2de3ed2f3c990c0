import { ButtonsGallery } from '@/modules/dev/components/buttons-gallery';
import { ContentGallery } from '@/modules/dev/components/content-gallery';
import { DesignSystemGallery } from '@/modules/dev/components/design-system-gallery';
import { FieldsGallery } from '@/modules/dev/components/fields-gallery';
import { OverlaysGallery } from '@/modules/dev/components/overlays-gallery';
import { PrimitivesScreen } from '@/modules/dev/components/primitives-screen';
import { StatesGallery } from '@/modules/dev/components/states-gallery';

/** The primitives, then every control of the kit in all variants and states. */
export function GalleryScreen() {
  return (
    <PrimitivesScreen>
      <ButtonsGallery />
      <FieldsGallery />
      <StatesGallery />
      <ContentGallery />
      <OverlaysGallery />
      <DesignSystemGallery />
    </PrimitivesScreen>
  );
}
