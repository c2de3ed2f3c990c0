import { BlurView } from 'expo-blur';
import type { ComponentType } from 'react';
import Animated from 'react-native-reanimated';

import type { FadingBlurProps } from '@/modules/public-profile/components/fading-blur';

/** In a browser nothing is blurred from within a translucent view: the blur itself has to fade. */
export const FadingBlur: ComponentType<FadingBlurProps> =
  Animated.createAnimatedComponent(BlurView);
