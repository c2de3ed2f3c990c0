import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

/** The player's page as it scrolls. Drags that begin on it block this, or it would take them first. */
export const pageScroll = Gesture.Native();

export const PageScrollView = (props: ComponentProps<typeof ScrollView>) => (
  <GestureDetector gesture={pageScroll}>
    <ScrollView {...props} />
  </GestureDetector>
);
