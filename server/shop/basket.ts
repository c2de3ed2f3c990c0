import { toKopecks } from '@/server/core/money';
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import type { Person } from '@/server/people/person';
import { getProducts } from '@/server/shop/catalogue';
import type { Cart, CartItem } from '@/shared/api/generated/endpoints/cart/cart';
import type { ShopCardMetadata } from '@/shared/api/generated/endpoints/shop/shop';

type Basket = { lines: { productId: string; quantity: number }[]; coupon: string | null };

const emptyBasket = (): Basket => ({ lines: [], coupon: null });

export const getBasket = createPersonalSlice(emptyBasket);

export const clearBasket = (person: Person): void =>
  void Object.assign(getBasket(person), emptyBasket());

/** Coupons and the roubles that they take off. */
export const COUPONS: ReadonlyMap<string, number> = new Map([['ВЕСНА', 200]]);

export function findProduct(state: State, productId: string) {
  const product = getProducts(state).find(({ id }) => id === productId);
  if (!product) throw new Refusal(404, 'Товар не найден');
  return product;
}

/** The basket as the app sees it. */
export function viewCart(state: State, person: Person): Cart {
  const { lines, coupon } = getBasket(person);
  const items = lines.map(({ productId, quantity }): CartItem => {
    const { metadata, category, ...product } = findProduct(state, productId);
    const card = (metadata as { card?: ShopCardMetadata } | null)?.card;
    return {
      id: `item-${productId}`,
      productId,
      quantity,
      product: { ...product, card, categoryName: category?.name ?? null },
    };
  });
  const total = items.reduce(
    (sum, { product, quantity }) => sum + toKopecks(product.price) * quantity,
    0,
  );
  return {
    items,
    summary: {
      itemCount: items.reduce((count, { quantity }) => count + quantity, 0),
      totalAmount: total / 100,
      currency: 'RUB',
    },
    appliedCoupon:
      coupon === null
        ? null
        : { code: coupon, discountAmount: Math.min(COUPONS.get(coupon) ?? 0, total / 100) },
  };
}
