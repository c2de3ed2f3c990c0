/*
 * Makes the products a shop starts with: six written by hand, then 24 generated from names and
 * sizes. All pass through product, which supplies the defaults and finds the category by its id.
 * The lists are functions, so each call gives new product objects with offer dates counted from
 * that moment, while the category objects are shared.
 */
import { daysFromNow } from '@/server/core/dates';
import type { ShopCategory, ShopProduct } from '@/shared/api/generated/endpoints/shop/shop';

export type StoredProduct = ShopProduct & {
  /**
   * The catalogue filters by this id, and product finds the category object by it.
   */
  categoryId: string;
  /** The part of the price that bonus points may pay. */
  bonusPrice: number | null;
};

/**
 * The ids are repeated as the keys of FURTHER and in the featured products. One changed only here
 * would leave their category null.
 */
export const CATEGORIES: ShopCategory[] = [
  { id: 'promotion', name: 'Продвижение' },
  { id: 'sound', name: 'Сведение и мастеринг' },
  { id: 'covers', name: 'Обложки и визуал' },
];

/**
 * These four have no default in product, so the compiler asks for them; the rest may be left out.
 */
type GivenProduct = Pick<StoredProduct, 'id' | 'categoryId' | 'name' | 'price'> &
  Partial<StoredProduct>;

/**
 * Given values go last and win over the defaults.
 */
const product = (given: GivenProduct): StoredProduct => ({
  description: null,
  shortDescription: null,
  originalPrice: null,
  currency: 'RUB',
  isRecurring: false,
  recurringPeriod: null,
  features: [],
  metadata: null,
  category: CATEGORIES.find(({ id }) => id === given.categoryId) ?? null,
  bonusPrice: null,
  ...given,
});

/**
 * Days are counted from now and may be negative: offer(-4, 2.9) is running, offer(-30, -2) is over
 * and offer(3, 9) hasn't begun.
 */
const offer = (from: number, to: number, title?: string) => ({
  title,
  startsAt: daysFromNow(from),
  endsAt: daysFromNow(to),
});

/** One of each kind; in the order of the shop. */
const seedFeatured = (): StoredProduct[] => [
  product({
    id: 'playlist-pitching',
    categoryId: 'promotion',
    name: 'Питчинг в плейлисты',
    description:
      '<p>Расскажем о релизе редакторам площадок.</p><BR />Отправим за две недели до выхода:<br/>так у трека больше времени.',
    price: 750,
    originalPrice: 1000,
    bonusPrice: 300,
    features: [
      'Письмо редакторам шести площадок',
      'Разбор релиза менеджером',
      'Отчёт через две недели',
      'Советы к следующему релизу',
      'Место в плейлисте не обещаем',
    ],
    metadata: {
      card: {
        badges: ['promotion'],
        featureIcons: ['newspaper', 'user-voice', 'chart-bar-axis-x', 'trainer', 'cross-circle'],
        offer: offer(-4, 2.9, 'Скидка к зимним релизам'),
      },
    },
  }),
  product({
    id: 'artist-plus',
    categoryId: 'promotion',
    name: 'Подписка «Артист Плюс»',
    shortDescription: 'Больше релизов, быстрее проверка и вся аналитика.',
    price: '1490.00',
    isRecurring: true,
    recurringPeriod: 'monthly',
    features: ['Релизы без ограничений', 'Проверка за два дня', 'Полная аналитика'],
    metadata: { card: { featureIcons: ['music-plus', 'stopwatch', 'chart-candlestick'] } },
  }),
  product({
    id: 'label-year',
    categoryId: 'promotion',
    name: 'Подписка «Лейбл»',
    price: '14900.00',
    originalPrice: '17880.00',
    isRecurring: true,
    recurringPeriod: 'yearly',
    features: ['До 50 артистов', 'Личный менеджер'],
    metadata: { card: { badges: ['subscription', 'promotion'], offer: offer(-30, -2) } },
  }),
  product({
    id: 'mastering',
    categoryId: 'sound',
    name: 'Мастеринг трека',
    description: 'Громко, чисто и одинаково хорошо в наушниках и в машине.',
    price: '990.50',
    bonusPrice: 250,
    features: ['Две правки', '', 'WAV и MP3'],
    metadata: {
      card: { featureIcons: ['equalizer', 'headset', 'music-note'], offer: offer(3, 9) },
    },
  }),
  product({
    id: 'broken-card',
    categoryId: 'sound',
    name: 'Сведение вокала',
    price: 3200,
    features: ['До 24 дорожек'],
    metadata: { card: { badges: ['audio', 5], offer: { title: null } } },
  }),
  product({
    id: 'cover',
    categoryId: 'covers',
    name: 'Обложка для релиза',
    description: 'Нарисуем обложку по вашему описанию.',
    price: 1990,
    features: ['Три эскиза', 'Файл 3000 × 3000'],
    metadata: { card: { featureIcons: ['paintbrush', 'image-sparkle'] } },
  }),
];

/**
 * The position of a name sets both the id and the price of its products, so a new name put in the
 * middle shifts those after it.
 */
const FURTHER: Record<string, string[]> = {
  promotion: ['Реклама в историях', 'Посев в каналах', 'Интервью', 'Разбор профиля'],
  sound: ['Чистка записи', 'Тюнинг вокала', 'Бит под ключ', 'Минусовка'],
  covers: ['Видеообложка', 'Лирик-видео', 'Плакат «Зима»', 'Логотип артиста'],
};

/**
 * Sizes are the outer loop, so all twelve S products come before the M ones. 'Бит под ключ, M'
 * gets the id sound-2-m and costs 900 + 350 × 2 + 1200 = 2800.
 */
const seedFurther = (): StoredProduct[] =>
  ['S', 'M'].flatMap((size, step) =>
    Object.entries(FURTHER).flatMap(([categoryId, names]) =>
      names.map((name, index) =>
        product({
          id: `${categoryId}-${index}-${size.toLowerCase()}`,
          categoryId,
          name: `${name}, ${size}`,
          price: 900 + 350 * index + 1200 * step,
          shortDescription: 'Обсудим задачу в чате поддержки и начнём в течение дня.',
        }),
      ),
    ),
  );

/**
 * The catalogue filters this list without sorting it, so the order here is the one it passes on,
 * featured products first.
 */
export const seedProducts = (): StoredProduct[] => [...seedFeatured(), ...seedFurther()];
