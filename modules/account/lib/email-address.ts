/**
 * One "@", and after it a dot with something on either side. The one rule for all fields: whoever can
 * have an address can sign in with it.
 */
export const EMAIL_ADDRESS = /^[^\s@\p{C}]+@[^\s@\p{C}]+\.[^\s@\p{C}]+$/u;

/** Such signs come along with a copied address, and nobody sees what is wrong with it. */
export const dropInvisibleSigns = (text: string): string => text.replace(/\p{C}/gu, '');
