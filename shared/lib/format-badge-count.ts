/**
 * Caps the number on a badge: 99 stays "99", 100 reads "99+".
 */
const MAX_SHOWN = 99;

export const formatBadgeCount = (count: number): string =>
  count > MAX_SHOWN ? `${MAX_SHOWN}+` : String(count);
