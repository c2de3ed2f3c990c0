/*
 * Turns a press on a banner into its action: opening a link, starting a playlist or a track, or
 * going to a post or an article. The rule for which banners act is the one that gives them a
 * label, so a banner without a label does nothing when pressed.
 */
import { useRouter } from 'expo-router';

import { playTrackIds } from '@/modules/player/lib/player-controller';
import { getPostHref } from '@/modules/posts/lib/post-href';
import { getBannerActionLabel, getBannerPostKind } from '@/modules/showcase/lib/banner-actions';
import { usePlaylistPlayback } from '@/modules/showcase/lib/showcase-queries';
import type {
  ShowcaseBanner,
  ShowcasePlaylist,
} from '@/shared/api/generated/endpoints/showcase/showcase';
import { openContentLink } from '@/shared/lib/external-links';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';

/** Does what a banner offers. */
export function useBannerAction(playlists: readonly ShowcasePlaylist[]) {
  const router = useRouter();
  const openInTab = useOpenInTab();
  const playPlaylist = usePlaylistPlayback();

  return (banner: ShowcaseBanner) => {
    // Past this line the target the type needs is a non-empty string, so the `''` fallbacks below
    // serve the types and are not reached for a labelled banner.
    if (getBannerActionLabel(banner) === null) return;
    const { title, actionType, linkUrl } = banner;
    const id = banner.actionTargetId ?? '';
    switch (actionType) {
      case 'url':
        void openContentLink(linkUrl ?? '', openInTab);
        break;
      // The known playlist is preferred for its real title, which playback compares with the
      // queue's to tell whether to toggle or to start. The banner's own title is used only when
      // the id is not in the list.
      case 'playlist':
        // Its title is its name in the player.
        playPlaylist(playlists.find((playlist) => playlist.id === id) ?? { id, title });
        break;
      case 'track':
        // Queues this one track alone, under the banner's title.
        void playTrackIds({ trackIds: [id], startTrackId: id, title });
        break;
      case 'post':
        router.push(getPostHref({ id, kind: getBannerPostKind(banner) }));
        break;
      case 'knowledge':
        router.push({ pathname: '/knowledge/[articleId]', params: { articleId: id } });
        break;
    }
  };
}
