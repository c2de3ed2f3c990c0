/*
 * Presses at 0, 100 and 450 ms must open a single share sheet, while one at 1150 ms, 700 ms after
 * the last, opens a second.
 */
import { Share } from 'react-native';

import { shareLink } from '@/shared/lib/share-link';

it('a double tap opens one sheet, a later one another', () => {
  jest.useFakeTimers();
  const share = jest.spyOn(Share, 'share').mockResolvedValue({
    action: 'sharedAction',
    activityType: undefined,
  });
  for (const pause of [100, 350, 700]) {
    shareLink('https://dorudi.example/1');
    jest.advanceTimersByTime(pause);
  }
  expect(share).toHaveBeenCalledTimes(1);
  shareLink('https://dorudi.example/1');
  expect(share).toHaveBeenCalledTimes(2);
});
