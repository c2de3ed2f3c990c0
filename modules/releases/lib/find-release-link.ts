type LinkSource = { sourceReleaseId: string | null; upc: string | null };

/** The smart link made for a release, else an earlier one that carries its UPC. */
export function findReleaseLink<Link extends LinkSource>(
  links: readonly Link[],
  { id, upc }: { id: string; upc: string | null },
): Link | null {
  return (
    links.find((link) => link.sourceReleaseId === id) ??
    (upc ? links.find((link) => link.upc === upc) : undefined) ??
    null
  );
}
