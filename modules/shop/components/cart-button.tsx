/*
 * Draws the cart icon with a count on its corner, read from the cart query. The count is given
 * twice: as words in the button's accessibility label, and as a badge that is hidden from screen
 * readers so that it isn't read again.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useCart } from '@/modules/shop/lib/cart-queries';
import { describeCartSize } from '@/modules/shop/lib/cart-totals';
import { formatBadgeCount } from '@/shared/lib/format-badge-count';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { IconButton } from '@/shared/ui/icon-button';
import { CartShoppingSolidIcon } from '@/shared/ui/icons/cart-shopping-solid-icon';

/**
 * Also the least width and, halved, the corner radius: a short count sits in a circle of 16, a
 * longer one stretches it to a pill.
 */
const BADGE_HEIGHT = 16;

/** Leads to the cart and tells how much it holds. */
export function CartButton() {
  const styles = useThemedStyles();
  const router = useRouter();
  const { data: cart } = useCart();
  // Until the cart has loaded this is 0, so no badge appears and the label describes a size of 0.
  const count = cart?.summary.itemCount ?? 0;

  return (
    <View>
      <IconButton
        size="compact"
        tone="header"
        icon={CartShoppingSolidIcon}
        accessibilityLabel={`Корзина, ${describeCartSize(count).toLowerCase()}`}
        onPress={() => router.push('/shop/cart')}
      />
      {count > 0 ? (
        <View aria-hidden style={styles.badge}>
          <AppText variant="counter" allowFontScaling={false} style={styles.count}>
            {formatBadgeCount(count)}
          </AppText>
        </View>
      ) : null}
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  badge: {
    position: 'absolute',
    top: -SPACE.xxs,
    right: -SPACE.xxs,
    minWidth: BADGE_HEIGHT,
    height: BADGE_HEIGHT,
    paddingHorizontal: SPACE.xs,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE_HEIGHT / 2,
    backgroundColor: palette.accent,
    pointerEvents: 'none',
  },
  count: { color: palette.accentLabel },
}));
