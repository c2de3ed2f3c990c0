/**
 * Writes bytes as megabytes with one decimal after a comma.
 */
export const MEGABYTE = 1024 * 1024;

export const formatMegabytes = (bytes: number): string =>
  `${(bytes / MEGABYTE).toFixed(1).replace('.', ',')} МБ`;
