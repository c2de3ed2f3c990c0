/*
 * Walks the panes through one long run of choices; each step builds on the last, so their order
 * matters. A state reads as chosen, shown, kept: `B A AB` means that B is chosen, A is still on
 * screen and both have lists.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useSortPanes } from '@/modules/feed/lib/use-sort-panes';

it('a new order takes its place once it has something to show; the last ones wait behind it', async () => {
  const { result } = await renderHook(() => useSortPanes<string>('A'));
  const select = (sort: string) => act(async () => result.current.select(sort));
  const settle = (sort: string) => act(async () => result.current.getPane(sort).onSettled());
  const getState = () => {
    const { selected, shown, visited } = result.current;
    return `${selected} ${shown} ${visited.join('')}`;
  };

  await settle('A');
  await select('B');
  expect(getState()).toBe('B A AB');
  expect(result.current.getPane('A').isDimmed).toBe(true);
  await settle('B');
  expect(getState()).toBe('B B AB');
  await select('C');
  await select('D');
  // Chosen no longer: it may not come forward.
  await settle('C');
  // C and D are the two chosen last; B is a third because it is still on screen.
  expect(getState()).toBe('D B BCD');
  await settle('D');
  await select('C');
  // C settled while it waited, so it shows at once.
  expect(getState()).toBe('C C CD');
  await select('A');
  // A lost its list when C was first chosen, so it has to settle again and C stays.
  expect(getState()).toBe('A C AC');
});
