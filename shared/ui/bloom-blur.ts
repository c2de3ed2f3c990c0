/** The phone blurs a small copy of the picture and enlarges it. */
export const BLOOM_BLUR = { radius: 18, fadingEdge: 0 };
