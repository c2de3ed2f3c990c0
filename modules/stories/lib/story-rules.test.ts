/*
 * Checks the pure rules of the stories without rendering anything: how long a story shows, what a
 * drag asks for, how comments are ordered and which pictures load ahead.
 */
import { toStoryCommentRows } from '@/modules/stories/lib/story-comment-rows';
import { pickStoriesToPrefetch } from '@/modules/stories/lib/story-images';
import { getStoryDurationMs, getStorySwipe } from '@/modules/stories/lib/story-view';
import type { StoryCommentDto } from '@/shared/api/generated/endpoints/stories/stories';

// Zero counts as no duration and gets the default, while -4 is a number and is raised to the
// shortest time.
it.each([
  [undefined, 10000],
  [0, 10000],
  [1, 3000],
  [-4, 3000],
  [4.5, 4500],
])('a story of %p seconds shows for %p ms', (seconds, ms) => {
  expect(getStoryDurationMs(seconds)).toBe(ms);
});

// Equal distances count as vertical, so 50, 50 doesn't switch. Sideways 50 is enough, but down it
// takes more than 90.
it.each([
  [-50, 0, 'next'],
  [49, 0, null],
  [51, 50, 'previous'],
  [50, 50, null],
  [60, 70, null],
  [0, 90, null],
  [0, 91, 'close'],
  [0, -300, null],
])('a drag by %p, %p asks for %p', (translationX, translationY, swipe) => {
  expect(getStorySwipe({ translationX, translationY })).toBe(swipe);
});

const write = (id: string, minute: number, parentId: string | null = null) =>
  ({
    id,
    content: id,
    createdAt: `2026-03-09T12:${String(minute).padStart(2, '0')}:00Z`,
    parentId,
    replyTo: parentId && { pseudonym: parentId.toUpperCase() },
    user: { id, pseudonym: id, avatar: null },
  }) as StoryCommentDto;

it('a comment is followed by all answers under it; whoever lost their parent stands alone', () => {
  // `early` is the oldest but stands under `root`, reached through `answer`. Only `early` gets a
  // name, since `answer` replies to the root itself.
  const rows = toStoryCommentRows([
    write('answer', 5, 'root'),
    write('early', 1, 'answer'),
    write('orphan', 4, 'gone'),
    write('root', 2),
    write('ring', 6, 'other'),
    write('other', 7, 'ring'),
  ]);
  expect(rows.map(({ id, isReply, replyToName }) => `${id} ${isReply} ${replyToName}`)).toEqual([
    'root false null',
    'early true ANSWER',
    'answer true null',
    'orphan false null',
    'ring false null',
    'other false null',
  ]);
});

it('pictures load ahead from the first story that is new', () => {
  const stories = [true, true, false, true, false, false].map((isViewed, id) => ({ id, isViewed }));
  const pick = (count?: number) => pickStoriesToPrefetch(stories, count).map(({ id }) => id);
  expect(pick()).toEqual([2, 3, 4, 5]);
  // Both stories are viewed, so nothing new is found and the pick starts at 0.
  expect(pickStoriesToPrefetch(stories.slice(0, 2))).toHaveLength(2);
});
