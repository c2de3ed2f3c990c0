import { requireOptionalNativeModule } from 'expo';

import type { NativePlayer } from '@/modules/player/lib/native-player-types';
import { PlayerService } from '@/platform/player-service';

/** The build's own player service, or ours in a build without one. */
export const nativePlayer: NativePlayer =
  requireOptionalNativeModule<NativePlayer>('DareriRoruze') ?? new PlayerService();
