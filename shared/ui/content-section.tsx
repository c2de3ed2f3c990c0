/*
 * Lays out a titled section: an optional handwritten caption, the title, an optional link to the
 * full list, then the content. The link sits on the caption's line if there is one, else beside
 * the title, where the title must shrink or push it to the next line. The whole section fades in
 * through `ContentReveal`, inside a `RowBoundary` that receives the children as its row.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { CONTENT_GUTTER, ICON, RADIUS, SMALL_ICON, SPACE } from '@/shared/theme/tokens';
import { TEXT_STYLE } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { Handwriting } from '@/shared/ui/handwriting';
import { ChevronRightIcon } from '@/shared/ui/icons/chevron-right-icon';
import { restOfRow } from '@/shared/ui/rest-of-row';
import { RowBoundary } from '@/shared/ui/row-boundary';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';
import { getTextRoom } from '@/shared/ui/whole-words';

/**
 * Used only to work out the link's touch room; the visible height comes from its text and icon, so
 * keep the two in step.
 */
const LINK_HEIGHT = 20;
/** A title that needs more room pushes the link below itself. */
const SMALLEST_TITLE_SCALE = 0.7;

type ContentSectionProps = {
  /** A handwritten note above the title, in lower case. */
  caption?: string;
  /**
   * Kept to one line only when it shares that line with the link; otherwise it wraps freely.
   */
  title: string;
  /** The heading's side padding; the content keeps its own. */
  gutter?: number;
  /**
   * Space between the heading and the content, not between caption and title.
   */
  headingGap?: number;
  onMore?: () => void;
  children?: ReactNode;
};

/** One that can't be drawn is missing; the rest of its screen goes on. */
export const ContentSection = (props: ContentSectionProps) => (
  <RowBoundary row={props.children}>
    <Section {...props} />
  </RowBoundary>
);

function Section({
  caption,
  title,
  gutter = CONTENT_GUTTER,
  headingGap = SPACE.md,
  onMore,
  children,
}: ContentSectionProps) {
  const palette = usePalette();
  const moreLink = onMore ? <MoreLink onPress={onMore} /> : null;
  // False without a link as well, so a title that stands alone takes the full width and is never
  // shrunk.
  const isTitleBesideLink = !caption && moreLink !== null;
  const { fontScale } = useWindowDimensions();
  // The title's font size at its smallest, with the user's text size counted in: a `fontSize` of
  // 20 at a font scale of 1.5 gives 20 * 0.7 * 1.5 = 21. The room the title asks for is measured
  // at this size, so the link wraps only after shrinking no longer helps. It has to use the same
  // factor as `minimumFontScale`.
  const smallestTitle = TEXT_STYLE.contentTitle.fontSize * SMALLEST_TITLE_SCALE * fontScale;

  return (
    // The reveal fills its parent; a section is as high as its content.
    <View>
      <ContentReveal>
        <View style={{ gap: headingGap }}>
          <View style={[styles.heading, { paddingHorizontal: gutter }]}>
            {caption ? (
              <View style={styles.line}>
                <View style={styles.text}>
                  <Handwriting
                    variant="sectionNote"
                    color={palette.handwriting}
                    isTilted={false}
                    numberOfLines={2}
                  >
                    {caption}
                  </Handwriting>
                </View>
                {moreLink}
              </View>
            ) : null}
            <View style={[styles.line, isTitleBesideLink && styles.wrapping]}>
              <AppText
                role="heading"
                variant="contentTitle"
                numberOfLines={isTitleBesideLink ? 1 : undefined}
                adjustsFontSizeToFit={isTitleBesideLink}
                minimumFontScale={SMALLEST_TITLE_SCALE}
                style={[
                  isTitleBesideLink ? restOfRow(getTextRoom(title, smallestTitle)) : styles.text,
                  { color: palette.headingText },
                ]}
              >
                {title}
              </AppText>
              {isTitleBesideLink ? moreLink : null}
            </View>
          </View>
          {children}
        </View>
      </ContentReveal>
    </View>
  );
}

/**
 * Has the role of a link and calls `onPress` without the press event, so the owner's `onMore` gets
 * no arguments.
 */
function MoreLink({ onPress }: { onPress: () => void }) {
  const palette = usePalette();
  return (
    <Pressable
      role="link"
      hitSlop={{ ...verticalTouchSlop(LINK_HEIGHT), left: 12, right: 12 }}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.link, pressed && { backgroundColor: palette.neutralFill }]}
    >
      <AppText variant="calloutStrong" tone="accent">
        Открыть все
      </AppText>
      <ChevronRightIcon
        size={SMALL_ICON.size}
        strokeWidth={ICON.strokeWidth}
        color={palette.accentText}
      />
    </Pressable>
  );
}

/**
 * In `link` the negative margin cancels the padding: the pressed background reaches past the text
 * on both sides, while the text itself stays in line with the gutter.
 */
const styles = StyleSheet.create({
  heading: { gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  wrapping: { flexWrap: 'wrap' },
  text: { flex: 1 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    marginHorizontal: -SPACE.xs,
    paddingHorizontal: SPACE.xs,
    borderRadius: RADIUS.sm,
  },
});
