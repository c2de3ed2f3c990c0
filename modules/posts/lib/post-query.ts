/** The one entry of a post, which every view of it reads. */
export const getPostQueryKey = (id: string) => ['post', id] as const;
