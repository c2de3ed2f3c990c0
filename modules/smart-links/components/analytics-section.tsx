/*
 * Frames a block of analytics in a titled card, with an optional faint note between the title and
 * the content.
 */
import type { ReactNode } from 'react';

import { usePalette } from '@/shared/theme/appearance';
import { AppText } from '@/shared/ui/app-text';
import { InfoCard } from '@/shared/ui/info-card';

type AnalyticsSectionProps = {
  title: string;
  /** Says what is counted. */
  note?: string;
  children: ReactNode;
};

/**
 * An empty `note` is treated like a missing one. The negative top margin draws the note up towards
 * the title, against the card's own spacing.
 */
export function AnalyticsSection({ title, note, children }: AnalyticsSectionProps) {
  const { composerFaint } = usePalette();
  return (
    <InfoCard title={title}>
      {note ? (
        <AppText variant="composerChip" style={{ color: composerFaint, marginTop: -10 }}>
          {note}
        </AppText>
      ) : null}
      {children}
    </InfoCard>
  );
}
