/** Every deployment names its own key when it is built. */
export const DEFAULT_OWNER_KEY = '';
