/** Does a thing once nothing has asked for it any more during the delay; each key has its own wait. */
export function createDebouncer(delayMs: number) {
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  return (key: string, work: () => unknown): void => {
    clearTimeout(timers.get(key));
    const finish = () => {
      timers.delete(key);
      void work();
    };
    timers.set(key, setTimeout(finish, delayMs));
  };
}
