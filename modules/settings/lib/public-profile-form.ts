import { ENV } from '@/shared/config/env';

export const PROFILE_HOST = ENV.profileHost;

/** The address of a public page as it is shown: without the scheme. */
export const getProfileAddress = (slug: string): string => `${PROFILE_HOST}/profile/${slug}`;
