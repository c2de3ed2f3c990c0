export const getProfileHref = (slug: string) =>
  ({ pathname: '/profiles/[slug]', params: { slug } }) as const;

/** A mention names a handle; the profile screen first asks which profile it belongs to. */
export const getMentionedProfileHref = (slug: string) =>
  ({ pathname: '/profiles/[slug]', params: { slug, lookup: 'mention' } }) as const;
