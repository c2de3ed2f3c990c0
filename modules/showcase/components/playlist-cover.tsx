import { View } from 'react-native';

import { PlaylistPlay } from '@/modules/showcase/components/playlist-play';
import type { ImageRef } from '@/shared/api/image-url';
import { usePalette } from '@/shared/theme/appearance';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { ReleaseCover } from '@/shared/ui/release-cover';

type PlaylistCoverProps = {
  playlist: { id: string; title: string };
  coverUrl: ImageRef | null;
  size: number;
  radius: number;
};

/** A playlist's cover with a button to play it, which works inside of a card that can be pressed. */
export function PlaylistCover({ playlist, coverUrl, size, radius }: PlaylistCoverProps) {
  const { coverEdge } = usePalette();
  return (
    <View style={{ width: size, height: size }}>
      <ReleaseCover imageKey={coverUrl} size={size} radius={radius} />
      <InnerStroke color={coverEdge} radius={radius} />
      <PlaylistPlay playlist={playlist} isBadge />
    </View>
  );
}
