/** What a browser makes of lines that are put into a field of one line; the phone keeps them. */
export const toOneLine = (text: string): string =>
  text.replace(/[\r\n]+$/, '').replace(/\r\n|[\r\n]/g, ' ');
