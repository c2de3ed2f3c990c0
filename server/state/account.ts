import { randomUUID } from 'node:crypto';

import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import type { VerificationApplication } from '@/modules/verification/lib/verification-api';
import type { OpenedApplication } from '@/server/verification/open-application';
import type {
  BalanceAmounts,
  BalanceTransaction,
} from '@/shared/api/generated/endpoints/balance/balance';
import type { BonusTask } from '@/shared/api/generated/endpoints/bonus-tasks/bonus-tasks';
import type { DirectConversation } from '@/shared/api/generated/endpoints/direct/direct';
import type { AppNotification } from '@/shared/api/generated/endpoints/notifications/notifications';
import type {
  PlaylistPlacement,
  PromoPitching,
} from '@/shared/api/generated/endpoints/promo/promo';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import type {
  ReleaseRequest,
  TrustedPublisher,
} from '@/shared/api/generated/endpoints/release-profiles/release-profiles';
import type { UserSettings } from '@/shared/api/generated/endpoints/settings/settings';
import type { SupportChat } from '@/shared/api/generated/endpoints/support/support';
import type { UserTariff } from '@/shared/api/generated/endpoints/tariffs/tariffs';
import type { TelegramStatus } from '@/shared/api/generated/endpoints/telegram/telegram';
import type { UserProfile } from '@/shared/api/generated/endpoints/user/user';

/** What came of a person's releases outside of the app. */
export type Promo = {
  /** By the ids of the releases that were sent. */
  pitchings: Map<string, PromoPitching>;
  placements: PlaylistPlacement[];
  playlistsUpdatedAt: string | null;
};

/** All that the service keeps of one person. */
export type Account = {
  password: string;
  isEmailConfirmed: boolean;
  /** Whether a refused sign-in names the address that is to be confirmed. */
  isEmailNamed: boolean;
  isBanned: boolean;
  profile: UserProfile & { email: string };
  settings: UserSettings;
  telegram: TelegramStatus;
  /** Device tokens to push to. */
  devices: string[];
  tariff: UserTariff | null;
  balance: BalanceAmounts;
  /** The latest first, like every list here. */
  transactions: BalanceTransaction[];
  bonusTasks: BonusTask[];
  notifications: AppNotification[];
  releases: Release[];
  /** What is still to be paid for the releases that the tariff doesn't cover, by their ids. */
  distributionFees: Map<string, number>;
  smartLinks: SmartLink[];
  releaseRequests: ReleaseRequest[];
  trustedPublishers: TrustedPublisher[];
  supportChats: SupportChat[];
  conversations: DirectConversation[];
  promo: Promo;
  verification: VerificationApplication | null;
  /** The latest application as its readers see it. */
  openedVerification: OpenedApplication | null;
};

/** An address is the same in capitals, and with blanks around it. */
export const isSameEmail = (one: string, other: string): boolean =>
  one.trim().toLowerCase() === other.trim().toLowerCase();

type GivenAccount = Partial<Omit<Account, 'profile'>> & {
  password: string;
  profile: Partial<UserProfile> & { email: string; pseudonym: string };
};

/** An account as sign-up leaves it, with what is given on top. */
export const createAccount = ({ profile, ...given }: GivenAccount): Account => ({
  isEmailConfirmed: true,
  isEmailNamed: true,
  isBanned: false,
  settings: {},
  telegram: { isLinked: false },
  devices: [],
  tariff: null,
  balance: { available: 0, revenue: 0, bonus: 0, pending: 0 },
  transactions: [],
  bonusTasks: [],
  notifications: [],
  releases: [],
  distributionFees: new Map(),
  smartLinks: [],
  releaseRequests: [],
  trustedPublishers: [],
  supportChats: [],
  conversations: [],
  promo: { pitchings: new Map(), placements: [], playlistsUpdatedAt: null },
  verification: null,
  openedVerification: null,
  ...given,
  profile: {
    id: randomUUID(),
    avatar: null,
    banner: null,
    badge: null,
    isPublicProfile: false,
    publicSlug: null,
    publicProfileViewCount: 0,
    blockedFeatures: [],
    accountType: 'Artist',
    displayName: null,
    bio: null,
    socialLinks: [],
    featuredTracks: [],
    hiddenTabs: [],
    allowDirectMessages: true,
    showAccountType: true,
    ...profile,
  },
});
