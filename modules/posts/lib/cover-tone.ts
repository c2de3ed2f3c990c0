/** The phone blurs the picture itself. */
export const COVER_TONE = { blurRadius: 34, filter: 'saturate(1.7)' };
