import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** While it is enabled and its screen in front, the system's back button does this alone. */
export function useHardwareBack(goBack: () => void, isEnabled = true): void {
  const isActive = useIsFocused() && isEnabled;
  const handlePress = useEffectEvent(() => {
    goBack();
    return true;
  });

  useEffect(() => {
    if (!isActive) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => handlePress());
    return () => subscription.remove();
  }, [isActive]);
}
