/**
 * The style of what takes the rest of a wrapping row, and pushes what follows to the next line where
 * less than `room` is left. It must not shrink: the phone forgets the room that the only child wants
 * which both grows and shrinks.
 */
export const restOfRow = (room: number) =>
  ({ flexGrow: 1, flexShrink: 0, flexBasis: room, maxWidth: '100%' }) as const;
