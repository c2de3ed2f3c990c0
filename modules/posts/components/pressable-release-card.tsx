/*
 * Makes the release preview card pressable. PressableCard takes the role, label and action and
 * hands the rest on to the preview; LinkCard builds on it, fixing the role to a link and the
 * action to opening its url.
 */
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';

import {
  ReleasePreviewCard,
  type ReleasePreviewCardProps,
} from '@/modules/posts/components/release-preview-card';
import { openContentLink } from '@/shared/lib/external-links';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { CONTENT_GUTTER } from '@/shared/theme/tokens';

/**
 * The width is left out because the card works it out from the window.
 */
type PressableCardProps = Omit<ReleasePreviewCardProps, 'width'> & {
  role: 'button' | 'link';
  label: string;
  onPress: () => void;
};

/** A piece of music in a post. */
export function PressableCard({ role, label, onPress, ...card }: PressableCardProps) {
  // The window less a gutter on both sides: 390 with a gutter of 16 would give 358. It follows a
  // rotation or resize.
  const { width } = useWindowDimensions();

  return (
    <Pressable
      role={role}
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <ReleasePreviewCard {...card} width={width - 2 * CONTENT_GUTTER} />
    </Pressable>
  );
}

/** One that opens an address. */
export function LinkCard({
  url,
  ...card
}: Omit<PressableCardProps, 'role' | 'onPress'> & { url: string }) {
  const navigate = useOpenInTab();
  return (
    <PressableCard {...card} role="link" onPress={() => void openContentLink(url, navigate)} />
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.8 } });
