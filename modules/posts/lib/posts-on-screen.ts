import { createContext, startTransition, use, useEffect, useState } from 'react';
import { createStore, type StoreApi } from 'zustand';

export type PostsOnScreen = StoreApi<{
  /** The posts of a list that can be seen at all. */
  ids: ReadonlySet<string>;
  /** Something lies over the list. */
  isCovered: boolean;
}>;

export const createPostsOnScreen = (): PostsOnScreen =>
  createStore(() => ({ ids: new Set<string>(), isCovered: false }));

type ListedPost = { id: string; list: PostsOnScreen };

/** The post around a view. Null where it stands in no list, and can always be seen. */
export const PostOnScreenContext = createContext<ListedPost | null>(null);

const isSeen = ({ id, list }: ListedPost): boolean => {
  const { ids, isCovered } = list.getState();
  return ids.has(id) && !isCovered;
};

/**
 * For what moves or plays inside a post: nothing else is drawn when the post comes or goes, and that
 * not before the rows to which the reader scrolls.
 */
export function useIsPostOnScreen(): boolean {
  const post = use(PostOnScreenContext);
  const [isOnScreen, setIsOnScreen] = useState(() => !post || isSeen(post));

  useEffect(() => {
    if (!post) return undefined;
    const update = () => startTransition(() => setIsOnScreen(isSeen(post)));
    update();
    return post.list.subscribe(update);
  }, [post]);

  return isOnScreen;
}
