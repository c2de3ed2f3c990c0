/**
 * Formats shares as whole percents, with 0% for an empty total, and cuts long titles to below
 * their limit.
 */
export function formatShare(value: number, total: number): string {
  if (!(total > 0) || !(value > 0)) return '0%';
  const percent = (value / total) * 100;
  return percent < 1 ? '<1%' : `${Math.round(percent)}%`;
}

export function shortenTitle(text: string, max: number): string {
  const title = text.trim();
  return title.length <= max ? title : `${title.slice(0, max - 2).trimEnd()}…`;
}
