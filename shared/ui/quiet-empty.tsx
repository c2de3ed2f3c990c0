/*
 * Draws a centred notice: a picture of two tilted tiles with an icon on the front one, a title,
 * and below them an optional text and actions. The tiles are drawn as SVG while the icon is a
 * normal view laid over them, so both take their place, size and turn from the same constants.
 * Changing the front tile means checking that the glyph style still lands on it.
 */
import { useId, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { G, Mask, Rect } from 'react-native-svg';

import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { IconView } from '@/shared/ui/icons/icon-props';

type QuietEmptyProps = {
  icon: IconView;
  title: string;
  /** How many lines the title may take: one that repeats what the user typed has no set length. */
  titleLines?: number;
  text?: string;
  children?: ReactNode;
};

/** What a screen shows in place of an empty list. */
export function QuietEmpty({ icon, title, titleLines = 1, text, children }: QuietEmptyProps) {
  const palette = usePalette();

  // A title of one line gets non-breaking spaces, so it has no gap to wrap at and shrinks, down to
  // 70% of its size. A longer one keeps its plain spaces and may wrap.
  return (
    <View style={styles.block}>
      <EmptyTiles icon={icon} />
      <View style={styles.texts}>
        <AppText
          role="heading"
          variant="endTitle"
          numberOfLines={titleLines}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          style={[styles.centered, { color: palette.contentText }]}
        >
          {titleLines === 1 ? title.replaceAll(' ', '\u00A0') : title}
        </AppText>
        {text ? (
          <AppText
            variant="endText"
            style={[styles.centered, styles.text, { color: palette.contentMuted }]}
          >
            {text}
          </AppText>
        ) : null}
      </View>
      {children ? <View style={styles.actions}>{children}</View> : null}
    </View>
  );
}

/**
 * The space the picture takes in the layout; the canvas is larger but doesn't push its neighbours.
 */
const PICTURE = { width: 120, height: 92 };
/** The drawing reaches beyond the picture's box on every side, for the tiles' turned corners. */
const BLEED = 6;
/**
 * 132 by 104. Tile coordinates count from the corner of this canvas, so the picture's own box
 * begins at 6, 6.
 */
const CANVAS = { width: PICTURE.width + 2 * BLEED, height: PICTURE.height + 2 * BLEED };

/**
 * The bottom edge, 30 + 68 = 98, is that of the picture's box, 6 + 92. The glyph style relies on
 * this with its bottom of 0, and on the left margin of SPACE.md.
 */
const FRONT = { x: BLEED + SPACE.md, y: 30, size: 68, turn: -6 };
/**
 * Sits in the top right corner of the picture's box: 70 + 56 = 126 is 6 + 120. Turned by 10
 * degrees, its corners reach less than 5 beyond the box, within the bleed.
 */
const BACK = { x: 70, y: 6, size: 56, turn: 10 };
/** Keeps the whole stroke inside the tile. */
const BACK_STROKE_INSET = 0.75;

/**
 * SVG turns about the canvas origin unless a centre is given. For the back tile this gives
 * rotate(10 98 34).
 */
const turnAboutCentre = ({ x, y, size, turn }: typeof FRONT) =>
  `rotate(${turn} ${x + size / 2} ${y + size / 2})`;

/**
 * Drawn twice, as the hole in the mask and as the visible tile, so that the two can't drift apart.
 */
function FrontTile({ fill }: { fill: string }) {
  return (
    <Rect
      x={FRONT.x}
      y={FRONT.y}
      width={FRONT.size}
      height={FRONT.size}
      rx={RADIUS.xl}
      transform={turnAboutCentre(FRONT)}
      fill={fill}
    />
  );
}

function EmptyTiles({ icon: Icon }: { icon: IconView }) {
  const palette = usePalette();
  // Several notices may be mounted at once, and each needs a mask id of its own.
  const maskId = `${useId()}-front`;

  return (
    <View aria-hidden style={styles.picture}>
      <Svg {...CANVAS} viewBox={`0 0 ${CANVAS.width} ${CANVAS.height}`} style={styles.canvas}>
        {/* The front tile is translucent: without the mask the dashes would show through it. */}
        <Mask id={maskId} maskUnits="userSpaceOnUse" x={0} y={0} {...CANVAS}>
          <Rect {...CANVAS} fill="white" />
          <FrontTile fill="black" />
        </Mask>
        <G mask={`url(#${maskId})`}>
          <Rect
            x={BACK.x + BACK_STROKE_INSET}
            y={BACK.y + BACK_STROKE_INSET}
            width={BACK.size - 2 * BACK_STROKE_INSET}
            height={BACK.size - 2 * BACK_STROKE_INSET}
            rx={RADIUS.lg - BACK_STROKE_INSET}
            transform={turnAboutCentre(BACK)}
            fill="none"
            stroke={palette.emptyBubbleBack}
            strokeWidth={1.5}
            strokeLinecap="round"
            strokeDasharray="4 3"
          />
        </G>
        <FrontTile fill={palette.emptyBubbleFill} />
      </Svg>
      <View style={styles.glyph}>
        <Icon size={22} color={palette.handwriting} />
      </View>
    </View>
  );
}

/**
 * The canvas is shifted back by the bleed, which puts its point 6, 6 on the corner of the picture.
 * The glyph's box covers the front tile and turns with it, so centring the icon in the box centres
 * it on the tile.
 */
const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    gap: SPACE.xl,
    paddingVertical: SPACE.xxl,
    paddingHorizontal: SPACE.xl,
  },
  texts: { alignSelf: 'stretch', alignItems: 'center', gap: SPACE.sm },
  centered: { textAlign: 'center' },
  text: { maxWidth: 320 },
  actions: { alignItems: 'center', gap: SPACE.sm },
  picture: PICTURE,
  canvas: { position: 'absolute', left: -BLEED, top: -BLEED },
  glyph: {
    position: 'absolute',
    left: SPACE.md,
    bottom: 0,
    width: FRONT.size,
    height: FRONT.size,
    alignItems: 'center',
    justifyContent: 'center',
    transform: [{ rotate: `${FRONT.turn}deg` }],
  },
});
