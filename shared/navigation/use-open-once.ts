import { type NativeStackNavigationProp, useNavigation, useRouter } from 'expo-router';
import type { ParamListBase } from 'expo-router/react-navigation';

import { isSameValue } from '@/shared/lib/is-same-value';

type Target =
  | { pathname: '/release-editor/[id]'; params: { id: string } }
  | { pathname: '/links/[linkId]/edit'; params: { linkId: string } };

/**
 * Opens a screen over the tabs in which people write. Where it lies open already, beneath this one,
 * it comes back as it was left: two of them would save over each other.
 */
export function useOpenOnce(): (target: Target) => void {
  const router = useRouter();
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();

  return (target) => {
    const { routes, index } = navigation.getState();
    const place = routes.findIndex(
      ({ name, params }) =>
        name === `(top)${target.pathname}` && isSameValue({ ...params, ...target.params }, params),
    );
    if (place < 0) router.push(target);
    else navigation.pop(index - place);
  };
}
