/** UTC+3 all year round. */
export const MOSCOW_OFFSET_MS = 3 * 60 * 60 * 1000;

/** The calendar day at UTC+3 that holds the moment: "2026-03-09". */
export const toMoscowDay = (moment: number): string =>
  new Date(moment + MOSCOW_OFFSET_MS).toISOString().slice(0, 10);
