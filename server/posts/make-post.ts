import { type Discussion } from '@/server/posts/comments';
import { type Likes, seedLikes } from '@/server/posts/likes';
import type { LinkPreview } from '@/shared/api/generated/endpoints/link-preview/link-preview';
import type {
  PostRelease,
  PostSmartLink,
  RepostRequest,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

export type KeptPost = Discussion & {
  id: string;
  /** Null: an editorial post of the service itself. */
  authorId: string | null;
  title: string | null;
  content: string;
  createdAt: string;
  isEdited: boolean;
  /** Pictures by their keys, films by their paths. */
  media: string[];
  linkPreview: LinkPreview | null;
  release: PostRelease | null;
  smartLink: PostSmartLink | null;
  repostOf: { id: string; type: RepostRequest['type'] } | null;
  likes: Likes;
  /** Reposts that stand in no list. */
  unnamedReposts: number;
  viewsCount: number;
};

export type GivenPost = Partial<KeptPost> & Pick<KeptPost, 'id' | 'authorId' | 'content'>;

/** A plain post that is written now, but for what is given. */
export const makePost = (given: GivenPost): KeptPost => ({
  title: null,
  createdAt: new Date().toISOString(),
  isEdited: false,
  media: [],
  linkPreview: null,
  release: null,
  smartLink: null,
  repostOf: null,
  likes: seedLikes(),
  unnamedReposts: 0,
  viewsCount: 0,
  comments: [],
  ...given,
});

export const toPostRelease = (release: Release): PostRelease => ({
  id: release.id,
  title: release.name,
  artistName: release.mainArtist ?? '',
  coverUrl: release.imageKey,
  releaseDate: release.releaseDate,
  type: release.type,
});
