import { View } from 'react-native';

import { SeriesDot } from '@/modules/analytics/components/series-dot';
import { toSeriesColor } from '@/modules/analytics/lib/series-colors';
import { getPlatformGlyphKey } from '@/shared/lib/platform-aliases';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PlatformLogo } from '@/shared/ui/platform-logo';

type PlatformMarkProps = {
  platform: string;
  /** Those of its series; none when the chart doesn't draw it. */
  channels: string | undefined;
};

/** The platform's logo in the colour of its series, or a mark of that colour. */
export function PlatformMark({ platform, channels }: PlatformMarkProps) {
  const styles = useThemedStyles();
  const glyphKey = getPlatformGlyphKey(platform);
  if (glyphKey) {
    const color = channels ? toSeriesColor(channels) : styles.ring.borderColor;
    return <PlatformLogo glyphKey={glyphKey} color={color} />;
  }
  return channels ? <SeriesDot channels={channels} /> : <View style={styles.ring} />;
}

const useThemedStyles = createThemedStyles((palette) => ({
  ring: {
    width: 10,
    height: 10,
    borderWidth: 1.5,
    borderRadius: 5,
    borderColor: palette.composerFaint,
  },
}));
