/*
 * Draws a made-up song spectrum split at the frequency where a lossy format cuts: a tinted part
 * that stays and a hatched part that is lost. The shapes are computed once at load, as they depend
 * on constants and not on the format, which only enters the captions. Labels are ordinary views
 * laid over the same scale in per cent, and the legend repeats both fills in small.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, {
  Defs,
  G,
  Line,
  LinearGradient,
  Mask,
  Path,
  Pattern,
  Rect,
  Stop,
} from 'react-native-svg';

import {
  drawSpectrumArea,
  drawSpectrumEdge,
  LOSSY_CUT,
  SPECTRUM,
} from '@/modules/release-editor/lib/lossy-spectrum';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

const { width, height, kilohertz } = SPECTRUM;
/**
 * The cut in drawing units: 0 kHz lies at the left edge and the full range of kilohertz at width.
 */
const CUT_X = (LOSSY_CUT / kilohertz) * width;

/**
 * The two areas meet exactly at the cut, while the edge runs over both without a break.
 */
const KEPT_AREA = drawSpectrumArea(0, LOSSY_CUT);
const LOST_AREA = drawSpectrumArea(LOSSY_CUT, kilohertz);
const EDGE = drawSpectrumEdge(0, kilohertz);

const AXIS_LABELS = [5, 10, 15, 20];
/**
 * The box is pulled left by half its width, 24, so that the text is centred on its frequency.
 */
const AXIS_LABEL_WIDTH = 48;

/**
 * The drawing takes the full width and keeps the proportions of its view box, so a share of the
 * range is also a share of the view's width: half of kilohertz gives 50%.
 */
const toShare = (frequency: number) => `${(frequency / kilohertz) * 100}%` as const;

/** Two drawings on one screen may not share what they are filled with. */
const useDrawingId = () => useId().replaceAll(':', '');

/** What a lossy format cuts off a song, drawn from no song in particular. */
export function LossySpectrumChart({ format }: { format: string }) {
  // The caption's box ends at the cut and aligns its text to that end. The plain 0 is the axis's
  // only label in the normal flow and gives it its height, as the others are positioned
  // absolutely.
  return (
    <View>
      <View style={[styles.cutLabel, { width: toShare(LOSSY_CUT) }]}>
        <AppText variant="footnote" tone="accent" numberOfLines={1} adjustsFontSizeToFit>
          {`${format} срезает всё, что выше`}
        </AppText>
      </View>
      <Spectrum />
      <View style={styles.axis}>
        <AppText variant="caption" tone="tertiary">
          0
        </AppText>
        {AXIS_LABELS.map((frequency) => (
          <View key={frequency} style={[styles.axisLabel, { left: toShare(frequency) }]}>
            <AppText variant="caption" tone="tertiary" numberOfLines={1} adjustsFontSizeToFit>
              {`${frequency} кГц`}
            </AppText>
          </View>
        ))}
      </View>
      <Legend format={format} />
    </View>
  );
}

function Spectrum() {
  const { accent } = usePalette();
  // Stripped of colons, since the id goes into `url(#…)` references.
  const id = useDrawingId();
  // The mask runs from opaque white at the top to transparent at the bottom, so both fills fade
  // out downwards. The edge and the dashed cut line stand outside the masked group and keep their
  // full strength.
  return (
    <Svg viewBox={`0 0 ${width} ${height}`} style={styles.drawing}>
      <Defs>
        <LinearGradient id={`${id}-fade`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="white" stopOpacity={1} />
          <Stop offset="1" stopColor="white" stopOpacity={0} />
        </LinearGradient>
        <Mask id={`${id}-mask`}>
          <Rect width={width} height={height} fill={`url(#${id}-fade)`} />
        </Mask>
        <Hatch id={`${id}-hatch`} color={accent} step={5} barWidth={1.6} angle={45} />
      </Defs>
      <G mask={`url(#${id}-mask)`}>
        <Path d={KEPT_AREA} fill={accent} fillOpacity={0.32} />
        <Path d={LOST_AREA} fill={`url(#${id}-hatch)`} opacity={0.8} />
      </G>
      <Path
        d={EDGE}
        fill="none"
        stroke={accent}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Line
        x1={CUT_X}
        y1={6}
        x2={CUT_X}
        y2={height}
        stroke={accent}
        strokeWidth={1.5}
        strokeDasharray="3 3"
      />
    </Svg>
  );
}

/**
 * The step and the bar width are in the units of the drawing that uses the pattern.
 */
type HatchProps = { id: string; color: string; step: number; barWidth: number; angle: number };

/**
 * One tile holds one bar, and repeating and turning the tile makes the stripes. With a step of 5
 * and a bar of 1.6 the stripes cover 32% of the area, the same as the 0.32 opacity of the kept
 * part.
 */
const Hatch = ({ id, color, step, barWidth, angle }: HatchProps) => (
  <Pattern
    id={id}
    width={step}
    height={step}
    patternUnits="userSpaceOnUse"
    patternTransform={`rotate(${angle})`}
  >
    <Rect width={barWidth} height={step} fill={color} />
  </Pattern>
);

function Legend({ format }: { format: string }) {
  const { accent, accentGlow } = usePalette();
  // An id of its own, apart from the one Spectrum uses.
  const id = useDrawingId();
  return (
    <View style={styles.legend}>
      <View style={styles.legendItem}>
        <View style={[styles.sample, { backgroundColor: accentGlow, borderTopColor: accent }]} />
        <AppText variant="caption" tone="secondary">{`Остаётся в ${format}`}</AppText>
      </View>
      <View style={styles.legendItem}>
        <HatchSwatch color={accent} patternId={`${id}-swatch`} />
        <AppText variant="caption" tone="secondary">
          Теряется
        </AppText>
      </View>
    </View>
  );
}

/** The sample of the hatched area for a legend. */
export function HatchSwatch({ color, patternId }: { color: string; patternId: string }) {
  // The caller supplies the pattern's id and must keep it unique on the screen, or swatches of
  // different colours could take each other's fill.
  return (
    <Svg width={14} height={10}>
      <Defs>
        <Hatch id={patternId} color={color} step={4} barWidth={1.5} angle={-45} />
      </Defs>
      <Rect width={14} height={10} rx={3} fill={`url(#${patternId})`} opacity={0.8} />
    </Svg>
  );
}

/**
 * The aspect ratio has to follow the view box, otherwise the drawing would be letterboxed and the
 * percentage labels would drift from it.
 */
const styles = StyleSheet.create({
  cutLabel: { height: 26, alignItems: 'flex-end' },
  drawing: { width: '100%', aspectRatio: width / height },
  axis: { marginTop: SPACE.xs },
  axisLabel: {
    position: 'absolute',
    width: AXIS_LABEL_WIDTH,
    marginLeft: -AXIS_LABEL_WIDTH / 2,
    alignItems: 'center',
  },
  legend: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.md, marginTop: SPACE.md },
  legendItem: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  sample: { width: 14, height: 10, borderRadius: 3, borderTopWidth: 2 },
});
