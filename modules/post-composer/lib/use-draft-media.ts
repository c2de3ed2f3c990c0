import { useState } from 'react';

import type { StoredMedia } from '@/modules/post-composer/lib/post-body';
import {
  POST_MEDIA_KINDS,
  POST_MEDIA_MAX,
  type PostMedia,
  type PostMediaKind,
  uploadPostMedia,
} from '@/modules/post-composer/lib/post-media';
import { type FileUpload, useFileUploads } from '@/shared/lib/use-file-uploads';

type MediaUpload = FileUpload<PostMedia, string>;

/** How much of the videos went out, by their sizes; null where there are none. */
function getVideoPercent(uploads: readonly MediaUpload[]): number | null {
  const videos = uploads.filter(({ file }) => file.isVideo);
  const sum = (count: (upload: MediaUpload) => number) =>
    videos.reduce((total, upload) => total + upload.file.sizeBytes * count(upload), 0);
  const whole = sum(() => 1);
  const sent = sum(({ result, progress }) => (result === null ? (progress ?? 0) : 1));
  return whole > 0 ? Math.round((sent / whole) * 100) : null;
}

/** The photos and videos of a post that is being written. They go out when it is published. */
export function useDraftMedia(onProblem: (problem: string | null) => void) {
  const { uploads, choose, upload, stop, remove } = useFileUploads(uploadPostMedia);
  const [pickingKind, setPickingKind] = useState<PostMediaKind | null>(null);
  /** The files that the upload under way began with, those that were there already left out. */
  const [sentIds, setSentIds] = useState<readonly string[] | null>(null);
  const freePlaces = POST_MEDIA_MAX - uploads.length;

  const add = async (kind: PostMediaKind) => {
    if (pickingKind || freePlaces <= 0) return;
    const { pick, prepare, failure } = POST_MEDIA_KINDS[kind];
    onProblem(null);
    setPickingKind(kind);
    const { problems } = await choose(() => pick(freePlaces), prepare).catch(() => ({
      problems: [failure],
    }));
    onProblem(problems.join('\n') || null);
    setPickingKind(null);
  };

  const sendMissing = async (): Promise<StoredMedia[]> => {
    const stored: StoredMedia[] = [];
    for (const { file, result } of uploads) {
      stored.push({ isVideo: file.isVideo, url: result ?? (await upload(file)) });
    }
    return stored;
  };

  return {
    media: uploads.map(({ file }) => file),
    pickingKind,
    isFull: freePlaces <= 0,
    isUploading: sentIds !== null,
    videoPercent: getVideoPercent(uploads.filter(({ file }) => sentIds?.includes(file.id))),
    add: (kind: PostMediaKind) => void add(kind),
    /** One after another, in their order. What is there already isn't sent again. */
    uploadAll: (): Promise<StoredMedia[]> => {
      setSentIds(uploads.flatMap(({ file, result }) => (result === null ? file.id : [])));
      return sendMissing().finally(() => setSentIds(null));
    },
    stop,
    remove,
  };
}
