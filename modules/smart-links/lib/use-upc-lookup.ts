/*
 * Looks up a release by its UPC and writes what is found into the link form, without replacing
 * anything the user has entered. A search reads the form, waits for the answer, then reads the
 * form again, because it stays editable meanwhile. Only blank text fields are filled, and new
 * targets go to the end of the list through the append function that the caller passes in. Success
 * and failure both end as one outcome, a message with a tone, for the caller to show.
 */
import { useState } from 'react';
import { type UseFieldArrayAppend, useFormState } from 'react-hook-form';

import type { IsoDay } from '@/modules/release-editor/lib/release-days';
import { getPlatformTitle } from '@/modules/smart-links/lib/link-stat-labels';
import {
  mergeUpcLookup,
  type SmartLinkFormValues,
} from '@/modules/smart-links/lib/smart-link-editor';
import { lookupUpc } from '@/modules/smart-links/lib/smart-links-api';
import { useLinkForm } from '@/modules/smart-links/lib/use-link-form';
import { isSameValue } from '@/shared/lib/is-same-value';

export type AddTargets = UseFieldArrayAppend<SmartLinkFormValues, 'targets'>;

type LookupOutcome = { tone: 'accent' | 'danger'; message: string };

/**
 * A release day equal to today counts as already out. A missing day gets the second text too.
 */
const describeNothingFound = (releaseDay: IsoDay | null, today: IsoDay): string =>
  releaseDay && releaseDay > today
    ? 'До выхода по UPC ничего не найдётся — это нормально. Сохраните страницу: UPC останется, после выхода площадки подтянутся сами.'
    : 'По этому UPC ничего не нашлось — возможно, релиз ещё не разъехался по площадкам. Сохраните UPC: следующие трое суток после выхода поищем сами.';

const describeFound = (platforms: readonly string[]): string =>
  platforms.length > 0
    ? `Нашли: ${platforms.map(getPlatformTitle).join(', ')}. VK и Звук добавьте вручную.`
    : 'Все найденные площадки уже есть в списке.';

/** Fills the form with what the platforms know of a release. */
export function useUpcLookup({ today, addTargets }: { today: IsoDay; addTargets: AddTargets }) {
  const { control, clearErrors, getValues, reset, setValue } = useLinkForm();
  const { isDirty } = useFormState({ control });
  const [isSearching, setIsSearching] = useState(false);
  const [outcome, setOutcome] = useState<LookupOutcome | null>(null);

  const lookUp = async (): Promise<string | null> => {
    const upc = getValues('upc');
    // Copied before the wait, so that later edits can't change it. Null means the form already had
    // changes, and then it must stay dirty after the lookup.
    const untouched = isDirty ? null : structuredClone(getValues());
    const answer = await lookupUpc(upc);
    // What was typed meanwhile counts too.
    const values = getValues();
    // The answer belongs to a UPC that is no longer in the field. Null makes search show no
    // message at all.
    if (values.upc !== upc) return null;
    if (!answer.found) return describeNothingFound(values.releaseDate, today);
    const merged = mergeUpcLookup(values, answer);
    const isUntouched = isSameValue(values, untouched);
    // What is being typed stays untouched.
    for (const name of ['title', 'artistName', 'artworkUrl'] as const) {
      // A field with nothing but spaces counts as empty and is filled.
      if (!values[name]?.trim()) setValue(name, merged.values[name], { shouldDirty: true });
    }
    // Relies on the merge keeping the form's own targets first: with 2 in the form and 5 merged,
    // the last 3 are appended.
    addTargets(merged.values.targets.slice(values.targets.length), { shouldFocus: false });
    clearErrors();
    // What was found can be found again: alone it is no reason to ask whoever leaves.
    if (isUntouched) reset(getValues(), { keepValues: true });
    return describeFound(merged.addedPlatforms);
  };

  // A rejected lookup is turned into the danger outcome here, so the line that ends the searching
  // state still runs after a failure.
  const search = async () => {
    setIsSearching(true);
    setOutcome(null);
    setOutcome(
      await lookUp().then(
        (message) => (message === null ? null : { tone: 'accent', message }),
        () => ({ tone: 'danger', message: 'Не получилось — попробуйте ещё раз.' }),
      ),
    );
    setIsSearching(false);
  };

  return { isSearching, outcome, search };
}
