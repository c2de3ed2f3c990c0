/** What tells the kinds of offers apart, in every theme alike. */
export const SHOP_COLORS = {
  subscription: '#81c784',
  promotion: '#eaa454',
  audio: '#cc4e50',
  beatmaking: '#697de2',
  visualization: '#e99866',
  ghostwriting: '#bb9eed',
  other: '#c86880',
} as const;
