import { getAnswerInTime } from '@/shared/api/answer-in-time';
import { isAnswerLost } from '@/shared/lib/command';

const SEARCH_LIMIT_MS = 5000;

/** What arrived though its answer was lost would be there twice if it were sent again: `find` looks for it. */
export async function sendOnce<Answer>(
  send: () => Promise<Answer>,
  find: (() => Promise<Answer | undefined>) | undefined,
): Promise<Answer> {
  try {
    return await send();
  } catch (error) {
    const search = isAnswerLost(error) ? find?.() : undefined;
    const sent = search && (await getAnswerInTime(search, SEARCH_LIMIT_MS).catch(() => undefined));
    if (!sent) throw error;
    return sent;
  }
}
