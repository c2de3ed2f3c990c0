/*
 * Shows a product in full in a bottom sheet, with the whole description and all features in the
 * scrolled content. The offer and the price with its add button sit in the sheet's footer instead,
 * apart from that content. The data is the same card shape that the list uses, and the adding
 * state comes from the parent, so the list and the sheet agree on whether the product is in the
 * cart.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import {
  ShopBadges,
  ShopFeatureList,
  ShopPriceFooter,
  ShopSpecialOffer,
} from '@/modules/shop/components/shop-card-parts';
import type { ShopCard } from '@/modules/shop/lib/shop-card';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { Handwriting } from '@/shared/ui/handwriting';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

/**
 * As with the list card, the footer's props are taken over without price, which is read from the
 * card itself.
 */
type ProductSheetProps = {
  card: ShopCard;
  onClose: () => void;
} & Omit<ComponentProps<typeof ShopPriceFooter>, 'price'>;

/** Everything about one product. */
export function ProductSheet({ card, onClose, ...adding }: ProductSheetProps) {
  const styles = useThemedStyles();
  // Visibility is constantly true: the sheet is open for as long as it is mounted. Closing is
  // reported through onClose, and the parent has to stop rendering the sheet in response.
  const transition = useOverlayTransition({ isVisible: true, onClose });
  // Unlike the list card, nothing is cut here. Without features their heading and closing line
  // vanish too, since both make sense only around a list.
  const { title, description, badges, features, offer, price } = card;

  return (
    <BottomSheet
      transition={transition}
      footer={
        <View style={styles.block}>
          {offer ? <ShopSpecialOffer offer={offer} /> : null}
          <ShopPriceFooter price={price} {...adding} />
        </View>
      }
    >
      <View style={styles.content}>
        <View style={styles.block}>
          <ShopBadges badges={badges} />
          <AppText role="heading" variant="rootTitle" style={styles.title}>
            {title}
          </AppText>
          {description ? (
            <AppText variant="dialogText" style={styles.description}>
              {description}
            </AppText>
          ) : null}
        </View>
        {features.length > 0 ? (
          <View style={styles.block}>
            <Handwriting variant="sectionNote" color={styles.note.color} isTilted={false}>
              приобрёв, вы получите...
            </Handwriting>
            <ShopFeatureList features={features} />
            <AppText variant="composerChip" style={styles.closing}>
              ...и самое дружелюбное коммьюнити в подарок!
            </AppText>
          </View>
        ) : null}
      </View>
    </BottomSheet>
  );
}

/**
 * The horizontal inset is set on the content alone, and the footer block has only its gap. The
 * note entry merely carries a color for a prop.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  content: { gap: SPACE.xl, paddingHorizontal: SHEET_CONTENT_INSET },
  block: { gap: SPACE.md },
  title: { color: palette.headingText },
  description: { color: palette.contentMuted },
  note: { color: palette.handwriting },
  closing: { color: palette.composerFaint },
}));
