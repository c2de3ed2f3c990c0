import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'expo-status-bar';

import type { ColorMode } from '@/shared/theme/palettes';

/** Makes the phone's signs above a screen of that mode, and its buttons below it, stand out. */
export function SystemBars({ mode }: { mode: ColorMode }) {
  const style = mode === 'light' ? 'dark' : 'light';
  return (
    <>
      <StatusBar style={style} />
      <NavigationBar style={style} />
    </>
  );
}
