/*
 * Gives the expected request and sample body of the one archive operation.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  {
    name: 'supportArchiveArchive',
    sends: 'PATCH /support/chats/{chatId}/archive',
    data: { archived: true },
  },
];
