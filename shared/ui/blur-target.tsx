import { BlurTargetView } from 'expo-blur';
import { createContext, use, useRef, type ReactNode, type RefObject } from 'react';
import type { StyleProp, ViewInstance, ViewStyle } from 'react-native';

/** The view that overlays opened over a screen show through their glass. */
export type BlurTarget = {
  ref: RefObject<ViewInstance | null>;
  look: 'sheet' | 'auth' | 'cover';
};

const BlurTargetContext = createContext<BlurTarget | null>(null);

type BlurTargetProviderProps = {
  target: BlurTarget['ref'];
  look?: BlurTarget['look'];
  children: ReactNode;
};

/** For a screen that builds its target view itself; it must be a `BlurTargetView`. */
export function BlurTargetProvider({ target, look = 'sheet', children }: BlurTargetProviderProps) {
  return <BlurTargetContext value={{ ref: target, look }}>{children}</BlurTargetContext>;
}

type BlurTargetScreenProps = {
  look?: BlurTarget['look'];
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

export function BlurTargetScreen({ look, style, children }: BlurTargetScreenProps) {
  const target = useRef<ViewInstance>(null);

  return (
    <BlurTargetView ref={target} style={style}>
      <BlurTargetProvider target={target} look={look}>
        {children}
      </BlurTargetProvider>
    </BlurTargetView>
  );
}

/** The nearest target above, also from inside a modal window; null where overlays stay plain. */
export const useBlurTarget = () => use(BlurTargetContext);
