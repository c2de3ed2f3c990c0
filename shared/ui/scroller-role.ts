import type { Role } from 'react-native';

/**
 * What a row that scrolls is to a screen reader. On the phone a role takes the place of the one that
 * says that it scrolls, and TalkBack would leave out all that is out of sight.
 */
export const scrollerRole = (_role?: Role): Role | undefined => undefined;
