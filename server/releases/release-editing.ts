/*
 * Handles the editor's requests: checking a draft, creating a release, and changing its details,
 * cover, tracks or one publishing switch. The draft check works on the request body alone and
 * saves nothing. Edits of details, cover and tracks share one path that finds the release, makes
 * sure it can be edited, changes it in place and then calls askForReview.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, patch, post, put, type SignedInCall } from '@/server/core/endpoint';
import { getCatalogue, requireRelease } from '@/server/releases/catalogue';
import {
  askForReview,
  createRelease,
  requireEditable,
  updateRelease,
} from '@/server/releases/edit-release';
import { updateTracks } from '@/server/releases/edit-tracks';
import { checkDraft } from '@/server/releases/release-checks';
import type * as ReleaseFamily from '@/shared/api/generated/endpoints/release/release';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

/**
 * The order counts: requireEditable runs before anything is touched, and an edit that throws never
 * reaches askForReview.
 */
function change(
  { me, path }: Pick<SignedInCall<unknown, '{id}'>, 'me' | 'path'>,
  edit: (release: Release) => void,
): void {
  const release = requireRelease(me, path.id);
  requireEditable(release);
  edit(release);
  askForReview(release);
}

/** What the editor asks for until it saves, and what a save sends. */
export const releaseEditing: EndpointsOf<typeof ReleaseFamily> = {
  releasePreviewDraftPremoderation: post('/releases/premoderation-preview', ({ body }) => ({
    results: checkDraft(body),
  })),

  releaseCreateRelease: post('/releases', ({ me, body }) => {
    const release = createRelease(body);
    getCatalogue(me).releases.push(release);
    return success({ id: release.id });
  }),

  releaseUpdateRelease: put('/releases/{id}', (call) =>
    change(call, (release) => {
      const { body } = call;
      // A body with imageKey changes only the cover, and the one key serves as both image and
      // thumbnail.
      if (!('imageKey' in body)) return updateRelease(release, body);
      Object.assign(release, { imageKey: body.imageKey, imageThumbKey: body.imageKey });
    }),
  ),

  releaseUpdateTracks: patch('/releases/{id}/tracks', (call) =>
    change(call, (release) => updateTracks(release, call.body.tracks, call.state)),
  ),

  releaseSetPublishOnVuduvu: put('/releases/{id}/vuduvu', ({ me, path, body }) => {
    // This switch doesn't go through change, so it never calls askForReview.
    const release = requireRelease(me, path.id);
    requireEditable(release);
    release.publishOnVuduvu = body.publish;
  }),
};
