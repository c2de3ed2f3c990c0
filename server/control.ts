import { Hono } from 'hono';

import type { Fault } from '@/server/core/faults';
import type { LoggedRequest } from '@/server/core/request-log';
import type { State } from '@/server/core/state';
import { FAMILIES } from '@/server/families';

/**
 * What tests and developers do to the service from outside; the families add what happens in their
 * own part of the world. A request is named by its method and path, in which "*" stands for any
 * text: "GET /api/releases/*".
 */
const COMMON_COMMANDS = {
  /** Spoils the next requests of that name. */
  fault: ({ faults }: State, request: string, fault: Fault): void => faults.add(request, fault),

  requests: ({ log }: State, request?: string): LoggedRequest[] => log.find(request),
};

type Intersection<Union> = (Union extends unknown ? (one: Union) => void : never) extends (
  all: infer All,
) => void
  ? All
  : never;

type CommandsOf<AnyFamily> = AnyFamily extends { control: infer Commands } ? Commands : never;

type Commands = typeof COMMON_COMMANDS & Intersection<CommandsOf<(typeof FAMILIES)[number]>>;

export type Control = {
  /** Forgets everything but the seeds. */
  reset: () => void;
} & {
  [Name in keyof Commands]: Commands[Name] extends (
    state: State,
    ...values: infer Values
  ) => infer Answer
    ? (...values: Values) => Answer
    : never;
};

type Command = (state: State, ...values: unknown[]) => unknown;

const commands = new Map<string, Command>(
  [COMMON_COMMANDS, ...FAMILIES.map((family) => ('control' in family ? family.control : {}))]
    .flatMap((group) => Object.entries(group))
    .map(([name, command]) => [name, command as Command]),
);

/** Takes `/<command>` with the list of its arguments as a JSON body, when it has any. */
export const controlPath = (getState: () => State, reset: () => void): Hono =>
  new Hono()
    .all('/reset', (context) => {
      reset();
      return context.json(null);
    })
    .all('/:command', async (context) => {
      const name = context.req.param('command');
      const command = commands.get(name);
      if (!command) throw new Error(`No command ${name}`);
      const text = await context.req.text();
      return context.json(command(getState(), ...(text ? JSON.parse(text) : [])) ?? null);
    })
    .onError((error, context) => context.text(`${error.message}\n`, 400));
