/*
 * Shows one row of an icon, a single line of text and a cancel button. What cancelling means is
 * left to the owner's onCancel.
 */
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { IconButton } from '@/shared/ui/icon-button';
import { CloseIcon } from '@/shared/ui/icons/close-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';

type CommentBannerProps = {
  icon: IconView;
  text: string;
  cancelLabel: string;
  /**
   * Should be at least SPACE.md, since the right padding is what remains after subtracting it.
   */
  gutter?: number;
  onCancel: () => void;
};

/** Tells over the field what the next press of its button does: answer somebody, change a comment. */
export function CommentBanner({
  icon: Icon,
  text,
  cancelLabel,
  gutter = CONTENT_GUTTER,
  onCancel,
}: CommentBannerProps) {
  const { contentMuted } = usePalette();

  // The text takes all the room left, which keeps the button at the right edge and cuts a long
  // name short instead of pushing the button out.
  return (
    <View style={[styles.banner, { paddingLeft: gutter, paddingRight: gutter - SPACE.md }]}>
      <Icon size={16} color={contentMuted} />
      <AppText variant="contentMeta" tone="secondary" numberOfLines={1} style={styles.text}>
        {text}
      </AppText>
      <IconButton
        size="compact"
        icon={CloseIcon}
        accessibilityLabel={cancelLabel}
        onPress={onCancel}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  text: { flex: 1 },
});
