/*
 * Draws the opened part of an order: its lines, then the sums, the payment method, a note if there
 * is one and a chip for support. Amounts arrive from the order as they are and go through the
 * shared formatters. Nothing is fetched or stored here, and the press on the chip is handed to the
 * caller through `onSupport`.
 */
import { View } from 'react-native';

import {
  formatBonuses,
  formatRubles,
  getPaymentMethodName,
} from '@/modules/payments/lib/payment-format';
import type { ShopOrder, ShopOrderItem } from '@/shared/api/generated/endpoints/shop/shop';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { QuietFact } from '@/shared/ui/quiet-fact';

const MINUS = '−';

type OrderDetailsProps = { order: ShopOrder; onSupport: () => void };

export function OrderDetails({ order, onSupport }: OrderDetailsProps) {
  const styles = useThemedStyles();
  const { discountAmount, bonusAmount, couponCode, subtotalAmount, notes } = order;
  // `Number` lets a string amount be compared. A null becomes 0 and an absent or unreadable one
  // NaN, and neither is above 0, so the line is left out.
  const hasDiscount = Number(discountAmount) > 0;
  const hasBonus = Number(bonusAmount) > 0;
  // The breakdown appears when something was taken off. With a subtotal of 1000 and a discount of
  // 200 the rows are the subtotal, −200 and the final total; with neither discount nor bonuses
  // both sums are dropped.
  const isReduced = hasDiscount || hasBonus;

  return (
    <View style={styles.details}>
      {order.items?.map((item) => (
        <OrderLine key={item.id} item={item} />
      ))}
      <View style={styles.separator} />
      {isReduced && Number(subtotalAmount) > 0 ? (
        <QuietFact label="Сумма" value={formatRubles(subtotalAmount)} />
      ) : null}
      {hasDiscount ? (
        <QuietFact
          label={couponCode ? `Промокод ${couponCode}` : 'Скидка'}
          value={MINUS + formatRubles(discountAmount)}
        />
      ) : null}
      {hasBonus ? <QuietFact label="Бонусами" value={MINUS + formatBonuses(bonusAmount)} /> : null}
      {isReduced ? (
        <QuietFact label="Итого" value={formatRubles(order.totalAmount)} isStrong />
      ) : null}
      <QuietFact label="Способ оплаты" value={getPaymentMethodName(order.paymentMethod)} />
      {notes ? <QuietFact label="Примечание" value={notes} /> : null}
      <QuietChip
        label={order.supportTicketId ? 'Открыть чат с поддержкой' : 'Написать в поддержку'}
        icon={ChatSolidIcon}
        isInline
        onPress={onSupport}
      />
    </View>
  );
}

/**
 * `||` rather than `??` lets an empty product name fall through to the nested product and then to
 * the general word. The unit price is written for two pieces or more, since for one it would say
 * the same as the line total.
 */
function OrderLine({ item }: { item: ShopOrderItem }) {
  const styles = useThemedStyles();
  return (
    <View style={styles.item}>
      <View style={styles.names}>
        <AppText variant="dialogSubject" style={styles.name}>
          {item.productName || item.product?.name || 'Товар'}
        </AppText>
        {item.quantity > 1 ? (
          <AppText variant="composerChip" style={styles.quantity}>
            {`${item.quantity} × ${formatRubles(item.productPrice)}`}
          </AppText>
        ) : null}
      </View>
      <AppText variant="dialogSubject" style={styles.name}>
        {formatRubles(item.totalPrice).replace(' ', '\u00A0')}
      </AppText>
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  details: { gap: SPACE.md, paddingHorizontal: SPACE.lg, paddingBottom: SPACE.lg },
  separator: { height: 1, backgroundColor: palette.contentSeparator },
  item: { flexDirection: 'row', gap: SPACE.md },
  names: { flex: 1, gap: SPACE.xxs },
  name: { color: palette.contentBody },
  quantity: { color: palette.composerFaint },
}));
