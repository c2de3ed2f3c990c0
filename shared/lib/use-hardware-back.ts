import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * While it is enabled and its screen in front, the system's back button does this alone. Overlays
 * over the screen take the button first, whatever is enabled after they have opened.
 */
export function useHardwareBack(goBack: () => void, isEnabled = true): void {
  const isInFront = useIsFocused();
  const handlePress = useEffectEvent(() => {
    if (isEnabled) goBack();
    return isEnabled;
  });

  useEffect(() => {
    if (!isInFront) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => handlePress());
    return () => subscription.remove();
  }, [isInFront]);
}
