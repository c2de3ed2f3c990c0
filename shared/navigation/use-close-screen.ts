/*
 * Goes back when the screen is the last of its navigator's routes, and otherwise takes it out from
 * beneath the others.
 */
import { useNavigation, useRoute } from 'expo-router';
import {
  CommonActions,
  type NavigationProp,
  type ParamListBase,
} from 'expo-router/react-navigation';

import { useGoBack } from '@/shared/navigation/use-go-back';

/** Closes this screen and no other, also while others lie over it. */
export function useCloseScreen(): () => void {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const goBack = useGoBack();
  const { key } = useRoute();

  return () => {
    const state = navigation.getState();
    const others = state.routes.filter((route) => route.key !== key);
    if (state.routes.at(-1)?.key === key) {
      goBack();
    } else if (others.length < state.routes.length) {
      // The last route stays in front: closing B in A, B, C leaves A, C with index 1.
      const next = { ...state, routes: others, index: others.length - 1 };
      // The target keeps the reset to this navigator.
      navigation.dispatch({ ...CommonActions.reset(next), target: state.key });
    }
  };
}
