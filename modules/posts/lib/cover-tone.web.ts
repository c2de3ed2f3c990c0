/** A browser would blur within the picture's box, whose edges would wander through the card. */
export const COVER_TONE = { blurRadius: 0, filter: 'blur(34px) saturate(1.7)' };
