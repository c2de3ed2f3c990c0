/*
 * Puts the balance, the two tabs and the list of the chosen tab on one screen. The header is built
 * here and handed to whichever list is mounted, so it scrolls together with the rows.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { BalanceSummary } from '@/modules/payments/components/balance-summary';
import { DepositSheet } from '@/modules/payments/components/deposit-sheet';
import { OrdersList } from '@/modules/payments/components/orders-list';
import { TransactionsList } from '@/modules/payments/components/transactions-list';
import { PAGE_GUTTER, SECTION_GAP, SPACE } from '@/shared/theme/tokens';
import { SegmentTab } from '@/shared/ui/segment-tab';

type PaymentsTab = 'transactions' | 'orders';

export function PaymentsScreen() {
  const [tab, setTab] = useState<PaymentsTab>('transactions');
  const [isDepositOpen, setIsDepositOpen] = useState(false);
  // Lives here because switching tabs unmounts one list and mounts the other, and their own state
  // goes with them. A ref rather than state, so recording the scroll position doesn't render the
  // screen again.
  const offset = useRef(0);
  const openDeposit = () => setIsDepositOpen(true);

  const header = (
    <View style={styles.header}>
      <BalanceSummary onDeposit={openDeposit} />
      <View role="tablist" style={styles.tabs}>
        <SegmentTab
          label="Операции"
          isSelected={tab === 'transactions'}
          onPress={() => setTab('transactions')}
        />
        <SegmentTab label="Заказы" isSelected={tab === 'orders'} onPress={() => setTab('orders')} />
      </View>
    </View>
  );

  // The sheet stays outside the choice of tab, since it is opened both from the balance in the
  // header and from the empty list of transactions.
  return (
    <CabinetScreen title="Платежи" isSectionHeader gutter={PAGE_GUTTER}>
      {tab === 'transactions' ? (
        <TransactionsList offset={offset} header={header} onDeposit={openDeposit} />
      ) : (
        <OrdersList offset={offset} header={header} />
      )}
      <DepositSheet isOpen={isDepositOpen} onClose={() => setIsDepositOpen(false)} />
    </CabinetScreen>
  );
}

const styles = StyleSheet.create({
  header: { gap: SECTION_GAP, paddingHorizontal: PAGE_GUTTER },
  tabs: { flexDirection: 'row', gap: SPACE.xs },
});
