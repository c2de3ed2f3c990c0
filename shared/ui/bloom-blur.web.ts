/** A browser blurs the picture as large as it is shown, and lets its edges fade out. */
export const BLOOM_BLUR = { radius: 45, fadingEdge: 90 };

/** The phone's pale colours where each filter takes what the one before it has left. */
export const PALE_TONE = 'contrast(0.03) brightness(1.94) saturate(49)';
