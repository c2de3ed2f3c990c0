/** A first comment, an answer to it, and everything further down. */
export type CommentDepth = 0 | 1 | 2;

/** Which guide lines one row of a discussion shows. */
export type CommentGuide = {
  depth: CommentDepth;
  /** A line leaves this row's avatar downwards. */
  hasChildren: boolean;
  /** For each level from 1 to `depth`: whether its line runs on below this row. */
  continuing: boolean[];
};

/** The guides of the rows with these depths, which stand one below the other. */
export const getCommentGuides = (depths: readonly CommentDepth[]): CommentGuide[] =>
  depths.map((depth, place) => {
    const below = depths.slice(place + 1);
    return {
      depth,
      hasChildren: (below[0] ?? 0) > depth,
      continuing: Array.from(
        { length: depth },
        (_, index) => below.find((next) => next <= index + 1) === index + 1,
      ),
    };
  });
