/*
 * Tests the pure steps from nested comment data to drawn rows: ordering, opening threads, guide
 * lines and likes. `write` builds a partial comment cast to the full type, so a field it lacks,
 * such as `isEdited`, reads as undefined.
 */
import { getCommentGuides } from '@/modules/comments/lib/comment-guides';
import {
  findHiddenReply,
  toCommentRows,
  toCommentThreads,
  toggleLikeState,
  withCommentLike,
} from '@/modules/comments/lib/comment-threads';
import type { PostCommentDto } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

/** A comment written at that hour by somebody of the same name. */
const write = (id: string, hour = 0, replies: PostCommentDto[] = []) =>
  ({
    id,
    content: id,
    createdAt: `2026-03-09T${String(hour).padStart(2, '0')}:00:00Z`,
    author: { displayName: id.toUpperCase() },
    likesCount: 0,
    isLiked: false,
    mediaUrl: null,
    replies,
  }) as unknown as PostCommentDto;

it('a tree of replies becomes three levels, each from the oldest on', () => {
  const [thread] = toCommentThreads([
    write('root', 9, [
      write('late', 8),
      write('a', 1, [write('b', 5, [write('c', 3, [write('d', 4)])]), write('e', 2)]),
    ]),
  ]);
  // The count takes in the root and six answers. Under `a` the deeper ones are sorted by hour
  // across branches, so `c` (3) stands above `b` (5), the comment it answers, and needs the name
  // beside it.
  expect(thread?.root.branchSize).toBe(7);
  expect(
    thread?.replies.map(({ id, depth, replyToName }) => `${depth} ${id} ${replyToName}`),
  ).toEqual(['1 a null', '2 e null', '2 c B', '2 d C', '2 b null', '1 late null']);
});

/**
 * All replies share hour 0, so the stable sort leaves them as r0 to r22.
 */
const LONG = toCommentThreads([
  write(
    'root',
    0,
    Array.from({ length: 23 }, (_, place) => write(`r${place}`)),
  ),
]);

// Asking for 30 shows 23 and leaves 0 hidden, so the row for more is gone.
it.each([
  [0, 0, ['root-show 23']],
  [10, 10, ['root-more 13', 'root-hide 13']],
  [30, 23, ['root-hide 0']],
])('with %p of 23 replies open', (shown, replies, toggles) => {
  const rows = toCommentRows(LONG, new Map([['root', shown]]));
  const comments = rows.filter(({ kind }) => kind === 'comment');
  expect(comments).toHaveLength(1 + replies);
  expect(
    rows.slice(comments.length).map((row) => row.kind !== 'comment' && `${row.key} ${row.count}`),
  ).toEqual(toggles);
});

it('a thread opens in steps, as far as a reply', () => {
  // r14 is the 15th reply: 15 / 10 rounds up to 2 steps, 20.
  expect(findHiddenReply(LONG, 'r14', 10)).toEqual({ rootId: 'root', shownCount: 20 });
  expect(findHiddenReply(LONG, 'r9', 10)).toEqual({ rootId: 'root', shownCount: 10 });
  expect(findHiddenReply(LONG, 'root', 10)).toBeNull();
});

it('lines run on as long as another comment of their level follows', () => {
  // The fourth row's level 2 ends because the next comment is at level 1, whose own line runs on.
  expect(
    getCommentGuides([0, 1, 2, 2, 1]).map(({ hasChildren, continuing }) => [
      hasChildren,
      ...continuing,
    ]),
  ).toEqual([[true], [true, true], [false, true, true], [false, true, false], [false, false]]);
});

it('a like changes one comment, however deep it lies, and leaves the others as they are', () => {
  const comments = [write('a', 0, [write('b')]), write('c')];
  const like = toggleLikeState({ isLiked: false, likesCount: 4 });
  const changed = withCommentLike(comments, 'b', like);
  expect(changed[0]?.replies[0]).toMatchObject({ id: 'b', isLiked: true, likesCount: 5 });
  // `toBe` checks identity: untouched comments and an id that isn't found must give back the same
  // objects.
  expect(changed[1]).toBe(comments[1]);
  expect(withCommentLike(comments, 'gone', like)).toBe(comments);
  expect(toggleLikeState({ isLiked: true, likesCount: 0 }).likesCount).toBe(0);
});
