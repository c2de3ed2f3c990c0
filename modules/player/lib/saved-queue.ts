import { File, Paths } from 'expo-file-system';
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

const savedQueueSchema = z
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

/** A track as the player keeps it. */
export type QueueTrack = z.infer<typeof queueTrackSchema>;

export type SavedPlayerQueue = z.infer<typeof savedQueueSchema>;

export type RepeatMode = SavedPlayerQueue['repeatMode'];

const getFile = () => new File(Paths.document, 'player-queue.json');

export function readSavedQueue(): SavedPlayerQueue | null {
  try {
    const file = getFile();
    return file.exists ? savedQueueSchema.parse(JSON.parse(file.textSync())) : null;
  } catch {
    return null;
  }
}

export function writeSavedQueue(record: SavedPlayerQueue): void {
  try {
    const file = getFile();
    if (!file.exists) file.create();
    file.write(JSON.stringify(record));
  } catch {
    // No queue is better than an old one or half of one.
    deleteSavedQueue();
  }
}

export function deleteSavedQueue(): void {
  try {
    const file = getFile();
    if (file.exists) file.delete();
  } catch {
    // The next save writes over it.
  }
}
