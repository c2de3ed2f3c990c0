/*
 * Checks how deliveries are gathered under one heading each and in which order the groups come.
 */
import { groupDeliveries } from '@/modules/releases/lib/delivery-days';

it('a day, a remark or nothing names the group', () => {
  // Both forms of 5 March give one heading, so VK Музыка joins Spotify and its remark is dropped;
  // Deezer's remark is blank and counts as none.
  const days = groupDeliveries([
    { platform: 'Spotify', shippedOn: '2026-03-05T10:00:00Z', info: null },
    { platform: 'Deezer', shippedOn: null, info: ' ' },
    { platform: 'VK Музыка', shippedOn: '2026-03-05', info: 'повтор' },
    { platform: 'TIDAL', shippedOn: null, info: 'ждёт площадку' },
  ]);
  expect(days).toEqual([
    { day: '5 мар 2026 г.', platforms: ['Spotify', 'VK Музыка'] },
    { day: 'Без даты', platforms: ['Deezer'] },
    { day: 'ждёт площадку', platforms: ['TIDAL'] },
  ]);
});
