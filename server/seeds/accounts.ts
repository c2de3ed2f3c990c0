/*
 * Builds the seeded accounts, from a newcomer with hardly more than a name to an artist with all
 * sections filled. Each create function hands createAccount only what sets its account apart and
 * leaves the rest to the defaults there. SEEDS pairs these functions with notes; seedAccounts runs
 * them for the accounts themselves, and describeAccounts runs them again for a printed list of who
 * can sign in.
 */
import { seedBonusTasks } from '@/server/seeds/bonus-tasks';
import { seedConversations, seedSupportChats } from '@/server/seeds/chats';
import { daysAgo } from '@/server/seeds/dates';
import { seedLabelReleases } from '@/server/seeds/label-releases';
import { seedNotifications, seedReleaseNews } from '@/server/seeds/notifications';
import { seedPromo } from '@/server/seeds/promo';
import { seedReleaseRequests, seedTrustedPublishers } from '@/server/seeds/release-requests';
import { seedDistributionFees, seedReleases } from '@/server/seeds/releases';
import { seedSmartLinks } from '@/server/seeds/smart-links';
import { PROFESSIONAL_TARIFF, STARTER_TARIFF } from '@/server/seeds/tariffs';
import { seedTransactions } from '@/server/seeds/transactions';
import { type Account, createAccount } from '@/server/state/account';

/** All seeded accounts share it. */
export const SEED_PASSWORD = 'Password1';

/** A public page and something in every section. */
const createArtist = () => {
  // One array goes to the account, its smart links and its promo. Promo keys its pitchings by
  // release id, so it has to be built from the very releases that the account lists.
  const releases = seedReleases();
  // The id, pseudonym, slug and avatar are repeated by hand in the seeded chats, where the artist
  // is a participant of both conversations. Change them in both places.
  return createAccount({
    password: SEED_PASSWORD,
    profile: {
      id: 'artist',
      email: 'artist@example.com',
      pseudonym: 'Лея Норд',
      displayName: 'Лея Норд',
      avatar: 'avatars/leya-nord.jpg',
      banner: 'banners/leya-nord.jpg',
      badge: 'verified_artist',
      isPublicProfile: true,
      publicSlug: 'leya-nord',
      publicProfileViewCount: 1284,
      bio: 'Пишу песни на кухне и записываю их по ночам. Второй альбом выходит этой зимой.',
      socialLinks: [
        { title: 'Telegram', url: 'https://t.me/leya_nord' },
        { title: 'Сайт', url: 'https://leya-nord.example.com' },
      ],
      featuredTracks: ['track-night-train', 'track-paper-boats'],
    },
    settings: { notifications: { marketingEmails: true } },
    telegram: {
      isLinked: true,
      telegramUsername: 'leya_nord',
      linkedAt: daysAgo(90),
      botStarted: true,
    },
    tariff: PROFESSIONAL_TARIFF,
    balance: { available: '48250.75', revenue: '126940.10', bonus: 340, pending: '3200.00' },
    transactions: seedTransactions(),
    bonusTasks: seedBonusTasks(),
    notifications: seedNotifications(),
    releases,
    distributionFees: seedDistributionFees(),
    smartLinks: seedSmartLinks(releases),
    releaseRequests: seedReleaseRequests(),
    trustedPublishers: seedTrustedPublishers(),
    supportChats: seedSupportChats(),
    conversations: seedConversations(),
    promo: seedPromo(releases),
    verification: { status: 'approved', created_at: daysAgo(120) },
  });
};

/**
 * The balance is given in numbers here and partly in strings for the artist, so code that reads
 * balances meets both forms. The note in SEEDS repeats the 150 notifications and must change with
 * them.
 */
const createLabel = () =>
  createAccount({
    password: SEED_PASSWORD,
    profile: {
      id: 'label',
      email: 'label@example.com',
      pseudonym: 'Полюс',
      avatar: 'avatars/polus.jpg',
      accountType: 'Label',
    },
    tariff: PROFESSIONAL_TARIFF,
    balance: { available: 12345.5, revenue: 98760, bonus: 0, pending: 0 },
    notifications: seedReleaseNews(150),
    releases: seedLabelReleases(),
  });

/**
 * The block is a list of feature names on the profile, whereas a ban is a flag on the whole
 * account. Name and avatar are those of Tim in the chats, but the ids differ ('blocked' and
 * 'tim'), so code that goes by id sees two people.
 */
const createBlockedMember = () =>
  createAccount({
    password: SEED_PASSWORD,
    profile: {
      id: 'blocked',
      email: 'blocked@example.com',
      pseudonym: 'Тим Гроза',
      avatar: 'avatars/tim-groza.jpg',
      blockedFeatures: ['community'],
    },
    tariff: STARTER_TARIFF,
  });

const createNewcomer = () =>
  createAccount({
    password: SEED_PASSWORD,
    profile: { id: 'newcomer', email: 'newcomer@example.com', pseudonym: 'Соня Рассвет' },
  });

const createUnconfirmed = () =>
  createAccount({
    password: SEED_PASSWORD,
    isEmailConfirmed: false,
    profile: { id: 'unconfirmed', email: 'unconfirmed@example.com', pseudonym: 'Новый Голос' },
  });

/**
 * Apart from its names, it differs from the unconfirmed account in isEmailNamed alone, which lets
 * the two refusals be compared.
 */
const createNameless = () =>
  createAccount({
    password: SEED_PASSWORD,
    isEmailConfirmed: false,
    isEmailNamed: false,
    profile: { id: 'nameless', email: 'nameless@example.com', pseudonym: 'Тихий Голос' },
  });

const createBanned = () =>
  createAccount({
    password: SEED_PASSWORD,
    isBanned: true,
    profile: { id: 'banned', email: 'banned@example.com', pseudonym: 'Накрутка' },
  });

/**
 * The order here is that of the accounts and of the printed list. Nothing ties a note to what its
 * function builds, so edit the two together.
 */
const SEEDS = [
  { create: createArtist, note: 'an artist with a public page and something in every section' },
  { create: createLabel, note: 'a label with 1,000 releases and 150 unread notifications' },
  { create: createBlockedMember, note: 'kept out of the community' },
  { create: createNewcomer, note: 'no tariff yet, and no Telegram' },
  { create: createUnconfirmed, note: 'e-mail not confirmed' },
  { create: createNameless, note: 'the same, but the refusal does not name the address' },
  { create: createBanned, note: 'banned' },
];

export const seedAccounts = (): Account[] => SEEDS.map(({ create }) => create());

/** Who can sign in, for whoever starts the service. */
export const describeAccounts = (): string =>
  SEEDS.map(({ create, note }) => `  ${create().profile.email.padEnd(26)}${note}`).join('\n') +
  `\n  The password of all: ${SEED_PASSWORD}`;
