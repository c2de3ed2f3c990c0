/*
 * Lists the user operations with the request each should send. Note the DELETE row that carries
 * data, and that /user/profile appears twice, once to read and once to write. Data of { any: 1 }
 * marks a body whose fields do not matter to the row.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'userGetProfile', sends: 'GET /user/profile' },
  { name: 'userUpdateProfile', sends: 'PUT /user/profile', data: { any: 1 } },
  { name: 'userGetStats', sends: 'GET /user/stats' },
  { name: 'userGetActivity', sends: 'GET /user/activity?page=2', params: { page: 2 } },
  { name: 'userUploadAvatar', sends: 'POST /user/avatar' },
  { name: 'userUploadBanner', sends: 'POST /user/banner' },
  { name: 'userDeleteAccount', sends: 'DELETE /user/account', data: { any: 1 } },
  { name: 'userCheckSlug', sends: 'POST /user/check-slug', data: { slug: 'my-page' } },
  { name: 'userUpdatePublicProfile', sends: 'PUT /user/public-profile', data: { any: 1 } },
  { name: 'userGetUserTracks', sends: 'GET /user/tracks' },
  { name: 'userGetOnboardingStatus', sends: 'GET /user/onboarding/status' },
  { name: 'userCompleteOnboarding', sends: 'POST /user/onboarding/complete' },
];
