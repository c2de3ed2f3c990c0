import { type FieldPath, type FieldPathValue, useFormContext } from 'react-hook-form';

import type { ReleaseDraft, ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';

export type EditorFieldPath = FieldPath<ReleaseEditorValues>;

/** The editor's form, for the fields below it. */
export function useEditorForm() {
  const { control, getValues, getFieldState, setValue } = useFormContext<
    ReleaseEditorValues,
    unknown,
    ReleaseDraft
  >();

  /** Writes what wasn't typed: it counts as a change all the same, and mends a field that is marked wrong. */
  const change = <Path extends EditorFieldPath>(
    path: Path,
    value: FieldPathValue<ReleaseEditorValues, Path>,
  ) => setValue(path, value, { shouldDirty: true, shouldValidate: getFieldState(path).invalid });

  return { control, getValues, change };
}

export type EditorForm = ReturnType<typeof useEditorForm>;
