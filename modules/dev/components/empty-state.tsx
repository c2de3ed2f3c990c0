/*
 * Centres an icon badge, a title, an optional description and an optional action in the space its
 * parent gives it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { CONTENT_GUTTER, CONTROL_HEIGHT, ICON, RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { IconView } from '@/shared/ui/icons/icon-props';

type EmptyStateProps = {
  icon: IconView;
  title: string;
  description?: string;
  action?: ReactNode;
};

/**
 * An empty description is treated like a missing one, so no blank line of text is left under the
 * title. The action is rendered as passed, below the copy.
 */
export function EmptyState({ icon: Icon, title, description, action }: EmptyStateProps) {
  const palette = usePalette();
  return (
    <View style={styles.block}>
      <View style={[styles.badge, { backgroundColor: palette.pillFill }]}>
        <Icon {...ICON} color={palette.textSecondary} />
      </View>
      <View style={styles.copy}>
        <AppText variant="bodyStrong" style={styles.text}>
          {title}
        </AppText>
        {description ? (
          <AppText variant="callout" tone="secondary" style={styles.text}>
            {description}
          </AppText>
        ) : null}
      </View>
      {action}
    </View>
  );
}

/**
 * The block grows to fill its parent, so centring it vertically needs a parent with a height. The
 * copy stops at 320 wide to keep long lines readable on broad screens.
 */
const styles = StyleSheet.create({
  block: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.lg,
    paddingHorizontal: CONTENT_GUTTER,
  },
  badge: {
    width: CONTROL_HEIGHT,
    height: CONTROL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.md,
  },
  copy: { maxWidth: 320, gap: SPACE.xs },
  text: { textAlign: 'center' },
});
