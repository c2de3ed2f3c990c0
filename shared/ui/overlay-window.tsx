import { useIsFocused, usePathname } from 'expo-router';
import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { BottomInsetContext } from '@/shared/ui/bottom-inset';
import { HeaderInsetContext } from '@/shared/ui/header-inset';
import { CoversTabBar } from '@/shared/ui/tab-dock';

type OverlayWindowProps = {
  /** What a screen reader calls it in a browser, as a rule the title that it shows. */
  label?: string;
  isShown: boolean;
  /** The phone's back button; Escape and the back gesture in a browser. */
  onBack: () => void;
  isFading?: boolean;
  /** A menu closes when another screen opens. */
  isMenu?: boolean;
  children: ReactNode;
};

/**
 * The transparent window, as large as the screen, that every overlay draws itself into. It hides
 * while another screen lies over its own. Its children are drawn anew when it returns: what the
 * user has typed lives in the component that owns the overlay.
 */
export function OverlayWindow({ isMenu = false, ...window }: OverlayWindowProps) {
  const isOnScreen = use(NavigationContext) !== undefined;
  if (!isOnScreen) return <Window {...window} />;
  return isMenu ? <MenuWindow {...window} /> : <ScreenWindow {...window} />;
}

type WindowProps = Omit<OverlayWindowProps, 'isMenu'>;

function ScreenWindow({ isShown, ...window }: WindowProps) {
  const isInFront = useIsFocused();
  return <Window isShown={isShown && isInFront} {...window} />;
}

/** Follows the address: the screens in the tabs come and go behind the menu of the tab bar. */
function MenuWindow(window: WindowProps) {
  const { isShown, onBack } = window;
  const address = usePathname();
  const [openedAt, setOpenedAt] = useState(address);
  if (!isShown && openedAt !== address) setOpenedAt(address);

  const close = useEffectEvent(onBack);
  const hasMovedOn = isShown && openedAt !== address;
  useEffect(() => {
    if (hasMovedOn) close();
  }, [hasMovedOn]);

  return <ScreenWindow {...window} />;
}

function Window({ label, isShown, onBack, isFading = false, children }: WindowProps) {
  return (
    <Modal
      transparent
      aria-label={label}
      statusBarTranslucent
      navigationBarTranslucent
      animationType={isFading ? 'fade' : 'none'}
      visible={isShown}
      onRequestClose={onBack}
    >
      {/* What floats over the screen covers nothing of its overlays. */}
      <CoversTabBar>
        <HeaderInsetContext value={0}>
          <BottomInsetContext value={0}>
            <GestureHandlerRootView style={styles.fill}>{children}</GestureHandlerRootView>
          </BottomInsetContext>
        </HeaderInsetContext>
      </CoversTabBar>
    </Modal>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
