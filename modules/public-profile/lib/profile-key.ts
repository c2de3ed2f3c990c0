/** Begins the key of all that public pages show: whoever changes their own invalidates it. */
export const PUBLIC_PROFILES_KEY = ['public-profile'] as const;
