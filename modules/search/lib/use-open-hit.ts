/*
 * Acts on a chosen search result according to its `kind`: a track or a release is handed to the
 * player, and the other kinds push a route, so going back returns to the results. The `kind` also
 * narrows the target's type, which gives each branch the ids it needs.
 */
import { useRouter } from 'expo-router';

import { playPublicRelease, playTrackIds } from '@/modules/player/lib/player-controller';
import { tellPlayer } from '@/modules/player/lib/tell-player';
import { getPostHref } from '@/modules/posts/lib/post-href';
import { getProfileHref } from '@/modules/public-profile/lib/profile-href';
import type { SearchTarget } from '@/modules/search/lib/search-hits';

/** Plays what a search has found, or opens it over the results. */
export function useOpenHit(): (target: SearchTarget) => void {
  const router = useRouter();

  return (target) => {
    switch (target.kind) {
      case 'track': {
        const { trackId, title } = target;
        // The list given to the player holds this one track, which is also the one to start from.
        return tellPlayer(playTrackIds({ trackIds: [trackId], startTrackId: trackId, title }));
      }
      case 'release': {
        const { releaseId, title } = target;
        return tellPlayer(playPublicRelease({ releaseId, title }));
      }
      case 'profile':
        return router.push(getProfileHref(target.slug));
      case 'post':
        return router.push(getPostHref({ id: target.postId, kind: target.postKind }));
      case 'news':
        return router.push({ pathname: '/news/[newsId]', params: { newsId: target.newsId } });
      case 'knowledge': {
        const { articleId } = target;
        return router.push({ pathname: '/knowledge/[articleId]', params: { articleId } });
      }
      case 'forum': {
        const { forumId, messageId } = target;
        // `forumId` fills the bracketed part of the path. `messageId` has no slot there, so the
        // router passes it on as a query parameter.
        return router.push({
          pathname: '/messenger/forum/[forumId]',
          params: { forumId, messageId },
        });
      }
      case 'shop':
        return router.push('/shop');
      case 'payments':
        return router.push('/payments');
    }
  };
}
