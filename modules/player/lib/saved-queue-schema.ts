/*
 * Checks the parsed JSON of a saved queue and gives the queue types their shape by inference.
 * Unknown keys are dropped, and a track without `durationSeconds` gets null. The closing check
 * also turns away an empty queue, since even index 0 is not below a length of 0.
 */
import { z } from 'zod';

const queueTrackSchema = z.object({
  id: z.string(),
  title: z.string(),
  artist: z.string(),
  releaseId: z.string(),
  releaseName: z.string().nullable(),
  artworkUrl: z.string().nullable(),
  audioUrl: z.string(),
  durationSeconds: z.number().positive().nullable().default(null),
});

/** What the file of the saved queue must hold to be taken. */
export const savedQueueSchema = z
  .object({
    queue: z.array(queueTrackSchema).readonly(),
    queueTitle: z.string().nullable(),
    currentIndex: z.int().nonnegative(),
    positionMs: z.number().nonnegative(),
    durationMs: z.number().nonnegative(),
    hasNext: z.boolean(),
    repeatMode: z.enum(['off', 'one', 'all']),
    isShuffled: z.boolean(),
  })
  .refine(({ queue, currentIndex }) => currentIndex < queue.length);
