/*
 * Turns the declaration of an endpoint into typed functions for its address, its request, its
 * cache or mutation key, and the options and hook for TanStack Query. Addresses and requests take
 * their inputs by position: path values in the order of the path, then a declared body, then
 * declared parameters, then options. The types work these tuples out from the path text, while the
 * functions take `unknown[]` and find each input by counting, so a change of order has to be made
 * in both. Answers come from `httpClient` and pass through `requirePromised` before anyone gets
 * them.
 */
import {
  type QueryClient,
  type QueryKey,
  type UseMutationOptions,
  type UseMutationResult,
  type UseQueryOptions,
  type UseQueryResult,
  // eslint-disable-next-line no-restricted-imports -- what commands are made of is declared here
  useMutation,
  useQuery,
} from '@tanstack/react-query';

import { type ApiError, httpClient, type RequestOptions } from '@/shared/api/http-client';
import { type Promised, requirePromised, unread } from '@/shared/api/promised-answer';
import { buildPath, buildQueryString } from '@/shared/api/rest-address';
import { getHeaders } from '@/shared/api/rest-headers';
import { withQueryKey } from '@/shared/api/with-query-key';

/** What stands in a declaration for a type that the compiler alone needs. */
export type TypeOf<T> = { readonly type?: T };

/** Names a body or parameter type in the declaration of an operation. */
export const type = <T>(): TypeOf<T> => ({});

export type PathValue = string | number;

/**
 * Keys, query options and the query hook accept an absent value, so a screen can call the hook
 * before it knows the id; `getUrl` and `request` ask for a real one.
 */
type MaybePathValue = PathValue | null | undefined;

/**
 * Collects the names from left to right: '/a/{id}/b/{n}' gives ['id', 'n'], and a path without
 * braces gives an empty tuple.
 */
type PathNames<Path extends string> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? [Name, ...PathNames<Rest>]
  : [];

type PathValues<Path extends string, Value> = Path extends `${string}{${string}}${infer Rest}`
  ? [Value, ...PathValues<Rest, Value>]
  : [];

/**
 * The brackets keep the condition from distributing over `T`: a bare `never` would give `never`
 * instead of the empty tuple and spoil every tuple it is spread into.
 */
type Given<T, Value = T> = [T] extends [never] ? [] : [Value];

export type QuerySettings<Answer, Selected = Answer> = {
  query?: Partial<UseQueryOptions<Answer, ApiError, Selected>>;
  request?: RequestOptions;
};

export type MutationSettings<Answer, Variables, Context = unknown> = {
  mutation?: Omit<UseMutationOptions<Answer, ApiError, Variables, Context>, 'mutationKey'> & {
    mutationKey?: readonly unknown[] | null;
  };
  request?: RequestOptions;
};

type QueryDeclaration<Answer, Params> = {
  answer?: Promised<Answer>;
  params?: TypeOf<Params>;
  /** Names of the parameters that are sent as one pair for each item of their list. */
  repeated?: readonly string[];
};

type QueryInputs<Path extends string, Params, Value> = [
  ...PathValues<Path, Value>,
  ...([Params] extends [never] ? [] : [params?: Params]),
];

/**
 * Narrows the library's type: the key is present and `queryFn` is a function rather than the skip
 * symbol, so callers need no check.
 */
type QueryOptions<Answer, Selected> = UseQueryOptions<Answer, ApiError, Selected> & {
  queryKey: QueryKey;
  queryFn: NonNullable<Exclude<UseQueryOptions<Answer, ApiError, Selected>['queryFn'], symbol>>;
};

export type QueryOperation<Path extends string, Answer, Params> = {
  getUrl: (...inputs: QueryInputs<Path, Params, PathValue>) => string;
  request: (
    ...inputs: [...QueryInputs<Path, Params, PathValue>, options?: RequestOptions]
  ) => Promise<Answer>;
  getQueryKey: (...inputs: QueryInputs<Path, Params, MaybePathValue>) => QueryKey;
  getQueryOptions: <Selected = Answer>(
    ...inputs: [
      ...QueryInputs<Path, Params, MaybePathValue>,
      settings?: QuerySettings<Answer, Selected>,
    ]
  ) => QueryOptions<Answer, Selected>;
  useOperation: <Selected = Answer>(
    ...inputs: [
      ...QueryInputs<Path, Params, MaybePathValue>,
      settings?: QuerySettings<Answer, Selected>,
      client?: QueryClient,
    ]
  ) => UseQueryResult<Selected, ApiError> & { queryKey: QueryKey };
};

/**
 * Counts opening braces: '/tracks/{id}' splits into two parts, which makes 1. `buildPath` fills
 * only `{\w+}`, so a placeholder must consist of word characters for the two to agree.
 */
const countPathValues = (path: string) => path.split('{').length - 1;

/** The five functions of a GET operation. */
export function defineQuery<const Path extends string, Answer = unknown, Params = never>(
  path: Path,
  declaration: QueryDeclaration<Answer, Params> = {},
): QueryOperation<Path, Answer, Params> {
  const valueCount = countPathValues(path);
  // The place of the settings: one path value and declared parameters give 1 + 1 = 2. It follows
  // the declaration and not the call, so whoever passes settings without parameters has to put
  // undefined in their place.
  const inputCount = valueCount + (declaration.params ? 1 : 0);
  const readParams = (inputs: unknown[]) =>
    declaration.params ? (inputs[valueCount] as object | undefined) : undefined;

  // `inputs` may run on past the path values: `buildPath` reads one for each placeholder and
  // leaves the rest.
  const getUrl = (...inputs: unknown[]) =>
    buildPath(path, inputs) + buildQueryString(readParams(inputs), declaration.repeated);

  const request = async (...inputs: unknown[]) => {
    // `method` stands after the caller's options, so they can't change it.
    const answer = await httpClient(getUrl(...inputs), {
      ...(inputs[inputCount] as RequestOptions | undefined),
      method: 'GET',
    });
    return requirePromised(answer, declaration.answer ?? unread);
  };

  // The path comes first because `refreshPaths` compares the start of `queryKey[0]`: '/tracks'
  // also reaches ['/tracks/1', { page: 2 }].
  const getQueryKey = (...inputs: unknown[]): QueryKey => {
    const params = readParams(inputs);
    return params ? [buildPath(path, inputs), params] : [buildPath(path, inputs)];
  };

  const getQueryOptions = (...inputs: unknown[]) => {
    const values = inputs.slice(0, inputCount);
    // Inputs at the end may be left out. With a path value and parameters, a call with '1' alone
    // becomes ['1', undefined]; unpadded, the request options in `queryFn` would slide into the
    // place of the parameters.
    while (values.length < inputCount) values.push(undefined);
    const settings = inputs[inputCount] as QuerySettings<Answer> | undefined;
    // The order counts: the caller's settings may replace `queryFn`, while key and `enabled` come
    // after them, because an explicit undefined in the settings would otherwise wipe out the
    // default.
    return {
      // The cache takes no undefined, and an answer without a body has no other value.
      queryFn: async ({ signal }: { signal: AbortSignal }) =>
        (await request(...values, { signal, ...settings?.request })) ?? null,
      ...settings?.query,
      queryKey: settings?.query?.queryKey ?? getQueryKey(...values),
      enabled: settings?.query?.enabled ?? (valueCount === 0 || values[0] != null),
    };
  };

  const useOperation = (...inputs: unknown[]) => {
    const options = getQueryOptions(...inputs) as UseQueryOptions<Answer, ApiError>;
    // The client follows the settings; without one, `useQuery` takes the client of the surrounding
    // provider.
    const client = inputs[inputCount + 1] as QueryClient | undefined;
    return withQueryKey(useQuery(options, client), options.queryKey);
  };

  return {
    getUrl,
    request,
    getQueryKey,
    getQueryOptions,
    useOperation,
  } as unknown as QueryOperation<Path, Answer, Params>;
}

type MutationDeclaration<Body, Answer, Params> = {
  body?: TypeOf<Body>;
  answer?: Promised<Answer>;
  params?: TypeOf<Params>;
};

/**
 * With no names, body or parameters the union is `never` and the variables are void, so `mutate()`
 * needs no argument. '/tracks/{id}' with a body takes { id, data }; a placeholder called `data` or
 * `params` would collide with those members.
 */
type MutationVariables<Path extends string, Body, Params> = [
  PathNames<Path>[number] | Body | Params,
] extends [never]
  ? void
  : { [Name in PathNames<Path>[number]]: PathValue } & ([Body] extends [never]
      ? unknown
      : { data: Body }) &
      ([Params] extends [never] ? unknown : { params?: Params });

export type MutationOperation<Path extends string, Body, Answer, Params> = {
  getUrl: (
    ...inputs: [
      ...PathValues<Path, PathValue>,
      ...([Params] extends [never] ? [] : [params?: Params]),
    ]
  ) => string;
  request: (
    ...inputs: [
      ...PathValues<Path, PathValue>,
      ...Given<Body>,
      ...Given<Params, Params | undefined>,
      options?: RequestOptions,
    ]
  ) => Promise<Answer>;
  getMutationKey: () => readonly [string];
  getMutationOptions: <Context = unknown>(
    settings?: MutationSettings<Answer, MutationVariables<Path, Body, Params>, Context>,
  ) => UseMutationOptions<Answer, ApiError, MutationVariables<Path, Body, Params>, Context>;
  useOperation: <Context = unknown>(
    settings?: MutationSettings<Answer, MutationVariables<Path, Body, Params>, Context>,
    client?: QueryClient,
  ) => UseMutationResult<Answer, ApiError, MutationVariables<Path, Body, Params>, Context>;
};

/** The five functions of an operation of every other method; `name` is its mutation key. */
export function defineMutation<
  const Path extends string,
  Body = never,
  Answer = unknown,
  Params = never,
>(
  name: string,
  method: 'POST' | 'PUT' | 'PATCH' | 'DELETE',
  path: Path,
  declaration: MutationDeclaration<Body, Answer, Params> = {},
): MutationOperation<Path, Body, Answer, Params> {
  // The names are kept, not just counted: `mutationFn` receives an object and has to put its
  // values back into the order of the path.
  const valueNames = [...path.matchAll(/{(\w+)}/g)].map((match) => match[1] as string);
  const valueCount = valueNames.length;
  const hasBody = declaration.body !== undefined;
  const hasParams = declaration.params !== undefined;

  const getUrl = (...inputs: unknown[]) =>
    buildPath(path, inputs) +
    buildQueryString(hasParams ? (inputs[valueCount] as object | undefined) : undefined);

  const request = async (...inputs: unknown[]) => {
    const values = inputs.slice(0, valueCount);
    const rest = inputs.slice(valueCount);
    // Each `shift` runs only for a declared input, which leaves the options at `rest[0]`. Body
    // before parameters is also the order in which `mutationFn` passes them.
    const data = hasBody ? rest.shift() : undefined;
    const params = hasParams ? rest.shift() : undefined;
    const options = rest[0] as RequestOptions | undefined;
    // Headers and body are spread last, so the caller's headers are merged with the default
    // instead of replacing it. Without a declared body, `false` spreads to nothing and the options
    // keep their own headers.
    const answer = await httpClient(getUrl(...values, params), {
      ...options,
      method,
      ...(hasBody && {
        headers: getHeaders([{ 'Content-Type': 'application/json' }, options?.headers]),
        body: JSON.stringify(data),
      }),
    });
    return requirePromised(answer, declaration.answer ?? unread);
  };

  const getMutationKey = () => [name] as const;

  const getMutationOptions = (settings?: MutationSettings<Answer, unknown>) => ({
    // For '/tracks/{id}' with a body, { id: '1', data } becomes request('1', data,
    // settings?.request).
    mutationFn: (variables: unknown) => {
      const given = (variables ?? {}) as Record<string, unknown>;
      return request(
        ...valueNames.map((valueName) => given[valueName]),
        ...(hasBody ? [given.data] : []),
        ...(hasParams ? [given.params] : []),
        settings?.request,
      ) as Promise<Answer>;
    },
    ...settings?.mutation,
    mutationKey: settings?.mutation?.mutationKey ?? getMutationKey(),
  });

  const useOperation = (settings?: MutationSettings<Answer, unknown>, client?: QueryClient) =>
    useMutation(getMutationOptions(settings), client);

  return {
    getUrl,
    request,
    getMutationKey,
    getMutationOptions,
    useOperation,
  } as unknown as MutationOperation<Path, Body, Answer, Params>;
}
