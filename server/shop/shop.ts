import type { Family } from '@/server/core/family';
import { cart } from '@/server/shop/cart';
import { catalogue } from '@/server/shop/catalogue';
import { orders } from '@/server/shop/orders';

export const shop = { endpoints: { ...catalogue, ...cart, ...orders } } satisfies Family;
