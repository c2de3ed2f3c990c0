import { useWatch } from 'react-hook-form';

import { describeClipCoverProblem, pickClipCover } from '@/modules/release-editor/lib/clip-cover';
import {
  beginCoverChoice,
  dropCoverChoice,
  isCoverBeingMade,
  refuseCoverChoice,
  useCoverProblem,
} from '@/modules/release-editor/lib/clip-cover-choice';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import type { TrackClipValue, VideoUpload } from '@/modules/release-editor/lib/video-form';
import { useVideoUploadStore } from '@/modules/release-editor/lib/video-upload-store';
import { discardCachedFile } from '@/shared/lib/picker-files';

type ClipCover = TrackClipValue['cover'];

/** The clip of the track that stands at this place of the form, and the ways to change it. */
export function useTrackClip(index: number) {
  const { control, getValues, change } = useEditorForm();
  const [trackId, clip] = useWatch({
    control,
    name: [`tracks.${index}.trackId`, `tracks.${index}.clip`],
  });
  const coverProblem = useCoverProblem(trackId);

  /** The track may have moved or gone since the work on its clip began. */
  const changeClip = (changes: Partial<TrackClipValue>) => {
    const place = getValues('tracks').findIndex((track) => track.trackId === trackId);
    if (place < 0) return false;
    change(`tracks.${place}.clip`, { ...getValues(`tracks.${place}.clip`), ...changes });
    return true;
  };

  const storeCover = (cover: ClipCover) => {
    const replaced = getValues('tracks').find((track) => track.trackId === trackId)?.clip.cover;
    const unwanted = changeClip({ cover }) ? replaced : cover;
    if (unwanted) discardCachedFile(unwanted.uri);
  };
  const setCover = (cover: ClipCover) => {
    storeCover(cover);
    // Whoever waited for it finds it in the form.
    dropCoverChoice(trackId);
  };

  const chooseCover = async () => {
    const choice: { isAwaited?: () => boolean } = {};
    const beginChoice = () => {
      choice.isAwaited = beginCoverChoice(trackId);
    };
    try {
      const cover = await pickClipCover(beginChoice);
      if (cover && choice.isAwaited?.()) setCover(cover);
      else if (cover) discardCachedFile(cover.uri);
    } catch (error) {
      // An older choice has nothing to tell any more; a picker that didn't open began none.
      if (choice.isAwaited?.() === false) return;
      refuseCoverChoice(trackId, describeClipCoverProblem(error));
    }
  };

  return {
    trackId,
    clip,
    coverProblem,
    open: () => changeClip({ isOpen: true }),
    setUpload: (upload: VideoUpload | null) => changeClip({ upload }),
    chooseCover: () => void chooseCover(),
    setCover,
    removeCover: () => {
      storeCover(null);
      if (isCoverBeingMade(trackId)) dropCoverChoice(trackId);
    },
    /** What is saved stays in the form: opened again, the field has it back. */
    remove: () => {
      useVideoUploadStore.getState().cancelAttempt(trackId);
      setCover(null);
      changeClip({ upload: null, isOpen: false });
    },
  };
}
