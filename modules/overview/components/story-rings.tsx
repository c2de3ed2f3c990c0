/*
 * Shows the stories as a horizontal strip of round pictures that fades at its edges and opens a
 * story on tap. Images are fetched ahead twice: a selection when the list arrives, and the tapped
 * story with its neighbour just before navigation. The strip reports its content length, its own
 * width and its scroll offset to useEdgeFade, which returns the fade to apply.
 */
import { Image } from 'expo-image';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { FlatList } from 'react-native';

import {
  STORY_GLOW_ROOM,
  STORY_RING_GAP,
  STORY_RING_IMAGE_SIZE,
  StoryRing,
} from '@/modules/stories/components/story-ring';
import { pickStoriesToPrefetch, prefetchStoryImages } from '@/modules/stories/lib/story-images';
import type { StoryDto } from '@/shared/api/generated/endpoints/stories/stories';
import { getImageUrlForSize } from '@/shared/api/image-url';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';
import { useEdgeFade } from '@/shared/ui/use-edge-fade';

/**
 * The fade width handed to useEdgeFade, which also needs the three measurements the list reports
 * below. Dropping one of those handlers would leave the hook without its input.
 */
const FADE_WIDTH = 56;
/** As many as a window shows. */
const FIRST_COUNT = 6;

/** The service's stories, each behind its ring. */
export function StoryRings({ stories }: { stories: readonly StoryDto[] }) {
  const styles = useThemedStyles();
  const router = useRouter();
  const { fadingEdgeLength, setContentLength, setViewportLength, setScrollOffset } =
    useEdgeFade(FADE_WIDTH);

  // Runs again only when the list itself is a new array. The viewed flag may be absent in the
  // data, so it is turned into a plain boolean before the choice of images is made.
  useEffect(() => {
    const images = stories.map(({ imageUrl, isViewed }) => ({ imageUrl, isViewed: !!isViewed }));
    prefetchStoryImages(pickStoriesToPrefetch(images).map(({ imageUrl }) => imageUrl));
  }, [stories]);

  const openStory = (index: number) => {
    // Fetches the tapped story and the one after it: index 3 takes stories 3 and 4. On the last
    // story the slice simply holds one item, so no bounds check is needed. It starts before the
    // push so that loading overlaps with the screen change.
    prefetchStoryImages(stories.slice(index, index + 2).map(({ imageUrl }) => imageUrl));
    // The index comes from renderItem over this same list, which is why the item is asserted to
    // exist.
    router.push({ pathname: '/stories/[storyId]', params: { storyId: stories[index]!.id } });
  };

  return (
    <FlatList
      horizontal
      data={stories}
      keyExtractor={({ id }) => id}
      initialNumToRender={FIRST_COUNT}
      renderItem={({ item, index }) => (
        <StoryRing
          label={item.title?.trim() || 'История'}
          isViewed={!!item.isViewed}
          onPress={() => openStory(index)}
        >
          <Image
            source={getImageUrlForSize(item.imageUrl, STORY_RING_IMAGE_SIZE)}
            contentFit="cover"
            transition={150}
            style={styles.picture}
          />
        </StoryRing>
      )}
      showsHorizontalScrollIndicator={false}
      fadingEdgeLength={fadingEdgeLength}
      onContentSizeChange={setContentLength}
      onLayout={({ nativeEvent }) => setViewportLength(nativeEvent.layout.width)}
      onScroll={({ nativeEvent }) => setScrollOffset(nativeEvent.contentOffset.x)}
      scrollEventThrottle={16}
      style={styles.strip}
      contentContainerStyle={styles.rings}
    />
  );
}

/**
 * The left gutter is padding inside the content, so rings scroll through it to the screen edge,
 * while the right one is a margin that ends the strip itself. The vertical padding and the
 * negative margin use the same constant and cancel out in the layout, so they must change
 * together. The fill behind each picture shows until its image has loaded.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  // The glow has its room without moving what stands around the strip.
  strip: { flexGrow: 0, marginRight: OVERVIEW_GUTTER, marginVertical: -STORY_GLOW_ROOM },
  rings: {
    gap: STORY_RING_GAP,
    paddingLeft: OVERVIEW_GUTTER,
    paddingVertical: STORY_GLOW_ROOM,
  },
  picture: {
    width: STORY_RING_IMAGE_SIZE,
    height: STORY_RING_IMAGE_SIZE,
    borderRadius: STORY_RING_IMAGE_SIZE / 2,
    backgroundColor: palette.neutralFill,
  },
}));
