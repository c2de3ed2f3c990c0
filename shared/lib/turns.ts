type TakeTurn = <Answer>(job: () => Promise<Answer>) => Promise<Answer>;

/**
 * Runs jobs one after another, in the order in which they were asked for. One that takes longer than the
 * limit keeps nobody waiting any more.
 */
export function createTurns(limitMs: number): TakeTurn {
  let last = Promise.resolve();

  return async (job) => {
    const previous = last;
    let leave = () => {};
    last = new Promise((resolve) => (leave = resolve));
    await previous;
    const clock = setTimeout(leave, limitMs);
    try {
      return await job();
    } finally {
      clearTimeout(clock);
      leave();
    }
  };
}
