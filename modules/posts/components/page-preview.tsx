/*
 * Draws the page behind a link as a framed card: picture, site name, title, description. The row
 * with the site name is always there, while the other three are left out when empty, so the
 * smallest card is one padded line. A press on the card hands the address to `openContentLink`
 * along with the function that `useOpenInTab` returns.
 */
import { Image } from 'expo-image';
import { View } from 'react-native';

import { PostFrame } from '@/modules/posts/components/post-frame';
import type { LinkPreview } from '@/shared/api/generated/endpoints/link-preview/link-preview';
import { openContentLink } from '@/shared/lib/external-links';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ChainLinkIcon } from '@/shared/ui/icons/chain-link-icon';

/**
 * A remote picture brings no height to the layout, so it needs this one. `cover` fills the box and
 * crops the rest: in a card 320 wide, a 1200 × 630 picture scales to 320 × 168 and loses 4 at the
 * top and 4 at the bottom.
 */
const IMAGE_HEIGHT = 160;

/** What a link leads to, as the page itself tells it. */
export function PagePreview({ preview }: { preview: LinkPreview }) {
  const styles = useThemedStyles();
  const navigate = useOpenInTab();
  // The frame is labelled with the title, or with the site name when the title is null or
  // undefined.
  const { url, siteName, title, description, imageUrl } = preview;

  return (
    <PostFrame
      role="link"
      label={title ?? siteName}
      onPress={() => void openContentLink(url, navigate)}
    >
      {imageUrl ? (
        <Image source={imageUrl} contentFit="cover" transition={150} style={styles.pageImage} />
      ) : null}
      <View style={styles.pageTexts}>
        <View style={styles.site}>
          <ChainLinkIcon size={14} color={styles.faint.color} />
          <AppText variant="contentMeta" numberOfLines={1} style={styles.siteName}>
            {siteName}
          </AppText>
        </View>
        {title ? (
          <AppText variant="contentNameSmall" numberOfLines={2} style={styles.title}>
            {title}
          </AppText>
        ) : null}
        {description ? (
          <AppText variant="contentCardText" numberOfLines={3} style={styles.text}>
            {description}
          </AppText>
        ) : null}
      </View>
    </PostFrame>
  );
}

/**
 * `faint` is read only for its colour, which the icon takes as a prop.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  pageImage: { height: IMAGE_HEIGHT },
  pageTexts: { gap: SPACE.xs, padding: SPACE.md },
  site: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  siteName: { flex: 1, color: palette.contentMuted },
  title: { color: palette.contentText },
  text: { color: palette.contentBody },
  faint: { color: palette.contentFaint },
}));
