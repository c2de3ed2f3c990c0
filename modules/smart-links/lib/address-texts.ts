/*
 * Puts the state of an address check into words for the form. The two functions complement each
 * other: describeAddress gives the neutral hint and falls silent when the address isn't known to
 * be free, while describeRefusal names the reason for a refusal.
 */
import { getLinkAddress } from '@/modules/smart-links/lib/link-format';
import { isSlugWellFormed, normalizeSlug } from '@/modules/smart-links/lib/slug';
import type {
  AddressState,
  LinkAddress,
} from '@/modules/smart-links/lib/smart-link-editor-queries';
import type { SlugAvailability } from '@/modules/smart-links/lib/smart-links-api';

export const ADDRESS_TAKEN = 'Этот адрес занят';

/** Why an address can't be had, or nothing when it can, or nobody knows. */
export function describeRefusal(availability: SlugAvailability | null): string | undefined {
  if (!availability || availability.available) return undefined;
  if (availability.reason === 'reserved') return 'Этот адрес зарезервирован';
  if (availability.reason === 'invalid') {
    return 'Только латиница, цифры и дефис, от 3 до 64 символов';
  }
  // Any other reason ends up here too, so a refusal is never left without a text.
  return ADDRESS_TAKEN;
}

export function describeAddress(
  { domain, slug }: LinkAddress,
  { isSavedAddress, isChecking, isSettled, availability }: AddressState,
): string | undefined {
  const address = normalizeSlug(slug);
  // isSavedAddress speaks of the address that was last at rest, so it counts only once the typing
  // has settled; otherwise the hint would describe the earlier text.
  if (isSavedAddress && isSettled) return 'Текущий адрес страницы';
  if (!isSlugWellFormed(address)) return 'Латиница, цифры и дефис, от 3 до 64 символов';
  if (isChecking || !isSettled) return 'Проверяем адрес…';
  if (!availability?.available) return undefined;
  return `Адрес свободен: ${getLinkAddress({ domain, slug: address })}`;
}
