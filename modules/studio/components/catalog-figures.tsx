import { Fragment } from 'react';
import { View } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

/** Figures side by side, each as wide as the others. */
export function CatalogFigures({ figures }: { figures: { value: string; label: string }[] }) {
  const styles = useThemedStyles();
  return (
    <View style={styles.row}>
      {figures.map(({ value, label }, index) => (
        <Fragment key={label}>
          {index > 0 ? <View style={styles.divider} /> : null}
          <View accessible role="group" aria-label={`${label}: ${value}`} style={styles.figure}>
            <AppText
              variant="profileName"
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.6}
              style={styles.value}
            >
              {value}
            </AppText>
            <AppText variant="composerChip" style={styles.label}>
              {label}
            </AppText>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  row: { flexDirection: 'row', gap: SPACE.lg },
  divider: { width: 1, backgroundColor: palette.contentSeparator },
  figure: { flex: 1, gap: SPACE.xxs },
  value: { color: palette.headingText },
  label: { color: palette.composerFaint },
}));
