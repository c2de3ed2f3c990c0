import type { HonoRequest } from 'hono';

import type { State } from '@/server/core/state';
import type { Person } from '@/server/people/person';

type RequestFunction = (...inputs: never[]) => Promise<unknown>;

type Accessor = (...inputs: never[]) => { variables?: unknown };

/** The JSON body of an operation, read from the variables of its `use…` accessor. */
type BodyOf<Family, Name extends string> =
  Family extends Record<`use${Capitalize<Name>}`, infer Use>
    ? Use extends Accessor
      ? NonNullable<ReturnType<Use>['variables']> extends { data: infer Body }
        ? Body
        : undefined
      : undefined
    : undefined;

/**
 * The service's side of a family of REST operations, by the names that the app calls them. The
 * app's own module gives the types: an answer or a body that the app doesn't know won't compile.
 */
export type EndpointsOf<Family> = {
  [Name in keyof Family & string as Family[Name] extends RequestFunction ? Name : never]?: Endpoint<
    Family[Name] extends (...inputs: never[]) => Promise<infer Answer> ? Answer : never,
    BodyOf<Family, Name>
  >;
};

type PathNames<Path extends string> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? Name | PathNames<Rest>
  : never;

/** What an endpoint is asked. */
export type Call<Body, Path extends string = string> = {
  body: Body;
  /** The values in the path, decoded. */
  path: Record<PathNames<Path>, string>;
  query: Partial<Record<string, string>>;
  /** For what is neither JSON nor in the address: a multipart form, a header. */
  request: HonoRequest;
  state: State;
};

export type SignedInCall<Body, Path extends string = string> = Call<Body, Path> & {
  /** Who asks. */
  me: Person;
};

export type Endpoint<Answer = unknown, Body = never> = {
  method: string;
  path: string;
  isPublic: boolean;
  /** Nothing is answered as 204, null as the JSON null. */
  answer(call: SignedInCall<Body>): Answer | Promise<Answer>;
};

const signedIn =
  (method: string) =>
  <Answer, Body, const Path extends string>(
    path: Path,
    answer: (call: SignedInCall<Body, Path>) => Answer | Promise<Answer>,
  ): Endpoint<Answer, Body> => ({ method, path, isPublic: false, answer });

const open =
  (method: string) =>
  <Answer, Body, const Path extends string>(
    path: Path,
    answer: (call: Call<Body, Path>) => Answer | Promise<Answer>,
  ): Endpoint<Answer, Body> => ({ method, path, isPublic: true, answer });

export const get = signedIn('GET');
export const post = signedIn('POST');
export const put = signedIn('PUT');
export const patch = signedIn('PATCH');
export const del = signedIn('DELETE');

/** For those who have not signed in. */
export const publicGet = open('GET');
export const publicPost = open('POST');
