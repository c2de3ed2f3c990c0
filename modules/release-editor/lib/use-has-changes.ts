import { useSyncExternalStore } from 'react';
import { useFormState } from 'react-hook-form';

import {
  type EditorForm,
  hasRunningWork,
  watchWork,
} from '@/modules/release-editor/lib/editor-work';

/** Whether leaving would lose anything: values, or files on their way into the form. */
export function useHasChanges(form: EditorForm): boolean {
  const { isDirty } = useFormState({ control: form.control });
  const isFileOnItsWay = useSyncExternalStore(
    (listener) => watchWork(form, listener),
    () => hasRunningWork(form),
  );
  return isDirty || isFileOnItsWay;
}
