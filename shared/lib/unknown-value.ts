export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Whether that is an object with a text under each of the names. */
export const hasTexts = <Name extends string>(
  value: unknown,
  ...names: Name[]
): value is Record<Name, string> =>
  isObject(value) && names.every((name) => typeof value[name] === 'string');

/** A member of what need not be an object. */
export const readMember = (value: unknown, name: string): unknown =>
  isObject(value) ? value[name] : undefined;
