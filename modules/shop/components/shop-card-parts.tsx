/*
 * Supplies the pieces that the product card, the product sheet and the cart row share: badges,
 * features, a timed offer and the price with its add button. The pieces are stateless and take
 * data already prepared as a shop card, so wording, amounts and progress are settled before they
 * get here. Only the price footer reports anything back, through its add callback.
 */
import { Pressable, View } from 'react-native';

import {
  formatWholeShopMoney,
  SHOP_BADGES,
  type ShopBadgeKind,
  type ShopFeature,
  type ShopOffer,
  type ShopPrice,
} from '@/modules/shop/lib/shop-card';
import { EXCLUDED_FEATURE_ICON, SHOP_FEATURE_ICON } from '@/modules/shop/lib/shop-feature-icons';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { PillAction } from '@/shared/ui/pill-action';
import { StatusDot } from '@/shared/ui/status-dot';

/**
 * Without badges it returns null rather than an empty row, so the parent's gap isn't spent on
 * nothing. The kind serves as the React key, so a kind must not occur twice in the list.
 */
export function ShopBadges({ badges }: { badges: ShopBadgeKind[] }) {
  const styles = useThemedStyles();
  if (badges.length === 0) return null;
  return (
    <View style={styles.badges}>
      {badges.map((kind) => (
        <StatusDot key={kind} {...SHOP_BADGES[kind]} />
      ))}
    </View>
  );
}

/**
 * Does not handle an empty list itself: both callers check the length first and leave out the
 * surrounding block.
 */
export function ShopFeatureList({ features }: { features: ShopFeature[] }) {
  const styles = useThemedStyles();
  return (
    <View style={styles.features}>
      {features.map(({ text, icon }, index) => {
        // The index is part of the key below, so two features with the same text still get
        // different keys.
        const Icon = SHOP_FEATURE_ICON[icon];
        // A feature is marked as not included by its icon alone. Its icon and text then both turn
        // faint.
        const isExcluded = icon === EXCLUDED_FEATURE_ICON;
        return (
          <View key={`${index} ${text}`} style={styles.feature}>
            <View style={styles.featureIcon}>
              <Icon size={14} color={isExcluded ? styles.faint.color : styles.icon.color} />
            </View>
            <AppText
              variant="dialogText"
              style={[styles.featureText, isExcluded ? styles.faint : styles.body]}
            >
              {text}
            </AppText>
          </View>
        );
      })}
    </View>
  );
}

export function ShopSpecialOffer({ offer: { title, progress, note } }: { offer: ShopOffer }) {
  const styles = useThemedStyles();
  // Progress is a fraction and is clamped before it becomes a percentage, so the bar can't leave
  // its track: 1.2 gives 100 and -0.1 gives 0. For 0.375 the bar is 37.5% wide, while the rounded
  // value announced to screen readers is 38.
  const share = Math.min(1, Math.max(0, progress)) * 100;
  return (
    <View style={styles.offer}>
      <AppText variant="dialogSubject" style={styles.text}>
        {`${title} 🥳`}
      </AppText>
      <View style={styles.offerTime}>
        <View
          accessible
          role="progressbar"
          aria-label={title}
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={Math.round(share)}
          style={styles.track}
        >
          <View style={[styles.fill, { width: `${share}%` }]} />
        </View>
        <AppText variant="composerChip" style={styles.faint}>
          {note}
        </AppText>
      </View>
    </View>
  );
}

/**
 * The caller decides both flags. They can be true together, when the cart already holds the
 * product while the command is still running.
 */
type ShopPriceFooterProps = {
  price: ShopPrice;
  isInCart: boolean;
  isAdding: boolean;
  onAdd: () => void;
};

/**
 * The old price is struck through only if it is higher than the current one: 1000 beside 800 is
 * shown, but 800 beside 800 or null is not.
 */
export function ShopPriceFooter({ price, isInCart, isAdding, onAdd }: ShopPriceFooterProps) {
  const styles = useThemedStyles();
  const { amount, original, currency, period } = price;
  // Used unless an addition is running, which has its own label. The pill is disabled only once
  // the product is in the cart and nothing runs, so during the addition it shows loading rather
  // than the disabled state.
  const idleLabel = isInCart ? 'В корзине' : 'Добавить в корзину';

  return (
    <View style={styles.footer}>
      <View style={styles.price}>
        <View style={styles.sums}>
          <AppText variant="priceValue" style={styles.text}>
            {formatWholeShopMoney(amount, currency)}
          </AppText>
          {original !== null && original > amount ? (
            <AppText variant="composerChip" style={[styles.faint, styles.original]}>
              {formatWholeShopMoney(original, currency)}
            </AppText>
          ) : null}
        </View>
        {period ? (
          <AppText variant="composerChip" style={styles.faint}>
            {period}
          </AppText>
        ) : null}
      </View>
      {/* A pill that takes no press would hand it on to the card that it lies in. */}
      <Pressable accessible={false} tabIndex={-1} onPress={() => {}} style={styles.ownPress}>
        <PillAction
          tone={isInCart ? 'quiet' : 'accent'}
          label={isAdding ? 'Добавляем…' : idleLabel}
          isLoading={isAdding}
          isDisabled={isInCart && !isAdding}
          onPress={onAdd}
          style={styles.add}
        />
      </Pressable>
    </View>
  );
}

/**
 * On a narrow row the footer wraps, and the automatic left margin keeps the pill at the right
 * edge. The icon and faint entries also lend their colors to icon props.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  badges: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.md, rowGap: SPACE.xs },
  features: { gap: SPACE.sm + SPACE.xxs },
  feature: { flexDirection: 'row', gap: SPACE.sm + SPACE.xxs },
  // Level with the first line.
  featureIcon: { marginTop: 3 },
  featureText: { flex: 1 },
  icon: { color: palette.composerQuiet },
  text: { color: palette.contentText },
  body: { color: palette.contentBody },
  faint: { color: palette.composerFaint },
  offer: { gap: SPACE.sm },
  offerTime: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  track: {
    flex: 1,
    height: 3,
    borderRadius: 1.5,
    overflow: 'hidden',
    backgroundColor: palette.framedEdge,
  },
  fill: { height: '100%', borderRadius: 1.5, backgroundColor: palette.handwriting },
  footer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACE.md },
  // Room for a sum; where there is less, the pill goes below.
  price: { flex: 1, minWidth: 100, gap: SPACE.xxs },
  sums: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: SPACE.sm },
  original: { textDecorationLine: 'line-through' },
  ownPress: { flexShrink: 1, marginLeft: 'auto' },
  add: { paddingHorizontal: 20 },
}));
