import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { KEPT_HIDDEN } from '@/shared/ui/kept-hidden';

type KeptRoomProps = { isHidden: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * What comes and goes without moving the page: while it is hidden, its room stays. Were it a view only
 * then, the phone would hang all that it holds into another one each time: films and fields would start
 * anew.
 */
export const KeptRoom = ({ isHidden, style, children }: KeptRoomProps) => (
  <View collapsable={false} aria-hidden={isHidden} style={[style, isHidden && KEPT_HIDDEN]}>
    {children}
  </View>
);
