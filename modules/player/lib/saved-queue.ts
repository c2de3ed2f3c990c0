import { File, Paths } from 'expo-file-system';
import type { z } from 'zod';

// A file of its own: without a saved queue the app starts without its schema.
import { savedQueueSchema } from '@/modules/player/lib/saved-queue-schema';

export type SavedPlayerQueue = z.infer<typeof savedQueueSchema>;

/** A track as the player keeps it. */
export type QueueTrack = SavedPlayerQueue['queue'][number];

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
    file.writeSync(JSON.stringify(record));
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
