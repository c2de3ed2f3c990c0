import type { ReactNode } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { CoversTabBar } from '@/shared/ui/tab-dock';

type OverlayWindowProps = {
  isShown: boolean;
  /** The phone's back button; Escape and the back gesture in a browser. */
  onBack: () => void;
  isFading?: boolean;
  children: ReactNode;
};

/** The transparent window, as large as the screen, that every overlay draws itself into. */
export function OverlayWindow({ isShown, onBack, isFading = false, children }: OverlayWindowProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={isFading ? 'fade' : 'none'}
      visible={isShown}
      onRequestClose={onBack}
    >
      <CoversTabBar>
        <GestureHandlerRootView style={styles.fill}>{children}</GestureHandlerRootView>
      </CoversTabBar>
    </Modal>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
