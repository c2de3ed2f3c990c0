/*
 * Describes the catalogue's filters, the options offered for them and their translation into a
 * query. The form keeps `all` and the raw search text, while the query holds only what narrows the
 * list. The number of active filters is counted from that query, so the two can't disagree.
 */
import { RELEASE_STATUS_LABEL } from '@/modules/releases/lib/release-status';
import type {
  ReleaseStatus,
  ReleaseTypeKey,
} from '@/shared/api/generated/endpoints/release/release-records';
import type { PluralForms } from '@/shared/lib/plural-ru';

/**
 * `all` exists only in the form; `toReleasesQuery` drops it, so it isn't sent as a status.
 */
type StatusFilter = 'all' | ReleaseStatus;
type TypeFilter = 'all' | ReleaseTypeKey;

export type ReleaseFilters = {
  /** The text of the search as it was typed. */
  search: string;
  status: StatusFilter;
  type: TypeFilter;
};

/** What the filters ask of the server; what isn't set is left out. */
export type ReleasesQuery = {
  search?: string;
  status?: ReleaseStatus;
  type?: ReleaseTypeKey;
};

type Option<Value> = { value: Value; label: string };

/**
 * The order here is the order of the options, after «Все статусы». A status that isn't listed
 * can't be chosen, even if it has a label.
 */
const OFFERED_STATUSES: readonly ReleaseStatus[] = [
  'draft',
  'pending_review',
  'under_review',
  'approved',
  'rejected',
  'published',
  'ddex_generated',
  'ftp_uploaded',
  'taken_down',
];

export const DEFAULT_RELEASE_FILTERS: ReleaseFilters = { search: '', status: 'all', type: 'all' };

export const RELEASE_STATUS_OPTIONS: readonly Option<StatusFilter>[] = [
  { value: 'all', label: 'Все статусы' },
  ...OFFERED_STATUSES.map((status) => ({ value: status, label: RELEASE_STATUS_LABEL[status] })),
];

export const RELEASE_TYPE_OPTIONS: readonly Option<TypeFilter>[] = [
  { value: 'all', label: 'Все типы' },
  { value: 'single', label: 'Single' },
  { value: 'album', label: 'Album' },
  { value: 'ep', label: 'EP' },
];

/**
 * The forms for 1, 2 and 5, in that order: 1 релиз, 2 релиза, 5 релизов.
 */
export const RELEASE_FORMS: PluralForms = ['релиз', 'релиза', 'релизов'];

export function toReleasesQuery({ search, status, type }: ReleaseFilters): ReleasesQuery {
  // Spreading an empty string or `false` adds no key, so an unset filter is absent rather than
  // undefined. The count relies on this, because `Object.keys` would count an undefined value too.
  return {
    ...(search.trim() && { search: search.trim() }),
    ...(status !== 'all' && { status }),
    ...(type !== 'all' && { type }),
  };
}

/**
 * A search for «ночь» with status `approved` and type `all` gives two keys, so 2.
 */
export const countActiveFilters = (filters: ReleaseFilters): number =>
  Object.keys(toReleasesQuery(filters)).length;
