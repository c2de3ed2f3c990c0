/*
 * Draws the empty state of a discussion: two speech bubbles, a handwritten note with an underline,
 * a heading and a hint. It is static and takes its colours from the palette. Both bubbles share
 * one path, scaled and tilted, and mirrored for the back one.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import underline from '@/assets/images/tagline-underline.png';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting } from '@/shared/ui/handwriting';

/** Rounded, with a tail that leaves its lower edge near the left. */
const BUBBLE =
  'M20 4H52A18 18 0 0 1 70 22V32A18 18 0 0 1 52 50H27C23 54 16 57 9 57C13 54 14 50 13 47.5C6.5 44.5 2 38.8 2 32V22A18 18 0 0 1 20 4Z';
/**
 * The path is drawn in these units, so each Svg scales it by its own size: a width of 62 gives 62
 * / 72, about 0.86, and a width of 86 about 1.19.
 */
const BUBBLE_BOX = '0 0 72 60';
/** The drawing's dashes were measured on a bubble this much smaller. */
const DASH_UNIT = 72 / 62;

/** What a discussion without comments shows. */
export function CommentsEmpty() {
  const { contentText, contentMuted } = usePalette();

  return (
    <View style={styles.block}>
      <TalkBubbles />
      <View style={styles.texts}>
        <BeFirstNote />
        <AppText role="heading" variant="endTitle" style={[styles.centred, { color: contentText }]}>
          Здесь пока тихо
        </AppText>
        <AppText variant="endText" style={[styles.centred, styles.text, { color: contentMuted }]}>
          {'Оставьте первый комментарий\u00A0—\nс него начнётся разговор'}
        </AppText>
      </View>
    </View>
  );
}

/**
 * Before tilting, the back bubble, 86 wide at the right of a 148 box, starts at 62, just where the
 * front one ends; their heights, 72 and 52, overlap by 30 within 94. A dash of 4 becomes 4 * 72 /
 * 62, about 4.65 path units, which the back bubble draws about 5.55 long.
 */
function TalkBubbles() {
  const { emptyBubbleBack, emptyBubbleFill } = usePalette();
  return (
    <View aria-hidden style={styles.bubbles}>
      <Svg width={86} height={72} viewBox={BUBBLE_BOX} style={styles.back}>
        <Path
          d={BUBBLE}
          fill="none"
          stroke={emptyBubbleBack}
          strokeWidth={1.5 * DASH_UNIT}
          strokeDasharray={[4 * DASH_UNIT, 3 * DASH_UNIT]}
          strokeLinecap="round"
        />
      </Svg>
      <Svg width={62} height={52} viewBox={BUBBLE_BOX} style={styles.front}>
        <Path d={BUBBLE} fill={emptyBubbleFill} />
      </Svg>
    </View>
  );
}

/**
 * The phrase is split so that the underline can be placed against its second word alone; the label
 * on the row lets a screen reader say it as one.
 */
function BeFirstNote() {
  const { handwriting } = usePalette();
  // The words stay untilted because the row turns as a whole, by -2 degrees.
  const write = (text: string) => (
    <Handwriting variant="sectionNote" color={handwriting} isTilted={false}>
      {text}
    </Handwriting>
  );

  return (
    <View accessible aria-label="будьте первыми!" style={styles.note}>
      {write('будьте')}
      <View style={styles.underlined}>
        {write('первыми!')}
        <Image
          source={underline}
          aria-hidden
          contentFit="fill"
          tintColor={handwriting}
          style={styles.underline}
        />
      </View>
    </View>
  );
}

/**
 * With flexGrow the block fills a taller parent and centres its content there.
 */
const styles = StyleSheet.create({
  block: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.xl,
    paddingHorizontal: SPACE.xl,
  },
  bubbles: { width: 148, height: 94 },
  back: {
    position: 'absolute',
    top: 0,
    right: 0,
    transform: [{ rotate: '-10deg' }, { scaleX: -1 }],
  },
  front: { position: 'absolute', bottom: 0, left: 0, transform: [{ rotate: '-6deg' }] },
  texts: { alignItems: 'center', gap: SPACE.sm },
  note: { flexDirection: 'row', marginBottom: SPACE.xs, transform: [{ rotate: '-2deg' }] },
  // A note ends with more room than a word.
  underlined: { marginLeft: -6 },
  underline: {
    position: 'absolute',
    // In shares, as the note grows with the user's texts.
    top: '77%',
    left: -2,
    // Not under the exclamation mark.
    right: '26%',
    height: 7,
    transform: [{ rotate: '3deg' }],
  },
  centred: { textAlign: 'center' },
  text: { maxWidth: 262 },
});
