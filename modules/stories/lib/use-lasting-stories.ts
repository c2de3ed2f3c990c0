import { useState } from 'react';

/**
 * The stories of a viewer. When the last of them go while it is open, it ends with what it had:
 * somebody may be writing about one.
 */
export function useLastingStories<Story>(stories: readonly Story[] = []): readonly Story[] {
  const [known, setKnown] = useState(stories);
  if (stories.length > 0 && stories !== known) setKnown(stories);
  return stories.length > 0 ? stories : known;
}
