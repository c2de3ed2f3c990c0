import { useEffect, useEffectEvent } from 'react';

import { clearConvertedAudio } from '@/modules/release-editor/lib/audio-file';
import { type EditorForm, listTrackIds } from '@/modules/release-editor/lib/editor-work';
import { useTrackAudioStore } from '@/modules/release-editor/lib/track-audio-store';
import { clearPickerCache, discardCachedFile } from '@/shared/lib/picker-files';

let openEditors = 0;

/** A link may open one editor over another: the folders that they share are emptied around all of them. */
function clearSharedFolders(): void {
  if (openEditors > 0) return;
  clearConvertedAudio();
  clearPickerCache();
}

/** What the app makes for an editor goes with it. */
export function useEditorFiles(form: EditorForm): void {
  const discardOwnFiles = useEffectEvent(() => {
    const { clearTrack } = useTrackAudioStore.getState();
    listTrackIds(form).forEach(clearTrack);
    const { cover, coverAttempt } = form.getValues();
    for (const file of [cover, coverAttempt]) if (file) discardCachedFile(file.uri);
    // A cover that is still being made finds out that nobody waits for it.
    form.setValue('coverAttempt', null);
  });

  useEffect(() => {
    clearSharedFolders();
    openEditors += 1;
    return () => {
      openEditors -= 1;
      discardOwnFiles();
      clearSharedFolders();
    };
  }, []);
}
