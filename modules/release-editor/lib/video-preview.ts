import { useQuery } from '@tanstack/react-query';

import { useVideoUploadStore } from '@/modules/release-editor/lib/video-upload-store';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import { isKeptElsewhere } from '@/shared/lib/picker-files';
import {
  generateVideoFrames,
  readVideoMeta,
  type VideoFrame,
  type VideoMeta,
} from '@/shared/lib/video-files';

/** The first word of the keys of all previews. */
export const VIDEO_PREVIEW_QUERY_KEY = ['video-preview'];

const FRAME = { times: [0.5], maxWidth: 160 };

/** Without its picture or its size by then, a video is shown with what is known. */
const DETAIL_LIMIT_MS = 15000;

export type VideoPreview = {
  meta: VideoMeta | null;
  thumbnail: VideoFrame | null;
  sizeBytes: number | null;
  /** Whether this device can show the video. */
  isPlayable: boolean;
};

/** Asks for one byte: the answer tells how many there are. */
async function readStoredSize(uri: string): Promise<number | null> {
  if (!/^https?:/.test(uri)) return null;
  const controller = new AbortController();
  const { signal } = controller;
  try {
    const request = fetch(uri, { headers: { Range: 'bytes=0-0' }, signal });
    const { headers } = await getAnswerInTime(request, DETAIL_LIMIT_MS);
    return Number(headers.get('content-range')?.split('/')[1]) || null;
  } finally {
    // A storage without ranges sends the whole film, and the phone would keep it in memory.
    controller.abort();
  }
}

/** The phone's player tells the sides as they are stored; a frame stands as the viewer sees it. */
function turnLikeFrame(meta: VideoMeta | null, frame: VideoFrame | null): VideoMeta | null {
  if (!meta || !frame) return meta;
  const isTurned = (meta.width - meta.height) * (frame.width - frame.height) < 0;
  return isTurned ? { ...meta, width: meta.height, height: meta.width } : meta;
}

async function loadPreview(uri: string) {
  const [meta, thumbnail, storedSize] = await Promise.all([
    readVideoMeta(uri),
    getAnswerInTime(generateVideoFrames(uri, FRAME), DETAIL_LIMIT_MS).then(
      ([frame]) => frame ?? null,
      () => null,
    ),
    readStoredSize(uri).catch(() => null),
  ]);
  return { meta: turnLikeFrame(meta, thumbnail), thumbnail, storedSize };
}

/** What can be told of a video on the device or on the server. */
export function useVideoPreview({
  uri,
  sizeBytes,
}: {
  uri: string | null;
  sizeBytes: number | null;
}): VideoPreview {
  // A film from a cloud is fetched by its upload: opened before, its preview would give up waiting.
  const isBeingFetched = useVideoUploadStore(
    ({ attempts }) =>
      uri !== null &&
      isKeptElsewhere(uri) &&
      Object.values(attempts).some((attempt) => attempt.uri === uri),
  );
  const { data } = useQuery({
    queryKey: [...VIDEO_PREVIEW_QUERY_KEY, uri],
    queryFn: () => loadPreview(uri ?? ''),
    enabled: uri !== null && !isBeingFetched,
    staleTime: Infinity,
    retry: false,
  });
  const meta = data?.meta ?? null;
  return {
    meta,
    thumbnail: data?.thumbnail ?? null,
    sizeBytes: sizeBytes ?? data?.storedSize ?? null,
    isPlayable: meta !== null,
  };
}
