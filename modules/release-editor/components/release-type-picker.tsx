/*
 * Draws the release types as a radio group and writes the pressed one into the form's type field.
 * A release that is already live still shows its type, but the rows are disabled, the unselected
 * ones are dimmed and a caption tells why. The field's error, if there is one, appears below as an
 * alert.
 */
import { useController } from 'react-hook-form';
import { Pressable, StyleSheet, View } from 'react-native';

import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { getReleaseTypeName } from '@/modules/releases/lib/release-format';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CircleXmarkSolidIcon } from '@/shared/ui/icons/circle-xmark-solid-icon';
import { LineMark } from '@/shared/ui/line-mark';
import { LiveRegion } from '@/shared/ui/live-region';
import { RadioMark } from '@/shared/ui/radio-mark';

const TYPES = [
  { type: 1, description: 'Одиночная композиция' },
  { type: 2, description: 'Мини-альбом с 3\u20116 треками' },
  { type: 0, description: 'От 7 треков или дольше 30 минут' },
];

export function ReleaseTypePicker() {
  const palette = usePalette();
  const { isLive } = useReleaseLocks();
  const { control } = useEditorForm();
  const { field, fieldState } = useController({ control, name: 'type' });

  return (
    <View style={styles.picker}>
      <View collapsable={false} role="radiogroup" aria-label="Тип релиза">
        {TYPES.map(({ type, description }, index) => {
          // Used twice: as the visible heading of the row and, joined with the description, as the
          // aria-label, so a screen reader gets both as one phrase.
          const name = getReleaseTypeName(type);
          // Strict comparison matters because 0 is a real type: a truthiness check would take it
          // for no choice. A form value that matches no entry leaves every row unselected.
          const isSelected = type === field.value;
          return (
            <Pressable
              key={type}
              role="radio"
              aria-label={`${name}. ${description}`}
              aria-checked={isSelected}
              disabled={isLive}
              onPress={() => field.onChange(type)}
              style={[
                styles.row,
                index > 0 && [styles.separated, { borderTopColor: palette.contentSeparator }],
                isLive && !isSelected && { opacity: palette.disabledOpacity },
              ]}
            >
              <View style={styles.texts}>
                <AppText variant="contentName" style={{ color: palette.contentText }}>
                  {name}
                </AppText>
                <AppText variant="composerChip" style={{ color: palette.composerFaint }}>
                  {description}
                </AppText>
              </View>
              <RadioMark isSelected={isSelected} />
            </Pressable>
          );
        })}
      </View>
      {isLive ? (
        <AppText variant="caption" tone="tertiary">
          Тип выпущенного релиза поменять нельзя
        </AppText>
      ) : null}
      {fieldState.error ? (
        <LiveRegion role="alert" style={styles.error}>
          <LineMark>
            <CircleXmarkSolidIcon size={16} color={palette.danger} />
          </LineMark>
          <AppText variant="callout" tone="danger" style={styles.errorText}>
            {fieldState.error.message}
          </AppText>
        </LiveRegion>
      ) : null}
    </View>
  );
}

/**
 * The separator is a top border given from the second row on, so three rows get two lines and none
 * at the outer edges.
 */
const styles = StyleSheet.create({
  picker: { gap: SPACE.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, paddingVertical: SPACE.md },
  separated: { borderTopWidth: StyleSheet.hairlineWidth },
  texts: { flex: 1, gap: SPACE.xs },
  error: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACE.sm },
  errorText: { flex: 1 },
});
