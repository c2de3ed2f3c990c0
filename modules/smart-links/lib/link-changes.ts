import type { SmartLinkFormValues, TargetDraft } from '@/modules/smart-links/lib/smart-link-editor';
import { isSameValue } from '@/shared/lib/is-same-value';
import { applyOwnChanges, type Versions } from '@/shared/lib/own-changes';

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

function mergeTargets({ own, found, stored }: Versions<readonly TargetDraft[]>): TargetDraft[] {
  const [mine, before, now] = [nameTargets(own), nameTargets(found), nameTargets(stored)];
  return [...new Set([...mine.keys(), ...now.keys()])].flatMap((name) => {
    const isUntouched = isSameValue(mine.get(name), before.get(name));
    return (isUntouched ? now : mine).get(name) ?? [];
  });
}

/** Brings what the user changed in a link, button by button, into what the service holds by now. */
export function applyLinkChanges(versions: Versions<SmartLinkFormValues>): SmartLinkFormValues {
  const { own, found, stored } = versions;
  const merged = applyOwnChanges(versions);
  if (isSameValue(own.targets, found.targets)) return merged;
  const targets = mergeTargets({
    own: own.targets,
    found: found.targets,
    stored: stored.targets,
  });
  return { ...merged, targets };
}
