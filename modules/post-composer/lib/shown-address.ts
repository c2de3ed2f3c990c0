/** An address as people write it; any other than a web address stays as it is. */
export const dropScheme = (address: string): string => address.replace(/^https?:\/\//i, '');

export const toShortAddress = (address: string): string =>
  address.replace(/^https?:\/\/(www\.)?/i, '');
