import type { RefObject } from 'react';
import { useFormState } from 'react-hook-form';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { KeyboardStickyView, useKeyboardState } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ProgressiveBlur } from '@/modules/release-editor/components/progressive-blur';
import { describeFormErrors } from '@/modules/release-editor/lib/form-errors';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { describeSaveError } from '@/modules/release-editor/lib/save-errors';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { usePalette } from '@/shared/theme/appearance';
import { gradient } from '@/shared/theme/gradient';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { Notice } from '@/shared/ui/notice';
import { PillAction } from '@/shared/ui/pill-action';

type EditorFooterProps = {
  saveLabel: string;
  isBusy: boolean;
  saveError: Error | null;
  blurTarget: RefObject<ViewInstance | null>;
  /** Its height while the keyboard is hidden. */
  onMeasure: (height: number) => void;
  onSave: () => void;
};

/** Lies over the end of the step; what isn't one of its controls lets touches through. */
export function EditorFooter({
  saveLabel,
  isBusy,
  saveError,
  blurTarget,
  onMeasure,
  onSave,
}: EditorFooterProps) {
  const palette = usePalette();
  const { bottom } = useSafeAreaInsets();
  const { editBlockedReason } = useReleaseLocks();
  const { control } = useEditorForm();
  const { errors } = useFormState({ control });
  const isKeyboardVisible = useKeyboardState(({ isVisible }) => isVisible);

  const problems = [
    describeFormErrors(errors),
    saveError && describeSaveError(saveError),
    editBlockedReason,
  ].filter((problem) => problem !== null);

  return (
    <KeyboardStickyView offset={{ closed: 0, opened: bottom }} style={styles.dock}>
      <View
        onLayout={({ nativeEvent }) => {
          if (!isKeyboardVisible) onMeasure(nativeEvent.layout.height);
        }}
        style={[styles.footer, { paddingBottom: bottom + SPACE.md }]}
      >
        {palette.mode === 'dark' ? <ProgressiveBlur blurTarget={blurTarget} /> : null}
        <View style={[styles.edge, gradient(palette.bottomFadeEdge)]} />
        <View style={[styles.fill, { backgroundColor: palette.bottomFadeFill }]} />
        {problems.map((problem) => (
          <Notice key={problem} tone="danger" message={problem} />
        ))}
        <PillAction
          tone="accent"
          label={saveLabel}
          isLoading={isBusy}
          isDisabled={editBlockedReason !== null}
          onPress={onSave}
        />
      </View>
    </KeyboardStickyView>
  );
}

const EDGE_HEIGHT = SPACE.xxxl;

const styles = StyleSheet.create({
  dock: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
  footer: {
    gap: SPACE.md,
    paddingTop: EDGE_HEIGHT,
    paddingHorizontal: PAGE_GUTTER,
    pointerEvents: 'box-none',
  },
  edge: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: EDGE_HEIGHT,
    pointerEvents: 'none',
  },
  fill: { ...StyleSheet.absoluteFill, top: EDGE_HEIGHT, pointerEvents: 'none' },
});
