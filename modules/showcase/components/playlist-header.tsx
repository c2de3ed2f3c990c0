/*
 * Lays out the top of a playlist's page as one centred column: cover, handwritten note, title,
 * optional description, track count and play button. Everything shown comes from the loaded
 * playlist passed in, and the component holds no state of its own. The cover's size and the
 * title's fitting come from hooks, while colours come from the themed styles. Playback is left
 * entirely to PlaylistPlay.
 */
import { View } from 'react-native';

import {
  RELEASE_COVER_RADIUS,
  useReleaseCoverSize,
} from '@/modules/releases/lib/use-release-cover-size';
import { PlaylistPlay } from '@/modules/showcase/components/playlist-play';
import type { ShowcasePlaylistDetails } from '@/modules/showcase/lib/showcase-schema';
import { pluralizeRu } from '@/shared/lib/plural-ru';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting } from '@/shared/ui/handwriting';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { TINT_FROM_BACKDROP } from '@/shared/ui/tint-from-backdrop';
import { useWholeWords } from '@/shared/ui/whole-words';

/** A longer title is set smaller. */
const LONG_TITLE = 24;

export function PlaylistHeader({ playlist }: { playlist: ShowcasePlaylistDetails }) {
  const styles = useThemedStyles();
  // The size is taken from the hook that releases use, and the radius from its neighbouring
  // constant. The picture, its stroke and the shadowed box around them share that radius so that
  // their corners line up.
  const coverSize = useReleaseCoverSize();
  const { title, description, coverUrl, tracks } = playlist;
  // The comparison is strict, so a title of 24 characters keeps the large variant and one of 25
  // takes the smaller. The result is spread onto the title's AppText, and its style is put first
  // in the array there so that the colour and alignment of this header win.
  const wholeWords = useWholeWords(
    title,
    title.length > LONG_TITLE ? 'releaseTitleLong' : 'releaseTitle',
  );

  // The description is left out when it is null or empty, so it adds no gap to the column. The
  // count passes its word forms in the order one, few, many, as in 1 трек, 3 трека, 5 треков. A
  // playlist without tracks gets no play button.
  return (
    <View style={styles.header}>
      <View style={styles.cover}>
        <ReleaseCover imageKey={coverUrl} size={coverSize} radius={RELEASE_COVER_RADIUS} />
        <InnerStroke color={styles.coverEdge.color} radius={RELEASE_COVER_RADIUS} />
      </View>
      <View style={styles.texts}>
        {/* The note keeps to the start of its parent: the box around it is centred. */}
        <View>
          <Handwriting color={styles.note.color} isTilted={false}>
            плейлист
          </Handwriting>
        </View>
        <AppText {...wholeWords} role="heading" style={[wholeWords.style, styles.title]}>
          {title}
        </AppText>
        {description ? (
          <AppText variant="contentBodySmall" style={styles.description}>
            {description}
          </AppText>
        ) : null}
        <AppText variant="contentMeta" style={styles.count}>
          {pluralizeRu(tracks.length, ['трек', 'трека', 'треков'])}
        </AppText>
      </View>
      {tracks.length > 0 ? <PlaylistPlay playlist={playlist} /> : null}
    </View>
  );
}

/**
 * coverEdge and note hold nothing but a colour: they are read through .color and handed to
 * components that take a colour as a prop, which keeps them following the theme.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  header: {
    alignItems: 'center',
    gap: SPACE.lg,
    paddingTop: SPACE.lg,
    paddingBottom: SPACE.xxl,
    paddingHorizontal: OVERVIEW_GUTTER,
  },
  cover: { borderRadius: RELEASE_COVER_RADIUS, boxShadow: palette.coverLift },
  coverEdge: { color: palette.coverEdge },
  texts: { alignSelf: 'stretch', alignItems: 'center', gap: SPACE.sm },
  note: { color: palette.handwriting },
  title: { paddingBottom: SPACE.xs, textAlign: 'center', color: palette.headingText },
  description: {
    ...TINT_FROM_BACKDROP,
    maxWidth: 320,
    textAlign: 'center',
    color: palette.contentBody,
  },
  count: { ...TINT_FROM_BACKDROP, textAlign: 'center', color: palette.coverText },
}));
