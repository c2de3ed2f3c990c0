/*
 * Turns a product of the shop or an item of the cart into one `ShopCard`. Both ways in pass their
 * metadata through `readMetadata` and meet in `toShopCard`, so a malformed card costs the named
 * badges, the icons and the offer, but not the name, the price or the lines of features. Nothing
 * here reads the clock: the caller gives `now` in milliseconds, and an offer holds for that moment
 * alone, so the card has to be built again as time passes.
 */
import { z } from 'zod';

import {
  DEFAULT_FEATURE_ICON,
  isFeatureIcon,
  type ShopFeatureIcon,
} from '@/modules/shop/lib/shop-feature-icons';
import type { CartItem } from '@/shared/api/generated/endpoints/cart/cart';
import type {
  ShopCardMetadata,
  ShopProduct,
  ShopProductDetails,
} from '@/shared/api/generated/endpoints/shop/shop';
import { pluralRu } from '@/shared/lib/plural-ru';
import { readDate } from '@/shared/lib/read-date';
import { SHOP_COLORS } from '@/shared/theme/shop-colors';

const DAY_MS = 24 * 60 * 60 * 1000;
const DEFAULT_CURRENCY = 'RUB';
/**
 * Decimals aren't filled up: 990.5 gives '990,5'. Thousands are parted by no-break spaces, so the
 * first ordinary space that `formatWholeShopMoney` finds is the one before the currency.
 */
const MONEY = new Intl.NumberFormat('ru-RU', { maximumFractionDigits: 2 });

/**
 * The keys are also the names that metadata may use: `isBadgeKind` looks them up here, and any
 * other name is dropped.
 */
export const SHOP_BADGES = {
  subscription: { label: 'Подписка', color: SHOP_COLORS.subscription },
  promotion: { label: 'Продвижение', color: SHOP_COLORS.promotion },
  audio: { label: 'Обработка звука', color: SHOP_COLORS.audio },
  beatmaking: { label: 'Битмейкинг', color: SHOP_COLORS.beatmaking },
  visualization: { label: 'Визуализация', color: SHOP_COLORS.visualization },
  ghostwriting: { label: 'Гострайтинг', color: SHOP_COLORS.ghostwriting },
  other: { label: 'Другие услуги', color: SHOP_COLORS.other },
} as const;

export type ShopBadgeKind = keyof typeof SHOP_BADGES;

/**
 * `in` would also find inherited names such as 'toString'.
 */
const isBadgeKind = (text: string): text is ShopBadgeKind => Object.hasOwn(SHOP_BADGES, text);

/** The first one that fits the name of the category decides. */
const CATEGORY_BADGE_RULES: [pattern: RegExp, badge: ShopBadgeKind][] = [
  [/продвиж/i, 'promotion'],
  [/обработ|сведени|мастеринг/i, 'audio'],
  [/бит/i, 'beatmaking'],
  [/визуал|облож/i, 'visualization'],
  [/гострайт|текст/i, 'ghostwriting'],
  [/друг/i, 'other'],
];

export type ShopFeature = { text: string; icon: ShopFeatureIcon };

export type ShopOffer = {
  title: string;
  /** The share of its time that is left, above 0. */
  progress: number;
  note: string;
};

export type ShopPrice = {
  /**
   * 0 when the price can't be read as a number.
   */
  amount: number;
  /** Before the discount. */
  original: number | null;
  currency: string;
  /**
   * Null when the product recurs at a period that `PERIODS` doesn't know.
   */
  period: string | null;
};

export type ShopCard = {
  title: string;
  description: string | null;
  badges: ShopBadgeKind[];
  features: ShopFeature[];
  offer: ShopOffer | null;
  price: ShopPrice;
};

/**
 * One wrong field fails the whole card: `badges: null` loses the icons and the offer too. Only
 * `card` and `offer` may be null.
 */
const shopCardMetadataSchema = z.object({
  card: z
    .object({
      badges: z.array(z.string()).optional(),
      featureIcons: z.array(z.string()).optional(),
      offer: z
        .object({ title: z.string().optional(), startsAt: z.string(), endsAt: z.string() })
        .nullish(),
    })
    .nullish(),
});

/** Metadata of another shape counts as none. */
const readMetadata = (metadata: unknown): ShopCardMetadata =>
  shopCardMetadataSchema.safeParse(metadata).data?.card ?? {};

/**
 * Null unless both dates are there and `now` lies between them, the end excluded. That also keeps
 * `end - start` above 0 for the division below.
 */
export function resolveOffer(offer: ShopCardMetadata['offer'], now: number): ShopOffer | null {
  const start = readDate(offer?.startsAt)?.getTime();
  const end = readDate(offer?.endsAt)?.getTime();
  if (start === undefined || end === undefined || now < start || now >= end) return null;

  // A day that has begun counts in full: 2 days and 1 hour left give 3, and 24 hours or less give
  // 1.
  const days = Math.ceil((end - now) / DAY_MS);
  return {
    title: offer?.title?.trim() || 'Предложение для новых артистов',
    progress: (end - now) / (end - start),
    note:
      days <= 1
        ? 'остался последний день'
        : `осталось ${days} ${pluralRu(days, ['день', 'дня', 'дней'])}`,
  };
}

/**
 * Line breaks are replaced before the other tags go, or the words around them would run together.
 * `&nbsp;` becomes a space before the trim, so a text of nothing else ends up empty.
 */
const toPlainText = (html: string) =>
  html
    .replace(/<br\s*\/?>/gi, '\n')
    .replace(/<[^>]*>/g, '')
    .replaceAll('&nbsp;', ' ')
    .trim();

/**
 * Known badges that the server names stand alone. Without them up to two are derived: a recurring
 * product in 'Обложки' gets 'visualization' and 'subscription'.
 */
function listBadges(named: string[] = [], category: string, isRecurring: boolean): ShopBadgeKind[] {
  // Filtered before the check of the length, so a list of unknown names alone counts as none.
  const kinds = named.filter(isBadgeKind);
  if (kinds.length > 0) return [...new Set(kinds)];
  // No rule may fit, and the empty array then leaves `badge` undefined. The patterns have no `g`
  // flag, so `test` keeps no position from one product to the next.
  const [, badge] = CATEGORY_BADGE_RULES.find(([pattern]) => pattern.test(category)) ?? [];
  return [...(badge ? [badge] : []), ...(isRecurring ? (['subscription'] as const) : [])];
}

/** An icon belongs to the line of its own index, empty lines counted. */
const listFeatures = (lines: unknown, icons: string[] = []): ShopFeature[] =>
  (Array.isArray(lines) ? lines : [])
    .map((line: unknown, index) => {
      // Undefined when there are fewer icons than lines; `isFeatureIcon` turns that down and the
      // default steps in.
      const icon = icons[index];
      return {
        text: String(line ?? '').trim(),
        icon: isFeatureIcon(icon) ? icon : DEFAULT_FEATURE_ICON,
      };
    })
    .filter(({ text }) => text);

const PERIODS = new Map([
  ['monthly', 'в месяц'],
  ['yearly', 'в год'],
]);

function readPrice(product: ShopProductDetails): ShopPrice {
  // A missing price gives NaN and null gives 0. Neither is above 0, so one comparison rules out
  // both.
  const original = Number(product.originalPrice);
  return {
    amount: Number(product.price) || 0,
    original: original > 0 ? original : null,
    currency: product.currency || DEFAULT_CURRENCY,
    period: product.isRecurring
      ? (PERIODS.get(product.recurringPeriod ?? '') ?? null)
      : 'единоразово',
  };
}

/**
 * The category comes separately because products and cart items keep it in different fields.
 */
function toShopCard(
  product: ShopProductDetails,
  { badges, featureIcons, offer }: ShopCardMetadata,
  category: string | null | undefined,
  now: number,
): ShopCard {
  return {
    title: product.name,
    description: toPlainText(product.description || product.shortDescription || '') || null,
    badges: listBadges(badges, category ?? '', product.isRecurring),
    features: listFeatures(product.features, featureIcons),
    offer: resolveOffer(offer, now),
    price: readPrice(product),
  };
}

/**
 * A product holds its card inside `metadata`, a cart item holds it bare. The latter is therefore
 * wrapped below, so that one schema reads both.
 */
export const productToShopCard = (product: ShopProduct, now: number): ShopCard =>
  toShopCard(product, readMetadata(product.metadata), product.category?.name, now);

/** Null: the shop no longer has the product. */
export const cartItemToShopCard = ({ product }: CartItem, now: number): ShopCard | null =>
  product && toShopCard(product, readMetadata({ card: product.card }), product.categoryName, now);

/** Its one ordinary space stands before the currency. */
export const formatShopMoney = (amount: number | null | undefined, currency = DEFAULT_CURRENCY) =>
  `${MONEY.format(amount || 0)} ${currency}`;

/** The same for places where a line may end: the currency stays with its sum. */
export const formatWholeShopMoney = (amount: number, currency?: string) =>
  formatShopMoney(amount, currency).replace(' ', '\u00A0');
