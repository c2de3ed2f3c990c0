/*
 * Shows review findings as a list of lines, of which one at a time can be expanded to its fix.
 * ReviewIssues holds the key of the expanded line, picks the visible lines and wraps each
 * ReviewIssueRow in an IssueFrame. Pressing a row toggles the key, and the frame then reports its
 * view through onOpen. Once the open line is mended, NextStep appears under the fix and moves the
 * key to the next unmended line or clears it.
 */
import { type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';

import type { ReviewFix, ReviewItem } from '@/modules/release-editor/lib/review-model';
import { usePalette } from '@/shared/theme/appearance';
import type { ColorRole } from '@/shared/theme/color-role';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PILL_RADIUS, RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ArrowRightSolidIcon } from '@/shared/ui/icons/arrow-right-solid-icon';
import { CheckIcon } from '@/shared/ui/icons/check-icon';
import { ChevronUpSolidIcon } from '@/shared/ui/icons/chevron-up-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { restOfRow } from '@/shared/ui/rest-of-row';

/**
 * Milliseconds. A line that fades out in 160 is gone before its neighbours, starting at the same
 * time, finish their 200 of sliding.
 */
const MOVE_MS = 200;
const LEAVE_MS = 160;
/**
 * Half of this is the marker's corner radius, 12 for 24, which makes it a circle.
 */
const MARKER_SIZE = 24;
/** Room for two words; where the button leaves less, it goes below the text. */
const TEXT_ROOM = 136;

type Tone = 'error' | 'warn' | 'hint';

/**
 * Names of palette roles, not colours: they are looked up at render, so the markers follow the
 * current theme. A done line takes neither of them, as its marker is a tick with colours of its
 * own.
 */
const MARKER_LOOK: Record<Tone, { text: ColorRole; fill: ColorRole }> = {
  error: { text: 'danger', fill: 'dangerTint' },
  warn: { text: 'warning', fill: 'warningTint' },
  hint: { text: 'contentMuted', fill: 'neutralFill' },
};

type ReviewIssuesProps = {
  /**
   * Done items may be passed in as well: they are filtered out here unless they are the open line.
   */
  items: ReviewItem[];
  /** The lines that may change to another list and back. */
  liveItems?: ReviewItem[];
  tone: Tone;
  /** The first open line is expanded when the list comes on screen. */
  isFirstOpen?: boolean;
  /**
   * Called for the open line alone, so the fields of a fix are mounted on opening and unmounted on
   * collapsing. State kept inside them does not outlive the collapse.
   */
  renderFix: (fix: ReviewFix) => ReactNode;
  /** Called with each line that has opened. */
  onOpen: (line: ViewInstance) => void;
  /** Goes around the list, and away with it. */
  frame?: (list: ReactNode) => ReactNode;
};

/** Somebody may be typing in the open line: it stays where it was, in whichever list it is by now. */
function keepOpenLine(items: ReviewItem[], liveItems: ReviewItem[], openKey: string | null) {
  // Fixed lines come first in the order of items, then live ones in the order of liveItems, so a
  // live line keeps its rank among the others when its list changes. With items a, b, c, live
  // lines c, b, d and d open, the result is a, c, b, d: d is not in items but stays because it is
  // open.
  const liveKeys = new Set(liveItems.map(({ key }) => key));
  const ownKeys = new Set(items.map(({ key }) => key));
  return [
    ...items.filter(({ key }) => !liveKeys.has(key)),
    ...liveItems.filter(({ key }) => ownKeys.has(key) || key === openKey),
  ];
}

/** Lines that open their fix in place. A mended one stays until it is collapsed. */
export function ReviewIssues({
  items,
  liveItems = [],
  tone,
  isFirstOpen = false,
  renderFix,
  onOpen,
  frame = (list) => list,
}: ReviewIssuesProps) {
  // A line without a fix has nothing to open.
  const next = items.find(({ isDone, fix }) => !isDone && fix);
  // The initial value counts on the first render only. Mending the first line later doesn't open
  // another by itself; that takes a press on a row or on NextStep.
  const [expandedKey, setExpandedKey] = useState(isFirstOpen ? (next?.key ?? null) : null);
  // The line that was open before the latest change, kept because it is shrinking while the new
  // one grows.
  const [lastKey, setLastKey] = useState<string | null>(null);
  const visibleItems = keepOpenLine(items, liveItems, expandedKey).filter(
    ({ key, isDone }) => !isDone || key === expandedKey,
  );
  // An empty list skips frame too, so a heading drawn by frame never stands over nothing. The
  // hooks are above this return, and the component keeps its state while it shows nothing.
  if (visibleItems.length === 0) return null;

  const expand = (key: string | null) => {
    // expandedKey still holds the value of this render here. Going from line a to line b stores a
    // as the last key and b as the expanded one, and collapsing b then stores b and null.
    setLastKey(expandedKey);
    setExpandedKey(key);
  };

  return frame(
    <View style={styles.list}>
      {visibleItems.map((item, index) => {
        // Keys, not indexes, tell which line is open, so it stays open when lines above it come or
        // go.
        const isOpen = item.key === expandedKey;
        // A line that grows or shrinks meanwhile would be drawn stretched.
        const isResized = isOpen || item.key === lastKey;
        return (
          <Animated.View
            key={item.key}
            layout={isResized ? undefined : LinearTransition.duration(MOVE_MS)}
            entering={FadeIn.duration(MOVE_MS)}
            exiting={FadeOut.duration(LEAVE_MS)}
          >
            <IssueFrame isOpen={isOpen} onOpen={onOpen}>
              <ReviewIssueRow
                item={item}
                position={index + 1}
                tone={tone}
                isOpen={isOpen}
                onToggle={() => expand(isOpen ? null : item.key)}
              />
              {isOpen && item.fix ? (
                <Animated.View entering={FadeIn.duration(MOVE_MS)} style={styles.fix}>
                  {renderFix(item.fix)}
                  {item.isDone ? <NextStep next={next} onExpand={expand} /> : null}
                </Animated.View>
              ) : null}
            </IssueFrame>
          </Animated.View>
        );
      })}
    </View>,
  );
}

type IssueFrameProps = Pick<ReviewIssuesProps, 'onOpen'> & { isOpen: boolean; children: ReactNode };

function IssueFrame({ isOpen, onOpen, children }: IssueFrameProps) {
  const palette = usePalette();
  const line = useRef<ViewInstance>(null);
  // An effect event sees the latest onOpen without making it a dependency. As a plain dependency,
  // a new callback from the parent would report the line again and could scroll the screen while
  // somebody types.
  const tellOpened = useEffectEvent(() => {
    if (line.current) onOpen(line.current);
  });
  // Runs after the view is attached, so the ref is filled. A line that is open from the start is
  // reported on mount as well; collapsing reports nothing.
  useLayoutEffect(() => {
    if (isOpen) tellOpened();
  }, [isOpen]);

  return (
    <View ref={line} style={[styles.frame, isOpen && { backgroundColor: palette.framedFill }]}>
      {children}
      {isOpen ? <InnerStroke color={palette.composerEdge} radius={RADIUS.md} /> : null}
    </View>
  );
}

type NextStepProps = {
  next: ReviewItem | undefined;
  /**
   * A key opens that line in place of the current one, and null collapses the current one without
   * opening another.
   */
  onExpand: (key: string | null) => void;
};

/** From a mended line to the next open one, or out of the list. */
function NextStep({ next, onExpand }: NextStepProps) {
  // next is the first line that is not done and has a fix, so it can't be the mended line this
  // stands under. It is searched from the top, so it may be a line above.
  const palette = usePalette();
  return (
    <>
      <View style={[styles.separator, { backgroundColor: palette.contentSeparator }]} />
      {next ? (
        <QuietChip
          isInline
          maxLines={3}
          icon={ArrowRightSolidIcon}
          label={`Дальше: ${next.title}`}
          style={styles.chip}
          onPress={() => onExpand(next.key)}
        />
      ) : (
        <QuietChip
          isInline
          icon={ChevronUpSolidIcon}
          label="Свернуть"
          style={styles.chip}
          onPress={() => onExpand(null)}
        />
      )}
    </>
  );
}

type ReviewIssueRowProps = {
  item: ReviewItem;
  /** Among the visible lines, from 1. */
  position: number;
  tone: Tone;
  isOpen: boolean;
  onToggle: () => void;
};

export function ReviewIssueRow({ item, position, tone, isOpen, onToggle }: ReviewIssueRowProps) {
  const palette = usePalette();
  const themed = useThemedStyles();
  // The room for text grows with the system font size: at a scale of 1.5, 136 becomes 204, and the
  // button moves below the text sooner.
  const { fontScale } = useWindowDimensions();
  const { title, detail, isDone, fix } = item;
  const look = MARKER_LOOK[tone];
  // A done line has the word for done as its heading, so its title moves down to the note and the
  // detail is dropped. An unmended line without a detail has no note.
  const note = isDone ? title : detail;

  return (
    <Pressable
      role="button"
      aria-expanded={isOpen}
      disabled={!fix}
      onPress={onToggle}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View
        aria-hidden
        style={[
          styles.marker,
          { backgroundColor: isDone ? palette.tabSelected : palette[look.fill] },
        ]}
      >
        {isDone ? (
          <CheckIcon size={12} color={palette.handwriting} />
        ) : (
          <AppText variant="counter" style={{ color: palette[look.text] }}>
            {position}
          </AppText>
        )}
      </View>
      <View style={styles.content}>
        <View style={[styles.texts, restOfRow(TEXT_ROOM * fontScale)]}>
          <AppText variant="contentName" style={themed.title}>
            {isDone ? 'Готово' : title}
          </AppText>
          {note ? (
            <AppText variant="contentCardText" style={themed.note}>
              {note}
            </AppText>
          ) : null}
        </View>
        {fix && !isOpen ? (
          <View style={themed.action}>
            <AppText variant="composerChip" style={themed.actionLabel}>
              Исправить
            </AppText>
          </View>
        ) : null}
      </View>
      {fix && isOpen ? <ChevronUpSolidIcon size={12} color={palette.composerChipIcon} /> : null}
    </Pressable>
  );
}

/**
 * The list's negative side margin equals the row's padding, so markers line up with the text
 * around the list while the fill of the open line reaches further out.
 */
const styles = StyleSheet.create({
  list: { gap: SPACE.xs, marginHorizontal: -SPACE.sm },
  frame: { borderRadius: RADIUS.md },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: 48,
    padding: SPACE.sm,
  },
  pressed: { opacity: 0.6 },
  marker: {
    alignItems: 'center',
    justifyContent: 'center',
    width: MARKER_SIZE,
    height: MARKER_SIZE,
    borderRadius: MARKER_SIZE / 2,
  },
  content: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: SPACE.md,
    rowGap: SPACE.sm,
  },
  texts: { gap: SPACE.xxs },
  fix: { gap: SPACE.lg, padding: SPACE.md, paddingTop: SPACE.sm },
  separator: { height: 1 },
  chip: { alignSelf: 'flex-start' },
});

const useThemedStyles = createThemedStyles((palette) => ({
  title: { color: palette.contentText },
  note: { color: palette.contentMuted },
  action: {
    paddingHorizontal: SPACE.md,
    paddingVertical: 7,
    borderRadius: PILL_RADIUS,
    backgroundColor: palette.neutralFill,
  },
  actionLabel: { color: palette.composerQuiet },
}));
