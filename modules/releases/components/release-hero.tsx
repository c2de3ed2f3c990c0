/*
 * Draws the top of a release page: the cover with its play button, a note on the type, the title
 * with its version, the artists, and a line with status and date. The texts are worked out first,
 * and parts that turn out empty are left out with their separators. The title's length, version
 * included, decides its size. The action buttons come from the parent as a ready node.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { CoverPlay } from '@/modules/releases/components/cover-play';
import {
  formatArtists,
  formatReleaseDate,
  formatVersion,
  getReleaseTitle,
  getReleaseTypeNote,
} from '@/modules/releases/lib/release-format';
import { DETAILS_STATUS_COLORS, RELEASE_STATUS_LABEL } from '@/modules/releases/lib/release-status';
import {
  RELEASE_COVER_RADIUS,
  useReleaseCoverSize,
} from '@/modules/releases/lib/use-release-cover-size';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { useAppearance } from '@/shared/theme/appearance';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting } from '@/shared/ui/handwriting';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { StatusDot } from '@/shared/ui/status-dot';
import { TINT_FROM_BACKDROP } from '@/shared/ui/tint-from-backdrop';
import { useWholeWords } from '@/shared/ui/whole-words';

/** A longer title is set smaller. */
const LONG_TITLE = 22;

/**
 * Taking the actions as a node keeps readiness and dialogs out of this component.
 */
type ReleaseHeroProps = { release: Release; actions: ReactNode };

export function ReleaseHero({ release, actions }: ReleaseHeroProps) {
  const styles = useThemedStyles();
  const { mode } = useAppearance();
  const coverSize = useReleaseCoverSize();
  const title = getReleaseTitle(release);
  const version = formatVersion(release.version);
  // The space belongs to this string, so a version 'Remix' adds ' (Remix)' and a missing one adds
  // nothing, not even a trailing space.
  const versionText = version ? ` (${version})` : '';
  // The version counts too: 'Summer nights' has 13 characters and ' (Extended mix)' has 15, so 28
  // is over 22 and takes the smaller variant. Exactly 22 keeps the larger one.
  const titleVariant =
    (title + versionText).length > LONG_TITLE ? 'releaseTitleLong' : 'releaseTitle';
  // Has to get the same text and variant as the heading shows. Its props are spread first in the
  // heading, and its style comes before the title's own, so the local settings win.
  const wholeWords = useWholeWords(title + versionText, titleVariant);
  const typeNote = getReleaseTypeNote(release.type);
  const status = RELEASE_STATUS_LABEL[release.status];
  const date = formatReleaseDate(release.releaseDate);

  // The thumbnail stands in only when the full image key is null or undefined. The stroke is drawn
  // over the cover but under the play button, which a release without tracks does not get. A title
  // that overflows three lines shrinks to no less than 0.7 of its size. The dot in the last line
  // needs both a status and a date.
  return (
    <View style={styles.hero}>
      <View style={styles.cover}>
        <ReleaseCover
          imageKey={release.imageKey ?? release.imageThumbKey}
          size={coverSize}
          radius={RELEASE_COVER_RADIUS}
        />
        <InnerStroke color={styles.coverEdge.color} radius={RELEASE_COVER_RADIUS} />
        {release.tracks.length > 0 && <CoverPlay release={release} />}
      </View>
      <View style={styles.texts}>
        {typeNote && (
          // The note keeps to the start of its parent: the box around it is centred.
          <View>
            <Handwriting variant="sectionNote" color={styles.note.color} isTilted={false}>
              {typeNote}
            </Handwriting>
          </View>
        )}
        <AppText
          {...wholeWords}
          role="heading"
          numberOfLines={3}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          style={[wholeWords.style, styles.title]}
        >
          {title}
          {versionText && <Text style={styles.version}>{versionText}</Text>}
        </AppText>
        <AppText variant="contentBodySmall" style={styles.artists}>
          {formatArtists(release)}
        </AppText>
        <View style={styles.meta}>
          {status && (
            <StatusDot label={status} color={DETAILS_STATUS_COLORS[mode][release.status]} />
          )}
          {status && date && (
            <AppText variant="contentMeta" style={styles.metaText}>
              ·
            </AppText>
          )}
          {date && (
            <AppText variant="contentMeta" numberOfLines={1} style={styles.metaText}>
              {date}
            </AppText>
          )}
        </View>
      </View>
      {actions}
    </View>
  );
}

/**
 * The title's padding and negative margin cancel out, so the extra room does not move its
 * neighbours; they must change together. The coverEdge and note entries only carry colours that
 * are passed on as props.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  hero: { alignItems: 'center', gap: SPACE.xl },
  cover: { borderRadius: RELEASE_COVER_RADIUS, boxShadow: palette.coverLift },
  coverEdge: { color: palette.coverEdge },
  texts: { alignSelf: 'stretch', alignItems: 'center' },
  note: { color: palette.handwriting },
  title: {
    // The lines are lower than the letters: room for the marks of Ё and Й and for the tail of "р".
    marginVertical: -SPACE.xs,
    paddingVertical: SPACE.xs,
    textAlign: 'center',
    color: palette.headingText,
  },
  version: { color: palette.contentMuted },
  artists: {
    ...TINT_FROM_BACKDROP,
    marginTop: SPACE.sm,
    textAlign: 'center',
    color: palette.coverText,
  },
  meta: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    marginTop: SPACE.md,
  },
  metaText: { ...TINT_FROM_BACKDROP, color: palette.coverTextSoft },
}));
