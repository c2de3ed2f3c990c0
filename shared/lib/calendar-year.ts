/** The year of a date that begins with it. */
export const getCalendarYear = (date: string | null | undefined): number | null =>
  /^\d{4}/.test(date ?? '') ? Number(date!.slice(0, 4)) : null;
