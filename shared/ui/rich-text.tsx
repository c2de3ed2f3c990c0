/*
 * Parses HTML into blocks and draws each as native text, list rows or an image. The caller's look
 * travels down with every block to its runs, where marks, link and look together decide the style
 * of a piece of text and whether it can be pressed. A lead, when given, is drawn exactly once:
 * inside the first paragraph if the text opens with one, otherwise on a line of its own.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Text, type TextStyle, View } from 'react-native';

import { getImageVariantUrl } from '@/shared/api/image-url';
import { openContentLink, toAbsoluteLink } from '@/shared/lib/external-links';
import {
  type HeadingLevel,
  type HtmlBlockOptions,
  parseHtmlBlocks,
  type RichTextBlock,
  type RichTextListItem,
  type RichTextRun,
} from '@/shared/lib/parse-html-blocks';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import {
  FONT_WEIGHT,
  getEmphasisStyle,
  interWeight,
  OPTICAL_SIZE,
  type TextStyleName,
} from '@/shared/theme/typography';
import { AppText, type TextTone } from '@/shared/ui/app-text';

/**
 * The width asked of the image server, not the width on screen, which is that of the text.
 */
const IMAGE_WIDTH = 1024;
/**
 * Holds a place for an image until it has loaded and its real proportions are known.
 */
const UNMEASURED_RATIO = 16 / 9;
const IMAGE_FADE_MS = 150;
const LIST_INDENT = 20;
const MARKER_WIDTH = 20;

/**
 * Levels 4 to 6 share one style, so they can't be told apart by sight.
 */
const HEADINGS: Record<HeadingLevel, TextStyleName> = {
  1: 'title',
  2: 'sectionTitle',
  3: 'cardTitle',
  4: 'subtitle',
  5: 'subtitle',
  6: 'subtitle',
};

type Look = {
  /** The style of body text. */
  variant?: TextStyleName;
  tone?: TextTone;
  /** "content" for posts and comments. */
  look?: 'plain' | 'content';
  /** Called with the handle, without its "@". */
  onMentionPress?: (handle: string) => void;
};

/**
 * The options of the parser are props too; what isn't named in RichText's parameters goes to
 * parseHtmlBlocks.
 */
type RichTextProps = Look &
  HtmlBlockOptions & {
    html: string | null | undefined;
    /** Stands before the first paragraph: whom a comment answers. */
    lead?: string | null;
  };

/** Draws HTML of the server, with links, mentions and hashtags. */
export function RichText({
  html,
  lead = null,
  variant,
  tone,
  look,
  onMentionPress,
  ...options
}: RichTextProps) {
  const styles = useThemedStyles();
  const blocks = parseHtmlBlocks(html, options);
  const text: Look = { variant, tone, look, onMentionPress };
  // Also true when there are no blocks at all: the first is then undefined, and the lead still
  // appears. With a list first it stands above the list.
  const isLeadAlone = lead !== null && blocks[0]?.kind !== 'paragraph';

  return (
    <View style={styles.blocks}>
      {isLeadAlone ? <Runs {...text} runs={[]} lead={lead} /> : null}
      {blocks.map((block, place) => (
        <Block
          // Blocks have no name but their place.
          key={place}
          {...text}
          block={block}
          lead={place === 0 && !isLeadAlone ? lead : null}
        />
      ))}
    </View>
  );
}

/**
 * Only the paragraph case draws the lead. RichText passes one only when the first block is a
 * paragraph, so none is lost here.
 */
function Block({ block, lead, ...text }: Look & { block: RichTextBlock; lead: string | null }) {
  const styles = useThemedStyles();
  const isContent = text.look === 'content';

  switch (block.kind) {
    case 'paragraph':
      return <Runs {...text} runs={block.runs} lead={lead} />;
    // Passes on neither tone nor look, so a heading keeps the plain colours even in posts and
    // comments. Mentions inside it can still be pressed.
    case 'heading':
      return (
        <View style={styles.heading}>
          <Runs
            role="heading"
            runs={block.runs}
            variant={HEADINGS[block.level]}
            onMentionPress={text.onMentionPress}
          />
        </View>
      );
    // The tone comes after the spread on purpose: a quote is secondary whatever tone the caller
    // chose.
    case 'quote':
      return (
        <View style={[styles.quote, isContent && styles.contentQuote]}>
          <Runs {...text} tone="secondary" runs={block.runs} />
        </View>
      );
    case 'list':
      return (
        <View style={styles.list}>
          {block.items.map((item, place) => (
            <ListItem key={place} {...text} item={item} />
          ))}
        </View>
      );
    case 'image':
      return <ArticleImage url={block.url} />;
  }
}

/**
 * The marker has a column of fixed width, so the lines of a long item align under its text and not
 * under the marker. An item without number or bullet keeps the empty column and lines up with its
 * neighbours.
 */
function ListItem({ item, ...text }: Look & { item: RichTextListItem }) {
  const styles = useThemedStyles();
  const { marker, depth, runs } = item;
  // Numbers are left to screen readers, since they carry meaning; bullets and empty markers are
  // hidden from them.
  const isNumber = marker.kind === 'number';

  // Each level of nesting moves the row by 20, so an item of depth 2 begins at 40.
  return (
    <View style={[styles.item, { marginLeft: depth * LIST_INDENT }]}>
      <AppText
        variant={text.variant}
        tone={text.tone}
        aria-hidden={!isNumber}
        style={[styles.marker, text.look === 'content' && styles.contentMarker]}
      >
        {isNumber ? `${marker.value}.` : marker.kind === 'bullet' ? '•' : ''}
      </AppText>
      <View style={styles.itemText}>
        <Runs {...text} runs={runs} />
      </View>
    </View>
  );
}

/** One text of any block. */
function Runs({
  role,
  runs,
  lead = null,
  variant,
  tone,
  look,
  onMentionPress,
}: Look & { role?: 'heading'; runs: RichTextRun[]; lead?: string | null }) {
  const styles = useThemedStyles();
  const isContent = look === 'content';

  // The lead and the runs are nested in one text, so they flow and wrap as a single paragraph. The
  // space after the lead is part of it, because nothing else separates it from the first run.
  return (
    <AppText role={role} variant={variant} tone={tone} style={isContent && styles.content}>
      {lead === null ? null : (
        <Text style={[styles.mention, isContent && styles.contentMention]}>{`${lead} `}</Text>
      )}
      {runs.map((run, place) => (
        <Run key={place} run={run} isContent={isContent} onMentionPress={onMentionPress} />
      ))}
    </AppText>
  );
}

type RunProps = { run: RichTextRun; isContent: boolean } & Pick<Look, 'onMentionPress'>;

/**
 * A run is pressable for one of two reasons, and the mention handler goes first: with a handler a
 * mention ignores its href, without one it opens its href like any other link. A hashtag without
 * href is only coloured.
 */
function Run({ run, isContent, onMentionPress }: RunProps) {
  const styles = useThemedStyles();
  const navigate = useOpenInTab();
  const { text, marks, href } = run;
  const isBold = marks.includes('bold');
  const isMention = marks.includes('mention');
  const isTag = isMention || marks.includes('hashtag');
  const isPressedMention = isMention && onMentionPress !== undefined;
  const isLink = !isPressedMention && href !== null;

  // Later entries win, so the order matters. In content, bold sets its colour before the mention
  // colour, and a bold mention therefore still looks like a mention. A content link takes that
  // colour last but keeps the underline from the link style.
  const style: (TextStyle | false | undefined)[] = [
    marks.includes('underline') && styles.underlined,
    isTag && styles.tag,
    isMention && styles.mention,
    getEmphasisStyle(
      { isBold, isItalic: marks.includes('italic') },
      isContent ? OPTICAL_SIZE.max : undefined,
    ),
    isContent && isBold && styles.contentBold,
    isContent && isTag && styles.contentMention,
    isLink && styles.link,
    isLink && isContent && styles.contentMention,
  ];

  // Returned without a role or a press handler, so ordinary text isn't announced as a link.
  if (!isPressedMention && !isLink) return <Text style={style}>{text}</Text>;
  return (
    <Text
      role="link"
      onPress={() =>
        isPressedMention ? onMentionPress(text.slice(1)) : void openContentLink(href!, navigate)
      }
      style={style}
    >
      {text}
    </Text>
  );
}

function ArticleImage({ url }: { url: string }) {
  const styles = useThemedStyles();
  // Starts with the assumed shape, so the text below an image of other proportions moves once when
  // it loads.
  const [aspectRatio, setAspectRatio] = useState(UNMEASURED_RATIO);

  // When no resized variant can be named for the address, the image is loaded from the address
  // itself, made absolute.
  return (
    <Image
      source={getImageVariantUrl(url, IMAGE_WIDTH) ?? toAbsoluteLink(url)}
      contentFit="contain"
      transition={IMAGE_FADE_MS}
      onLoad={({ source: { width, height } }) => {
        // A side of zero would give a ratio of zero, infinity or NaN, so the assumed one stays. An
        // image of 800 by 400 gives 2.
        if (width > 0 && height > 0) setAspectRatio(width / height);
      }}
      style={[styles.image, { aspectRatio }]}
    />
  );
}

/**
 * The content entries hold only colours: each is laid over its plain counterpart, which keeps
 * giving the weight, width and underline.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  blocks: { gap: SPACE.md },
  heading: { marginTop: SPACE.sm },
  quote: { paddingLeft: SPACE.md, borderLeftWidth: 2, borderLeftColor: palette.accentText },
  contentQuote: { borderLeftColor: palette.storyRingViewed },
  list: { gap: SPACE.xs },
  item: { flexDirection: 'row' },
  marker: { width: MARKER_WIDTH },
  contentMarker: { color: palette.contentMuted },
  itemText: { flex: 1 },
  content: { color: palette.contentBody },
  underlined: { textDecorationLine: 'underline' },
  tag: { color: palette.accentText },
  mention: { color: palette.accentText, ...interWeight(FONT_WEIGHT.medium) },
  link: { color: palette.accentText, textDecorationLine: 'underline' },
  contentBold: { color: palette.contentText },
  contentMention: { color: palette.handwriting },
  image: { width: '100%', borderRadius: RADIUS.md, backgroundColor: palette.neutralFill },
}));
