import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE, TOUCH_TARGET } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { RadioMark } from '@/shared/ui/radio-mark';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

export type SheetOption<Value extends string | number = string | number> = {
  value: Value;
  label: string;
};

type OptionSheetProps<Value extends string | number> = {
  title?: string;
  options: readonly SheetOption<Value>[];
  /** The current choice, null for none yet; without it the sheet is a menu of actions. */
  selectedValue?: Value | null;
  isVisible: boolean;
  /** Also called for the chosen option. The sheet stays open until its owner closes it. */
  onSelect: (value: Value) => void;
  onClose: () => void;
  renderLeading?: (value: Value) => ReactNode;
};

export function OptionSheet<Value extends string | number>({
  title,
  options,
  selectedValue,
  isVisible,
  onSelect,
  onClose,
  renderLeading,
}: OptionSheetProps<Value>) {
  const palette = usePalette();
  const transition = useOverlayTransition({ isVisible, onClose });
  const isChoice = selectedValue !== undefined;

  return (
    <BottomSheet transition={transition} title={title}>
      {options.map(({ value, label }) => {
        const isSelected = value === selectedValue;
        return (
          <Pressable
            key={value}
            role={isChoice ? 'radio' : 'button'}
            aria-checked={isChoice ? isSelected : undefined}
            aria-label={label}
            onPress={() => onSelect(value)}
            style={({ pressed }) => [
              styles.row,
              pressed && { backgroundColor: palette.neutralFillPressed },
            ]}
          >
            <View style={styles.option}>
              {renderLeading?.(value)}
              <AppText
                variant="contentName"
                style={[
                  styles.label,
                  { color: isSelected ? palette.contentText : palette.contentBody },
                ]}
              >
                {label}
              </AppText>
            </View>
            {isChoice ? <RadioMark isSelected={isSelected} /> : null}
          </Pressable>
        );
      })}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: SHEET_CONTENT_INSET,
    borderRadius: RADIUS.md,
  },
  option: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  label: { flexShrink: 1 },
});
