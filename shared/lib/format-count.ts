const THOUSAND = 1000;
const MILLION = 1_000_000;
const WHOLE_THOUSANDS_FROM = 100_000;

const whole = new Intl.NumberFormat('ru-RU', { maximumFractionDigits: 0 });
const short = new Intl.NumberFormat('ru-RU', { maximumFractionDigits: 1 });

const inThousands = (text: string) => `${text} тыс.`;

export const formatCount = (count: number): string => whole.format(Math.round(count));

/** The unrounded count chooses the unit, so 999 999 reads as a thousand thousands, not as a million. */
export function formatCompactCount(count: number): string {
  if (count >= MILLION) return `${short.format(count / MILLION)} млн`;
  if (count >= THOUSAND) return inThousands(short.format(count / THOUSAND));
  return formatCount(count);
}

/** Drops the decimal where thousands have three digits anyway. */
export function formatRoundedCount(count: number): string {
  return count >= WHOLE_THOUSANDS_FROM && count < MILLION
    ? inThousands(formatCount(count / THOUSAND))
    : formatCompactCount(count);
}
