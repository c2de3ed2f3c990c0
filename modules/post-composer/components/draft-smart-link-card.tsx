/*
 * Shows the attached smart link as a compact card: artwork, title, address and a button that
 * removes it. The address passes through dropScheme before it is shown, and the removal itself is
 * left to the parent.
 */
import { View } from 'react-native';

import { SmartLinkArtwork } from '@/modules/post-composer/components/smart-link-artwork';
import { dropScheme } from '@/modules/post-composer/lib/shown-address';
import type { MySmartLink } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { IconButton } from '@/shared/ui/icon-button';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';

/**
 * Passed to the artwork as its size; the text column takes whatever width is left.
 */
const ARTWORK_SIZE = 44;

type DraftSmartLinkCardProps = {
  smartLink: MySmartLink;
  /**
   * Locks only the remove button; the card itself looks the same.
   */
  isDisabled: boolean;
  onRemove: () => void;
};

/** The smart link of a post that is being written. */
export function DraftSmartLinkCard({ smartLink, isDisabled, onRemove }: DraftSmartLinkCardProps) {
  const styles = useThemedStyles();

  // Title and address are held to one line each, so long values are cut short and the card keeps
  // its height.
  return (
    <View style={styles.card}>
      <SmartLinkArtwork artworkUrl={smartLink.artworkUrl} size={ARTWORK_SIZE} />
      <View style={styles.texts}>
        <AppText variant="calloutStrong" numberOfLines={1}>
          {smartLink.title}
        </AppText>
        <AppText variant="caption" tone="tertiary" numberOfLines={1}>
          {dropScheme(smartLink.url)}
        </AppText>
      </View>
      <IconButton
        size="compact"
        icon={XmarkSolidIcon}
        accessibilityLabel="Убрать смарт-ссылку"
        isDisabled={isDisabled}
        onPress={onRemove}
      />
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.sm,
    borderRadius: RADIUS.md,
    backgroundColor: palette.neutralFill,
  },
  texts: { flex: 1 },
}));
