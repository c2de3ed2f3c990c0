import type { Pagination } from '@/shared/api/envelope';
import { UnexpectedAnswerError } from '@/shared/api/promised-answer';

/** What an answer carries: inside the envelope, or bare. */
export type PageOf<Answer> = Answer extends { data: infer Page } ? Page : Answer;

/** The names under which the pages of an answer may hold their records. */
export type ListName<Answer> = {
  [Name in keyof PageOf<Answer>]-?: PageOf<Answer>[Name] extends readonly unknown[] ? Name : never;
}[keyof PageOf<Answer>] &
  string;

/** How the servers' pages tell what follows them. */
type PageShape = {
  pagination?: Partial<Pagination> & { totalPages?: number };
  page?: number;
  totalPages?: number;
  hasMore?: boolean;
  total?: number;
};

const isEnvelope = (answer: unknown): answer is { data: unknown } =>
  typeof answer === 'object' && answer !== null && 'data' in answer;

export const readPage = <Answer>(answer: Answer) =>
  (isEnvelope(answer) ? answer.data : answer) as PageOf<Answer>;

/** The records of one page. An answer that holds none is no page, and its load has failed. */
export function readRecords(answer: unknown, list: string): unknown[] {
  const records = (readPage(answer) as Record<string, unknown> | null | undefined)?.[list];
  if (!Array.isArray(records)) throw new UnexpectedAnswerError(`A page without "${list}"`);
  return records;
}

export const readId = (record: unknown) => (record as { id: unknown }).id;

/** The same answer with other records. */
export function replaceRecords<Answer>(answer: Answer, list: string, records: unknown[]): Answer {
  const page = { ...(readPage(answer) as object), [list]: records };
  return (isEnvelope(answer) ? { ...answer, data: page } : page) as Answer;
}

/** The number of the page after the answer to a request for page `asked`. */
export function readNextPage(answer: unknown, asked: number): number | undefined {
  const page = readPage(answer) as PageShape;
  if (page.hasMore !== undefined) return page.hasMore ? asked + 1 : undefined;
  const current = page.pagination?.page ?? page.page ?? asked;
  const last = page.pagination?.pages ?? page.pagination?.totalPages ?? page.totalPages ?? 0;
  // A server that names the same page again would be asked for ever.
  return current < last && current >= asked ? current + 1 : undefined;
}

/** How long the whole list is: in records, or in pages where the server doesn't count those. */
export function readExtent(answer: unknown): number {
  const page = readPage(answer) as PageShape;
  return page.pagination?.total ?? page.total ?? page.totalPages ?? 0;
}
