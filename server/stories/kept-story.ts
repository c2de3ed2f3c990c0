/*
 * Holds the rules that both kinds of story share: finding one, noting who has seen it, and
 * listing, adding and deleting comments. The functions change the given story itself, so callers
 * must pass the kept object and not a copy. Comments lie in one flat list where `parentId` names
 * the comment that is answered; describing looks the parent up there, and deleting follows the
 * same links down to take a whole branch. What can't be done ends in a thrown `Refusal`.
 */
import { randomUUID } from 'node:crypto';

import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { requireCommunityAccess } from '@/server/people/community';
import { getPerson, type Person } from '@/server/people/person';
import type { Likes } from '@/server/posts/likes';
import type {
  StoryCommentBody,
  StoryCommentDto,
} from '@/shared/api/generated/endpoints/stories/stories';

const COMMENT_LIMIT = 2000;

export type KeptStoryComment = {
  id: string;
  authorId: string;
  content: string;
  createdAt: string;
  parentId: string | null;
};

/** What the house's and the members' stories have alike. */
export type KeptStory = {
  id: string;
  createdAt: string;
  likes: Likes;
  /** Who has seen it, and when. */
  views: Map<string, string>;
  comments: KeptStoryComment[];
};

export function requireStory<Story extends KeptStory>(
  stories: readonly Story[],
  id: string,
): Story {
  const story = stories.find((other) => other.id === id);
  if (!story) throw new Refusal(404, 'История не найдена');
  return story;
}

export function markViewed({ views }: KeptStory, { profile }: Person): void {
  // Only the first view counts: opening the story again leaves the time as it was.
  if (!views.has(profile.id)) views.set(profile.id, new Date().toISOString());
}

export const describeStoryComments = (state: State, { comments }: KeptStory): StoryCommentDto[] =>
  comments.map(({ authorId, ...comment }) => {
    // A comment whose parent isn't in this list is shown with `replyTo` null, like one that
    // answers nobody.
    const parent = comments.find(({ id }) => id === comment.parentId);
    const { id, pseudonym, displayName, avatar } = getPerson(state, authorId).profile;
    return {
      ...comment,
      replyTo: parent ? { pseudonym: getPerson(state, parent.authorId).profile.pseudonym } : null,
      user: { id, pseudonym, displayName, avatar },
    };
  });

export function addStoryComment(
  { comments }: KeptStory,
  me: Person,
  { content, parentCommentId }: StoryCommentBody,
): void {
  requireCommunityAccess(me);
  // Blanks alone are refused, but the text is measured and kept untrimmed.
  if (!content?.trim()) throw new Refusal(400, 'Напишите комментарий');
  if (content.length > COMMENT_LIMIT) {
    throw new Refusal(400, `Комментарий длиннее ${COMMENT_LIMIT} символов`);
  }
  comments.push({
    id: randomUUID(),
    authorId: me.profile.id,
    content,
    createdAt: new Date().toISOString(),
    parentId: parentCommentId ?? null,
  });
}

/**
 * The id itself, then its answers at every depth: if b answers a and c answers b, a gives [a, b,
 * c].
 */
const listBranch = (comments: readonly KeptStoryComment[], id: string): string[] => [
  id,
  ...comments
    .filter(({ parentId }) => parentId === id)
    .flatMap((each) => listBranch(comments, each.id)),
];

/** Goes with all answers. `mayDelete` says whose stories' comments one may delete as well. */
export function deleteStoryComment<Story extends KeptStory>(
  stories: readonly Story[],
  me: Person,
  id: string,
  mayDelete: (story: Story) => boolean = () => false,
): void {
  // The request names only the comment, so its story is found by searching the comments of all the
  // given stories.
  const story = stories.find(({ comments }) => comments.some((comment) => comment.id === id));
  const comment = story?.comments.find((each) => each.id === id);
  if (!story || !comment) throw new Refusal(404, 'Комментарий не найден');
  // With the default `mayDelete`, nobody but the comment's author gets past this.
  if (comment.authorId !== me.profile.id && !mayDelete(story)) {
    throw new Refusal(403, 'Это не ваш комментарий');
  }
  const branch = listBranch(story.comments, id);
  // The story gets a new array, so a `comments` list taken from it earlier still holds what was
  // deleted.
  story.comments = story.comments.filter((each) => !branch.includes(each.id));
}
