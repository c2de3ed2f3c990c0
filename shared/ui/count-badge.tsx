import { StyleSheet, View } from 'react-native';

import { AppText } from '@/shared/ui/app-text';

type CountBadgeProps = {
  text: string;
  color: string;
  fill: string;
};

/** A count after the label of a control. */
export function CountBadge({ text, color, fill }: CountBadgeProps) {
  return (
    <View style={[styles.badge, { backgroundColor: fill }]}>
      <AppText
        variant="counter"
        // The badge doesn't grow with the system's texts.
        maxFontSizeMultiplier={1.3}
        style={{ color }}
      >
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 18,
    height: 18,
    paddingHorizontal: 5,
    borderRadius: 9,
  },
});
