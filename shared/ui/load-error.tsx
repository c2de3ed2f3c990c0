import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { getRequestErrorMessage } from '@/shared/api/http-client';
import { retryFailed } from '@/shared/api/retry-failed';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { Notice } from '@/shared/ui/notice';
import { PillAction } from '@/shared/ui/pill-action';

type LoadErrorProps = {
  error: unknown;
  /** Shown for failures that aren't failures of a request, which carry a text of their own. */
  fallbackMessage: string;
  /** Left out: everything loads again that failed on screen. */
  onRetry?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

/** Takes the place of content whose first load failed. */
export function LoadError({ error, fallbackMessage, onRetry, style }: LoadErrorProps) {
  return (
    <View style={[styles.block, style]}>
      <Notice tone="danger" message={getRequestErrorMessage(error, fallbackMessage)} />
      <PillAction tone="quiet" label="Повторить" onPress={onRetry ?? retryFailed} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: SPACE.lg, paddingTop: SPACE.lg, paddingHorizontal: CONTENT_GUTTER },
});
