/*
 * Decides whether a smart link may take an address, the pair of slug and domain. checkAddress
 * answers with a reason, and requireFreeAddress turns the same result into a refusal for the
 * handlers that write.
 */
import { isSlugWellFormed } from '@/modules/smart-links/lib/slug';
import type { SlugAvailability, SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { getLinkPages } from '@/server/smart-links/link-pages';

type LinkAddress = Pick<SmartLink, 'domain' | 'slug'>;

const RESERVED = ['admin', 'api', 'help', 'login', 'support'];

/** A page doesn't stand in its own way. */
export function checkAddress(
  { people }: State,
  { slug, domain, id }: LinkAddress & { id?: string },
): SlugAvailability {
  if (!isSlugWellFormed(slug)) return { available: false, reason: 'invalid' };
  // Reserved on every domain, since the domain isn't looked at here.
  if (RESERVED.includes(slug)) return { available: false, reason: 'reserved' };
  // Everyone's pages count, published or not. The same slug on another domain is free, and without
  // an id no page is left out of the comparison.
  const isTaken = people
    .flatMap((person) => getLinkPages(person).pages)
    .some(({ link }) => link.id !== id && link.slug === slug && link.domain === domain);
  return isTaken ? { available: false, reason: 'taken' } : { available: true };
}

export function requireFreeAddress(...[state, address]: Parameters<typeof checkAddress>): void {
  const { available, reason = '' } = checkAddress(state, address);
  // A malformed slug gives 400; a reserved or taken one gives 409, as in 'Address is taken'.
  if (!available) throw new Refusal(reason === 'invalid' ? 400 : 409, `Address is ${reason}`);
}
