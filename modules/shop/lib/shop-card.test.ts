/*
 * Runs server data through the builders of shop cards and compares the parts that each case is
 * about. `build` completes a minimal product at a fixed moment, and `fromMetadata` adds card
 * metadata to it. Offers go straight to `resolveOffer`, since their cases differ in the moment
 * alone.
 */
import {
  cartItemToShopCard,
  formatShopMoney,
  productToShopCard,
  resolveOffer,
} from '@/modules/shop/lib/shop-card';
import type { ShopProduct } from '@/shared/api/generated/endpoints/shop/shop';

const NOW = Date.parse('2026-03-10T10:00:00Z');
const DAY_MS = 24 * 60 * 60 * 1000;

const build = (given: Partial<ShopProduct>) =>
  productToShopCard(
    { id: 'product', name: 'Сведение', price: 100, isRecurring: false, ...given },
    NOW,
  );

/**
 * `metadata` stands last, so one inside `given` would be replaced.
 */
const fromMetadata = (card: object, given: Partial<ShopProduct> = {}) =>
  build({ ...given, metadata: { card } });

// Named badges keep even a recurring product from getting 'subscription'; 'gift' is unknown, so
// alone it leaves the choice to the category. The 5 spoils the whole card, the valid 'audio'
// included. 'Сведение и тексты' fits two rules, and the earlier one wins.
it.each([
  [{ badges: ['audio', 'audio', 'gift', 'promotion'] }, 'Обложки', true, ['audio', 'promotion']],
  [{ badges: ['gift'] }, 'Обложки', true, ['visualization', 'subscription']],
  [{ badges: ['audio', 5] }, 'Тексты песен', false, ['ghostwriting']],
  [{ badges: null }, 'Сведение и тексты', false, ['audio']],
  [{}, 'Прочее', false, []],
])('badges of %j in "%s"', (card, name, isRecurring, badges) => {
  expect(fromMetadata(card, { category: { name }, isRecurring }).badges).toEqual(badges);
});

// 'headset' goes with the empty line at index 1. Were empty lines dropped first, 'C' would get it.
it('features keep their own icons when an empty one stands between them', () => {
  const features = ['A', '', ' C ', 'D'];
  const card = { featureIcons: ['users', 'headset', 'unknown', 'cross-circle'] };
  const shown = [
    { text: 'A', icon: 'users' },
    { text: 'C', icon: 'music-note' },
    { text: 'D', icon: 'cross-circle' },
  ];
  expect(fromMetadata(card, { features }).features).toEqual(shown);
});

// The start belongs to the offer and the end doesn't. One millisecond into the third day less than
// a day is left, which counts as the last one.
it.each([
  ['at its start', 0, { progress: 1, note: 'осталось 3 дня' }],
  ['after a day', DAY_MS, { progress: 2 / 3, note: 'осталось 2 дня' }],
  ['in its last hours', 2 * DAY_MS + 1, { note: 'остался последний день' }],
  ['at its end', 3 * DAY_MS, null],
  ['before its start', -1, null],
])('an offer of three days %s', (_, passed, shown) => {
  const offer = {
    title: '  ',
    startsAt: new Date(NOW).toISOString(),
    endsAt: new Date(NOW + 3 * DAY_MS).toISOString(),
  };
  const resolved = resolveOffer(offer, NOW + passed);
  if (!shown) expect(resolved).toBeNull();
  else expect(resolved).toMatchObject({ title: 'Предложение для новых артистов', ...shown });
});

// An original price of '0' means no discount, and a price that is no number becomes 0. An unknown
// period gives null, not the text of a single payment.
it.each([
  [
    { price: '1490.00', originalPrice: '0' },
    { amount: 1490, original: null, period: 'единоразово' },
  ],
  [
    { price: 'скоро', originalPrice: 2000, currency: '' },
    { amount: 0, original: 2000, currency: 'RUB' },
  ],
  [{ isRecurring: true, recurringPeriod: 'yearly' }, { period: 'в год' }],
  [{ isRecurring: true, recurringPeriod: 'weekly' }, { period: null }],
])('the price of %j', (given, price) => {
  expect(build(given).price).toMatchObject(price);
});

// The long description is chosen before its tags are removed, so one that turns out blank gives
// null and not the short text.
it.each([
  ['<p>Раз<BR />два</p>', 'Кратко', 'Раз\nдва'],
  ['<p>&nbsp;</p>', 'Кратко', null],
  ['', 'Кратко', 'Кратко'],
])('the description of %j', (description, shortDescription, text) => {
  expect(build({ description, shortDescription }).description).toBe(text);
});

// `badges` is no array and `offer` has no dates, so the card is read as empty. The name 'Бит'
// brings no badge: only a category does, and there is none.
it('a broken card costs the cart no more than the dressing', () => {
  const product = {
    name: 'Бит',
    price: 900,
    isRecurring: false,
    features: null,
    categoryName: null,
  };
  const card = { badges: 'audio', offer: { title: null } } as object;
  const item = { id: 'item', productId: 'beat', quantity: 1, product: { ...product, card } };
  expect(cartItemToShopCard(item, NOW)).toMatchObject({ title: 'Бит', badges: [], features: [] });
});

// The no-break space comes from the number format, the ordinary one from the template.
it('one ordinary space stands in a sum', () => {
  expect(formatShopMoney(1500)).toBe('1\u00A0500 RUB');
  expect(formatShopMoney(990.5, 'USD')).toBe('990,5 USD');
});
