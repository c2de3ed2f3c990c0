/*
 * Checks how payment-queries reads server answers and how it turns order filters into a query. The
 * expected URLs fix the order of the parameters too, so moving members inside `toOrdersParams`
 * fails here.
 */
import {
  selectBalance,
  selectTariff,
  toOrdersParams,
} from '@/modules/payments/lib/payment-queries';
import { getShopGetMyOrdersUrl } from '@/shared/api/generated/endpoints/shop/shop';

it('amounts are read from whatever the server sends', () => {
  // '40 Б' counts by its leading number, and null, read as the text "null", becomes 0.
  const balance = { available: '1500.00', revenue: 12.5, bonus: '40 Б', pending: null as never };
  expect(selectBalance({ success: true, data: { balance } })).toEqual({
    available: 1500,
    revenue: 12.5,
    bonus: 40,
    pending: 0,
  });
});

it('an envelope around nothing is no tariff', () => {
  expect(selectTariff({ success: true, data: null } as never)).toBeNull();
});

it.each([
  [{ search: '   ', status: null, sort: 'newest' }, 'limit=20&sort=createdAt&order=DESC'],
  [
    { search: ' 105 ', status: 'failed', sort: 'relevance' },
    'limit=20&search=105&status=failed&sort=updatedAt&order=DESC',
  ],
] as const)('orders by %j are asked for in the server’s order', (filters, query) => {
  expect(getShopGetMyOrdersUrl(toOrdersParams(filters))).toBe(`/shop/my-orders?${query}`);
});
