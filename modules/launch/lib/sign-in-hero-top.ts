import { makeMutable } from 'react-native-reanimated';

/** Where the sign-in hero lies, once it does: a page with much content moves it up. */
export const signInHeroTop = makeMutable<number | null>(null);
