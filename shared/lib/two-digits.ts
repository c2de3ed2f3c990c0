/** "07", as in dates and clocks. */
export const twoDigits = (number: number): string => String(number).padStart(2, '0');
