/*
 * Renders the component over the real appearance store and launch signal, and spies on the colour
 * scheme handed to the phone. The light mode is set first, so the initial 'dark' can come only
 * from the launch still being shown.
 */
import { act, render } from '@testing-library/react-native';
import { Appearance } from 'react-native';

import { finishLaunch } from '@/modules/launch/lib/launch-signals';
import { PhoneLook } from '@/modules/navigation/components/phone-look';
import { useAppearanceStore } from '@/shared/theme/appearance-store';

it('the phone takes the chosen colours once the dark launch curtain has gone', async () => {
  const setScheme = jest.spyOn(Appearance, 'setColorScheme');
  await act(() => useAppearanceStore.setState({ mode: 'light' }));
  await render(<PhoneLook />);
  expect(setScheme).toHaveBeenLastCalledWith('dark');
  // Ending the launch is enough to pass on the stored mode, without any change to the store.
  await act(finishLaunch);
  expect(setScheme).toHaveBeenLastCalledWith('light');
  await act(() => useAppearanceStore.setState({ mode: 'dark' }));
  expect(setScheme).toHaveBeenLastCalledWith('dark');
});
