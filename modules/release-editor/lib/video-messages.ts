/*
 * Words the messages about videos that have expired, failed to upload or failed to be saved. Slots
 * are sorted by isReleaseVideoSlot: one is either the release's own video or a track id, which is
 * looked up among the current tracks to name the clip's owner.
 */
import type { TrackEntry } from '@/modules/release-editor/lib/track-form';
import { isReleaseVideoSlot } from '@/modules/release-editor/lib/video-form';

export const GONE_RELEASE_VIDEO_ERROR =
  'Это видео загружено больше суток назад и уже удалено. Загрузите его ещё раз';
export const GONE_CLIP_ERROR =
  'Этот клип загружен больше суток назад и уже удалён. Загрузите его ещё раз';

type NamedTrack = Pick<TrackEntry, 'trackId' | 'name'>;

/** The track as it stands after "клип к". */
export const describeClipOwner = ({ name }: Pick<TrackEntry, 'name'>, index: number): string =>
  name.trim() ? `треку «${name.trim()}»` : `треку ${index + 1}`;

export function describeGoneVideos(slots: readonly string[]): string {
  // No release slot among them means clips only, and one text serves however many there are. An
  // empty list gets that text as well.
  if (!slots.some(isReleaseVideoSlot)) return GONE_CLIP_ERROR;
  return slots.length === 1
    ? GONE_RELEASE_VIDEO_ERROR
    : 'Клип и видео к релизу загружены больше суток назад и уже удалены. Загрузите их ещё раз';
}

/** Null when nothing is left to tell: the slots may belong to tracks that have gone. */
export function describeFailedVideoUploads(
  slots: readonly string[],
  tracks: readonly NamedTrack[],
): string | null {
  const texts = slots.flatMap((slot) => {
    if (isReleaseVideoSlot(slot)) return 'Видео к релизу не загрузилось. Загрузите его ещё раз';
    // The position also names an untitled track: index 2 reads "треку 3". For a track that has
    // gone it is -1, and the slot adds no text.
    const index = tracks.findIndex(({ trackId }) => trackId === slot);
    const track = tracks[index];
    if (!track) return [];
    return `Клип к ${describeClipOwner(track, index)} не загрузился. Загрузите его ещё раз`;
  });
  return texts.join(' ') || null;
}

export const describePartialSave = (failures: readonly string[]): string =>
  ['Остальные изменения сохранены.', ...failures].join(' ');
