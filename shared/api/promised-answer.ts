import type { ApiEnvelope } from '@/shared/api/envelope';

type Check = (answer: unknown) => boolean;

/** What an operation promises to answer. The type is the compiler's alone; without a check anything will do. */
export type Promised<Answer> = {
  readonly type?: Answer;
  readonly isKept?: Check;
  /** What the items of a promised list can't do without. */
  readonly neededInItems?: readonly string[];
};

/** The server answered well, but not what it had promised. */
export class UnexpectedAnswerError extends Error {
  readonly name = 'UnexpectedAnswerError';
}

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

const isPlain: Check = (value) => value !== null && !isObject(value);

const isRecord: Check = (value) =>
  isObject(value) && !Array.isArray(value) && Object.values(value).some((member) => member != null);

/** A page holds its list, and says where it stands. */
const isPage: Check = (value) => {
  if (!isObject(value) || Array.isArray(value)) return false;
  const members = Object.values(value).filter((member) => member != null);
  return members.some(Array.isArray) && !members.every(Array.isArray);
};

const inEnvelope =
  (isKept: Check): Check =>
  (answer) =>
    isObject(answer) &&
    'data' in answer &&
    isKept(answer.data) &&
    !('success' in answer && answer.success === false);

/** Names a member, or one of a member of its own: "summary.totalAmount". */
type MemberPath<T> = {
  [Name in keyof T & string]: Name | `${Name}.${keyof NonNullable<T[Name]> & string}`;
}[keyof T & string];

const readMember = (value: unknown, name: string): unknown =>
  isObject(value) ? (value as Record<string, unknown>)[name] : undefined;

const hasMembers = (value: object, paths: readonly string[]): boolean =>
  paths.every((path) => path.split('.').reduce(readMember, value as unknown) != null);

/** The members that are named must be there: without them the record is no use. */
export const record = <T extends object>(...needed: MemberPath<T>[]): Promised<ApiEnvelope<T>> => ({
  isKept: inEnvelope((value) => isRecord(value) && hasMembers(value as object, needed)),
});
/** Items without the members that are named are left out. */
export const list = <Item extends object>(
  ...neededInItems: (keyof Item & string)[]
): Promised<ApiEnvelope<Item[]>> => ({ isKept: inEnvelope(Array.isArray), neededInItems });
export const page = <T extends object>(): Promised<ApiEnvelope<T>> => ({
  isKept: inEnvelope(isPage),
});

export const bareRecord = <T extends object>(): Promised<T> => ({ isKept: isRecord });
export const bareList = <Item>(...neededInItems: (keyof Item & string)[]): Promised<Item[]> => ({
  isKept: Array.isArray,
  neededInItems,
});
export const barePage = <T extends object>(): Promised<T> => ({ isKept: isPage });

const isNone: Check = (answer) =>
  answer == null ||
  (isObject(answer) &&
    ('data' in answer ? answer.data == null : 'success' in answer || 'message' in answer));

/** For an answer that means something when it brings nothing: no tariff, a hidden profile. */
export const optional = <Answer>({ isKept }: Promised<unknown>): Promised<Answer> => ({
  isKept: (answer) => isNone(answer) || !isKept || isKept(answer),
});

/**
 * One broken record must not cost the user the rest of its list. Texts and numbers keep their places,
 * by which another list may go with them.
 */
function dropNullRecords(value: unknown): void {
  if (!isObject(value)) return;
  if (Array.isArray(value) && value.includes(null) && !value.some(isPlain)) {
    value.splice(0, value.length, ...value.filter(isObject));
  }
  Object.values(value).forEach(dropNullRecords);
}

function dropIncompleteItems(answer: unknown, needed: readonly string[]): void {
  const items = Array.isArray(answer) ? answer : (answer as ApiEnvelope<object[]>).data;
  items.splice(0, items.length, ...items.filter((item) => hasMembers(item, needed)));
}

/** Passes on an answer that is what was promised, without the broken records of its lists; any other is a failed load. */
export function requirePromised<Answer>(
  answer: unknown,
  { isKept, neededInItems }: Promised<Answer>,
): Answer {
  if (isKept && !isKept(answer)) throw new UnexpectedAnswerError('Unexpected answer');
  dropNullRecords(answer);
  if (neededInItems?.length) dropIncompleteItems(answer, neededInItems);
  return answer as Answer;
}
