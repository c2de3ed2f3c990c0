import * as SplashScreen from 'expo-splash-screen';

/** Keeps the native splash up until the launch curtain stands in its place. */
export function holdSplashScreen(): void {
  // Android knows only the duration.
  SplashScreen.setOptions({ fade: false, duration: 0 });
  SplashScreen.preventAutoHideAsync().catch(() => undefined);
}

export function hideSplashScreen(): void {
  SplashScreen.hideAsync().catch(() => undefined);
}
