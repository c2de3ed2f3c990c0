/*
 * Lists the tracks of a release under a caption that sums them up, or says that there are none
 * yet. It remembers which track is unfolded and turns a press on a track into a player request for
 * the whole release, starting from that track.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { playOwnRelease } from '@/modules/player/lib/player-controller';
import { tellPlayer } from '@/modules/player/lib/tell-player';
import { ReleaseTrackItem } from '@/modules/releases/components/release-track-item';
import { describeTracks } from '@/modules/releases/lib/track-details';
import type { ReleaseTrack } from '@/shared/api/generated/endpoints/release/release-records';
import { usePalette } from '@/shared/theme/appearance';
import { AppText } from '@/shared/ui/app-text';
import { ContentSection } from '@/shared/ui/content-section';

type ReleaseTracksProps = {
  releaseId: string;
  releaseTitle: string;
  tracks: readonly ReleaseTrack[];
};

export function ReleaseTracks({ releaseId, releaseTitle, tracks }: ReleaseTracksProps) {
  const palette = usePalette();
  // A single id rather than a set, so at most one track is open. Toggling the open track stores
  // null; toggling another replaces the id and closes the first.
  const [openTrackId, setOpenTrackId] = useState<string | null>(null);

  // Positions come from the array index plus one, so the order of tracks is the numbering shown.
  return (
    <ContentSection title="Треки" caption={describeTracks(tracks)} gutter={0}>
      {tracks.length === 0 ? (
        <AppText variant="dialogText" style={{ color: palette.composerFaint }}>
          Треков пока нет
        </AppText>
      ) : (
        <View>
          {tracks.map((track, index) => (
            <ReleaseTrackItem
              key={track.id}
              track={track}
              position={index + 1}
              isOpen={track.id === openTrackId}
              onToggle={() => setOpenTrackId(track.id === openTrackId ? null : track.id)}
              onPlay={() =>
                tellPlayer(
                  playOwnRelease({ releaseId, title: releaseTitle, startTrackId: track.id }),
                )
              }
            />
          ))}
        </View>
      )}
    </ContentSection>
  );
}
