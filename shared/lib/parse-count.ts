/** The service counts in numbers or their texts; what is neither counts as none. */
export function parseCount(value: unknown): number {
  const count = Number(value ?? 0);
  return Number.isFinite(count) ? count : 0;
}
