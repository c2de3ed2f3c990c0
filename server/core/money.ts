/** The service counts in kopecks: sums of decimal fractions drift. */
export const toKopecks = (amount: number | string): number => Math.round(Number(amount) * 100);

export const fromKopecks = (kopecks: number): string => (kopecks / 100).toFixed(2);
