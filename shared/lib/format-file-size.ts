/*
 * Shows whole kilobytes below one megabyte, never less than 1.
 */
import { formatMegabytes, MEGABYTE } from '@/shared/lib/format-megabytes';

export function formatFileSize(bytes: number): string {
  if (bytes >= MEGABYTE) return formatMegabytes(bytes);
  return `${Math.max(1, Math.round(bytes / 1024))} КБ`;
}
