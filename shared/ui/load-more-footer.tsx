/*
 * Shows a spinner while a page loads and a retry chip once loading has failed; the owner holds
 * both flags and does the loading itself.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { RefreshSolidIcon } from '@/shared/ui/icons/refresh-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';

type LoadMoreFooterProps = {
  isLoading?: boolean;
  isFailed?: boolean;
  onRetry: () => void;
};

/** Mirrors the request for a list's next page, which the screen makes when the end comes near. */
export function LoadMoreFooter({ isLoading, isFailed, onRetry }: LoadMoreFooterProps) {
  const palette = usePalette();
  // With neither flag set even the footer's padding goes. With both set the spinner wins, so a
  // retry that leaves `isFailed` on still hides the chip.
  if (!isLoading && !isFailed) return null;

  return (
    <View style={styles.footer}>
      {isLoading ? (
        <ActivityIndicator color={palette.accent} />
      ) : (
        <QuietChip isInline label="Загрузить ещё раз" icon={RefreshSolidIcon} onPress={onRetry} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', paddingVertical: SPACE.lg },
});
