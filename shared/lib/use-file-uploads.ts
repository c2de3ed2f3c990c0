import { useEffect, useRef, useState } from 'react';

import type { UploadWatch } from '@/shared/api/send-file';
import { CalledOffError, type CommandRun } from '@/shared/lib/command';
import { discardCachedFile } from '@/shared/lib/picker-files';
import { useFileDraft } from '@/shared/lib/use-file-draft';

type PickedFile = { id: string; uri: string };

export type FileUpload<Item extends PickedFile, Result> = {
  file: Item;
  /** The share that went out, from 0 to 1 in hundredths; null while nothing is being sent. */
  progress: number | null;
  /** What the upload yielded; null until then. */
  result: Result | null;
  /** Why the last attempt failed. */
  error: Error | null;
};

/**
 * The picked files of the form or message that calls it, each with how far it is on its way. When they
 * are sent is the caller's matter: as soon as they are picked, or with what they belong to.
 */
export function useFileUploads<Item extends PickedFile, Result>(
  send: (file: Item, watch: UploadWatch) => Promise<Result>,
) {
  const draft = useFileDraft();
  const [uploads, setUploads] = useState<FileUpload<Item, Result>[]>([]);
  const running = useRef(new Map<string, AbortController>());

  // The list may change while a file is on its way.
  const change = (id: string, changes: Partial<FileUpload<Item, Result>>) =>
    setUploads((latest) =>
      latest.map((upload) => (upload.file.id === id ? { ...upload, ...changes } : upload)),
    );

  const stop = () => running.current.forEach((controller) => controller.abort());
  useEffect(() => stop, []);

  return {
    uploads,
    /** Adds what the user chooses and may send, as `FileDraft` tells it. */
    choose: async (...choice: Parameters<typeof draft.choose<Item>>) => {
      const { taken, problems } = await draft.choose(...choice);
      const added = taken.map((file) => ({ file, progress: null, result: null, error: null }));
      setUploads((latest) => [...latest, ...added]);
      return { taken, problems };
    },
    /**
     * Fails as `send` does, or with a `CalledOffError` when it was stopped. The file is still there
     * then, and may be sent once more.
     */
    upload: async (file: Item, run?: Pick<CommandRun, 'isSessionOver'>): Promise<Result> => {
      const controller = new AbortController();
      running.current.set(file.id, controller);
      let percent = 0;
      const onProgress = (share: number) => {
        if (Math.floor(share * 100) === percent) return;
        percent = Math.floor(share * 100);
        change(file.id, { progress: percent / 100 });
      };
      change(file.id, { progress: 0, error: null });
      const sending = draft
        .hold(() =>
          send(file, {
            signal: controller.signal,
            onProgress,
            isSessionOver: run?.isSessionOver,
          }),
        )
        .finally(() => running.current.delete(file.id));
      try {
        const result = await sending;
        change(file.id, { progress: null, result });
        return result;
      } catch (error) {
        const isStopped = controller.signal.aborted;
        change(file.id, { progress: null, error: isStopped ? null : (error as Error) });
        throw isStopped ? new CalledOffError() : error;
      }
    },
    /** Stops whatever is being sent. Closing the form does the same. */
    stop,
    remove: (id: string) => {
      running.current.get(id)?.abort();
      const removed = uploads.find(({ file }) => file.id === id);
      if (removed) discardCachedFile(removed.file.uri);
      setUploads((latest) => latest.filter(({ file }) => file.id !== id));
    },
  };
}
