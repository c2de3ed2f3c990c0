import type { Family } from '@/server/core/family';
import { direct } from '@/server/messenger/direct';
import { support } from '@/server/messenger/support';

export const messenger = { endpoints: { ...direct, ...support } } satisfies Family;
