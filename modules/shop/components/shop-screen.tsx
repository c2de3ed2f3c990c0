/*
 * Lists the shop's products under a strip of categories and opens a chosen one in a sheet. The
 * category picked here is the argument of the product query, so choosing a tab changes which list
 * is loaded. The cart query and one add command serve all cards and the sheet, which get their
 * button state from the same function. Refreshing reloads products, categories and cart together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { CartButton } from '@/modules/shop/components/cart-button';
import { ProductCard } from '@/modules/shop/components/product-card';
import { ProductSheet } from '@/modules/shop/components/product-sheet';
import { useAddToCart, useCart } from '@/modules/shop/lib/cart-queries';
import { productToShopCard } from '@/modules/shop/lib/shop-card';
import { useShopCategories, useShopProducts } from '@/modules/shop/lib/shop-queries';
import type { ShopCategory } from '@/shared/api/generated/endpoints/shop/shop';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { ControlStrip } from '@/shared/ui/control-strip';
import { BagSolidIcon } from '@/shared/ui/icons/bag-solid-icon';
import { PagedList } from '@/shared/ui/paged-list';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { SegmentTab } from '@/shared/ui/segment-tab';
import { Spinner } from '@/shared/ui/spinner';

export function ShopScreen() {
  // Null means no category filter, which is also what the first tab stands for.
  const [categoryId, setCategoryId] = useState<string | null>(null);
  const [openId, setOpenId] = useState<string | null>(null);
  // Read once on mount, so cards and sheet are computed against the same moment and agree on
  // anything that depends on time.
  const [now] = useState(Date.now);
  const categories = useShopCategories();
  const products = useShopProducts(categoryId);
  const cart = useCart();
  const addition = useAddToCart();
  // Only the id is stored, and the product is looked up in the current list on each render. The
  // open sheet thus follows reloaded data, and isn't rendered while the list lacks that product.
  const openProduct = products.data?.find(({ id }) => id === openId);

  /** The same for the card of a product and for its sheet. */
  const describeAdding = (productId: string) => {
    // Until the cart has data the product counts as not in it.
    const isInCart = cart.data?.items.some((item) => item.productId === productId) ?? false;
    // The single command remembers the product it was run with, so only that product's button
    // shows loading.
    return {
      isInCart,
      isAdding: addition.isRunning && addition.variables === productId,
      // A press does nothing while the cart is still pending, because it isn't yet known whether
      // the product is there. If the cart failed to load, the press goes through, and the add
      // command looks at the cart itself before sending.
      onAdd: () => {
        if (!cart.isPending && !isInCart) addition.run(productId);
      },
    };
  };

  return (
    <CabinetScreen
      title="Магазин"
      isSectionHeader
      gutter={PAGE_GUTTER}
      headerActions={<CartButton />}
    >
      <PagedList
        list={products}
        rows={products.data}
        getKey={({ id }) => id}
        renderRow={(product) => (
          <ProductCard
            card={productToShopCard(product, now)}
            {...describeAdding(product.id)}
            onOpen={() => setOpenId(product.id)}
          />
        )}
        header={
          <CategoryStrip
            categories={categories.data}
            chosenId={categoryId}
            onChoose={setCategoryId}
          />
        }
        waiting={<Spinner />}
        waitingDelay={0}
        empty={
          <QuietEmpty
            icon={BagSolidIcon}
            title="Скоро здесь появятся товары"
            text="Мы работаем над наполнением магазина"
          />
        }
        errorMessage="Ошибка при загрузке товаров"
        onRefresh={() => Promise.all([products.refetch(), categories.refetch(), cart.refetch()])}
        gutter={PAGE_GUTTER}
        rowGap={SPACE.md}
        endSpace={SPACE.xxl - SPACE.md}
      />
      {openProduct ? (
        <ProductSheet
          card={productToShopCard(openProduct, now)}
          {...describeAdding(openProduct.id)}
          onClose={() => setOpenId(null)}
        />
      ) : null}
    </CabinetScreen>
  );
}

type CategoryStripProps = {
  /** None while they load. */
  categories: ShopCategory[] | undefined;
  /** Null: all. */
  chosenId: string | null;
  onChoose: (id: string | null) => void;
};

/**
 * Tells three cases apart: still loading, no categories, and some to choose from.
 */
function CategoryStrip({ categories, chosenId, onChoose }: CategoryStripProps) {
  // An empty strip stands in while loading, with the same content style as the filled one.
  if (!categories) return <ControlStrip contentContainerStyle={styles.strip} />;
  // With no categories a lone 'Все' tab would offer no choice, so only a small space is left above
  // the list.
  if (categories.length === 0) return <View style={styles.noStrip} />;

  // The added tab has a null id, so the lookup for the revealed tab works without a special case:
  // null finds index 0, and the second category finds index 2. Null can't tell a React key apart,
  // hence 'all' as its key.
  const tabs = [{ id: null, name: 'Все' }, ...categories];
  return (
    <ControlStrip
      accessibilityRole="tablist"
      revealedIndex={tabs.findIndex(({ id }) => id === chosenId)}
      revealInset={PAGE_GUTTER}
      contentContainerStyle={styles.strip}
    >
      {tabs.map(({ id, name }) => (
        <SegmentTab
          key={id ?? 'all'}
          label={name}
          isSelected={id === chosenId}
          onPress={() => onChoose(id)}
        />
      ))}
    </ControlStrip>
  );
}

/**
 * These styles use no palette colors, so they are created once for the module instead of through
 * the themed hook.
 */
const styles = StyleSheet.create({
  noStrip: { height: SPACE.sm },
  strip: { gap: SPACE.xs, paddingHorizontal: PAGE_GUTTER, marginBottom: SPACE.sm },
});
