/*
 * Turns the stored profile and the verification status into short lines for two settings rows.
 * Neither function keeps state; in the objects they return, null or an absent key means that there
 * is nothing to show.
 */
import { getProfileAddress } from '@/modules/settings/lib/public-profile-form';
import type { VerificationStatus } from '@/modules/verification/lib/verification-api';
import type { UserProfile } from '@/shared/api/generated/endpoints/user/user';
import { pluralizeRu } from '@/shared/lib/plural-ru';

export const PAGE_IS_PRIVATE = 'Страницу видите только вы';

type OwnPage = Pick<UserProfile, 'isPublicProfile' | 'publicSlug' | 'publicProfileViewCount'>;

/** What the row of the own page says. The views are null where there is nothing to count. */
export function describeOwnPage({ isPublicProfile, publicSlug, publicProfileViewCount }: OwnPage) {
  // Being public isn't enough: without a slug there is no address to show, so 7 views and a null
  // slug still give the private text.
  if (!isPublicProfile || !publicSlug) return { meta: PAGE_IS_PRIVATE, views: null };
  return {
    meta: getProfileAddress(publicSlug),
    views:
      publicProfileViewCount > 0
        ? pluralizeRu(publicProfileViewCount, ['просмотр', 'просмотра', 'просмотров'])
        : null,
  };
}

type VerificationLine = { meta?: string; isMetaWarning?: boolean };

const VERIFICATION_REQUIRED = { meta: 'Требуется верификация', isMetaWarning: true };

/**
 * The satisfies clause demands a line for each known status, while the Partial type admits that a
 * lookup may miss.
 */
const VERIFICATION_LINES: Partial<Record<string, VerificationLine>> = {
  approved: { meta: 'Аккаунт верифицирован' },
  pending: { meta: 'Заявка на проверке' },
  rejected: VERIFICATION_REQUIRED,
} satisfies Record<VerificationStatus, VerificationLine>;

/** Null: no application was ever filed. */
export const describeVerification = (status: VerificationStatus | null): VerificationLine =>
  status === null ? VERIFICATION_REQUIRED : (VERIFICATION_LINES[status] ?? {});
