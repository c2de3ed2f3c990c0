/*
 * One case: a full address, its own query included, is percent-encoded into `url`.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  {
    name: 'linkPreviewGetPreview',
    sends: 'GET /link-previews?url=https%3A%2F%2Fexample.com%2F%3Fa%3D1%26b%3D2',
    params: { url: 'https://example.com/?a=1&b=2' },
  },
];
