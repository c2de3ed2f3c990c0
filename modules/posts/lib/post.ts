import type { LinkPreview } from '@/shared/api/generated/endpoints/link-preview/link-preview';
import type {
  PostRelease,
  PostSmartLink,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import type { UserBadgeCode } from '@/shared/api/generated/endpoints/user/user';
import type { ImageRef } from '@/shared/api/image-url';

/** A member's post, or an editorial one of the service. */
export type PostKind = 'profile' | 'ecosystem';

export type PostAuthor = {
  /** Null for the service itself, and for somebody unknown. */
  id: string | null;
  name: string;
  avatarKey: ImageRef | null;
  badge: UserBadgeCode | null;
  publicSlug: string | null;
};

export type PostMediaItem = { url: string; isVideo: boolean };

/** The reposted post, as far as a repost shows it. */
export type RepostOrigin = {
  id: string;
  kind: PostKind;
  author: PostAuthor;
  title: string | null;
  html: string;
  createdAt: string;
  media: PostMediaItem[];
  release: PostRelease | null;
};

export type PostRepost = {
  originId: string;
  originKind: PostKind;
  /** Null when the reposted post was deleted. */
  origin: RepostOrigin | null;
};

/** The one shape of every post in the app. */
export type Post = {
  id: string;
  kind: PostKind;
  author: PostAuthor;
  title: string | null;
  html: string;
  /** ISO time, or empty. */
  createdAt: string;
  isEdited: boolean;
  media: PostMediaItem[];
  linkPreview: LinkPreview | null;
  release: PostRelease | null;
  smartLink: PostSmartLink | null;
  repost: PostRepost | null;
  likesCount: number;
  commentsCount: number;
  repostsCount: number;
  viewsCount: number;
  isReposted: boolean;
  /** Null: not known yet. */
  isLiked: boolean | null;
};
