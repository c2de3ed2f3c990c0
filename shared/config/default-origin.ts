/**
 * Address of the cabinet in builds whose settings name no other.
 */
export const DEFAULT_ORIGIN = 'https://cabinet.vuduvu.example';
