/*
 * Draws one cart line with its badges, title, price, a minus/plus stepper and a remove button. The
 * row keeps no quantity of its own: it shows the number found in the item, and a press hands the
 * parent the absolute quantity wanted, not a difference. Stepping and removing therefore go
 * through the same callback, with 0 standing for removal. The displayed number moves when the
 * parent passes a changed item.
 */
import { Pressable, View } from 'react-native';

import { ShopBadges } from '@/modules/shop/components/shop-card-parts';
import { cartItemToShopCard, formatWholeShopMoney } from '@/modules/shop/lib/shop-card';
import type { CartItem } from '@/shared/api/generated/endpoints/cart/cart';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { MinusSolidIcon } from '@/shared/ui/icons/minus-solid-icon';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';

/**
 * With the slop added on both sides a step button reacts over 32 + 2 × 8 = 48 points, while the
 * circle drawn stays at 32.
 */
const STEP_SIZE = 32;
const STEP_SLOP = 8;

type CartItemRowProps = {
  item: CartItem;
  /**
   * Time in milliseconds used to build the card; the parent gives the same value to each row.
   */
  now: number;
  /**
   * Disables both step buttons and the remove button at once, so a second quantity can't be
   * requested from this row meanwhile.
   */
  isBusy: boolean;
  /** 0 removes the product. */
  onChangeQuantity: (quantity: number) => void;
};

export function CartItemRow({ item, now, isBusy, onChangeQuantity }: CartItemRowProps) {
  const styles = useThemedStyles();
  // The card may be absent. The row then has no badges and no price and is titled 'Товар', but it
  // can still be stepped or removed, because those controls need only the item.
  const card = cartItemToShopCard(item, now);
  // At quantity 1 the minus asks for 0, which is why its label turns into 'Убрать'. At 3 the minus
  // asks for 2 and the plus for 4. No upper limit is applied here.
  const { quantity } = item;

  return (
    <View style={styles.row}>
      <ShopBadges badges={card?.badges ?? []} />
      <View style={styles.head}>
        <View style={styles.names}>
          <AppText variant="contentName" style={styles.title}>
            {card?.title || 'Товар'}
          </AppText>
          {card?.price.period ? (
            <AppText variant="composerChip" style={styles.period}>
              {card.price.period}
            </AppText>
          ) : null}
        </View>
        {card ? (
          <AppText variant="contentStat" style={styles.title}>
            {formatWholeShopMoney(card.price.amount, card.price.currency)}
          </AppText>
        ) : null}
      </View>
      <View style={styles.controls}>
        <View style={styles.stepper}>
          <StepButton
            icon={MinusSolidIcon}
            label={quantity > 1 ? 'Меньше' : 'Убрать'}
            isDisabled={isBusy}
            onPress={() => onChangeQuantity(quantity - 1)}
          />
          <AppText
            variant="contentStat"
            aria-label={`Количество: ${quantity}`}
            style={styles.quantity}
          >
            {quantity}
          </AppText>
          <StepButton
            icon={PlusSolidIcon}
            label="Больше"
            isDisabled={isBusy}
            onPress={() => onChangeQuantity(quantity + 1)}
          />
        </View>
        <Pressable
          role="button"
          disabled={isBusy}
          hitSlop={STEP_SLOP + SPACE.xs}
          onPress={() => onChangeQuantity(0)}
          style={({ pressed }) => (pressed || isBusy) && styles.dimmed}
        >
          <AppText variant="composerChip" style={styles.remove}>
            Убрать
          </AppText>
        </Pressable>
      </View>
    </View>
  );
}

type StepButtonProps = {
  icon: IconView;
  /**
   * The button shows only an icon, so this text is its sole accessible name.
   */
  label: string;
  isDisabled: boolean;
  onPress: () => void;
};

function StepButton({ icon: Icon, label, isDisabled, onPress }: StepButtonProps) {
  const styles = useThemedStyles();
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={isDisabled}
      hitSlop={STEP_SLOP}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.step,
        pressed && styles.pressedStep,
        isDisabled && styles.dimmed,
      ]}
    >
      <Icon size={12} color={styles.stepIcon.color} />
    </Pressable>
  );
}

/**
 * The minimum width of quantity keeps the plus button from shifting between narrow numbers. The
 * stepIcon entry exists only for its color, which is passed to the icon as a prop.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: { gap: SPACE.md, padding: SPACE.lg },
  head: { flexDirection: 'row', gap: SPACE.md },
  names: { flex: 1, gap: SPACE.xxs },
  title: { color: palette.contentText },
  period: { color: palette.composerFaint },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  stepper: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  quantity: { minWidth: 24, textAlign: 'center', color: palette.contentText },
  step: {
    width: STEP_SIZE,
    height: STEP_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: STEP_SIZE / 2,
    backgroundColor: palette.neutralFill,
  },
  pressedStep: { backgroundColor: palette.neutralFillPressed },
  stepIcon: { color: palette.composerLabel },
  dimmed: { opacity: palette.disabledOpacity },
  remove: { color: palette.composerQuiet },
}));
