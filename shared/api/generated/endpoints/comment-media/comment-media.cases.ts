/*
 * Expects a comment's image to be posted to /comments/image.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'commentMediaUploadImage', sends: 'POST /comments/image' },
];
