/*
 * Checks how the look is restored at a start, how a choice reaches the palette and the storage,
 * and how a forced mode works with the chosen accent. The start cases load the store afresh, since
 * it reads the storage while loading; the other tests share the store imported here.
 */
import { act, renderHook } from '@testing-library/react-native';
import * as SecureStore from 'expo-secure-store';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { ForcedColorMode, getCurrentPalette, usePalette } from '@/shared/theme/appearance';
import { useAppearanceStore } from '@/shared/theme/appearance-store';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PALETTES } from '@/shared/theme/palettes';

// The shared store outlives a test, so its look is put back. Going round the setters writes
// nothing to storage, and act lets hooks that are still mounted redraw.
afterEach(async () => {
  jest.restoreAllMocks();
  await act(() => useAppearanceStore.setState({ mode: 'dark', accent: 'mint' }));
});

type AppearanceStoreModule = { useAppearanceStore: typeof useAppearanceStore };

/** The look of a start on a device that remembers these texts; a key left out can't be read. */
function startWith(stored: Record<string, string | null>) {
  jest.spyOn(SecureStore, 'getItem').mockImplementation((key) => {
    if (!(key in stored)) throw new Error('unreadable');
    return stored[key] ?? null;
  });
  let look: object = {};
  jest.isolateModules(() => {
    // Hands the isolated store the very module that is spied on above; a fresh registry could load
    // another copy, without the spy.
    jest.doMock('expo-secure-store', () => SecureStore);
    const store =
      jest.requireActual<AppearanceStoreModule>('./appearance-store').useAppearanceStore;
    // The setters are left out, so that the look can be compared with a plain object.
    const { mode, accent } = store.getState();
    look = { mode, accent };
  });
  return look;
}

// 'Light' is not 'light', so that mode falls back to dark. The last row leaves the accent out:
// reading it throws, which gives mint and leaves the stored mode in force.
it.each([
  [
    { 'appearance.mode': null, 'appearance.accent': null },
    { mode: 'dark', accent: 'mint' },
  ],
  [
    { 'appearance.mode': 'light', 'appearance.accent': 'coral' },
    { mode: 'light', accent: 'coral' },
  ],
  [
    { 'appearance.mode': 'Light', 'appearance.accent': '' },
    { mode: 'dark', accent: 'mint' },
  ],
  [{ 'appearance.mode': 'light' }, { mode: 'light', accent: 'mint' }],
])('a start with %p', (stored, look) => {
  expect(startWith(stored)).toEqual(look);
});

it('a choice is shown at once and remembered', async () => {
  useAppearanceStore.getState().setMode('light');
  useAppearanceStore.getState().setAccent('coral');
  expect(getCurrentPalette()).toBe(PALETTES.light.coral);
  expect(SecureStore.getItem('appearance.mode')).toBe('light');
  expect(SecureStore.getItem('appearance.accent')).toBe('coral');
});

it('a forced mode keeps its mode, follows the accent and builds no style twice', async () => {
  const build = jest.fn((palette) => ({ box: { backgroundColor: palette.accent } }));
  const useThemedStyles = createThemedStyles(build);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ForcedColorMode mode="dark">{children}</ForcedColorMode>
  );
  const { result } = await renderHook(
    () => ({ palette: usePalette(), styles: useThemedStyles() }),
    {
      wrapper,
    },
  );

  await act(() => useAppearanceStore.setState({ mode: 'light', accent: 'coral' }));
  expect(result.current.palette).toBe(PALETTES.dark.coral);
  expect(StyleSheet.flatten(result.current.styles.box)).toEqual({
    backgroundColor: PALETTES.dark.coral.accent,
  });
  // Code outside drawing does not see the forced mode.
  expect(getCurrentPalette()).toBe(PALETTES.light.coral);
  // Two modes times three accents, built before the hook first ran; the change of look adds no
  // call.
  expect(build).toHaveBeenCalledTimes(6);
});
