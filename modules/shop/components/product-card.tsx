/*
 * Draws a product as a pressable card in the shop list: badges and texts, a shortened feature
 * list, then the offer and the price with its add button. A press on the card asks the parent to
 * open the product, while the add button has its own callback that passes straight through to the
 * price footer. The card holds no state and shows what it is given.
 */
import type { ComponentProps } from 'react';
import { Pressable, View } from 'react-native';

import {
  ShopBadges,
  ShopFeatureList,
  ShopPriceFooter,
  ShopSpecialOffer,
} from '@/modules/shop/components/shop-card-parts';
import type { ShopCard } from '@/modules/shop/lib/shop-card';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';

/**
 * Only the first features in the given order appear: of five, the last two are left out here,
 * while the product sheet lists them all.
 */
const SHOWN_FEATURES = 3;
const SHOWN_DESCRIPTION_LINES = 3;

/**
 * Takes over the footer's props except price, which comes from the card. A prop added to the
 * footer is thereby asked of this component's callers too.
 */
type ProductCardProps = {
  card: ShopCard;
  onOpen: () => void;
} & Omit<ComponentProps<typeof ShopPriceFooter>, 'price'>;

/**
 * The rest object adding holds isInCart, isAdding and onAdd, and is spread onto the footer
 * untouched.
 */
export function ProductCard({ card, onOpen, ...adding }: ProductCardProps) {
  const styles = useThemedStyles();
  // An empty description, an empty feature list or a missing offer leaves out its part, so no
  // blank block or stray rule remains. The price section is drawn in any case.
  const { title, description, badges, features, offer, price } = card;

  return (
    <Pressable
      role="button"
      aria-label={title}
      onPress={() => onOpen()}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.section}>
        <ShopBadges badges={badges} />
        <View style={styles.texts}>
          <AppText variant="contentPostTitle" style={styles.title}>
            {title}
          </AppText>
          {description ? (
            <AppText
              variant="dialogText"
              numberOfLines={SHOWN_DESCRIPTION_LINES}
              style={styles.description}
            >
              {description}
            </AppText>
          ) : null}
        </View>
      </View>
      {features.length > 0 ? (
        <View style={[styles.section, styles.ruled]}>
          <ShopFeatureList features={features.slice(0, SHOWN_FEATURES)} />
        </View>
      ) : null}
      <View style={[styles.section, styles.ruled]}>
        {offer ? <ShopSpecialOffer offer={offer} /> : null}
        <ShopPriceFooter price={price} {...adding} />
      </View>
      <InnerStroke color={styles.edge.color} radius={RADIUS.lg} />
    </Pressable>
  );
}

/**
 * The hidden overflow clips the sections to the rounded corners. The ruled style draws a line
 * above a section, so the first section goes without it.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  card: { borderRadius: RADIUS.lg, overflow: 'hidden', backgroundColor: palette.framedFill },
  pressed: { backgroundColor: palette.neutralFillPressed },
  edge: { color: palette.composerEdge },
  section: { gap: SPACE.md, padding: SPACE.lg + SPACE.xxs },
  ruled: { borderTopWidth: 1, borderTopColor: palette.contentSeparator },
  texts: { gap: SPACE.xs + SPACE.xxs },
  title: { color: palette.contentText },
  description: { color: palette.contentMuted },
}));
