const MINUTE_MS = 60 * 1000;
const DAY_MS = 24 * 60 * MINUTE_MS;

/** Seeds tell time from now, so that the service looks alive on any day. */
export const minutesAgo = (minutes: number) =>
  new Date(Date.now() - minutes * MINUTE_MS).toISOString();

export const hoursAgo = (hours: number) => minutesAgo(hours * 60);

export const daysAgo = (days: number) => new Date(Date.now() - days * DAY_MS).toISOString();

export const daysFromNow = (days: number) => daysAgo(-days);
