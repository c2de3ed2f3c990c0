/*
 * Renders one track of a release with two separate press areas: the main part asks for playback
 * and the chevron unfolds the track's details. The player store supplies the playback mark that
 * colours the row, while the open state and both actions come from the parent. Details are
 * computed on each render, and their number decides whether the chevron exists.
 */
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { selectTrackPlayback, usePlayerStore } from '@/modules/player/lib/use-player-store';
import { formatArtists, formatSeconds, formatVersion } from '@/modules/releases/lib/release-format';
import { getTrackDetails } from '@/modules/releases/lib/track-details';
import type { ReleaseTrack } from '@/shared/api/generated/endpoints/release/release-records';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { EXPAND_MS } from '@/shared/theme/motion';
import { RADIUS, SPACE, TOUCH_TARGET } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { AudioWave } from '@/shared/ui/audio-wave';
import { ChevronDownSolidIcon } from '@/shared/ui/icons/chevron-down-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { QuietFact } from '@/shared/ui/quiet-fact';

const NUMBER_WIDTH = 24;

type ReleaseTrackItemProps = {
  track: ReleaseTrack;
  /** Counts from 1. */
  position: number;
  /**
   * Held by the parent, which lets it close one track when another opens.
   */
  isOpen: boolean;
  onToggle: () => void;
  /**
   * Called for every press on the main part, playing or not. Only the spoken label changes between
   * pause and listen, so telling the two apart is left to whatever the callback starts.
   */
  onPlay: () => void;
};

export function ReleaseTrackItem({
  track,
  position,
  isOpen,
  onToggle,
  onPlay,
}: ReleaseTrackItemProps) {
  const styles = useThemedStyles();
  // Two levels are read from this mark. Any truthy value highlights the number and the name, while
  // only 'playing' also replaces the number with the moving wave. A track that is current but not
  // playing thus keeps its number, in the highlight colour.
  const mark = usePlayerStore(selectTrackPlayback(track.id));
  const isPlaying = mark === 'playing';
  const version = formatVersion(track.version);
  // The leading space and the brackets belong to this string, so a track without a version adds
  // nothing. "Song" with version "Live" becomes "Song (Live)" in the spoken title, and on screen
  // the second part is muted.
  const versionText = version ? ` (${version})` : '';
  const title = `${track.name}${versionText}`;
  const artists = formatArtists(track);
  const duration = formatSeconds(track.durationSeconds);
  // An empty result hides the chevron and the panel alike, so isOpen has no visible effect on such
  // a track.
  const details = getTrackDetails(track);

  // The two Pressables are siblings, not nested, so pressing the chevron doesn't start playback.
  // The panel is mounted only while open, which is why it fades in at each opening but has no
  // closing animation.
  return (
    <View>
      <View style={styles.row}>
        <Pressable
          role="button"
          aria-label={`${isPlaying ? 'Пауза' : 'Слушать'}: ${position}. ${title}, ${artists}`}
          onPress={onPlay}
          style={({ pressed }) => [styles.main, pressed && styles.pressed]}
        >
          <View style={styles.number}>
            {isPlaying ? (
              <AudioWave color={styles.current.color} />
            ) : (
              <AppText variant="contentMeta" style={mark ? styles.current : styles.faint}>
                {position}
              </AppText>
            )}
          </View>
          <View style={styles.texts}>
            <AppText
              variant="listTrackName"
              numberOfLines={1}
              style={mark ? styles.current : styles.name}
            >
              {track.name}
              {versionText && <Text style={styles.muted}>{versionText}</Text>}
            </AppText>
            <AppText variant="listTrackArtist" numberOfLines={1} style={styles.muted}>
              {artists}
            </AppText>
          </View>
          {duration && (
            <AppText variant="contentMeta" style={styles.faint}>
              {duration}
            </AppText>
          )}
        </Pressable>
        {details.length > 0 && (
          <Pressable
            role="button"
            aria-label={`Подробнее о треке «${title}»`}
            aria-expanded={isOpen}
            onPress={onToggle}
            style={({ pressed }) => [styles.toggle, pressed && styles.pressed]}
          >
            <View style={isOpen && styles.turned}>
              <ChevronDownSolidIcon size={12} color={styles.chevron.color} />
            </View>
          </Pressable>
        )}
      </View>
      {isOpen && details.length > 0 && (
        <Animated.View entering={FadeIn.duration(EXPAND_MS)} style={styles.details}>
          {details.map(({ label, value }) => (
            <QuietFact key={label} label={label} value={value} />
          ))}
          <InnerStroke color={styles.detailsEdge.color} radius={RADIUS.md} />
        </Animated.View>
      )}
    </View>
  );
}

/**
 * The details are indented by the number column plus the gap after it, NUMBER_WIDTH + SPACE.md, so
 * the panel's left edge lines up with the track name. Changing the gap in main means changing that
 * margin too.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 64 },
  main: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: 64,
  },
  pressed: { opacity: 0.6 },
  number: { width: NUMBER_WIDTH, alignItems: 'center' },
  texts: { flex: 1, gap: SPACE.xxs },
  name: { color: palette.contentText },
  current: { color: palette.handwriting },
  muted: { color: palette.contentMuted },
  faint: { color: palette.composerFaint },
  toggle: {
    width: 40,
    height: TOUCH_TARGET,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  turned: { transform: [{ rotate: '180deg' }] },
  chevron: { color: palette.composerChipIcon },
  details: {
    gap: SPACE.md,
    marginBottom: SPACE.md,
    marginLeft: NUMBER_WIDTH + SPACE.md,
    padding: SPACE.lg,
    borderRadius: RADIUS.md,
    backgroundColor: palette.framedFill,
  },
  detailsEdge: { color: palette.composerEdge },
}));
