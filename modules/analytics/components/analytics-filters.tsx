/*
 * Offers two strips of tabs that narrow the analytics, one by period and one by platform. Both are
 * controlled: the selection comes in as a prop, and a press only reports the new value through
 * onSelect. The strips share the gap between them, PlatformTabs reaching down and PeriodTabs
 * reaching up by half of it, so the platforms belong above the periods.
 */
import { ANALYTICS_PERIODS } from '@/modules/analytics/lib/analytics-periods';
import type {
  AnalyticsPeriod,
  AnalyticsPlatform,
} from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { ControlStrip } from '@/shared/ui/control-strip';
import { ChartStackedAreaSolidIcon } from '@/shared/ui/icons/chart-stacked-area-solid-icon';
import { getPlatformIcon } from '@/shared/ui/platform-logo';
import { SegmentTab } from '@/shared/ui/segment-tab';

/**
 * The layout that stacks the strips has to use this gap: with a smaller one their touch areas
 * would overlap, with a larger one a dead band would remain.
 */
export const FILTER_ROWS_GAP = SPACE.sm;

/** A touch between the two strips goes to the nearer one. */
const SHARED_TOUCH_ROOM = FILTER_ROWS_GAP / 2;

const STRIP = {
  accessibilityRole: 'tablist',
  contentContainerStyle: { paddingHorizontal: CONTENT_GUTTER },
  fadeWidth: SPACE.xxl,
} as const;

type PeriodTabsProps = {
  period: AnalyticsPeriod;
  onSelect: (period: AnalyticsPeriod) => void;
};

export function PeriodTabs({ period, onSelect }: PeriodTabsProps) {
  return (
    <ControlStrip
      {...STRIP}
      accessibilityLabel="Период"
      touchOverflow={{ top: SHARED_TOUCH_ROOM }}
      revealedIndex={ANALYTICS_PERIODS.findIndex(({ value }) => value === period)}
    >
      {ANALYTICS_PERIODS.map(({ value, label }) => (
        <SegmentTab
          key={value}
          label={label}
          isSelected={value === period}
          onPress={() => onSelect(value)}
        />
      ))}
    </ControlStrip>
  );
}

type PlatformTabsProps = {
  /** None while they load. */
  platforms: readonly AnalyticsPlatform[] | undefined;
  /** Null for all platforms. */
  selectedCode: string | null;
  /**
   * Gets null from the "Все" tab and a platform's code from the others.
   */
  onSelect: (code: string | null) => void;
};

export function PlatformTabs({ platforms, selectedCode, onSelect }: PlatformTabsProps) {
  const touchOverflow = { bottom: SHARED_TOUCH_ROOM };
  // No tabs while the platforms load. An empty list is another case: it shows "Все" alone.
  if (!platforms) return <ControlStrip touchOverflow={touchOverflow} />;

  // The + 1 makes room for "Все" in front: the first platform is revealed at 1. For a null code
  // findIndex gives -1, which becomes 0, the "Все" tab itself.
  return (
    <ControlStrip
      {...STRIP}
      accessibilityLabel="Площадка"
      touchOverflow={touchOverflow}
      revealedIndex={platforms.findIndex(({ code }) => code === selectedCode) + 1}
    >
      <SegmentTab
        label="Все"
        icon={ChartStackedAreaSolidIcon}
        isSelected={selectedCode === null}
        onPress={() => onSelect(null)}
      />
      {platforms.map(({ code, name }) => (
        <SegmentTab
          key={code}
          label={name}
          icon={getPlatformIcon(code)}
          isSelected={code === selectedCode}
          onPress={() => onSelect(code)}
        />
      ))}
    </ControlStrip>
  );
}
