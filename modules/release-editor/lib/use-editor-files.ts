import { useEffect, useEffectEvent } from 'react';

import { clearConvertedAudio } from '@/modules/release-editor/lib/audio-file';
import { clearWork, type EditorForm } from '@/modules/release-editor/lib/editor-work';
import { VIDEO_PREVIEW_QUERY_KEY } from '@/modules/release-editor/lib/video-preview';
import { queryClient } from '@/shared/api/query-client';
import { clearPickerCache } from '@/shared/lib/picker-files';

let openEditors = 0;

/** A link may open one editor over another: what they share is emptied around all of them. */
function clearSharedFiles(): void {
  if (openEditors > 0) return;
  clearConvertedAudio();
  clearPickerCache();
  queryClient.removeQueries({ queryKey: VIDEO_PREVIEW_QUERY_KEY });
}

/** What the app makes for an editor goes with it. */
export function useEditorFiles(form: EditorForm): void {
  const clearOwnFiles = useEffectEvent(() => clearWork(form));

  useEffect(() => {
    clearSharedFiles();
    openEditors += 1;
    return () => {
      openEditors -= 1;
      clearOwnFiles();
      clearSharedFiles();
    };
  }, []);
}
