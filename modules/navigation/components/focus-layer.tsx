import { type Href, type NativeStackNavigationProp, useRouter } from 'expo-router';
import { type ParamListBase, StackActions } from 'expo-router/react-navigation';
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';

import { isScreenGuarded } from '@/shared/lib/unsaved-work';
import { FocusLayerContext } from '@/shared/navigation/use-focus-layer';
import { useNavigateInTabs } from '@/shared/navigation/use-navigate-in-tabs';

type FocusLayerProps = {
  navigation: NativeStackNavigationProp<ParamListBase>;
  children: ReactNode;
};

const toLayer = (target: Href): Href =>
  typeof target === 'string'
    ? (`/(app)/(top)${target}` as Href)
    : ({ ...target, pathname: `/(app)/(top)${target.pathname}` } as Href);

/**
 * A screen over the tabs. A section opened from it waits until the layer is really gone: an editor
 * may keep the user, and then the section is forgotten with the next way out.
 */
export function FocusLayer({ navigation, children }: FocusLayerProps) {
  const router = useRouter();
  const openInTabs = useNavigateInTabs();
  const pendingTarget = useRef<Href | null>(null);

  const open = (target: Href) => {
    const beneath = navigation.getState().routes.slice(0, -1);
    // An editor down there would ask where nobody sees it: as after a link, the section opens over it.
    if (beneath.some(({ key }) => isScreenGuarded(key))) {
      router.navigate(toLayer(target));
      return;
    }
    pendingTarget.current = target;
    navigation.dispatch(StackActions.popToTop());
  };

  const openPendingTarget = useEffectEvent((removal: string) => {
    const target = pendingTarget.current;
    if (target && removal === 'POP_TO_TOP') queueMicrotask(() => openInTabs(target));
  });

  useEffect(() => {
    const unsubscribe = navigation.addListener('removed', ({ data }) =>
      openPendingTarget(data.action.type),
    );
    // The event follows the layer's own end.
    return () => queueMicrotask(unsubscribe);
  }, [navigation]);

  return <FocusLayerContext value={open}>{children}</FocusLayerContext>;
}
