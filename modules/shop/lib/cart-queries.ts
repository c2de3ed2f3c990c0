/*
 * Reads the cart from one React Query cache entry and defines the commands that change it.
 * Components get the bare cart through useCart, while the commands load it again through loadCart
 * to see what the server really holds. The commands share one subject and are exclusive, and their
 * mutation keys let any screen see whether a change or a checkout is under way.
 */
import { type QueryClient, useIsMutating, useQueryClient } from '@tanstack/react-query';

import type { ApiEnvelope } from '@/shared/api/envelope';
import {
  type Cart,
  cartAddToCart,
  cartApplyCoupon,
  cartClearCart,
  cartRemoveCoupon,
  cartRemoveFromCart,
  cartUpdateCartItem,
  getCartGetCartQueryKey,
  getCartGetCartQueryOptions,
  useCartGetCart,
} from '@/shared/api/generated/endpoints/cart/cart';
import { loadAnew } from '@/shared/api/load-anew';
import { waitBriefly } from '@/shared/lib/command';
import { untilGone } from '@/shared/lib/deletion';
import { useCommand } from '@/shared/lib/use-command';

const CART_KEY = getCartGetCartQueryKey();

/** Under it stand all commands that change the cart. */
const CART_SUBJECT = ['cart'] as const;
/**
 * Begins with the cart subject, so a search by that subject finds checkouts too; the second
 * element tells them apart.
 */
export const CHECKOUT_MUTATION_KEY = [...CART_SUBJECT, 'checkout'] as const;

const EMPTY_CART: Cart = {
  items: [],
  summary: { itemCount: 0, totalAmount: 0, currency: 'RUB' },
  appliedCoupon: null,
};

/**
 * The cache holds the whole envelope, so whatever reads it must unwrap it, and whatever writes it
 * must wrap it again.
 */
const selectCart = ({ data }: ApiEnvelope<Cart>) => data;

export const useCart = () => useCartGetCart({ query: { select: selectCart } });

export const loadCart = async (client: QueryClient): Promise<Cart> =>
  selectCart(await loadAnew(client, getCartGetCartQueryOptions()));

/** Shows the cart as empty before the server is asked. */
export async function emptyCart(client: QueryClient): Promise<void> {
  // A request still in flight could otherwise land afterwards and put the old goods back over the
  // empty cart.
  await client.cancelQueries({ queryKey: CART_KEY });
  client.setQueryData<ApiEnvelope<Cart>>(CART_KEY, { success: true, data: EMPTY_CART });
}

/** A press waits for no other: by the time of its turn the cart would not be the one that was pressed on. */
export const CHANGES_CART = { subject: CART_SUBJECT, isExclusive: true } as const;

/** Whether a checkout runs, from whichever screen. */
export const useIsCheckingOut = (): boolean =>
  useIsMutating({ mutationKey: CHECKOUT_MUTATION_KEY }) > 0;

/** Whether anything but a checkout changes the cart, from whichever screen. */
export const useIsCartChanging = (): boolean =>
  useIsMutating({
    mutationKey: CART_SUBJECT,
    // React Query matches mutation keys by prefix, so the subject alone would count checkouts as
    // well; this drops them.
    predicate: ({ options }) => options.mutationKey?.[1] !== CHECKOUT_MUTATION_KEY[1],
  }) > 0;

/**
 * A missing product reads as 0, the same number that stands for removal.
 */
const findQuantity = ({ items }: Cart, productId: string) =>
  items.find((item) => item.productId === productId)?.quantity ?? 0;

export function useAddToCart() {
  const client = useQueryClient();
  const isInCart = async (productId: string) => findQuantity(await loadCart(client), productId) > 0;

  return useCommand({
    ...CHANGES_CART,
    name: 'add',
    // A failed check counts as not in the cart, so trouble with reading doesn't block the
    // addition. If the product is found, nothing is sent and the command still succeeds.
    send: async (productId: string, run) => {
      // Another device may have added it since the cart was read.
      if (await waitBriefly(isInCart(productId).catch(() => false))) return;
      await cartAddToCart({ productId, quantity: 1 }, run);
    },
    waitsFor: [CART_KEY],
    wasCarriedOut: isInCart,
    texts: { failed: 'Ошибка при добавлении товара в корзину' },
  });
}

type QuantityChange = { productId: string; quantity: number };

export function useChangeCartQuantity() {
  const client = useQueryClient();
  return useCommand({
    ...CHANGES_CART,
    name: 'quantity',
    // An update is sent only for a positive quantity; 0 becomes a removal request.
    send: ({ productId, quantity }: QuantityChange, run) =>
      quantity > 0
        ? cartUpdateCartItem({ productId, quantity }, run)
        : untilGone(cartRemoveFromCart(productId, run)),
    waitsFor: [CART_KEY],
    // One comparison covers both requests: asked for 3, the cart must hold 3; asked for 0, a
    // missing product reads as 0 and matches.
    wasCarriedOut: async ({ productId, quantity }) =>
      findQuantity(await loadCart(client), productId) === quantity,
    texts: { failed: 'Ошибка при обновлении корзины' },
  });
}

export function useClearCart() {
  const client = useQueryClient();
  return useCommand({
    ...CHANGES_CART,
    name: 'clear',
    // The cached cart is emptied only after the server call succeeds; if that throws, the goods
    // stay on screen.
    send: async (_: void, run) => {
      await cartClearCart(run);
      await emptyCart(client);
    },
    wasCarriedOut: async () => (await loadCart(client)).items.length === 0,
    texts: { failed: 'Ошибка при очистке корзины' },
  });
}

/**
 * The code is sent as given, so trimming is left to the caller.
 */
export function useApplyCoupon(onDone: () => void) {
  const client = useQueryClient();
  return useCommand({
    ...CHANGES_CART,
    name: 'apply-coupon',
    send: (code: string, run) => cartApplyCoupon({ code }, run),
    waitsFor: [CART_KEY],
    wasCarriedOut: async () => (await loadCart(client)).appliedCoupon !== null,
    onDone,
    texts: { failed: 'Ошибка применения промокода' },
  });
}

export function useRemoveCoupon() {
  const client = useQueryClient();
  return useCommand({
    ...CHANGES_CART,
    name: 'remove-coupon',
    send: (_: void, run) => cartRemoveCoupon(run),
    waitsFor: [CART_KEY],
    // The mirror of applying: a freshly loaded cart without a coupon shows that the removal went
    // through.
    wasCarriedOut: async () => (await loadCart(client)).appliedCoupon === null,
    texts: { failed: 'Ошибка при удалении промокода' },
  });
}
