/*
 * Draws the support logo as a circle: the corner radius is half the given size.
 */
import { Image } from 'expo-image';

import logo from '@/assets/images/support-logo.png';

export function SupportAvatar({ size }: { size: number }) {
  return (
    <Image
      source={logo}
      accessibilityLabel="Поддержка Vuduvu"
      style={{ width: size, height: size, borderRadius: size / 2 }}
    />
  );
}
