import * as SplashScreen from 'expo-splash-screen';

/** Keeps the native splash up until the launch curtain stands in its place. */
export function holdSplashScreen(): void {
  SplashScreen.setOptions({ fade: false });
  SplashScreen.preventAutoHideAsync().catch(() => undefined);
}

export function hideSplashScreen(): void {
  SplashScreen.hideAsync().catch(() => undefined);
}
