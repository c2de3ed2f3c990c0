/*
 * Draws one chat message as a bubble and lets controls nested in it open the same message actions
 * through a context. The props lead to one of three looks: a large emoji without a fill, a picture
 * that fills the bubble with the time laid over it, or an ordinary filled bubble. Text without a
 * footer is drawn together with its time, for which room is reserved inside the last line. That
 * room comes from a module-level record of measured widths, which the bubbles share and which
 * never shrinks.
 */
import { createContext, type ReactNode, use, useState } from 'react';
import {
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CheckDoubleSolidIcon } from '@/shared/ui/icons/check-double-solid-icon';
import { CheckIcon } from '@/shared/ui/icons/check-icon';

/**
 * The large radius rounds free corners; the small one marks the side the bubble belongs to.
 */
const LARGE_CORNER = 18;
const SMALL_CORNER = 6;
/**
 * The bubble's side padding. The inline time is positioned absolutely and ignores padding, so it
 * repeats this value to line up with the text.
 */
const SIDE_SPACE = 13;
/** Of a picture in a bubble. */
export const PICTURE_WIDTH = 232;
const READ_MARK_SIZE = 13;

/** What a time takes at most, as far as it was measured: few bubbles then change after they are drawn. */
const timeWidths = { plain: 34, marked: 50 };

type TimeProps = {
  time: string;
  /** Whether the other person has read the user's own message. */
  readMark?: 'read' | 'sent';
};

/**
 * Place in a run and emoji-only text are worked out by the caller: nothing here compares
 * neighbours or inspects the text.
 */
type MessageBubbleProps = TimeProps & {
  /** Own messages stand on the right. */
  isOwn: boolean;
  isFirstInRun: boolean;
  /**
   * Decides only whether the avatar is drawn; the corners don't depend on it.
   */
  isLastInRun: boolean;
  accessibilityLabel: string;
  author?: string;
  /** Keeps a column for the avatar, which stands beside the last bubble of a run. */
  hasAvatarSlot?: boolean;
  avatar?: ReactNode;
  /**
   * Runs on a press of the avatar or of the author's name. Without it the avatar's column is
   * disabled.
   */
  onOpenAuthor?: () => void;
  reply?: ReactNode;
  media?: ReactNode;
  /** A chip or card. */
  attachment?: ReactNode;
  text?: string;
  isEmojiOnly?: boolean;
  /** The user was just led here. */
  isHighlighted?: boolean;
  /** Stands beside the time. */
  footer?: ReactNode;
  /**
   * Runs on a press and on a long press alike.
   */
  onOpenActions: () => void;
};

/**
 * Undefined outside a bubble, so a control used elsewhere simply has no long press.
 */
const HeldContext = createContext<(() => void) | undefined>(undefined);

/** What a long press on a control in a bubble does: the same as one beside it. */
export const useBubbleLongPress = () => use(HeldContext);

/** One message of a chat. */
export function MessageBubble({
  time,
  readMark,
  isOwn,
  isFirstInRun,
  isLastInRun,
  accessibilityLabel,
  author,
  hasAvatarSlot = false,
  avatar,
  onOpenAuthor,
  reply,
  media,
  attachment,
  text,
  isEmojiOnly = false,
  isHighlighted = false,
  footer,
  onOpenActions,
}: MessageBubbleProps) {
  const styles = useThemedStyles();
  // Emoji with a quote, media or attachment beside them are drawn as ordinary text in a filled
  // bubble.
  const isLargeEmoji = isEmojiOnly && !reply && !media && !attachment;
  // An author or a reply doesn't end this look, as both stand above the picture. A footer does: a
  // picture with reactions gets the padded bubble, with the time in a row below.
  const isPictureOnly = Boolean(media) && !text && !attachment && !footer;
  // The picture gives the bubble its width.
  const width = media ? styles.pictureWidth : null;
  // A highlight draws the same layer even where this is false.
  const hasEdge = !isLargeEmoji && !isOwn && !isPictureOnly;
  // Later styles win, so the order matters: 18 all round, then 6 for the bottom corner on the
  // sender's side, then 6 for the top one unless the bubble opens a run. The user's second message
  // in a row thus has 6 on both right corners and 18 on the left. The edge takes the same list, to
  // follow the bubble's outline.
  const corners = [
    styles.corners,
    !isLargeEmoji && (isOwn ? styles.ownCorners : styles.othersCorners),
    !isLargeEmoji && !isFirstInRun && (isOwn ? styles.ownNextCorner : styles.othersNextCorner),
  ];

  // The avatar's column stays in place without an avatar, so the bubbles of a run keep one left
  // line. The edge comes last and lies over the content, where a picture would otherwise cover it.
  return (
    <View style={[styles.row, isOwn && styles.ownRow, isFirstInRun && styles.firstRow]}>
      {hasAvatarSlot ? (
        <Pressable
          aria-hidden
          tabIndex={-1}
          disabled={!onOpenAuthor}
          onPress={onOpenAuthor}
          style={styles.avatarSlot}
        >
          {isLastInRun ? avatar : null}
        </Pressable>
      ) : null}
      <Pressable
        role="button"
        aria-label={accessibilityLabel}
        accessibilityHint="Действия с сообщением"
        onPress={onOpenActions}
        onLongPress={onOpenActions}
        style={({ pressed }) => [
          styles.bubble,
          corners,
          isOwn && styles.ownBubble,
          isLargeEmoji && styles.emojiBubble,
          isPictureOnly && styles.pictureBubble,
          pressed && styles.pressed,
        ]}
      >
        <HeldContext value={onOpenActions}>
          {author || reply ? (
            <View style={[styles.heading, width, isPictureOnly && styles.headingOverPicture]}>
              {author ? (
                <AppText
                  variant="composerChip"
                  numberOfLines={1}
                  onPress={onOpenAuthor}
                  style={styles.author}
                >
                  {author}
                </AppText>
              ) : null}
              {reply}
            </View>
          ) : null}
          {media}
          {attachment}
          {text && isLargeEmoji ? <AppText style={styles.emoji}>{text}</AppText> : null}
          {text && !isLargeEmoji && !footer ? (
            <TextWithTime text={text} time={time} readMark={readMark} style={width} />
          ) : (
            <>
              {text && !isLargeEmoji ? <BubbleText style={width}>{text}</BubbleText> : null}
              <View style={[styles.footer, width, isPictureOnly && styles.footerOnPicture]}>
                {footer ? <View style={styles.footerContent}>{footer}</View> : null}
                <BubbleTime time={time} readMark={readMark} isOverlay={isPictureOnly} />
              </View>
            </>
          )}
          {hasEdge || isHighlighted ? (
            <View style={[styles.edge, corners, isHighlighted && styles.highlight]} />
          ) : null}
        </HeldContext>
      </Pressable>
    </View>
  );
}

type BubbleTextProps = { style: StyleProp<TextStyle>; children: ReactNode };

/**
 * The children may hold a view beside the string, which is how room for the time gets into the
 * flow of the text.
 */
function BubbleText({ style, children }: BubbleTextProps) {
  const { text } = useThemedStyles();
  return (
    <AppText variant="contentBody" style={[text, style]}>
      {children}
    </AppText>
  );
}

/** The time stands at the end of the last line, or below it where there is no room. */
function TextWithTime({
  text,
  style,
  ...mark
}: TimeProps & { text: string; style: StyleProp<TextStyle> }) {
  const styles = useThemedStyles();
  // A time with a mark is wider, so the two kinds are measured apart.
  const kind = mark.readMark ? 'marked' : 'plain';
  const [width, setWidth] = useState(timeWidths[kind]);

  // Widths are rounded up and only grow: with 34 stored, a measured 36.2 makes it 37, and a later
  // 30 leaves it at 37. Bubbles mounted afterwards start from the new value; those already drawn
  // keep theirs until their own time is laid out.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    timeWidths[kind] = Math.max(timeWidths[kind], Math.ceil(nativeEvent.layout.width));
    setWidth(timeWidths[kind]);
  };

  // The blank view flows like a last word. Where it doesn't fit, it wraps and adds a line, and the
  // time, pinned to the bubble's bottom right, lands in the room so made. The fragment matters: a
  // wrapping view would become what the time is positioned against.
  return (
    <>
      <BubbleText style={style}>
        {text}
        <View style={{ width: width + SPACE.sm, height: 1 }} />
      </BubbleText>
      <BubbleTime {...mark} onLayout={measure} style={styles.inlineTime} />
    </>
  );
}

type BubbleTimeProps = TimeProps & {
  /** It stands on a picture. */
  isOverlay?: boolean;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
};

export function BubbleTime({ time, readMark, isOverlay, style, onLayout }: BubbleTimeProps) {
  const styles = useThemedStyles();
  // The sent mark shares this colour, while the read mark keeps the author's colour, even on a
  // picture.
  const { color } = isOverlay ? styles.overlayTime : styles.time;

  return (
    <View onLayout={onLayout} style={[styles.mark, isOverlay && styles.timePlate, style]}>
      <AppText variant="playerTime" style={{ color }}>
        {time}
      </AppText>
      {readMark === 'read' ? (
        <CheckDoubleSolidIcon size={READ_MARK_SIZE} color={styles.author.color} />
      ) : null}
      {readMark === 'sent' ? <CheckIcon size={READ_MARK_SIZE} color={color} /> : null}
    </View>
  );
}

/**
 * Some values depend on each other. The heading over a picture restores the side padding that the
 * picture's bubble drops, and within the 232 limit that leaves 232 - 2 * 13 = 206 for its text.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingTop: 3,
    paddingHorizontal: CONTENT_GUTTER,
  },
  firstRow: { paddingTop: SPACE.md },
  ownRow: { justifyContent: 'flex-end' },
  avatarSlot: { width: 32, marginRight: SPACE.sm },
  bubble: {
    minWidth: 64,
    maxWidth: '80%',
    gap: SPACE.xs,
    paddingVertical: 8,
    paddingHorizontal: SIDE_SPACE,
    backgroundColor: palette.framedFill,
  },
  ownBubble: { backgroundColor: palette.bubbleOwn },
  emojiBubble: { paddingHorizontal: 0, backgroundColor: 'transparent' },
  pictureBubble: { paddingVertical: 0, paddingHorizontal: 0, overflow: 'hidden' },
  pressed: { opacity: 0.85 },
  corners: { borderRadius: LARGE_CORNER },
  ownCorners: { borderBottomRightRadius: SMALL_CORNER },
  ownNextCorner: { borderTopRightRadius: SMALL_CORNER },
  othersCorners: { borderBottomLeftRadius: SMALL_CORNER },
  othersNextCorner: { borderTopLeftRadius: SMALL_CORNER },
  edge: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    borderWidth: 1,
    borderColor: palette.composerEdge,
    pointerEvents: 'none',
  },
  highlight: { borderWidth: 1.5, borderColor: palette.fieldFocusBorder },
  heading: { gap: SPACE.xs },
  pictureWidth: { maxWidth: PICTURE_WIDTH },
  headingOverPicture: { paddingTop: 8, paddingHorizontal: SIDE_SPACE },
  author: { marginBottom: -1, color: palette.handwriting },
  text: { color: palette.contentText },
  emoji: { fontSize: 40, lineHeight: 48 },
  footer: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.sm },
  footerContent: { flexShrink: 1 },
  footerOnPicture: { position: 'absolute', right: SPACE.sm, bottom: SPACE.sm },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 3, marginLeft: 'auto' },
  inlineTime: { position: 'absolute', right: SIDE_SPACE, bottom: 9 },
  time: { color: palette.composerFaint },
  overlayTime: { color: palette.onCoverShade },
  timePlate: {
    paddingHorizontal: SPACE.sm,
    borderRadius: RADIUS.sm,
    backgroundColor: palette.coverShade,
  },
}));
