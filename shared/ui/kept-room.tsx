import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { KEPT_HIDDEN } from '@/shared/ui/kept-hidden';

type KeptRoomProps = { isHidden: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/** What comes and goes without moving the page: while it is hidden, its room stays. */
export const KeptRoom = ({ isHidden, style, children }: KeptRoomProps) => (
  <View aria-hidden={isHidden} style={[style, isHidden && KEPT_HIDDEN]}>
    {children}
  </View>
);
