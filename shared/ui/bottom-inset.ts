import { createContext, use } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The whole height of the tab dock over a tab screen, its fade included; see `TabDockContext`. */
export const BottomInsetContext = createContext(0);

export const useBottomInset = () => use(BottomInsetContext);

export const useBottomSpace = () => Math.max(useSafeAreaInsets().bottom, useBottomInset());
