/*
 * Keeps a basket for a person and turns it into the cart that the app shows. The basket stores
 * only product ids, quantities and a coupon code; names, prices and the discount are looked up at
 * each view, so a changed price shows at once.
 */
import { toKopecks } from '@/server/core/money';
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import type { Person } from '@/server/people/person';
import { getProducts } from '@/server/shop/catalogue';
import type { Cart, CartProduct } from '@/shared/api/generated/endpoints/cart/cart';
import type { ShopCardMetadata } from '@/shared/api/generated/endpoints/shop/shop';

type Basket = { lines: { productId: string; quantity: number }[]; coupon: string | null };

/**
 * A function, so that each basket gets a lines array of its own.
 */
const emptyBasket = (): Basket => ({ lines: [], coupon: null });

export const getBasket = createPersonalSlice(emptyBasket);

/**
 * Empties the existing object in place, so code that already holds this basket sees it emptied
 * too.
 */
export const clearBasket = (person: Person): void =>
  void Object.assign(getBasket(person), emptyBasket());

/** Coupons and the roubles that they take off. */
export const COUPONS: ReadonlyMap<string, number> = new Map([['ВЕСНА', 200]]);

const findProduct = (state: State, productId: string) =>
  getProducts(state).find(({ id }) => id === productId);

export function requireProduct(state: State, productId: string): void {
  if (!findProduct(state, productId)) throw new Refusal(404, 'Товар не найден');
}

/**
 * Of the metadata only the card is passed on. A product no longer in the catalogue gives null; its
 * line stays in the cart, priced at 0 but still counted.
 */
function viewProduct(state: State, productId: string): CartProduct | null {
  const found = findProduct(state, productId);
  if (!found) return null;
  const { metadata, category, ...product } = found;
  const card = (metadata as { card?: ShopCardMetadata } | null)?.card;
  return { ...product, card, categoryName: category?.name ?? null };
}

/** The basket as the app sees it. */
export function viewCart(state: State, person: Person): Cart {
  const { lines, coupon } = getBasket(person);
  const items = lines.map((line) => ({
    id: `item-${line.productId}`,
    ...line,
    product: viewProduct(state, line.productId),
  }));
  // Summed in whole kopecks, as adding fractions of roubles would gather rounding errors.
  const total = items.reduce(
    (sum, { product, quantity }) => sum + toKopecks(product?.price ?? 0) * quantity,
    0,
  );
  // The total is before the discount, which is capped by it: 200 off a basket of 150 becomes 150.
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
