/*
 * Redirects at once to the entry path; any session status but 'signed-in' counts as signed out.
 */
import { Redirect } from 'expo-router';

import { getEntryPath } from '@/modules/navigation/lib/entry-path';
import { useSessionStore } from '@/modules/session/lib/use-session-store';

export function EntryRoute() {
  const isSignedIn = useSessionStore((state) => state.status === 'signed-in');
  return <Redirect href={getEntryPath(isSignedIn)} />;
}
