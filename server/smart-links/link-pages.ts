import type { ReminderCounts, SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import type { Person } from '@/server/people/person';
import { getCatalogue } from '@/server/releases/catalogue';
import { seedLinkPages } from '@/server/smart-links/seed-smart-links';
import { countClicks, type Visit } from '@/server/smart-links/visits';

/** A landing page with whoever came there. */
export type LinkPage = {
  link: Omit<SmartLink, 'views' | 'clicks'>;
  visits: Visit[];
  reminders: ReminderCounts;
};

/** Each person's pages, the latest first. */
export const getLinkPages = createPersonalSlice<{ pages: LinkPage[] }>(() => ({ pages: [] }), {
  artist: (artist) => ({ pages: seedLinkPages(getCatalogue(artist).releases) }),
});

/** The page with that id, if it is this person's. */
export function requirePage(state: State, me: Person, id: string): LinkPage {
  const isAsked = ({ link }: LinkPage) => link.id === id;
  const page = getLinkPages(me).pages.find(isAsked);
  if (page) return page;
  const isSomebodys = state.people.some((person) => getLinkPages(person).pages.some(isAsked));
  throw isSomebodys ? new Refusal(403, 'Forbidden') : new Refusal(404, 'Link not found');
}

/** The service tells the two counts in different ways. */
export const toSmartLink = ({ link, visits }: LinkPage): SmartLink => ({
  ...link,
  views: String(visits.length),
  clicks: countClicks(visits),
});
