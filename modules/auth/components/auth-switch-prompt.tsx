/*
 * Lays out a quiet question with a stronger action beside it, centred as a pair. The question is
 * plain text; the action alone can be pressed, and it brightens while held.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { FONT_WEIGHT, interWeight, OPTICAL_SIZE } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';

type AuthSwitchPromptProps = {
  question: string;
  actionLabel: string;
  /**
   * Called without the press event, so callers may pass a function with optional parameters.
   */
  onPress: () => void;
};

/** The way to a neighbouring page, at the bottom of this one. */
export function AuthSwitchPrompt({ question, actionLabel, onPress }: AuthSwitchPromptProps) {
  return (
    <View style={styles.row}>
      <AppText
        variant="callout"
        tone="tertiary"
        style={interWeight(FONT_WEIGHT.book, OPTICAL_SIZE.medium)}
      >
        {question}
      </AppText>
      <Pressable
        role="button"
        aria-label={actionLabel}
        hitSlop={SPACE.md}
        onPress={() => onPress()}
        style={styles.action}
      >
        {({ pressed }) => (
          <AppText
            variant="calloutStrong"
            tone={pressed ? 'primary' : 'secondary'}
            style={interWeight(FONT_WEIGHT.medium, OPTICAL_SIZE.medium)}
          >
            {actionLabel}
          </AppText>
        )}
      </Pressable>
    </View>
  );
}

/**
 * Wrapping lets the action drop below the question when a narrow screen or large text leaves no
 * room for both on one line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.xs,
  },
  action: { paddingVertical: SPACE.xs },
});
