/*
 * Derives the support hours from a current time asked for with a 60000 ms refresh.
 */
import { describeSupportHours, type SupportHours } from '@/modules/messenger/lib/support-hours';
import { useCurrentTime } from '@/shared/lib/use-current-time';

const REFRESH_MS = 60000;

export const useSupportHours = (): SupportHours => describeSupportHours(useCurrentTime(REFRESH_MS));
