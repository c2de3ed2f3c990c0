/*
 * The status page has its own setting, else a path under the cabinet.
 */
import { ENV } from '@/shared/config/env';

export const STATUS_PAGE_URL =
  process.env.EXPO_PUBLIC_STATUS_PAGE_URL ?? `${ENV.cabinetUrl}/status`;
