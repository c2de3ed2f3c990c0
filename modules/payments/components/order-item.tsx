/*
 * Draws one order as a card whose head opens and closes the details below it. The card keeps no
 * state of its own: the parent says whether it is expanded and changes that in `onToggle`. The raw
 * order goes through the payment formatters for the title, date and total, and its status is
 * turned into a label and a tone, which is then mapped to a palette colour.
 */
import { Pressable, View } from 'react-native';

import { OrderDetails } from '@/modules/payments/components/order-details';
import {
  findOrderStatus,
  formatOrderDate,
  formatRubles,
  getOrderTitle,
} from '@/modules/payments/lib/payment-format';
import type { ShopOrder } from '@/shared/api/generated/endpoints/shop/shop';
import { usePalette } from '@/shared/theme/appearance';
import type { ColorRole } from '@/shared/theme/color-role';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ChevronDownSolidIcon } from '@/shared/ui/icons/chevron-down-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { StatusDot } from '@/shared/ui/status-dot';

/**
 * Taken from the return type of `findOrderStatus`, with its null stripped, so a tone added there
 * makes the colour table below fail to compile until it gets a colour.
 */
type OrderTone = NonNullable<ReturnType<typeof findOrderStatus>>['tone'];

/**
 * Holds names of palette roles, not colours, so the dot follows the current theme when the role is
 * looked up during render.
 */
const TONE_COLORS: Record<OrderTone, ColorRole> = {
  success: 'handwriting',
  warning: 'warning',
  danger: 'danger',
  info: 'composerQuiet',
  muted: 'composerQuiet',
};

type OrderItemProps = {
  order: ShopOrder;
  /**
   * Decides how the date is written: an order of the same year shows no year, one of another year
   * does, as in "5 марта 2025, 00:07".
   */
  now: Date;
  isExpanded: boolean;
  onToggle: () => void;
  onSupport: () => void;
};

export function OrderItem({ order, now, isExpanded, onToggle, onSupport }: OrderItemProps) {
  const palette = usePalette();
  const styles = useThemedStyles();
  // Null for a status without an entry; the card then shows the date and number without a dot.
  const status = findOrderStatus(order.status);

  // The details sit beside the pressable head, not inside it, so pressing the support chip doesn't
  // also fold the card. The total's plain space becomes a non-breaking one to keep the rouble sign
  // on the line of its number.
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        onPress={() => onToggle()}
        style={({ pressed }) => [styles.head, pressed && styles.pressed]}
      >
        <View style={styles.line}>
          <AppText variant="contentName" numberOfLines={1} style={styles.title}>
            {getOrderTitle(order)}
          </AppText>
          <AppText variant="contentStat" style={styles.total}>
            {formatRubles(order.totalAmount).replace(' ', '\u00A0')}
          </AppText>
        </View>
        <View style={styles.line}>
          <View style={styles.facts}>
            <AppText variant="composerChip" numberOfLines={1} style={styles.meta}>
              {`${formatOrderDate(order.createdAt, now)} · №${order.orderNumber}`}
            </AppText>
            {status ? (
              <StatusDot label={status.label} color={palette[TONE_COLORS[status.tone]]} />
            ) : null}
          </View>
          <View style={isExpanded && styles.turned}>
            <ChevronDownSolidIcon size={12} color={styles.chevron.color} />
          </View>
        </View>
      </Pressable>
      {isExpanded ? <OrderDetails order={order} onSupport={onSupport} /> : null}
      <InnerStroke color={palette.composerEdge} radius={RADIUS.lg} />
    </View>
  );
}

/**
 * `overflow: 'hidden'` cuts the pressed fill of the head to the rounded corners. The title takes
 * the free width and is cut to one line, which leaves the total whole.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  card: { borderRadius: RADIUS.lg, overflow: 'hidden', backgroundColor: palette.framedFill },
  head: { gap: SPACE.xs + SPACE.xxs, padding: SPACE.lg },
  pressed: { backgroundColor: palette.neutralFillPressed },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  title: { flex: 1, color: palette.contentText },
  total: { color: palette.contentText },
  // The status goes below where it would cut the number, by which orders are searched.
  facts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.md },
  meta: { flexGrow: 1, maxWidth: '100%', color: palette.composerFaint },
  chevron: { color: palette.composerQuiet },
  turned: { transform: [{ rotate: '180deg' }] },
}));
