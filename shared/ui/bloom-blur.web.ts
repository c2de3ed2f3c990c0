/** A browser blurs the picture as large as it is shown, and lets its edges fade out. */
export const BLOOM_BLUR = { radius: 45, fadingEdge: 90 };
