/*
 * Hands the given role back unchanged, undefined included.
 */
import type { Role } from 'react-native';

export const scrollerRole = (role?: Role): Role | undefined => role;
