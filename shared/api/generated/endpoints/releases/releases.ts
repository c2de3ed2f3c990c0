/*
 * Declares the two release mutations, one addressed by id and one carrying a body; five parts of
 * each `defineMutation` result are renamed here for export.
 */
import { defineMutation, type } from '@/shared/api/rest-operation';

/**
 * The id travels in the path, and no body is declared.
 */
export const {
  getUrl: getReleasesWithdrawReleaseUrl,
  request: releasesWithdrawRelease,
  getMutationKey: getReleasesWithdrawReleaseMutationKey,
  getMutationOptions: getReleasesWithdrawReleaseMutationOptions,
  useOperation: useReleasesWithdrawRelease,
} = defineMutation('releasesWithdrawRelease', 'PATCH', '/releases/{id}/withdraw');

export const {
  getUrl: getReleasesCreateReleaseUrl,
  request: releasesCreateRelease,
  getMutationKey: getReleasesCreateReleaseMutationKey,
  getMutationOptions: getReleasesCreateReleaseMutationOptions,
  useOperation: useReleasesCreateRelease,
} = defineMutation('releasesCreateRelease', 'POST', '/release-creation/create', {
  body: type<object>(),
});
