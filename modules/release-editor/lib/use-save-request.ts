import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import type { FieldErrors, UseFormReturn } from 'react-hook-form';

import {
  getPlatformIds,
  type ReleaseDraft,
  type ReleaseEditorValues,
} from '@/modules/release-editor/lib/release-form';
import {
  type DraftSaveResult,
  type SavedReleaseInfo,
  useSaveReleaseDraft,
} from '@/modules/release-editor/lib/save-release-draft';
import { getReleaseGetPlatformsQueryOptions } from '@/shared/api/generated/endpoints/release/release';

/** "submit": the release goes to moderation once it is saved. */
export type SaveIntent = 'save' | 'submit';

export type FinishedSave = {
  result: DraftSaveResult;
  /** The form's values as they stood when the sending began. */
  sent: ReleaseEditorValues;
  intent: SaveIntent;
};

type SaveRequestOptions = {
  form: UseFormReturn<ReleaseEditorValues, unknown, ReleaseDraft>;
  savedRelease: SavedReleaseInfo | null;
  onInvalid: (errors: FieldErrors<ReleaseEditorValues>) => void;
  onSaved: (save: FinishedSave) => void;
};

export function useSaveRequest({ form, savedRelease, onInvalid, onSaved }: SaveRequestOptions) {
  const client = useQueryClient();
  const { mutate, isPending, error } = useSaveReleaseDraft(savedRelease);
  const [isPreparing, setIsPreparing] = useState(false);
  const isRunning = useRef(false);

  const save = async (intent: SaveIntent) => {
    // An unknown catalogue would turn the choice of platforms into another one.
    const platformGroups = await client.ensureQueryData(getReleaseGetPlatformsQueryOptions()).then(
      ({ data }) => data,
      () => [],
    );

    await form.handleSubmit((draft) => {
      const sent = structuredClone(form.getValues());
      mutate(
        { draft, platformIds: getPlatformIds(draft, platformGroups) },
        { onSuccess: (result) => onSaved({ result, sent, intent }) },
      );
    }, onInvalid)();
  };

  const request = (intent: SaveIntent) => {
    // The button still takes a second press before it is drawn as busy.
    if (isRunning.current || isPending) return;
    isRunning.current = true;
    setIsPreparing(true);
    void save(intent).finally(() => {
      isRunning.current = false;
      setIsPreparing(false);
    });
  };

  return { request, isBusy: isPreparing || isPending, error };
}
