/** Starts a command of the player without waiting for it. A failure needs no words: nothing happens. */
export function startCommand(command: Promise<unknown>): void {
  command.catch(() => undefined);
}
