import { PixelRatio, View } from 'react-native';

import { COMMENT_COLUMN, getAvatarCenter } from '@/modules/comments/lib/comment-column';
import type { CommentDepth, CommentGuide } from '@/modules/comments/lib/comment-guides';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';

const CORNER = 12;
/** Between the end of a line and an avatar. */
const GAP = 6;

// On whole pixels, or the curve and the line above it would not meet.
const toPixels = (size: number) => PixelRatio.roundToNearestPixel(size);
const getThickness = () => toPixels(1.5);
const getLineLeft = (column: CommentDepth) =>
  toPixels(getAvatarCenter(column) - getThickness() / 2);

type TrunkProps = { column: CommentDepth; top?: number };

/** A line down to the bottom of the row. */
function CommentTrunk({ column, top = 0 }: TrunkProps) {
  const styles = useThemedStyles();
  return <View style={[styles.trunk, { left: getLineLeft(column), width: getThickness(), top }]} />;
}

type ElbowProps = { from: CommentDepth; x: number; y: number };

/** A line that comes from above and turns towards a point of the row. */
export function CommentElbow({ from, x, y }: ElbowProps) {
  const styles = useThemedStyles();
  const left = getLineLeft(from);
  const thickness = getThickness();
  return (
    <View
      style={[
        styles.elbow,
        {
          left,
          width: x - GAP - left,
          height: y + thickness / 2,
          borderLeftWidth: thickness,
          borderBottomWidth: thickness,
        },
      ]}
    />
  );
}

/** What joins a comment with those above and below it. */
export function CommentLines({ depth, hasChildren, continuing }: CommentGuide) {
  const { avatarLeft, avatarSize, avatarTop } = COMMENT_COLUMN[depth];
  return (
    <>
      {continuing.map((isContinuing, level) =>
        isContinuing ? <CommentTrunk key={level} column={level === 0 ? 0 : 1} /> : null,
      )}
      {depth > 0 ? (
        <CommentElbow from={depth === 1 ? 0 : 1} x={avatarLeft} y={avatarTop + avatarSize / 2} />
      ) : null}
      {hasChildren ? <CommentTrunk column={depth} top={avatarTop + avatarSize + GAP} /> : null}
    </>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  trunk: {
    position: 'absolute',
    bottom: 0,
    backgroundColor: palette.threadLine,
    pointerEvents: 'none',
  },
  elbow: {
    position: 'absolute',
    top: 0,
    borderColor: palette.threadLine,
    borderBottomLeftRadius: CORNER,
    pointerEvents: 'none',
  },
}));
