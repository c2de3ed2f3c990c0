import { StyleSheet, View } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';

type SuggestionChipsProps = {
  suggestions: readonly { source: string; name: string }[];
  onPick: (name: string) => void;
};

/** Stands below the field that it fills, which stays in its place when the first letter ends the offer. */
export function SuggestionChips({ suggestions, onPick }: SuggestionChipsProps) {
  if (suggestions.length === 0) return null;
  return (
    <View style={styles.chips}>
      {suggestions.map(({ source, name }) => (
        <QuietChip
          key={name}
          maxLines={2}
          isInline
          icon={PlusSolidIcon}
          label={`${source}: ${name}`}
          onPress={() => onPick(name)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
});
