/*
 * Lays out one row of a list: a thumb, two single lines of text and a button. It keeps no state;
 * what the button says and does comes from the caller, so the same row serves for hiding, showing
 * and asking again.
 */
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { restOfRow } from '@/shared/ui/rest-of-row';

/** Where the button leaves less for the name, it goes below it. */
const NAME_ROOM = 44;

type CompactRowProps = {
  thumb: ReactNode;
  title: string;
  meta: string;
  actionLabel: string;
  actionIcon: IconView;
  onAction: () => void;
};

export function CompactRow({
  thumb,
  title,
  meta,
  actionLabel,
  actionIcon,
  onAction,
}: CompactRowProps) {
  const styles = useThemedStyles();
  // The room kept for the name grows with the user's text size: at a scale of 1.5 it is 66 instead
  // of 44, so the button moves below sooner when the letters are larger.
  const { fontScale } = useWindowDimensions();

  return (
    <View style={styles.row}>
      {thumb}
      <View style={[styles.texts, restOfRow(NAME_ROOM * fontScale)]}>
        <AppText variant="contentNameSmall" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <AppText variant="composerChip" numberOfLines={1} style={styles.meta}>
          {meta}
        </AppText>
      </View>
      <QuietChip
        label={actionLabel}
        icon={actionIcon}
        isInline
        onPress={onAction}
        style={styles.action}
      />
    </View>
  );
}

/**
 * `flexWrap` is what lets the button drop to a second line. `paddingRight` overrides `padding` on
 * that side alone, next to the button with its own horizontal padding.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: SPACE.sm,
    padding: SPACE.md,
    paddingRight: SPACE.sm,
  },
  texts: { gap: SPACE.xxs, marginLeft: SPACE.xs },
  title: { color: palette.contentText },
  meta: { color: palette.composerQuiet },
  action: { paddingHorizontal: SPACE.md },
}));
