/*
 * Takes incoming links from a queue, one at a time, and draws nothing. A link waits until no
 * navigation is running and the screens match the session; then it is turned into a target, opened
 * and dropped, which brings up the next.
 */
import {
  type Href,
  unstable_useIsNavigating as useIsNavigating,
  useNavigationContainerRef,
  useRouter,
  useSegments,
  useUnstableGlobalHref,
} from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { getLinkedEditor, getLinkTarget } from '@/modules/navigation/lib/link-target';
import { useIncomingLinks } from '@/modules/navigation/lib/use-incoming-links';
import { useSessionStore } from '@/modules/session/lib/use-session-store';
import { listBusyTabs } from '@/shared/navigation/tabs-state';
import { useReturnToEditor } from '@/shared/navigation/use-open-once';

/** Opens the links that arrive while the app runs, each once the app has come to rest. */
export function LinkOpener() {
  const link = useIncomingLinks((state) => state.links[0]);
  const dropLink = useIncomingLinks((state) => state.dropFirst);
  const isSignedIn = useSessionStore((state) => state.status === 'signed-in');
  const isNavigating = useIsNavigating();
  const segments: readonly string[] = useSegments();
  const address = useUnstableGlobalHref();
  const container = useNavigationContainerRef();
  const router = useRouter();
  const returnToEditor = useReturnToEditor();

  // Right after a sign-in or a sign-out the screens of before are still there.
  const isAtRest = !isNavigating && segments[0] === (isSignedIn ? '(app)' : '(auth)');

  // An effect event sees the latest segments and address without making the effect run again
  // whenever they change.
  const open = useEffectEvent((received: string) => {
    const busyTabs = listBusyTabs(container.getRootState());
    const target = getLinkTarget(received, { segments, address, busyTabs });
    const editor = target && getLinkedEditor(received);
    // A link to an editor first tries to return to one already there; only if that yields false is
    // a screen pushed.
    if (target && !(editor && returnToEditor(editor))) router.push(target as Href);
    // Links without a target are dropped too, or they would block those behind them.
    dropLink();
  });

  useEffect(() => {
    if (link !== undefined && isAtRest) open(link);
  }, [link, isAtRest]);

  return null;
}
