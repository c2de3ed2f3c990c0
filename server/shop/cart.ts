/*
 * Serves the basket endpoints: reading it, changing its lines and coupon, and paying for it.
 * Handlers that change something work directly on the object getBasket returns for the caller,
 * while viewCart and payForCart do the reading and the paying. A product has at most one line,
 * which adding keeps up and updating relies on.
 */
import { success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { clearBasket, COUPONS, getBasket, requireProduct, viewCart } from '@/server/shop/basket';
import { payForCart } from '@/server/shop/checkout';
import type * as Cart from '@/shared/api/generated/endpoints/cart/cart';

export const cart: EndpointsOf<typeof Cart> = {
  cartGetCart: get('/cart', ({ state, me }) => success(viewCart(state, me))),

  cartClearCart: del('/cart', ({ me }) => clearBasket(me)),

  cartAddToCart: post('/cart/add', ({ state, me, body: { productId, quantity } }) => {
    requireProduct(state, productId);
    const { lines } = getBasket(me);
    const line = lines.find((held) => held.productId === productId);
    // Adding 3 to a line of 2 makes it 5, while /cart/update would set it to 3.
    if (line) line.quantity += quantity;
    else lines.push({ productId, quantity });
  }),

  cartUpdateCartItem: post('/cart/update', ({ me, body: { productId, quantity } }) => {
    const line = getBasket(me).lines.find((held) => held.productId === productId);
    // Looked up first, so a product that isn't in the cart gives 404 even with a quantity of 0.
    if (!line) throw new Refusal(404, 'Товара нет в корзине');
    if (quantity < 1) throw new Refusal(400, 'Количество должно быть не меньше 1');
    line.quantity = quantity;
  }),

  cartApplyCoupon: post('/cart/apply-coupon', ({ me, body }) => {
    const code = body.code.toUpperCase();
    if (!COUPONS.has(code)) throw new Refusal(404, 'Промокод не найден');
    // Replaces the earlier code, if any: a basket holds one.
    getBasket(me).coupon = code;
  }),

  cartRemoveCoupon: del('/cart/coupon', ({ me }) => {
    getBasket(me).coupon = null;
  }),

  // After the coupon: its path would be taken for a product.
  cartRemoveFromCart: del('/cart/{productId}', ({ me, path }) => {
    const basket = getBasket(me);
    // A product that isn't in the basket is no error: the lines stay as they were.
    basket.lines = basket.lines.filter(({ productId }) => productId !== path.productId);
  }),

  cartCheckout: post('/cart/checkout', ({ state, me, body }) =>
    success(payForCart(state, me, body.useBonus)),
  ),
};
