/*
 * Renders a centred, low-emphasis text link whose tone rises from tertiary to secondary while it
 * is held. Its padding is small, so hitSlop widens the touch area without moving the neighbours.
 */
import { Pressable, StyleSheet } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { FONT_WEIGHT, interWeight, OPTICAL_SIZE } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';

type AuthQuietLinkProps = {
  label: string;
  isDisabled?: boolean;
  onPress: () => void;
};

/**
 * The press event is dropped before onPress runs, so a handler with an optional argument never
 * receives it by accident.
 */
export function AuthQuietLink({ label, isDisabled = false, onPress }: AuthQuietLinkProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={isDisabled}
      hitSlop={SPACE.sm}
      onPress={() => onPress()}
      style={styles.link}
    >
      {({ pressed }) => (
        <AppText
          variant="callout"
          tone={pressed ? 'secondary' : 'tertiary'}
          style={interWeight(FONT_WEIGHT.book, OPTICAL_SIZE.medium)}
        >
          {label}
        </AppText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center', paddingVertical: SPACE.xs, paddingHorizontal: SPACE.sm },
});
