/** Where the address "/" leads. */
export const getEntryPath = (isSignedIn: boolean) => (isSignedIn ? '/home' : '/sign-in');
