/*
 * Drives the seek bar through a touch whose local coordinate changes its origin midway, and checks
 * the position sought.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { SeekBar } from '@/modules/player/components/seek-bar';
import { seekPlayback } from '@/modules/player/lib/player-controller';
import { usePlayerStore } from '@/modules/player/lib/use-player-store';

// The mock still returns a promise, as the real function does, because the bar passes the result
// to tellPlayer.
jest.mock('@/modules/player/lib/player-controller', () => ({
  seekPlayback: jest.fn(async () => undefined),
}));

it('a finger that strays off the bar seeks to the place above or below it', async () => {
  usePlayerStore.getState().applyPosition({ positionMs: 0, durationMs: 200000 });
  await render(<SeekBar />);
  const bar = screen.getByRole('slider');
  const move = (event: string, pageX: number, locationX: number) =>
    fireEvent(bar, event, { nativeEvent: { pageX, locationX } });

  await fireEvent(bar, 'layout', { nativeEvent: { layout: { width: 200 } } });
  // The bar's left edge is fixed here: 40 - 20 = 20.
  await move('responderGrant', 40, 20);
  // Android counts from the edge of the button that the finger is over by now.
  await move('responderMove', 120, 5);
  // (120 - 20) / 200 is half the bar, hence 100000 of 200000 ms; locationX alone would give 5 /
  // 200.
  await move('responderRelease', 120, 5);
  expect(seekPlayback).toHaveBeenCalledWith(100000);
});
