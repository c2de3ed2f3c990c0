/** Starts a command of the player without waiting for it. A failure needs no words: nothing happens. */
export function tellPlayer(command: Promise<unknown>): void {
  command.catch(() => undefined);
}
