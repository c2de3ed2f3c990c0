/*
 * Shows the first tracks of the chart as a section and opens the full chart in a sheet on request.
 * Both get their tracks from the same list, so a track's place in the array is its rank. Whether
 * the sheet is open is the only state, and it lives in the section.
 */
import { useState } from 'react';

import { ChartRow, MusicChart, playChart } from '@/modules/overview/components/music-chart';
import { WholeListSheet } from '@/modules/showcase/components/whole-list-sheet';
import type { ChartTrack } from '@/shared/api/generated/endpoints/showcase/showcase';
import { ContentSection } from '@/shared/ui/content-section';
import { OVERVIEW_GUTTER, OVERVIEW_SECTION_LOOK } from '@/shared/ui/overview-layout';

/**
 * The button for more appears only above this number: 12 tracks are all shown in place, while 13
 * bring the button.
 */
const SHOWN_COUNT = 12;

const REMARKS = [
  'что крутят чаще всего',
  'зашли послушать?',
  'по прослушиваниям за неделю',
  'вот это сейчас и слушают',
];

/** What the service's listeners play most. */
export function ShowcaseChart({ tracks }: { tracks: readonly ChartTrack[] }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <ContentSection
      {...OVERVIEW_SECTION_LOOK}
      caption="топовые релизы"
      title="Музыкальный чарт"
      onMore={tracks.length > SHOWN_COUNT ? () => setIsOpen(true) : undefined}
    >
      <MusicChart tracks={tracks.slice(0, SHOWN_COUNT)} gutter={OVERVIEW_GUTTER} />
      {isOpen ? <ChartSheet tracks={tracks} onClose={() => setIsOpen(false)} /> : null}
    </ContentSection>
  );
}

type ChartSheetProps = { tracks: readonly ChartTrack[]; onClose: () => void };

/**
 * Rows are ranked from 1, so index 0 is shown as 1. A press hands over the whole chart with the
 * chosen track's id, not just that track. The rows do not use the sheet's dismiss, so the sheet is
 * not asked to close when one is played.
 */
const ChartSheet = ({ tracks, onClose }: ChartSheetProps) => (
  <WholeListSheet title="Топ чарт треков" remarks={REMARKS} onClose={onClose}>
    {() =>
      tracks.map((track, index) => (
        <ChartRow
          key={track.id}
          track={track}
          rank={index + 1}
          onPress={() => playChart(tracks, track.id)}
        />
      ))
    }
  </WholeListSheet>
);
