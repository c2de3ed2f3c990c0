import { useEffect } from 'react';
import { Appearance } from 'react-native';

import { getIsLaunchShown, subscribeToLaunchShown } from '@/modules/launch/lib/launch-signals';
import { useOneShotSignal } from '@/shared/lib/one-shot-signal';
import { useAppearance } from '@/shared/theme/appearance';
import { SystemBars } from '@/shared/ui/system-bars';

/** What the phone itself draws takes the chosen colours: its signs, its buttons, its clock. */
export function PhoneLook() {
  const appearance = useAppearance();
  const isLaunchShown = useOneShotSignal(subscribeToLaunchShown, getIsLaunchShown);
  // The launch curtain is dark in any case.
  const mode = isLaunchShown ? appearance.mode : 'dark';

  useEffect(() => Appearance.setColorScheme(mode), [mode]);

  return <SystemBars mode={mode} />;
}
