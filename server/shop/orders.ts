/*
 * Keeps each person's orders and lists them by page. The slice starts empty for everyone but the
 * seeded artist, and checkout puts new orders into the same array.
 */
import { paginate } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import { createPersonalSlice } from '@/server/core/slices';
import { seedOrders, type StoredOrder } from '@/server/shop/seed-orders';
import type * as Shop from '@/shared/api/generated/endpoints/shop/shop';

export const getOrders = createPersonalSlice<{ orders: StoredOrder[] }>(() => ({ orders: [] }), {
  artist: () => ({ orders: seedOrders() }),
});

export const orders: EndpointsOf<typeof Shop> = {
  shopGetMyOrders: get('/shop/my-orders', ({ me, query }) => {
    // Anything but 'updatedAt' sorts by creation, and anything but 'ASC' puts the latest first.
    const field = query.sort === 'updatedAt' ? 'updatedAt' : 'createdAt';
    const direction = query.order === 'ASC' ? 1 : -1;
    // The filter makes a new array, so sorting in place leaves the stored one alone. A search
    // matches part of the number: '48' finds 10481.
    const found = getOrders(me)
      .orders.filter(
        ({ orderNumber, status }) =>
          orderNumber.includes(query.search ?? '') && (query.status ?? status) === status,
      )
      .sort((one, other) => direction * one[field].localeCompare(other[field]));
    return paginate('items', found, query);
  }),
};
