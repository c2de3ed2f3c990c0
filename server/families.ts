import { analytics } from '@/server/analytics/analytics';
import { audioProcessing } from '@/server/audio-processing/audio-processing';
import { auth } from '@/server/auth/auth';
import type { Family } from '@/server/core/family';
import { files } from '@/server/files/files';
import { films } from '@/server/films/films';
import { imageProcessing } from '@/server/image-processing/image-processing';
import { knowledge } from '@/server/knowledge/knowledge';
import { messenger } from '@/server/messenger/messenger';
import { news } from '@/server/news/news';
import { notifications } from '@/server/notifications/notifications';
import { payments } from '@/server/payments/payments';
import { people } from '@/server/people/people';
import { player } from '@/server/player/player';
import { posts } from '@/server/posts/posts';
import { promo } from '@/server/promo/promo';
import { publicProfiles } from '@/server/public-profiles/public-profiles';
import { pushService } from '@/server/push-service/push-service';
import { realtime } from '@/server/realtime/realtime';
import { releaseRequests } from '@/server/release-requests/release-requests';
import { releases } from '@/server/releases/releases';
import { search } from '@/server/search/search';
import { shop } from '@/server/shop/shop';
import { showcase } from '@/server/showcase/showcase';
import { smartLinks } from '@/server/smart-links/smart-links';
import { sounds } from '@/server/sounds/sounds';
import { stories } from '@/server/stories/stories';
import { verification } from '@/server/verification/verification';

/** All that the service consists of. */
export const FAMILIES = [
  analytics,
  audioProcessing,
  auth,
  files,
  films,
  imageProcessing,
  knowledge,
  messenger,
  news,
  notifications,
  payments,
  people,
  player,
  posts,
  promo,
  publicProfiles,
  pushService,
  realtime,
  releaseRequests,
  releases,
  search,
  shop,
  showcase,
  smartLinks,
  sounds,
  stories,
  verification,
] satisfies Family[];
