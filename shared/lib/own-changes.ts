import { isSameValue } from '@/shared/lib/is-same-value';

export type Versions<Value> = {
  /** As the user left it. */
  own: Value;
  /** As the user found it. */
  found: Value;
  /** As the server holds it by now. */
  stored: Value;
};

/** Brings the members that the user changed, and no others, into what the server holds by now. */
export function applyOwnChanges<Values extends object>({
  own,
  found,
  stored,
}: Versions<Values>): Values {
  const changes = Object.entries(own).filter(
    ([name, value]) => !isSameValue(value, found[name as keyof Values]),
  );
  return { ...stored, ...Object.fromEntries(changes) };
}
