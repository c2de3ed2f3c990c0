import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import type { Href, NativeStackNavigationProp } from 'expo-router';
import { type ParamListBase, StackActions } from 'expo-router/react-navigation';

import { FocusLayerContext } from '@/modules/navigation/lib/use-focus-layer';
import { useNavigateInTabs } from '@/modules/navigation/lib/use-navigate-in-tabs';

type FocusLayerProps = {
  navigation: NativeStackNavigationProp<ParamListBase>;
  children: ReactNode;
};

/**
 * A screen over the tabs. A section opened from it waits until the layer is really gone: an editor
 * may keep the user, and then the section is forgotten with the next way out.
 */
export function FocusLayer({ navigation, children }: FocusLayerProps) {
  const openInTabs = useNavigateInTabs();
  const pendingTarget = useRef<Href | null>(null);
  const lastRemoval = useRef<string | null>(null);

  const open = (target: Href) => {
    pendingTarget.current = target;
    navigation.dispatch(StackActions.popToTop());
  };

  const openPendingTarget = useEffectEvent(() => {
    const target = pendingTarget.current;
    if (target && lastRemoval.current === 'POP_TO_TOP') queueMicrotask(() => openInTabs(target));
  });

  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        lastRemoval.current = data.action.type;
      }),
    [navigation],
  );
  useEffect(() => () => openPendingTarget(), []);

  return <FocusLayerContext value={open}>{children}</FocusLayerContext>;
}
