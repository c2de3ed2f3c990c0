import { useEffect, useEffectEvent, useLayoutEffect, useRef, type ComponentProps } from 'react';
import type { ViewInstance } from 'react-native';
import BrowserModal from 'react-native-web/dist/exports/Modal/index';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index';
import View from 'react-native-web/dist/exports/View/index';

import BackHandler from '@/platform/react-native/back-handler';

type ModalProps = ComponentProps<typeof BrowserModal>;

/** Reports Escape and, on phones, the back gesture, which then doesn't leave the page. */
type CloseWatcher = {
  destroy: () => void;
} & EventTarget;

const Watcher = (globalThis as unknown as { CloseWatcher?: new () => CloseWatcher }).CloseWatcher;

const FIELDS = 'input, textarea, [contenteditable]';

/** The browser's `Modal`, which the back button closes as on the phone. */
export default function Modal({ visible = true, onRequestClose, children, ...props }: ModalProps) {
  const requestClose = useEffectEvent((event?: Event) => onRequestClose?.(event as never));

  const entry = useRef<ViewInstance>(null);

  // The window would give the focus back on closing, and the page would scroll to the field. A field
  // of the window itself may have the focus by now.
  useLayoutEffect(() => {
    const field = document.activeElement as HTMLElement | null;
    const content = (entry.current as unknown as HTMLElement | null)?.parentElement;
    if (visible && field?.matches(FIELDS) && !content?.contains(field)) field.blur();
  }, [visible]);

  useEffect(() => {
    if (!visible) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      requestClose();
      return true;
    });
    return () => subscription.remove();
  }, [visible]);

  useEffect(() => {
    if (!visible || !Watcher) return;
    let watcher: CloseWatcher;
    const watch = () => {
      watcher = new Watcher();
      watcher.addEventListener('close', (event) => {
        // A watcher reports one request; the window may stay open after it.
        watch();
        requestClose(event);
      });
    };
    watch();
    return () => watcher.destroy();
  }, [visible]);

  return (
    <BrowserModal
      {...props}
      visible={visible}
      onRequestClose={Watcher ? undefined : onRequestClose}
    >
      {/* A new window focuses the first thing it can: its first control would look chosen. */}
      <View ref={entry} tabIndex={-1} style={styles.entry} />
      {children}
    </BrowserModal>
  );
}

const styles = StyleSheet.create({
  entry: { position: 'absolute', outlineStyle: 'none' as never },
});
