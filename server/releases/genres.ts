/*
 * Builds the list of genres with their subgenres, numbering both by their place in the table.
 */
import type { Genre } from '@/shared/api/generated/endpoints/release/release-records';

/**
 * Order matters: Pop, third, has id 3 and subgenres 30 to 32. An eleventh subgenre would take an
 * id from the next genre's range.
 */
const ROWS: [name: string, subgenres: string[]][] = [
  ['Hip Hop/Rap', ['Alternative Rap', 'Old School Rap', 'Trap']],
  ['Rock', ['Hard Rock', 'Indie Rock', 'Punk']],
  ['Pop', ['Indie Pop', 'K-Pop', 'Synth Pop']],
  ['Electronic', ['Ambient', 'Drum & Bass', 'House', 'Techno']],
  ['Alternative', ['New Wave', 'Shoegaze']],
  ['Classical', ['Chamber Music', 'Opera']],
  ['Folk', []],
  ['Jazz', ['Bebop', 'Smooth Jazz']],
  ['Soundtrack', []],
];

/** Ids begin with 1; those of a genre's subgenres with ten times its own. */
export const GENRES: Genre[] = ROWS.map(([name, subgenres], index) => ({
  id: index + 1,
  name,
  subgenres: subgenres.map((subgenre, position) => ({
    id: (index + 1) * 10 + position,
    name: subgenre,
  })),
}));
