/**
 * One "@", and after it a dot with something on either side. The one rule for all fields: whoever can
 * have an address can sign in with it. Invisible signs come along with pasted ones.
 */
export const EMAIL_ADDRESS = /^[^\s@\p{C}]+@[^\s@\p{C}]+\.[^\s@\p{C}]+$/u;
