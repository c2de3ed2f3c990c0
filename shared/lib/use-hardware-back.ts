import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** While it is enabled, the system's back button does this alone. */
export function useHardwareBack(goBack: () => void, isEnabled = true): void {
  const handlePress = useEffectEvent(() => {
    goBack();
    return true;
  });

  useEffect(() => {
    if (!isEnabled) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => handlePress());
    return () => subscription.remove();
  }, [isEnabled]);
}
