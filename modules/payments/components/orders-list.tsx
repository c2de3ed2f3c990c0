/*
 * Shows the orders with a search by number, a status filter, a sort order and cards that open in
 * place. The choices live here as state and are passed to `useOrders`, whose result feeds the
 * paged list. The typed text goes through a debounce first, while status and sort reach the query
 * at once. The header and the scroll offset come from the parent, which shares them with the list
 * of transactions. What an empty result shows depends on whether a filter was in force.
 */
import { useRouter } from 'expo-router';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { OrderItem } from '@/modules/payments/components/order-item';
import type { TransactionsList } from '@/modules/payments/components/transactions-list';
import { ORDER_STATUS } from '@/modules/payments/lib/payment-format';
import { type OrderSort, useOrders } from '@/modules/payments/lib/payment-queries';
import { useOrderSupport } from '@/modules/payments/lib/use-order-support';
import type { OrderStatus } from '@/shared/api/generated/endpoints/shop/shop';
import { useToday } from '@/shared/lib/use-current-time';
import { useDebouncedValue } from '@/shared/lib/use-debounced-value';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { BagSolidIcon } from '@/shared/ui/icons/bag-solid-icon';
import { BarsFilterSolidIcon } from '@/shared/ui/icons/bars-filter-solid-icon';
import { SearchSolidIcon } from '@/shared/ui/icons/search-solid-icon';
import { SortTopToBottomSolidIcon } from '@/shared/ui/icons/sort-top-to-bottom-solid-icon';
import { OptionSheet, type SheetOption } from '@/shared/ui/option-sheet';
import { PagedList } from '@/shared/ui/paged-list';
import { PillAction } from '@/shared/ui/pill-action';
import { PillRow } from '@/shared/ui/pill-row';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { Spinner } from '@/shared/ui/spinner';
import { TextField } from '@/shared/ui/text-field';

/**
 * Milliseconds the typed text must stay unchanged before it becomes part of the query, so that a
 * number typed quickly doesn't cause a request per digit.
 */
const ORDER_SEARCH_DEBOUNCE_MS = 400;
const SEARCH_LABEL = 'Поиск по номеру заказа';

/**
 * Adds a value for "no filter" to the real statuses. It exists just in this interface and is
 * turned into null before the query.
 */
type StatusChoice = OrderStatus | 'all';

/**
 * Built from the same table that names the statuses on the cards, so a status added there appears
 * in the filter too, in the order of the table. `Object.entries` types its keys as plain strings,
 * hence the cast.
 */
const ORDER_STATUS_OPTIONS: SheetOption<StatusChoice>[] = [
  { value: 'all', label: 'Все статусы' },
  ...Object.entries(ORDER_STATUS).map(([status, { label }]) => ({
    value: status as OrderStatus,
    label,
  })),
];

const ORDER_SORT_OPTIONS: SheetOption<OrderSort>[] = [
  { value: 'newest', label: 'Сначала новые' },
  { value: 'oldest', label: 'Сначала старые' },
  { value: 'relevance', label: 'По актуальности' },
];

/**
 * Gives the chips their text from the current choice. The empty string satisfies the type for a
 * value missing from the options.
 */
const findLabel = <Value extends string>(options: SheetOption<Value>[], chosen: Value) =>
  options.find(({ value }) => value === chosen)?.label ?? '';

/**
 * Borrowed from the other list, so the two tabs keep accepting the same header and offset.
 */
type OrdersListProps = Pick<ComponentProps<typeof TransactionsList>, 'header' | 'offset'>;

export function OrdersList({ header, offset }: OrdersListProps) {
  const [search, setSearch] = useState('');
  const [status, setStatus] = useState<StatusChoice>('all');
  const [sort, setSort] = useState<OrderSort>('newest');
  // One value for both sheets, so they can't be open at the same time.
  const [openSheet, setOpenSheet] = useState<'status' | 'sort' | null>(null);
  // Holds a single id, so opening a card folds the one opened before it. Null means that no card
  // is open.
  const [expandedId, setExpandedId] = useState<string | null>(null);
  const now = useToday();
  const openSupport = useOrderSupport();

  // Trimming comes before the debounce: adding a space after "17" leaves the value "17" and so
  // asks nothing new. The field itself still shows the text exactly as typed.
  const settledSearch = useDebouncedValue(search.trim(), ORDER_SEARCH_DEBOUNCE_MS);
  const list = useOrders({
    search: settledSearch,
    status: status === 'all' ? null : status,
    sort,
  });
  // Looks at the settled text, not at what is being typed, so the empty state describes the query
  // that was asked. Sorting doesn't count, as it can't hide an order.
  const isFiltered = settledSearch !== '' || status !== 'all';

  // Leaves the sort order alone. The status is dropped from the query at once, the search text
  // after the debounce has passed.
  const resetFilters = () => {
    setSearch('');
    setStatus('all');
  };
  const closeSheet = () => setOpenSheet(null);

  // The sheets are siblings of the list, not part of its header, so they don't scroll with it.
  // Pressing the head of the open card sets the id back to null, and pressing another one replaces
  // it.
  return (
    <>
      <PagedList
        list={list}
        rows={list.data?.orders}
        getKey={({ id }) => id}
        renderRow={(order) => (
          <OrderItem
            order={order}
            now={now}
            isExpanded={order.id === expandedId}
            onToggle={() => setExpandedId(order.id === expandedId ? null : order.id)}
            onSupport={() => openSupport(order)}
          />
        )}
        header={
          <View style={styles.header}>
            {header}
            <View style={styles.toolbar}>
              <TextField
                label={SEARCH_LABEL}
                isLabelHidden
                placeholder={SEARCH_LABEL}
                icon={SearchSolidIcon}
                value={search}
                onChangeText={setSearch}
                returnKeyType="search"
                autoCorrect={false}
                clear={{ label: 'Очистить поиск', onPress: () => setSearch('') }}
              />
              <PillRow>
                <QuietChip
                  isInline
                  label={findLabel(ORDER_STATUS_OPTIONS, status)}
                  icon={BarsFilterSolidIcon}
                  onPress={() => setOpenSheet('status')}
                />
                <QuietChip
                  isInline
                  label={findLabel(ORDER_SORT_OPTIONS, sort)}
                  icon={SortTopToBottomSolidIcon}
                  onPress={() => setOpenSheet('sort')}
                />
              </PillRow>
            </View>
          </View>
        }
        sharedOffset={offset}
        waiting={<Spinner />}
        waitingDelay={0}
        empty={isFiltered ? <NothingFound onReset={resetFilters} /> : <NoOrders />}
        errorMessage="Не удалось загрузить заказы"
        gutter={PAGE_GUTTER}
        rowGap={SPACE.md}
        endSpace={SPACE.xxl}
      />
      <OptionSheet
        title="Статус"
        options={ORDER_STATUS_OPTIONS}
        selectedValue={status}
        isVisible={openSheet === 'status'}
        onSelect={(choice) => {
          // Choosing a status applies it straight away and closes the sheet; there is no separate
          // step of confirming.
          setStatus(choice);
          closeSheet();
        }}
        onClose={closeSheet}
      />
      <OptionSheet
        title="Сортировка"
        options={ORDER_SORT_OPTIONS}
        selectedValue={sort}
        isVisible={openSheet === 'sort'}
        onSelect={(choice) => {
          setSort(choice);
          closeSheet();
        }}
        onClose={closeSheet}
      />
    </>
  );
}

/**
 * Shown when a filter or a search is set, because then orders may exist outside it; the way out is
 * to reset, not to go shopping.
 */
function NothingFound({ onReset }: { onReset: () => void }) {
  return (
    <QuietEmpty icon={BagSolidIcon} title="Ничего не нашлось">
      <PillAction tone="quiet" label="Сбросить фильтры" isInline onPress={onReset} />
    </QuietEmpty>
  );
}

/**
 * Shown when nothing narrows the list, so the account has no orders to offer and the button leads
 * to the shop.
 */
function NoOrders() {
  const router = useRouter();
  return (
    <QuietEmpty
      icon={BagSolidIcon}
      title="Заказов пока нет"
      text="Посетите магазин и сделайте первую покупку"
    >
      <PillAction
        tone="accent"
        label="Перейти в магазин"
        isInline
        onPress={() => router.push('/shop')}
      />
    </QuietEmpty>
  );
}

/**
 * The toolbar brings its own side padding because the header from the parent already has one;
 * padding the common wrapper would indent that part twice.
 */
const styles = StyleSheet.create({
  header: { gap: SPACE.lg, paddingBottom: SPACE.lg },
  toolbar: { gap: SPACE.md, paddingHorizontal: PAGE_GUTTER },
});
