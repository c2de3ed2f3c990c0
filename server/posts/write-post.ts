/*
 * Builds a post from the body that an author sends, at once or by way of takeWaiting. The ids in
 * the body are resolved into the release, the smart link and the link preview that the post
 * carries. Nothing in the state is written here, so a refusal leaves no trace.
 */
import { randomUUID } from 'node:crypto';

import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { requireCommunityAccess } from '@/server/people/community';
import type { Person } from '@/server/people/person';
import { findPreview } from '@/server/posts/link-previews';
import { type KeptPost, makePost, toPostRelease } from '@/server/posts/make-post';
import { requireRelease } from '@/server/releases/catalogue';
import { requirePage } from '@/server/smart-links/link-pages';
import type * as ProfilePosts from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

export const getPageAddress = ({ domain, slug }: { domain: string; slug: string }) =>
  `https://${domain}/${slug}`;

function toPostSmartLink(state: State, me: Person, id: string): ProfilePosts.PostSmartLink {
  const { link } = requirePage(state, me, id);
  return {
    url: getPageAddress(link),
    title: link.title,
    artistName: link.artistName ?? undefined,
    artworkUrl: link.artworkUrl ?? null,
  };
}

/** Makes a post of what its author has sent; it stands in no list yet. */
export function writePost(
  state: State,
  me: Person,
  {
    content,
    mediaUrl,
    mediaUrls = mediaUrl ? [mediaUrl] : [],
    attachedReleaseId,
    attachedSmartLinkId,
    linkPreviewUrl,
  }: ProfilePosts.CreatePostBody,
): KeptPost {
  // Checked at writing, so a scheduled post is measured by the access its author has when it comes
  // due.
  requireCommunityAccess(me);
  // Spaces alone are no content, and a link preview doesn't count either. A lone mediaUrl does,
  // since it becomes a list of one, but only when mediaUrls is left out: an empty mediaUrls wins
  // over it.
  if (!content.trim() && mediaUrls.length === 0 && !attachedReleaseId && !attachedSmartLinkId) {
    throw new Refusal(400, 'Напишите что-нибудь');
  }
  return makePost({
    id: randomUUID(),
    authorId: me.profile.id,
    content,
    media: mediaUrls,
    release: attachedReleaseId ? toPostRelease(requireRelease(me, attachedReleaseId)) : null,
    smartLink: attachedSmartLinkId ? toPostSmartLink(state, me, attachedSmartLinkId) : null,
    linkPreview: linkPreviewUrl ? findPreview(linkPreviewUrl) : null,
  });
}
