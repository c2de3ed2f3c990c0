/** The phone blurs a small copy of the picture and enlarges it. */
export const BLOOM_BLUR = { radius: 18, fadingEdge: 0 };

/** Android makes one matrix of the list and applies its last filter first. */
export const PALE_TONE = 'brightness(2) contrast(0.06) saturate(24)';
