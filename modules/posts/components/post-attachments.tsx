/*
 * Turns what is attached to a post into cards: a release, a smart link, the preview of a link, the
 * original of a repost. The release alone deals with the player: it reads its state from the
 * player store and sends presses back through `tellPlayer`. The smart link and a recognised
 * release page share `LinkCard`, and other pages go to `PagePreview`. `RepostLabel` is the odd one
 * out: it stands above the author, apart from the cards.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { playPublicRelease } from '@/modules/player/lib/player-controller';
import { tellPlayer } from '@/modules/player/lib/tell-player';
import { selectReleasePlayback, usePlayerStore } from '@/modules/player/lib/use-player-store';
import { PagePreview } from '@/modules/posts/components/page-preview';
import { LinkCard, PressableCard } from '@/modules/posts/components/pressable-release-card';
import { RepostOriginCard } from '@/modules/posts/components/repost-origin-card';
import type { PostRepost } from '@/modules/posts/lib/post';
import { readReleaseLink } from '@/modules/posts/lib/release-link';
import { describeReleaseSummary } from '@/modules/posts/lib/release-summary';
import type { LinkPreview } from '@/shared/api/generated/endpoints/link-preview/link-preview';
import type {
  PostRelease,
  PostSmartLink,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { MediaPauseSolidIcon } from '@/shared/ui/icons/media-pause-solid-icon';
import { PlayIcon } from '@/shared/ui/icons/play-icon';
import { RepostIcon } from '@/shared/ui/icons/repost-icon';

/** The release of a post; a tap plays or pauses it. */
export function AttachedRelease({ release }: { release: PostRelease }) {
  // The summary gets an empty `tracks`, so the type and the date are all it has to build the meta
  // line from.
  const { id, coverUrl, type, releaseDate } = release;
  // Any state but 'playing' shows the play icon. The press makes the same `playPublicRelease` call
  // either way, so telling play from pause is left to the player.
  const isPlaying = usePlayerStore(selectReleasePlayback(id)) === 'playing';
  // `||` and not `??`, so that a blank title counts as a missing one: '  ' is trimmed to '' and
  // gives way to the placeholder. The player gets this name too, placeholder included.
  const name = release.title?.trim() || 'Без названия';
  const artist = release.artistName?.trim() || 'Неизвестный исполнитель';

  return (
    <PressableCard
      role="button"
      label={`${isPlaying ? 'Пауза' : 'Слушать'}: ${name}, ${artist}`}
      onPress={() => tellPlayer(playPublicRelease({ releaseId: id, title: name }))}
      coverUrl={coverUrl}
      name={name}
      artist={artist}
      meta={describeReleaseSummary({ type, releaseDate, tracks: [] })}
      icon={isPlaying ? MediaPauseSolidIcon : PlayIcon}
      iconSize={13}
    />
  );
}

export function AttachedSmartLink({ smartLink }: { smartLink: PostSmartLink }) {
  // The meta line is the address without its leading http or https scheme. The path and the query
  // stay, so `host/a?b=1` is shown whole, while the press still uses the full `url`.
  const { url, title, artistName, artworkUrl } = smartLink;

  return (
    <LinkCard
      url={url}
      label={`${title} — открыть смарт-ссылку`}
      coverUrl={artworkUrl}
      name={title}
      artist={artistName}
      meta={url.replace(/^https?:\/\//, '')}
    />
  );
}

type LinkPreviewCardProps = {
  preview: LinkPreview;
  /** Takes the place of a release's arrow. */
  trailing?: ReactNode;
};

/** The first link of a post. A release's page on the service's own site looks like a release. */
export function LinkPreviewCard({ preview, trailing }: LinkPreviewCardProps) {
  // Without a release the generic page card is drawn, and `trailing` is dropped, as that card has
  // no place for it.
  const release = readReleaseLink(preview);
  if (!release) return <PagePreview preview={preview} />;
  // The label skips an empty name or artist, so a release with a name alone is read without a
  // stray comma.
  const { name, artist, meta } = release;

  return (
    <LinkCard
      url={preview.url}
      label={[name, artist].filter(Boolean).join(', ')}
      coverUrl={preview.imageUrl}
      name={name}
      artist={artist}
      meta={meta}
      trailing={trailing}
    />
  );
}

/** The post that a repost repeats. */
export function RepostBlock({ repost, now }: { repost: PostRepost; now: Date }) {
  const styles = useThemedStyles();
  // A repost outlives the post it repeats: without an origin a bordered note takes the place of
  // the card.
  if (repost.origin) return <RepostOriginCard origin={repost.origin} now={now} />;

  return (
    <View style={styles.deleted}>
      <AppText variant="contentCardText" style={styles.text}>
        Пост удалён
      </AppText>
    </View>
  );
}

/** Stands above the author of a repost. */
export function RepostLabel() {
  const styles = useThemedStyles();
  return (
    <View style={styles.label}>
      <RepostIcon size={14} color={styles.faint.color} />
      <AppText variant="contentMeta" style={styles.muted}>
        Репост
      </AppText>
    </View>
  );
}

/**
 * `deleted` has the same border and radius as `PostFrame`, but it is a plain view, since there is
 * nothing left to open.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  deleted: {
    padding: SPACE.md,
    borderWidth: 1,
    borderColor: palette.divider,
    borderRadius: RADIUS.md,
  },
  text: { color: palette.contentBody },
  label: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  faint: { color: palette.contentFaint },
  muted: { color: palette.contentMuted },
}));
