import type { State } from '@/server/core/state';
import type { Person } from '@/server/people/person';
import type { SeededId } from '@/server/people/seed-people';

/** Yields what was made for that owner when it was first asked for. */
function keepFor<Owner extends object, Slice>(make: (owner: Owner) => Slice) {
  const slices = new WeakMap<Owner, Slice>();
  return (owner: Owner): Slice => {
    if (!slices.has(owner)) slices.set(owner, make(owner));
    return slices.get(owner)!;
  };
}

/** What a family keeps of the world, each thing once, whoever shares it. */
export const createSlice = <Slice>(seed: (state: State) => Slice) => keepFor(seed);

/** What a family keeps of each person: what everybody begins with, and more for some, by their ids. */
export const createPersonalSlice = <Slice extends object>(
  begin: () => Slice,
  seeds: Partial<Record<SeededId, (person: Person) => Partial<Slice>>> = {},
) =>
  keepFor((person: Person): Slice => ({
    ...begin(),
    ...seeds[person.profile.id as SeededId]?.(person),
  }));
