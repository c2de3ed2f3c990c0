/*
 * Builds stored orders, both the seeded past of an artist and the ones that checkout makes.
 * makeOrder numbers the lines, sums them and fills in defaults, over which the caller's own values
 * are laid. seedOrders uses it for 25 orders numbered from 10505 down to 10481.
 */
import { daysAgo } from '@/server/core/dates';
import type { OrderStatus, ShopOrder } from '@/shared/api/generated/endpoints/shop/shop';

export type StoredOrder = ShopOrder & { updatedAt: string };

const FIRST_NUMBER = 10481;

export const makeOrder = (
  number: number,
  items: { name: string | null; price: number | string; quantity?: number }[],
  given: Partial<StoredOrder> = {},
): StoredOrder => {
  const lines = items.map(({ name, price, quantity = 1 }, index) => ({
    id: `order-${number}-${index}`,
    productName: name,
    quantity,
    productPrice: price,
    totalPrice: Number(price) * quantity,
  }));
  // The sum before any discount. For the first seeded order it is 1990 + 3 × 990.50 + 1250 =
  // 6211.50, and the total given there, 5611.50, is that less 200 of discount and 400 points.
  const subtotalAmount = lines.reduce((sum, { totalPrice }) => sum + totalPrice, 0);
  // Worked out ahead of the result so that updatedAt follows a given creation time instead of the
  // present moment.
  const createdAt = given.createdAt ?? new Date().toISOString();
  return {
    id: `order-${number}`,
    orderNumber: String(number),
    status: 'completed',
    createdAt,
    updatedAt: createdAt,
    totalAmount: subtotalAmount,
    subtotalAmount,
    discountAmount: 0,
    bonusAmount: 0,
    couponCode: null,
    paymentMethod: 'balance',
    notes: null,
    supportTicketId: null,
    items: lines,
    ...given,
  };
};

const STATUSES: OrderStatus[] = [
  'pending',
  'processing',
  'in_progress',
  'completed',
  'delayed',
  'failed',
  'cancelled',
  'refunded',
];

const WORKS = ['Мастеринг трека', 'Видеообложка', 'Чистка записи', 'Афиша концерта'];

/** The latest first: one of each status and kind, then a long past. */
export const seedOrders = (): StoredOrder[] => {
  const special = [
    makeOrder(
      FIRST_NUMBER + 24,
      [
        { name: 'Обложка для релиза', price: '1990.00' },
        { name: 'Мастеринг трека', price: '990.50', quantity: 3 },
        { name: 'Видеообложка', price: 1250 },
      ],
      {
        status: 'in_progress',
        createdAt: daysAgo(1),
        totalAmount: '5611.50',
        discountAmount: '200.00',
        bonusAmount: 400,
        couponCode: 'ВЕСНА',
        notes: 'Обложка в тёплых тонах',
        supportTicketId: 'ticket-cover',
      },
    ),
    makeOrder(FIRST_NUMBER + 23, [{ name: null, price: 500 }], {
      status: 'archived' as OrderStatus,
      createdAt: daysAgo(2),
      paymentMethod: null,
    }),
  ];
  // The first eight take the statuses in turn, the rest are completed. Each was updated a day
  // after its creation, except index 5: created 89 days ago and updated half a day ago, it comes
  // first of the seeded orders by updatedAt but eighth by createdAt.
  const past = Array.from({ length: 23 }, (_, index) =>
    makeOrder(
      FIRST_NUMBER + 22 - index,
      [{ name: WORKS[index % WORKS.length]!, price: 900 + 50 * index }],
      {
        status: STATUSES[index] ?? 'completed',
        createdAt: daysAgo(4 + 17 * index),
        updatedAt: daysAgo(index === 5 ? 0.5 : 3 + 17 * index),
        paymentMethod: ['balance', 'CARD', 'yookassa', 'crypto', 'barter'][index % 5]!,
      },
    ),
  );
  return [...special, ...past];
};
