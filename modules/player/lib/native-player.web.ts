import { registerWebModule } from 'expo';

import type { NativePlayer } from '@/modules/player/lib/native-player-types';
import { PlayerService } from '@/platform/player-service';

/** The browser has no native modules: ours is registered under the name by which the phone's is found. */
export const nativePlayer: NativePlayer = registerWebModule(PlayerService as never, 'DareriRoruze');
