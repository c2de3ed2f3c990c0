import { useNavigationContainerRef, useRouter } from 'expo-router';
import { StackActions } from 'expo-router/react-navigation';

import { isSameValue } from '@/shared/lib/is-same-value';
import { isScreenGuarded } from '@/shared/lib/unsaved-work';
import { findLayers } from '@/shared/navigation/tabs-state';

/** A screen over the tabs in which people write. */
export type EditorTarget =
  | { pathname: '/release-editor/[id]'; params: { id: string } }
  | { pathname: '/links/[linkId]/edit'; params: { linkId: string } };

/**
 * Returns to an editor that lies open, as it was left: two of them would save over each other.
 * Yields whether there was one.
 */
export function useReturnToEditor(): (target: EditorTarget) => boolean {
  const container = useNavigationContainerRef();
  const router = useRouter();

  return (target) => {
    const { pathname, params: wanted } = target;
    const { key, routes = [] } = findLayers(container.getRootState()) ?? {};
    const place = routes.findLastIndex(
      ({ name, params }) =>
        name === `(top)${pathname}` && isSameValue({ ...params, ...wanted }, params),
    );
    if (place < 0) return false;
    const covering = routes.slice(place + 1);
    if (covering.some((route) => isScreenGuarded(route.key!))) {
      // Something up there would be lost: it stays, and the editor moves over it.
      router.push(target, { dangerouslySingular: true });
    } else if (covering.length > 0) {
      container.dispatch({ ...StackActions.pop(covering.length), target: key });
    }
    return true;
  };
}

/** Opens an editor, or returns to it. */
export function useOpenOnce(): (target: EditorTarget) => void {
  const router = useRouter();
  const returnToEditor = useReturnToEditor();

  return (target) => {
    if (!returnToEditor(target)) router.push(target);
  };
}
