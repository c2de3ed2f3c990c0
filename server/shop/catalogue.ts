/*
 * Answers the public product search and the category list. Products live in a slice of the state
 * filled by seedProducts, so a change to that array, such as withdrawing a product, shows in the
 * next search.
 */
import { paginate } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import { includesText } from '@/server/core/includes-text';
import { createSlice } from '@/server/core/slices';
import { CATEGORIES, seedProducts } from '@/server/shop/seed-products';
import type * as Shop from '@/shared/api/generated/endpoints/shop/shop';

export const getProducts = createSlice(seedProducts);

export const catalogue: EndpointsOf<typeof Shop> = {
  shopGetPublicCategories: get('/shop/categories', () => CATEGORIES),

  shopGetPublicProducts: get('/shop/products', ({ state, query }) => {
    // Without categoryId in the query the product's own category is compared with itself, so it
    // passes.
    const found = getProducts(state).filter(
      ({ name, categoryId }) =>
        includesText(query.search, name) && (query.categoryId ?? categoryId) === categoryId,
    );
    return paginate('items', found, query);
  }),
};
