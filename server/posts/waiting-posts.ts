/*
 * Keeps each person's scheduled posts and turns them into posts once their time has come.
 * takeDuePosts picks the due entries and hands each to takeWaiting, which writes the post and
 * drops the entry from the slice. The new posts are only returned, not stored.
 */
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import type { Person } from '@/server/people/person';
import type { KeptPost } from '@/server/posts/make-post';
import { seedScheduledPosts } from '@/server/posts/seed-scheduled-posts';
import { writePost } from '@/server/posts/write-post';
import type { ScheduledPostBody } from '@/shared/api/generated/endpoints/scheduled-posts/scheduled-posts';

export type WaitingPost = { id: string; body: ScheduledPostBody };

export const getWaiting = createPersonalSlice<{ posts: WaitingPost[] }>(() => ({ posts: [] }), {
  artist: () => ({ posts: seedScheduledPosts() }),
});

export const getTime = ({ body }: WaitingPost) => Date.parse(body.scheduledAt);

/** Makes a post of one that waits no longer. */
export function takeWaiting(state: State, author: Person, taken: WaitingPost): KeptPost {
  // Goes before the removal, so that an entry whose post is refused stays in the list.
  const post = writePost(state, author, taken.body);
  const waiting = getWaiting(author);
  // Compares by identity: `taken` has to be the kept object itself, as a copy would remove
  // nothing.
  waiting.posts = waiting.posts.filter((other) => other !== taken);
  return post;
}

/** Those whose time has come. One whose release is gone waits on. */
export const takeDuePosts = (state: State): KeptPost[] =>
  state.people.flatMap((author) =>
    getWaiting(author)
      .posts.filter((each) => getTime(each) <= Date.now())
      .flatMap((due) => {
        try {
          return takeWaiting(state, author, due);
        } catch (error) {
          if (error instanceof Refusal) return [];
          throw error;
        }
      }),
  );
