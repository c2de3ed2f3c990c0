/*
 * Checks that a banner gets a label only when its type is known and the target that type uses is
 * filled in.
 */
import { getBannerActionLabel } from '@/modules/showcase/lib/banner-actions';

it.each([
  [{ actionType: 'url', linkUrl: '/me/promo' }, 'Перейти'],
  [{ actionType: 'url', linkUrl: '', actionTargetId: 'x' }, null],
  [{ actionType: 'track', actionTargetId: 'x' }, 'Включить трек'],
  [{ actionType: 'track', linkUrl: '/x', actionTargetId: null }, null],
  [{ actionType: 'raffle', actionTargetId: 'x' }, null],
])('%o offers %s', (banner, label) => {
  expect(getBannerActionLabel(banner)).toBe(label);
});
