import { formatReleaseDate } from '@/modules/releases/lib/release-format';
import type { PlatformDelivery } from '@/shared/api/generated/endpoints/release/release-records';

export type DeliveryDay = { day: string; platforms: string[] };

/** The platforms by the day on which the release was sent to them, in the server's order. */
export function groupDeliveries(deliveries: readonly PlatformDelivery[]): DeliveryDay[] {
  const days = new Map<string, string[]>();
  for (const { platform, shippedOn, info } of deliveries) {
    const day = formatReleaseDate(shippedOn) ?? (info?.trim() || 'Без даты');
    days.set(day, [...(days.get(day) ?? []), platform]);
  }
  return [...days].map(([day, platforms]) => ({ day, platforms }));
}
