import { type FieldPath, type FieldPathValue, useFormContext } from 'react-hook-form';

import type { ReleaseDraft, ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';

export type EditorFieldPath = FieldPath<ReleaseEditorValues>;

/** The editor's form, for the fields below it. */
export function useEditorForm() {
  const { control, getValues, getFieldState, setValue, register, resetField } = useFormContext<
    ReleaseEditorValues,
    unknown,
    ReleaseDraft
  >();

  /** Writes what wasn't typed: it counts as a change all the same, and mends a field that is marked wrong. */
  const change = <Path extends EditorFieldPath>(
    path: Path,
    value: FieldPathValue<ReleaseEditorValues, Path>,
  ) => setValue(path, value, { shouldDirty: true, shouldValidate: getFieldState(path).invalid });

  /** Writes what is only told to the user: leaving loses nothing by it. */
  const tell = <Path extends EditorFieldPath>(
    path: Path,
    value: FieldPathValue<ReleaseEditorValues, Path>,
  ) => {
    register(path);
    resetField(path, { defaultValue: value });
  };

  return { control, getValues, change, tell };
}

/** The form as its fields have it. */
export type FieldForm = ReturnType<typeof useEditorForm>;
