/*
 * Reads and changes the shopping cart and turns it into an order. Of the mutations only checkout
 * has a typed answer; the others, such as adding an item or applying a coupon, give back no typed
 * cart, so the new items and sum have to be read again through cartGetCart.
 */
import type {
  ShopCardMetadata,
  ShopOrder,
  ShopProductDetails,
} from '@/shared/api/generated/endpoints/shop/shop';
import { record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/**
 * A shop product widened with what the cart needs. `categoryName` must be present, though it may
 * be null, while `card` and `bonusPrice` may also be absent.
 */
export type CartProduct = ShopProductDetails & {
  card?: ShopCardMetadata | null;
  categoryName: string | null;
  /** The part of one unit's price that bonus points may pay. */
  bonusPrice?: number | null;
};

export type CartItem = {
  id: string;
  productId: string;
  quantity: number;
  /** Null: the shop no longer has it. */
  product: CartProduct | null;
};

export type Cart = {
  /**
   * May hold items whose product is null, so check before reading a name or price.
   */
  items: CartItem[];
  /** `totalAmount` is the sum before the discount and bonus points. */
  summary: { itemCount: number; totalAmount: number; currency: string };
  /**
   * Null without a coupon. The discount is not yet taken off `summary.totalAmount`: a total of
   * 1000 with a discountAmount of 100 leaves 900 before bonus points.
   */
  appliedCoupon: { code: string; discountAmount: number } | null;
};

/**
 * `'items[]'` names the array without a field in its entries.
 */
export const {
  getUrl: getCartGetCartUrl,
  request: cartGetCart,
  getQueryKey: getCartGetCartQueryKey,
  getQueryOptions: getCartGetCartQueryOptions,
  useOperation: useCartGetCart,
} = defineQuery('/cart', {
  // Without its sum the cart would be paid for unseen.
  answer: record<Cart>('items[]', 'summary.totalAmount'),
});

export const {
  getUrl: getCartClearCartUrl,
  request: cartClearCart,
  getMutationKey: getCartClearCartMutationKey,
  getMutationOptions: getCartClearCartMutationOptions,
  useOperation: useCartClearCart,
} = defineMutation('cartClearCart', 'DELETE', '/cart');

export const {
  getUrl: getCartAddToCartUrl,
  request: cartAddToCart,
  getMutationKey: getCartAddToCartMutationKey,
  getMutationOptions: getCartAddToCartMutationOptions,
  useOperation: useCartAddToCart,
} = defineMutation('cartAddToCart', 'POST', '/cart/add', {
  body: type<{ productId: string; quantity: number }>(),
});

export const {
  getUrl: getCartApplyCouponUrl,
  request: cartApplyCoupon,
  getMutationKey: getCartApplyCouponMutationKey,
  getMutationOptions: getCartApplyCouponMutationOptions,
  useOperation: useCartApplyCoupon,
} = defineMutation('cartApplyCoupon', 'POST', '/cart/apply-coupon', {
  body: type<{ code: string }>(),
});

/**
 * Sends only whether to use bonus points. Items, coupon and the number of points are not in the
 * body, so the server works from the cart it holds.
 */
export const {
  getUrl: getCartCheckoutUrl,
  request: cartCheckout,
  getMutationKey: getCartCheckoutMutationKey,
  getMutationOptions: getCartCheckoutMutationOptions,
  useOperation: useCartCheckout,
} = defineMutation('cartCheckout', 'POST', '/cart/checkout', {
  body: type<{ useBonus: boolean }>(),
  answer: record<ShopOrder>('orderNumber'),
});

export const {
  getUrl: getCartRemoveCouponUrl,
  request: cartRemoveCoupon,
  getMutationKey: getCartRemoveCouponMutationKey,
  getMutationOptions: getCartRemoveCouponMutationOptions,
  useOperation: useCartRemoveCoupon,
} = defineMutation('cartRemoveCoupon', 'DELETE', '/cart/coupon');

/**
 * The item is named by `productId`, not by the `id` of the CartItem.
 */
export const {
  getUrl: getCartUpdateCartItemUrl,
  request: cartUpdateCartItem,
  getMutationKey: getCartUpdateCartItemMutationKey,
  getMutationOptions: getCartUpdateCartItemMutationOptions,
  useOperation: useCartUpdateCartItem,
} = defineMutation('cartUpdateCartItem', 'POST', '/cart/update', {
  body: type<{ productId: string; quantity: number }>(),
});

/**
 * The path takes the product's id here too, not the CartItem's.
 */
export const {
  getUrl: getCartRemoveFromCartUrl,
  request: cartRemoveFromCart,
  getMutationKey: getCartRemoveFromCartMutationKey,
  getMutationOptions: getCartRemoveFromCartMutationOptions,
  useOperation: useCartRemoveFromCart,
} = defineMutation('cartRemoveFromCart', 'DELETE', '/cart/{productId}');
