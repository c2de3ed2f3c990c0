/** The noun after 1, after 2 and after 5: "трек", "трека", "треков". */
export type PluralForms = readonly [one: string, few: string, many: string];

const grouped = new Intl.NumberFormat('ru-RU');

export function pluralRu(count: number, [one, few, many]: PluralForms): string {
  // Sign and fraction don't count: -21.5 is treated as 21.
  const whole = Math.trunc(Math.abs(count));
  const last = whole % 10;
  const lastTwo = whole % 100;
  // These end in 1 to 4 yet take the last form, so they go first: 112 gives "треков", 122 "трека".
  if (lastTwo >= 11 && lastTwo <= 14) return many;
  if (last === 1) return one;
  return last >= 2 && last <= 4 ? few : many;
}

export const pluralizeRu = (count: number, forms: PluralForms): string =>
  `${grouped.format(count)} ${pluralRu(count, forms)}`;
