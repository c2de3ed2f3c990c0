/*
 * Shows the release the way it will look in a catalogue, straight from the form's current values:
 * a head with cover, title, artists and facts, then the list of songs. The release's credit is
 * worked out once at the top and handed to each row, which combines it with the track's own
 * artists. Rows watch their track by position and play either the attached local file or the
 * uploaded one.
 */
import { useDeferredValue } from 'react';
import { useWatch } from 'react-hook-form';
import { Pressable, Text, View } from 'react-native';

import { MediaPauseIcon } from '@/modules/release-editor/components/media-pause-icon';
import { MediaPlayIcon } from '@/modules/release-editor/components/media-play-icon';
import type { ArtistCredit } from '@/modules/release-editor/lib/artist-names';
import { usePreviewPlayback } from '@/modules/release-editor/lib/preview-playback';
import { formatReleaseDay } from '@/modules/release-editor/lib/release-days';
import { getReleaseCredit } from '@/modules/release-editor/lib/release-form';
import { getTrackAudio, useTrackAudioStore } from '@/modules/release-editor/lib/track-audio-store';
import { describeReleaseCredit, getTrackCredit } from '@/modules/release-editor/lib/track-form';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { useGenreName } from '@/modules/releases/lib/genre-name';
import { formatSeconds, getReleaseTypeName } from '@/modules/releases/lib/release-format';
import { pluralizeRu } from '@/shared/lib/plural-ru';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { touchSlop } from '@/shared/ui/touch-slop';

const COVER_SIZE = 96;
/**
 * Both the diameter of the play button and the base for its touch slop, so the two stay in step.
 */
const PLAY_SIZE = 32;

/** The release as a listener's catalogue shows it, with what isn't saved yet. */
export function ListenerPreview({ platformCount }: { platformCount: number }) {
  const styles = useThemedStyles();
  const { control } = useEditorForm();
  // Deferred, so that typing in these fields comes first and the preview may catch up a moment
  // later.
  const [type, name, version] = useDeferredValue(
    useWatch({ control, name: ['type', 'name', 'version'] }),
  );
  // Subscribes to the computed credit rather than to the raw artist lists.
  const credit = useWatch({
    control,
    name: ['mainArtists', 'additionalArtists'],
    compute: ([mainArtists, additionalArtists]) =>
      getReleaseCredit({ mainArtists, additionalArtists }),
  });
  // A newly picked cover wins over the stored image key further down.
  const [genreId, subGenreId, releaseDate, cover, coverImageKey] = useWatch({
    control,
    name: ['genreId', 'subGenreId', 'releaseDate', 'cover', 'coverImageKey'],
  });
  // Only the ids are needed here, for the number of rows and their keys; each row watches its own
  // track.
  const trackIds = useWatch({
    control,
    name: 'tracks',
    compute: (tracks) => tracks.map(({ trackId }) => trackId),
  });
  // The hook must run on every render, so a missing genre is passed as 0 instead of skipping the
  // call.
  const genre = useGenreName(genreId ?? 0, subGenreId);

  const typeName = getReleaseTypeName(type);
  const artists = describeReleaseCredit(credit);
  // Missing facts come out as null, false or another empty value and are filtered away, so the
  // separator stands only between facts that exist. Without a date and with 0 platforms, just the
  // genre is left.
  const facts = [
    genre,
    releaseDate && `выйдет ${formatReleaseDay(releaseDate)}`,
    platformCount > 0 && pluralizeRu(platformCount, ['площадка', 'площадки', 'площадок']),
  ].filter(Boolean);

  return (
    <>
      <View style={styles.head}>
        <ReleaseCover imageKey={cover?.uri ?? coverImageKey} size={COVER_SIZE} radius={RADIUS.md} />
        <View style={styles.lines}>
          {typeName ? (
            <AppText variant="contentMeta" style={styles.faint}>
              {typeName}
            </AppText>
          ) : null}
          <Title text={name} placeholder="Без названия" version={version} />
          <AppText variant="contentCardText" style={artists ? styles.muted : styles.faint}>
            {artists || 'Исполнитель не указан'}
          </AppText>
          {facts.length > 0 ? (
            <AppText variant="contentMeta" style={styles.faint}>
              {facts.join(' · ')}
            </AppText>
          ) : null}
        </View>
      </View>
      {trackIds.length > 0 ? (
        <View>
          {trackIds.map((trackId, index) => (
            <ListenerTrack key={trackId} index={index} releaseCredit={credit} />
          ))}
        </View>
      ) : null}
    </>
  );
}

/**
 * Shared by the release and its songs; without numberOfLines the title may wrap.
 */
type TitleProps = { text: string; placeholder: string; version: string; numberOfLines?: number };

function Title({ text, placeholder, version, numberOfLines }: TitleProps) {
  const styles = useThemedStyles();
  // A name of blanks alone counts as missing and gives way to the fainter placeholder.
  const title = text.trim();
  // The version follows in brackets: name 'Song' with version ' Live ' reads 'Song (Live)', and a
  // blank version adds nothing.
  const addition = version.trim();
  return (
    <AppText
      variant="contentName"
      numberOfLines={numberOfLines}
      style={title ? styles.strong : styles.faint}
    >
      {title || placeholder}
      {addition ? <Text style={styles.faint}>{` (${addition})`}</Text> : null}
    </AppText>
  );
}

/**
 * The index counts from 0 and must point at an existing track, as the row reads its fields without
 * a check.
 */
type ListenerTrackProps = { index: number; releaseCredit: ArtistCredit };

/** One song of the list; plays from its first second to its last. */
export function ListenerTrack({ index, releaseCredit }: ListenerTrackProps) {
  const styles = useThemedStyles();
  const { control } = useEditorForm();
  const track = useWatch({ control, name: `tracks.${index}` });
  // Selects only this track's local file address, which is undefined when nothing is attached.
  const localUri = useTrackAudioStore(
    ({ tracks }) => getTrackAudio(tracks, track.trackId).attached?.localUri,
  );
  // The attached local file goes first, so a replaced sound can be heard before it is uploaded.
  const source = localUri ?? track.audioUrl;
  const { isPlaying, play, stop } = usePreviewPlayback(source, { isWholeTrack: true });

  // For people the list counts from 1; the number also serves in the button's label and in the
  // placeholder name.
  const number = index + 1;
  const artists = describeReleaseCredit(getTrackCredit(track, releaseCredit));
  // What sounds can be stopped, although the track has lost its sound since.
  const isPlayable = isPlaying || (track.hasAudio && source !== null);
  // The icon tells what a press will do, not what is going on.
  const Icon = isPlaying ? MediaPauseIcon : MediaPlayIcon;

  // A press while playing stops the song, and the next one starts again from 0, so there is no
  // resuming. A row that can't be played shows its number in place of the icon and its button is
  // disabled. An unknown length shows as a dash.
  return (
    <View style={[styles.track, isPlaying && styles.playing]}>
      <Pressable
        role="button"
        aria-label={isPlaying ? 'Пауза' : `Прослушать трек ${number}`}
        disabled={!isPlayable}
        hitSlop={touchSlop(PLAY_SIZE)}
        onPress={() => (isPlaying ? stop() : play(0))}
        style={({ pressed }) => [styles.play, pressed && styles.pressed]}
      >
        {isPlayable ? (
          <Icon size={14} color={styles.strong.color} />
        ) : (
          <AppText variant="contentMeta" style={styles.faint}>
            {number}
          </AppText>
        )}
      </Pressable>
      <View style={styles.lines}>
        <Title
          text={track.name}
          placeholder={`Трек ${number}`}
          version={track.version}
          numberOfLines={1}
        />
        {artists ? (
          <AppText variant="contentCardText" numberOfLines={1} style={styles.muted}>
            {artists}
          </AppText>
        ) : null}
      </View>
      <AppText variant="contentMeta" style={styles.faint}>
        {formatSeconds(track.durationSeconds) ?? '—'}
      </AppText>
    </View>
  );
}

/**
 * The row's negative margin cancels its padding: the text lines up with the head above, while the
 * playing background reaches SPACE.sm further out on both sides.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.lg },
  lines: { flex: 1, gap: SPACE.xs },
  strong: { color: palette.contentText },
  muted: { color: palette.contentMuted },
  faint: { color: palette.contentFaint },
  track: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: 56,
    marginHorizontal: -SPACE.sm,
    paddingHorizontal: SPACE.sm,
    borderRadius: RADIUS.md,
  },
  playing: { backgroundColor: palette.framedFill },
  play: {
    alignItems: 'center',
    justifyContent: 'center',
    width: PLAY_SIZE,
    height: PLAY_SIZE,
    borderRadius: PLAY_SIZE / 2,
    backgroundColor: palette.framedFill,
  },
  pressed: { opacity: 0.6 },
}));
