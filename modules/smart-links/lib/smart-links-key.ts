import type { QueryKey } from '@tanstack/react-query';

/** Everything that was read of the user's links lies under it. */
export const SMART_LINKS_KEY: QueryKey = ['smart-links'];
