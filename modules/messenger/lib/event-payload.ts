/** Whether that is an object with a text under each of the names. */
export const hasTexts = <Name extends string>(
  value: unknown,
  ...names: Name[]
): value is Record<Name, string> =>
  typeof value === 'object' &&
  value !== null &&
  names.every((name) => typeof (value as Record<string, unknown>)[name] === 'string');

/** A member of what need not be an object. */
export const readMember = (value: unknown, name: string): unknown =>
  (value as Record<string, unknown> | null | undefined)?.[name];
