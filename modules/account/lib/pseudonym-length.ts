/**
 * The shortest and the longest pseudonym, 2 and 50.
 */
export const PSEUDONYM_MIN_LENGTH = 2;
export const PSEUDONYM_MAX_LENGTH = 50;
