/*
 * Plays the chart on a page of its own, with the query client and the session set up here.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { MusicChart } from '@/modules/overview/components/music-chart';
import { useChartTracks } from '@/modules/overview/lib/overview-queries';
import { usePlayerEvents } from '@/modules/player/lib/use-player-events';
import { queryClient } from '@/shared/api/query-client';
import { restoreSessionTokens } from '@/shared/api/session-tokens';

/** The service's chart, which plays for whoever is signed in. */
export function MusicChartScreen() {
  const [isSignedIn, setIsSignedIn] = useState(false);

  // `Chart` is mounted only after the tokens are restored, so its request doesn't start without
  // them.
  useEffect(() => {
    void restoreSessionTokens().then(() => setIsSignedIn(true));
  }, []);

  return (
    <QueryClientProvider client={queryClient}>{isSignedIn ? <Chart /> : null}</QueryClientProvider>
  );
}

/**
 * A separate component, since its query needs the provider above it. Until data arrives the chart
 * gets an empty list.
 */
function Chart() {
  usePlayerEvents();
  const { data: tracks = [] } = useChartTracks();
  return <MusicChart tracks={tracks} />;
}
