/*
 * Expected request lines of the cart operations. Bodies given as `data` don't show in them, so
 * adding and updating an item differ here only by path, and `{productId}` stays unfilled.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'cartGetCart', sends: 'GET /cart' },
  { name: 'cartClearCart', sends: 'DELETE /cart' },
  { name: 'cartAddToCart', sends: 'POST /cart/add', data: { productId: 'product', quantity: 1 } },
  { name: 'cartApplyCoupon', sends: 'POST /cart/apply-coupon', data: { code: 'SPRING' } },
  { name: 'cartCheckout', sends: 'POST /cart/checkout', data: { useBonus: false } },
  { name: 'cartRemoveCoupon', sends: 'DELETE /cart/coupon' },
  {
    name: 'cartUpdateCartItem',
    sends: 'POST /cart/update',
    data: { productId: 'product', quantity: 2 },
  },
  { name: 'cartRemoveFromCart', sends: 'DELETE /cart/{productId}' },
];
