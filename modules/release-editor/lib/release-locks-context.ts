/*
 * Hands one set of release locks down the React tree; a reader with no provider above it gets the
 * context's default, OPEN_RELEASE_LOCKS, where nothing is locked.
 */
import { createContext, createElement, type ReactNode, use } from 'react';

import { OPEN_RELEASE_LOCKS, type ReleaseLocks } from '@/modules/release-editor/lib/release-locks';

const ReleaseLocksContext = createContext(OPEN_RELEASE_LOCKS);

type ReleaseLocksProviderProps = { locks: ReleaseLocks; children: ReactNode };

export const ReleaseLocksProvider = ({ locks, children }: ReleaseLocksProviderProps) =>
  createElement(ReleaseLocksContext, { value: locks }, children);

/** A new release has no locks. */
export const useReleaseLocks = (): ReleaseLocks => use(ReleaseLocksContext);
