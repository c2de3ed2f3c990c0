import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';

type AvatarCircleProps = {
  size: number;
  /** The colour of the disc, which shows until the picture has loaded. */
  color?: string;
  children: ReactNode;
};

/** The round frame of a person's picture. The name beside it speaks for it. */
export function AvatarCircle({ size, color, children }: AvatarCircleProps) {
  const { pillFill } = usePalette();
  return (
    <View
      aria-hidden
      // The phone would fade a faded row's picture by itself, and show what lies beneath it.
      renderToHardwareTextureAndroid
      style={[
        styles.circle,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: color ?? pillFill },
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});
