/*
 * Sizes the pictures and films of a post to one shared frame and lets the reader page through
 * them. The frame starts from a remembered or assumed ratio; when the first picture loads,
 * PostImage reports its real shape to measure, which stores it in the module-wide map and redraws
 * at the new height. Scrolling sets the current page, which decides what is drawn in full, which
 * film counts as current and which dot is long. Pressing a picture puts it in state, and the
 * full-screen viewer stays mounted until that state is cleared.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { PostVideo } from '@/modules/posts/components/post-video';
import { clampMediaAspect, MEDIA_MAX_HEIGHT } from '@/modules/posts/lib/media-size';
import type { PostMediaItem } from '@/modules/posts/lib/post';
import { getImageUrlForSize, type ImageRef } from '@/shared/api/image-url';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, RADIUS, SPACE } from '@/shared/theme/tokens';
import { ImageViewer } from '@/shared/ui/image-viewer';
import { InnerStroke } from '@/shared/ui/inner-stroke';

/**
 * Width divided by height, used until the first picture has loaded. At a width of 360 it gives a
 * height of 288, if the clamp and the maximum leave it as it is.
 */
const UNMEASURED_RATIO = 1.25;
/** A smaller difference isn't worth a jump. */
const NOTICED_CHANGE = 0.02;

/** What the first pictures of posts were measured with: a post that comes back has its height at once. */
const ratios = new Map<string, number>();

type PostMediaProps = {
  media: readonly PostMediaItem[];
  /** That of the content around it. */
  gutter?: number;
  /** Reaches from edge to edge of the window. */
  isBleed?: boolean;
};

/** The pictures and films of a post: one at its own proportions, several side by side. */
export function PostMedia({ media, gutter = CONTENT_GUTTER, isBleed = false }: PostMediaProps) {
  const styles = useThemedStyles();
  const window = useWindowDimensions();
  const [first] = media;
  // The map is read once, on mount. A url measured earlier starts at its real height, so its load
  // causes no second layout.
  const [ratio, setRatio] = useState(() => (first && ratios.get(first.url)) ?? UNMEASURED_RATIO);
  const [page, setPage] = useState(0);
  // Holds the picture's own reference and not a sized address, because the viewer also needs it as
  // cache key and as fallback when no sized address comes back.
  const [openedUrl, setOpenedUrl] = useState<ImageRef | null>(null);
  // This return has to stay below the hooks, which React needs in the same order on each render.
  if (!first) return null;

  const width = isBleed ? window.width : window.width - 2 * gutter;
  const height = Math.min(width / clampMediaAspect(ratio), MEDIA_MAX_HEIGHT);
  const isAlone = media.length === 1;

  // The difference is relative: from 1.25, a measured 1.27 is off by 0.016 and is dropped, while
  // 1.5 is off by 0.2 and is kept. What is dropped isn't put in the map either.
  const measure = (measured: number) => {
    if (Math.abs(measured / ratio - 1) < NOTICED_CHANGE) return;
    ratios.set(first.url, measured);
    setRatio(measured);
  };

  const drawItem = ({ url, isVideo }: PostMediaItem, place: number) => {
    // Neighbours are drawn ahead of the swipe, the rest are blank views of the same size, so
    // scroll offsets still match pages. On page 2 of five items, places 1 to 3 are real. A film
    // that falls out of this range unmounts and comes back as its still picture.
    if (Math.abs(place - page) > 1) {
      return <View key={place} style={[styles.distant, { width, height }]} />;
    }
    const position = `${place + 1} из ${media.length}`;
    // A lone film gets no height and works out its own. In a row it takes the shared one, and
    // since films never call measure, a row that begins with a film keeps its starting ratio.
    if (isVideo) {
      return (
        <PostVideo
          key={place}
          url={url}
          width={width}
          height={isAlone ? undefined : height}
          description={isAlone ? 'Видео поста' : `Видео ${position}`}
          isCurrent={place === page}
          isBleed={isBleed}
        />
      );
    }
    return (
      <PostImage
        key={place}
        url={url}
        width={width}
        height={height}
        description={isAlone ? 'Изображение поста' : `Картинка ${position}`}
        isBleed={isBleed}
        onAspectRatio={place === 0 ? measure : undefined}
        onOpen={() => setOpenedUrl(url)}
      />
    );
  };

  return (
    <View style={[styles.media, isBleed && { marginHorizontal: -gutter }]}>
      {isAlone ? (
        drawItem(first, 0)
      ) : (
        <>
          <ScrollView
            horizontal
            pagingEnabled
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => {
              // The page changes halfway through a swipe: with a width of 360, an offset of 170
              // rounds to 0 and 190 to 1.
              const shown = Math.round(nativeEvent.contentOffset.x / width);
              // A bounce past either end can round to -1 or to media.length, which would leave no
              // dot marked.
              setPage(Math.min(Math.max(shown, 0), media.length - 1));
            }}
            style={{ width, height }}
          >
            {media.map(drawItem)}
          </ScrollView>
          <View aria-hidden style={styles.dots}>
            {media.map((_, place) => (
              <View key={place} style={[styles.dot, place === page && styles.currentDot]} />
            ))}
          </View>
        </>
      )}
      {openedUrl === null ? null : (
        <ImageViewer
          uri={getImageUrlForSize(openedUrl, 2 * window.width) ?? openedUrl}
          cacheKey={openedUrl}
          description="Изображение поста"
          onClose={() => setOpenedUrl(null)}
        />
      )}
    </View>
  );
}

type PostImageProps = {
  url: ImageRef;
  width: number;
  height: number;
  description: string;
  isBleed: boolean;
  /** Told how the loaded picture is shaped. */
  onAspectRatio?: (ratio: number) => void;
  onOpen: () => void;
};

/**
 * Fills a frame that its owner has fixed, cropping to cover it, so a picture of another shape
 * never changes the layout by itself. The shape is passed up instead, for the owner to act on.
 */
export function PostImage({
  url,
  width,
  height,
  description,
  isBleed,
  onAspectRatio,
  onOpen,
}: PostImageProps) {
  const styles = useThemedStyles();
  const radius = isBleed ? 0 : RADIUS.md;

  return (
    <Pressable role="button" aria-label={description} onPress={onOpen} style={{ width, height }}>
      <Image
        source={getImageUrlForSize(url, width)}
        contentFit="cover"
        transition={150}
        onLoad={({ source }) => {
          // A size of zero would turn the ratio into Infinity, zero or NaN and spoil the height. A
          // 1200 by 800 source reports 1.5.
          if (source.width > 0 && source.height > 0) onAspectRatio?.(source.width / source.height);
        }}
        style={[styles.picture, { borderRadius: radius }]}
      />
      {isBleed ? null : <InnerStroke color={styles.edge.borderColor} radius={radius} />}
    </Pressable>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  media: { gap: SPACE.md },
  distant: { backgroundColor: palette.neutralFill },
  picture: { ...StyleSheet.absoluteFill, backgroundColor: palette.neutralFill },
  edge: { borderColor: palette.contentEdge },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: palette.storyRingViewed },
  currentDot: { width: 16, backgroundColor: palette.contentText },
}));
