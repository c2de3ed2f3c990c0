/*
 * Shows the balance operations under headings of days. Loaded transactions are grouped by day, and
 * the groups are flattened into one run of title and record rows, which the paged list can draw
 * without nested lists. Pulling to refresh updates the balance in the header along with the
 * operations. The header and the offset belong to the parent, which gives them to the list of
 * orders as well.
 */
import { useRouter } from 'expo-router';
import type { ReactElement, RefObject } from 'react';

import { TransactionRow } from '@/modules/payments/components/transaction-row';
import { groupTransactionsByDay } from '@/modules/payments/lib/payment-format';
import { useRefreshBalance, useTransactions } from '@/modules/payments/lib/payment-queries';
import { listGroupedRows } from '@/shared/lib/grouped-rows';
import { useToday } from '@/shared/lib/use-current-time';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedRow } from '@/shared/ui/framed-row';
import { ReceiptSolidIcon } from '@/shared/ui/icons/receipt-solid-icon';
import { PagedList } from '@/shared/ui/paged-list';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { Spinner } from '@/shared/ui/spinner';

type TransactionsListProps = {
  /** Scrolls above the first day. */
  header: ReactElement;
  /** How far the lists under this header are scrolled. */
  offset: RefObject<number>;
  /**
   * Called from the empty state; the parent opens the deposit sheet, which lives outside this
   * list.
   */
  onDeposit: () => void;
};

export function TransactionsList({ header, offset, onDeposit }: TransactionsListProps) {
  const list = useTransactions();
  const refreshBalance = useRefreshBalance();
  const today = useToday();
  // Stays undefined until the first page arrives, so the list can tell waiting from an empty
  // result. Grouping joins neighbouring operations only, so the order of the answer decides the
  // headings: a day split by another one would get two.
  const days = list.data && groupTransactionsByDay(list.data.transactions, today);

  // The kind is part of the key so that a heading and a record with equal keys don't clash. It is
  // also the item type, which keeps the two layouts apart. The refresh waits for both requests, so
  // it isn't over while the balance is still loading.
  return (
    <PagedList
      list={list}
      rows={days && listGroupedRows(days)}
      getKey={(row) => `${row.kind} ${row.key}`}
      getItemType={({ kind }) => kind}
      renderRow={(row) =>
        row.kind === 'title' ? (
          <DayHeading label={row.title} />
        ) : (
          <FramedRow isFirst={row.isFirst} isLast={row.isLast}>
            <TransactionRow transaction={row.record} />
          </FramedRow>
        )
      }
      header={header}
      sharedOffset={offset}
      waiting={<Spinner />}
      waitingDelay={0}
      empty={<NoTransactions onDeposit={onDeposit} />}
      errorMessage="Не удалось загрузить операции"
      onRefresh={() => Promise.all([list.refetch(), refreshBalance()])}
      gutter={PAGE_GUTTER}
      endSpace={SPACE.xxl}
    />
  );
}

/**
 * The heading role lets a screen reader user jump from day to day.
 */
function DayHeading({ label }: { label: string }) {
  const styles = useThemedStyles();
  return (
    <AppText role="heading" variant="composerChip" style={styles.day}>
      {label}
    </AppText>
  );
}

/**
 * Offers both ways to get a first operation: adding money or buying something.
 */
function NoTransactions({ onDeposit }: { onDeposit: () => void }) {
  const router = useRouter();
  return (
    <QuietEmpty
      icon={ReceiptSolidIcon}
      title="Операций пока нет"
      text="Пополните баланс или совершите покупку в магазине"
    >
      <PillAction tone="accent" label="Пополнить баланс" isInline onPress={onDeposit} />
      <PillAction
        tone="quiet"
        label="Перейти в магазин"
        isInline
        onPress={() => router.push('/shop')}
      />
    </QuietEmpty>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  day: { paddingTop: SPACE.lg, paddingBottom: SPACE.sm, color: palette.composerFaint },
}));
