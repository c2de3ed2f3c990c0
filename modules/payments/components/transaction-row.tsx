/*
 * Draws one balance operation: an icon for its type, a title with the time, and the amount with a
 * status where one is worth naming. The type picks both the icon and the name, the sign of the
 * amount picks its colour, and the status picks the label under it. The row wraps, so on a narrow
 * screen or with large text the amount can go below the title instead of squeezing it.
 */
import { View } from 'react-native';

import {
  formatTime,
  formatTransactionAmount,
  getTransactionTypeName,
  TRANSACTION_STATUS_LABEL,
} from '@/modules/payments/lib/payment-format';
import type {
  BalanceTransaction,
  TransactionType,
} from '@/shared/api/generated/endpoints/balance/balance';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ArrowDownLeftSolidIcon } from '@/shared/ui/icons/arrow-down-left-solid-icon';
import { ArrowUpRightSolidIcon } from '@/shared/ui/icons/arrow-up-right-solid-icon';
import { BagSolidIcon } from '@/shared/ui/icons/bag-solid-icon';
import { CoinsSolidIcon } from '@/shared/ui/icons/coins-solid-icon';
import { GiftSolidIcon } from '@/shared/ui/icons/gift-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { ReceiptSolidIcon } from '@/shared/ui/icons/receipt-solid-icon';
import { UndoSolidIcon } from '@/shared/ui/icons/undo-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { restOfRow } from '@/shared/ui/rest-of-row';
import { useWordRoom } from '@/shared/ui/whole-words';

/**
 * Also gives the radius: half of it, 18, makes both the badge and its stroke a circle.
 */
const BADGE_SIZE = 36;

/**
 * Two types do two jobs here. `satisfies` makes the compiler demand an icon for each known type,
 * while the wider annotation admits that a lookup by some other string may find nothing.
 */
const TRANSACTION_TYPE_ICONS: Partial<Record<string, IconView>> = {
  deposit: ArrowDownLeftSolidIcon,
  withdrawal: ArrowUpRightSolidIcon,
  payment: BagSolidIcon,
  refund: UndoSolidIcon,
  earnings: CoinsSolidIcon,
  bonus: GiftSolidIcon,
} satisfies Record<TransactionType, IconView>;

export function TransactionRow({ transaction }: { transaction: BalanceTransaction }) {
  const styles = useThemedStyles();
  const { type, status, amount, description, date } = transaction;
  // An operation of a type without an icon still gets a row, with the receipt in its badge.
  const Icon = TRANSACTION_TYPE_ICONS[type] ?? ReceiptSolidIcon;
  const typeName = getTransactionTypeName(type);
  // A status without a label adds nothing under the amount.
  const statusLabel = TRANSACTION_STATUS_LABEL[status];
  // `||` also replaces an empty description. The type name then stands twice, as the title and
  // after the time.
  const title = description || typeName;
  // Measured in the same text variant the title is drawn with; another variant would give room for
  // words of a different width.
  const titleRoom = useWordRoom([title], 'contentName');

  // `accessible` joins the row into one element for a screen reader, so title, time and amount are
  // read together. Zero takes the income colour, which agrees with its text "+0 ₽". A labelled
  // status other than a failed one is drawn in the warning colour.
  return (
    <View accessible style={styles.row}>
      <View style={styles.badge}>
        <Icon size={16} color={styles.icon.color} />
        <InnerStroke color={styles.badgeEdge.color} radius={BADGE_SIZE / 2} />
      </View>
      <View style={[styles.texts, restOfRow(titleRoom)]}>
        <AppText variant="contentName" numberOfLines={3} style={styles.title}>
          {title}
        </AppText>
        <AppText variant="composerChip" numberOfLines={1} style={styles.meta}>
          {`${formatTime(date)} · ${typeName}`}
        </AppText>
      </View>
      <View style={styles.end}>
        <AppText variant="contentStat" style={amount < 0 ? styles.outgo : styles.income}>
          {formatTransactionAmount(transaction).replaceAll(' ', '\u00A0')}
        </AppText>
        {statusLabel ? (
          <AppText
            variant="composerChip"
            style={status === 'failed' ? styles.failed : styles.pending}
          >
            {statusLabel}
          </AppText>
        ) : null}
      </View>
    </View>
  );
}

/**
 * `marginLeft: 'auto'` keeps the amount at the right edge even when it has wrapped to a line of
 * its own, where no title is left to push it there.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: SPACE.md,
    rowGap: SPACE.xs,
    paddingVertical: SPACE.md,
    paddingHorizontal: SPACE.md + SPACE.xxs,
  },
  badge: {
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE_SIZE / 2,
    backgroundColor: palette.framedFill,
  },
  badgeEdge: { color: palette.composerEdge },
  icon: { color: palette.composerQuiet },
  texts: { gap: SPACE.xxs },
  title: { color: palette.contentText },
  meta: { color: palette.composerFaint },
  end: { alignItems: 'flex-end', gap: SPACE.xxs, marginLeft: 'auto' },
  income: { color: palette.handwriting },
  outgo: { color: palette.contentBody },
  pending: { color: palette.warning },
  failed: { color: palette.danger },
}));
