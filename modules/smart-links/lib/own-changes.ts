import type { SmartLinkFormValues, TargetDraft } from '@/modules/smart-links/lib/smart-link-editor';
import { isSameValue } from '@/shared/lib/is-same-value';

/** Buttons have no id: their platform tells them apart, and those of one platform their order. */
function nameTargets(targets: readonly TargetDraft[]): Map<string, TargetDraft> {
  const named = new Map<string, TargetDraft>();
  for (const target of targets.filter(({ url }) => url.trim())) {
    let name = target.platform;
    while (named.has(name)) name += ' again';
    named.set(name, target);
  }
  return named;
}

type Versions<Value> = {
  /** As the user left it. */
  own: Value;
  /** As the user found it. */
  found: Value;
  /** As the service holds it by now. */
  stored: Value;
};

function mergeTargets({ own, found, stored }: Versions<readonly TargetDraft[]>): TargetDraft[] {
  const [mine, before, now] = [nameTargets(own), nameTargets(found), nameTargets(stored)];
  return [...new Set([...mine.keys(), ...now.keys()])].flatMap((name) => {
    const isUntouched = isSameValue(mine.get(name), before.get(name));
    return (isUntouched ? now : mine).get(name) ?? [];
  });
}

/** Brings the user's own changes, and nothing else, into what the service holds by now. */
export function applyOwnChanges({
  own,
  found,
  stored,
}: Versions<SmartLinkFormValues>): SmartLinkFormValues {
  const changes: Partial<SmartLinkFormValues> = Object.fromEntries(
    Object.entries(own).filter(
      ([name, value]) => !isSameValue(value, found[name as keyof SmartLinkFormValues]),
    ),
  );
  const targets =
    changes.targets &&
    mergeTargets({ own: changes.targets, found: found.targets, stored: stored.targets });
  return { ...stored, ...changes, ...(targets && { targets }) };
}
