/*
 * Lets the user pick a colour mode and an accent, each as a group of radio buttons. A press writes
 * to the appearance store, and the current appearance read back through its hook decides which
 * option is drawn as selected. Both kinds of option are controlled: they keep no selection of
 * their own.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';

import { ACCENT_OPTIONS, COLOR_MODE_OPTIONS } from '@/modules/navigation/lib/appearance-options';
import { useAppearance } from '@/shared/theme/appearance';
import { useAppearanceStore } from '@/shared/theme/appearance-store';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { type AccentName, PALETTES } from '@/shared/theme/palettes';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting } from '@/shared/ui/handwriting';
import { CheckIcon } from '@/shared/ui/icons/check-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';
import { useWholeWords } from '@/shared/ui/whole-words';

/**
 * Far more than half of a pill's height, so the ends come out fully round.
 */
const PILL_RADIUS = 1000;
/**
 * With its 1.5 border on both sides the ring leaves 35 - 3 = 32 inside, so the 28 swatch sits in a
 * gap of 2 all around. Change the two sizes together.
 */
const RING_SIZE = 35;
const SWATCH_SIZE = 28;
/**
 * Used only for the touch area. The real height comes from the padding of 11 above and below the
 * content, so a change there has to be carried over to this number.
 */
const MODE_HEIGHT = 39;

export function AppearancePanel() {
  const styles = useThemedStyles();
  const current = useAppearance();
  // Read without subscribing, since only the setters are needed; the hook above brings the
  // redraws.
  const { setMode, setAccent } = useAppearanceStore.getState();

  return (
    <View style={styles.panel}>
      <Handwriting variant="sectionNote" color={styles.note.color} isTilted={false}>
        оформление
      </Handwriting>
      <View collapsable={false} role="radiogroup" aria-label="Режим" style={styles.modes}>
        {COLOR_MODE_OPTIONS.map(({ mode, label, icon: Icon }) => {
          const isSelected = mode === current.mode;
          // One colour for both the icon and the label, so they change together on selection.
          const color = isSelected ? styles.selectedLabel.color : styles.label.color;
          return (
            <Choice
              key={mode}
              label={label}
              isSelected={isSelected}
              selectedFill={styles.selectedMode.backgroundColor}
              labelColor={color}
              marker={<Icon size={14} color={color} />}
              onPress={() => setMode(mode)}
            />
          );
        })}
      </View>
      <View collapsable={false} role="radiogroup" aria-label="Тема" style={styles.accents}>
        {ACCENT_OPTIONS.map(({ accent, label }) => (
          <AccentOption
            key={accent}
            accent={accent}
            label={label}
            isSelected={accent === current.accent}
            onPress={() => setAccent(accent)}
          />
        ))}
      </View>
    </View>
  );
}

type ChoiceProps = {
  label: string;
  isSelected: boolean;
  /**
   * Replaces the usual fill while the option is selected, and the pressed one too.
   */
  selectedFill: string;
  labelColor: string;
  /**
   * Drawn before the label; it has to bring its own colour, as labelColor reaches only the text.
   */
  marker: ReactNode;
  onPress: () => void;
};

function Choice({ label, isSelected, selectedFill, labelColor, marker, onPress }: ChoiceProps) {
  const styles = useThemedStyles();

  // The selected fill comes last in the style list and wins over the pressed one, so a selected
  // pill looks the same while pressed. The edge is drawn only around unselected pills.
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={isSelected}
      hitSlop={verticalTouchSlop(MODE_HEIGHT)}
      onPress={onPress}
      style={({ pressed }) => [
        styles.choice,
        pressed && styles.pressedChoice,
        isSelected && { backgroundColor: selectedFill },
      ]}
    >
      {marker}
      <AppText variant="dialogQuietAction" numberOfLines={1} style={{ color: labelColor }}>
        {label}
      </AppText>
      {!isSelected && <InnerStroke color={styles.choiceEdge.color} radius={PILL_RADIUS} />}
    </Pressable>
  );
}

type AccentOptionProps = {
  accent: AccentName;
  label: string;
  isSelected: boolean;
  onPress: () => void;
};

/** Each swatch shows its accent as it looks in the current mode. */
function AccentOption({ accent, label, isSelected, onPress }: AccentOptionProps) {
  const styles = useThemedStyles();
  // Only the mode is taken from the current appearance; the accent comes from the props, otherwise
  // all the swatches would share one colour.
  const { mode } = useAppearance();
  // Yields text props with a style among them. That style goes first in the label's list, so the
  // colours and alignment set here win over it.
  const wholeWords = useWholeWords(label, 'composerChip');
  const palette = PALETTES[mode][accent];

  // An unselected ring keeps a transparent border of the same width, so selecting it changes the
  // colour without moving the swatch.
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={isSelected}
      onPress={onPress}
      style={({ pressed }) => [styles.accent, pressed && styles.pressedAccent]}
    >
      <View style={[styles.ring, isSelected && { borderColor: palette.accent }]}>
        <View style={[styles.swatch, { backgroundColor: palette.accent }]}>
          {isSelected && <CheckIcon size={12} color={palette.accentLabel} />}
        </View>
      </View>
      <AppText
        {...wholeWords}
        style={[wholeWords.style, styles.accentLabel, isSelected && styles.selectedAccent]}
      >
        {label}
      </AppText>
    </Pressable>
  );
}

/**
 * Entries such as note, label and choiceEdge carry only a colour. They are read as plain values
 * for props that take a colour, not applied as styles.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  panel: { gap: SPACE.sm },
  note: { color: palette.handwriting },
  modes: { flexDirection: 'row', gap: SPACE.sm },
  choice: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    paddingVertical: 11,
    paddingHorizontal: SPACE.md,
    borderRadius: PILL_RADIUS,
    backgroundColor: palette.framedFill,
  },
  pressedChoice: { backgroundColor: palette.neutralFillPressed },
  choiceEdge: { color: palette.framedEdge },
  selectedMode: { backgroundColor: palette.tabSelected },
  label: { color: palette.composerLabel },
  selectedLabel: { color: palette.handwriting },
  accents: { flexDirection: 'row' },
  accent: {
    flex: 1,
    alignItems: 'center',
    gap: SPACE.sm,
    paddingVertical: SPACE.sm,
    paddingHorizontal: SPACE.xs,
    borderRadius: RADIUS.md,
  },
  accentLabel: { textAlign: 'center', color: palette.composerLabel },
  pressedAccent: { backgroundColor: palette.neutralFill },
  selectedAccent: { color: palette.contentText },
  ring: {
    width: RING_SIZE,
    height: RING_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: RING_SIZE / 2,
    borderColor: 'transparent',
  },
  swatch: {
    width: SWATCH_SIZE,
    height: SWATCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SWATCH_SIZE / 2,
  },
}));
