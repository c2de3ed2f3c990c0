/*
 * Runs one artwork upload at a time: crop, encode, upload, then hand the new address to the
 * caller. The running promise is kept in a ref, so that a save can wait for it through settle, and
 * leaving the screen aborts the request.
 */
import { useEffect, useRef, useState } from 'react';

import { cropCover, encodeCover } from '@/modules/release-editor/lib/cover-image';
import { uploadArtwork } from '@/modules/smart-links/lib/smart-links-api';
import { ApiError } from '@/shared/api/http-client';
import { showFailureToast, showToast } from '@/shared/lib/show-toast';
import { useFileDraft } from '@/shared/lib/use-file-draft';

const ARTWORK_ENCODING = { maxSide: 2000, quality: 0.9 };

function tellFailure(error: unknown): void {
  if (error instanceof ApiError && error.status === 413) showToast('Файл больше 20 МБ');
  else showFailureToast(error, 'Не удалось загрузить. Попробуйте ещё раз.');
}

/** Lets the user pick the artwork of a page, and uploads it at once. */
export function useLinkArtwork(onUploaded: (url: string) => void) {
  const draft = useFileDraft();
  const [isBusy, setIsBusy] = useState(false);
  // Set at once, unlike isBusy, which changes with the next render; a quick second press is
  // therefore refused.
  const running = useRef<Promise<boolean> | null>(null);
  const closing = useRef<AbortSignal>(undefined);

  useEffect(() => {
    const controller = new AbortController();
    closing.current = controller.signal;
    return () => controller.abort();
  }, []);

  const upload = async () => {
    const crop = await cropCover();
    // Without a crop there is nothing to upload, and pick still yields true.
    if (!crop) return;
    const { uri } = await draft.take(await encodeCover(crop, ARTWORK_ENCODING));
    onUploaded(await draft.hold(() => uploadArtwork(uri, { signal: closing.current })));
  };

  const pick = async () => {
    try {
      await upload();
      return true;
    } catch (error) {
      // After unmounting, a failure is expected from the abort and isn't shown.
      if (!closing.current?.aborted) tellFailure(error);
      return false;
    } finally {
      running.current = null;
      setIsBusy(false);
    }
  };

  return {
    isBusy,
    choose: () => {
      if (running.current) return;
      setIsBusy(true);
      // pick awaits before its finally block clears the ref, so this assignment can't overwrite
      // that null.
      running.current = pick();
    },
    /** Waits for an upload that runs; yields whether nothing was lost with it. */
    settle: async () => (await running.current) ?? true,
  };
}

export type LinkArtwork = ReturnType<typeof useLinkArtwork>;
