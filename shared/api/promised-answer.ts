import type { ApiEnvelope } from '@/shared/api/envelope';
import { ApiError, type ApiErrorBody, getErrorMessage } from '@/shared/api/http-client';
import { isObject } from '@/shared/lib/unknown-value';

type Check = (answer: unknown) => boolean;

/** What an operation promises to answer. */
export type Promised<Answer> = {
  /** The compiler's alone. */
  readonly type?: Answer;
  /** Leaves broken items out of the lists whose items it knows. */
  readonly isKept: Check;
};

/** The server answered well, but not what it had promised. */
export class UnexpectedAnswerError extends Error {
  readonly name = 'UnexpectedAnswerError';
}

const isSparseRecord: Check = (value) => isObject(value) && !Array.isArray(value);

const isRecord: Check = (value) =>
  isSparseRecord(value) && Object.values(value as object).some((member) => member != null);

/** A page holds its list, and says where it stands. */
const isPage: Check = (value) => {
  if (!isObject(value) || Array.isArray(value)) return false;
  const members = Object.values(value).filter((member) => member != null);
  return members.some(Array.isArray) && !members.every(Array.isArray);
};

/** The server may refuse with a good status. */
const isRefusal = (answer: unknown): answer is ApiErrorBody =>
  isObject(answer) && 'success' in answer && answer.success === false;

/** How deep the compiler follows a path. */
type Deeper = [never, 0, 1];

type Further<T, Depth extends number> = '' | `.${Need<T, Deeper[Depth]>}`;

/**
 * What a record can't do without: "id", or a member further down, "summary.totalAmount". Through a
 * list it is asked of each item, and an item that lacks it is left out: "tracks[].id". Only a list
 * marked "tracks?[]" may be missing, which makes it an empty one. "replies?[*].id" asks the same of
 * the replies to a reply, however deep.
 */
export type Need<T, Depth extends number = 2> = [Depth] extends [never]
  ? never
  : {
      [Name in keyof T & string]: NonNullable<T[Name]> extends readonly (infer Item)[]
        ? `${Name}${'[]' | '?[]' | '?[*]'}${Further<Item, Depth>}`
        : NonNullable<T[Name]> extends object
          ? `${Name}${Further<NonNullable<T[Name]>, Depth>}`
          : Name;
    }[keyof T & string];

const NEED = /^(\w+)(\?)?(\[\*?\])?\.?(.*)$/;

/** One broken item must not cost the user the rest of its list. */
function keepSound(items: unknown[], isSound: Check): void {
  items.splice(0, items.length, ...items.filter((item) => item != null && isSound(item)));
}

function meets(value: unknown, need: string): boolean {
  const [, name = '', mayBeMissing, items, further] = NEED.exec(need) ?? [];
  if (!isObject(value)) return false;
  const members = value as Record<string, unknown>;
  if (mayBeMissing) members[name] ??= [];
  const member = members[name];
  if (!items) return further ? meets(member, further) : member != null;
  if (!Array.isArray(member)) return false;
  keepSound(
    member,
    (item) => (!further || meets(item, further)) && (items !== '[*]' || meets(item, need)),
  );
  return true;
}

const meetsAll =
  (needs: readonly string[]): Check =>
  (value) =>
    needs.every((need) => meets(value, need));

const isListOf =
  (needs: readonly string[]): Check =>
  (value) => {
    if (!Array.isArray(value)) return false;
    keepSound(value, meetsAll(needs));
    return true;
  };

const holding =
  (needs: readonly string[], isKept: Check): Check =>
  (value) =>
    meetsAll(needs)(value) && isKept(value);

const bare = <Answer>(isKept: Check): Promised<Answer> => ({
  isKept: (answer) => !isRefusal(answer) && isKept(answer),
});

const enveloped = <Data>(isKept: Check): Promised<ApiEnvelope<Data>> =>
  bare((answer) => isObject(answer) && 'data' in answer && isKept(answer.data));

export const record = <T extends object>(...needs: Need<T>[]) =>
  enveloped<T>(holding(needs, isRecord));
/** A record whose every member has a default: an empty one says something, too. */
export const sparseRecord = <T extends object>() => enveloped<Partial<T>>(isSparseRecord);
export const list = <Item extends object>(...needs: Need<Item>[]) =>
  enveloped<Item[]>(isListOf(needs));
export const page = <T extends object>(...needs: Need<T>[]) => enveloped<T>(holding(needs, isPage));

export const bareRecord = <T extends object>(...needs: Need<T>[]) =>
  bare<T>(holding(needs, isRecord));
export const bareList = <Item extends object>(...needs: Need<Item>[]) =>
  bare<Item[]>(isListOf(needs));
export const barePage = <T extends object>(...needs: Need<T>[]) => bare<T>(holding(needs, isPage));

/** For an answer that nobody reads: anything but a refusal. */
export const unread = bare<unknown>(() => true);

const isNone: Check = (answer) =>
  answer == null ||
  (isObject(answer) &&
    ('data' in answer ? answer.data == null : 'success' in answer || 'message' in answer));

/** For an answer that means something when it brings nothing: no tariff, a hidden profile. */
export const optional = <Answer>({ isKept }: Promised<unknown>) =>
  bare<Answer>((answer) => isNone(answer) || isKept(answer));

/** For an answer whose readers have a meaning for a refusal. */
export const evenRefused = <Answer>({ isKept }: Promised<Answer>): Promised<Answer> => ({
  isKept: (answer) => isRefusal(answer) || isKept(answer),
});

/** For an answer whose readers have a meaning for one that names no data at all, refusals included. */
export const evenWithoutData = <Answer>({ isKept }: Promised<unknown>): Promised<Answer> => ({
  isKept: (answer) => (isObject(answer) && !('data' in answer)) || isKept(answer),
});

/** Passes on an answer that is what was promised; any other is a failure. */
export function requirePromised<Answer>(answer: unknown, { isKept }: Promised<Answer>): Answer {
  if (isKept(answer)) return answer as Answer;
  // A refusal without a reason proves little: callers find out what became of their command.
  const reason = isRefusal(answer) && getErrorMessage(answer, '');
  throw reason
    ? new ApiError(200, answer as ApiErrorBody, reason)
    : new UnexpectedAnswerError('Unexpected answer');
}
