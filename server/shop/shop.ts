import type { Family } from '@/server/core/family';
import type { State } from '@/server/core/state';
import { cart } from '@/server/shop/cart';
import { catalogue, getProducts } from '@/server/shop/catalogue';
import { orders } from '@/server/shop/orders';

export const shop = {
  endpoints: { ...catalogue, ...cart, ...orders },
  control: {
    /** The shop sells it no longer; whoever has it in the cart keeps its place there. */
    withdrawProduct: (state: State, productId: string): void => {
      const products = getProducts(state);
      products.splice(
        products.findIndex(({ id }) => id === productId),
        1,
      );
    },
  },
} satisfies Family;
