/*
 * Draws the icon of a forum centred in a rounded tile, coloured from the current palette. The name
 * is turned into an icon component first, and the tile then derives its measures from one size.
 */
import { View } from 'react-native';

import { getForumIcon } from '@/modules/messenger/lib/forum-icons';
import { usePalette } from '@/shared/theme/appearance';
import { ICON } from '@/shared/theme/tokens';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { InnerStroke } from '@/shared/ui/inner-stroke';

type ForumAvatarProps = {
  /** The name of an icon. */
  icon: string | null;
  size: number;
};

export const ForumAvatar = ({ icon, size }: ForumAvatarProps) => (
  <IconTile icon={getForumIcon(icon)} size={size} />
);

/**
 * Renamed to Icon because JSX takes a tag in lower case for a built-in element.
 */
function IconTile({ icon: Icon, size }: { icon: IconView; size: number }) {
  const { framedFill, framedEdge, composerQuiet } = usePalette();
  // Corner and icon grow with the tile: a size of 40 gives a radius of 12 and an icon of 17,
  // rounded from 16.8.
  const radius = Math.round(size * 0.3);

  return (
    <View
      style={{
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: radius,
        backgroundColor: framedFill,
      }}
    >
      <Icon size={Math.round(size * 0.42)} strokeWidth={ICON.strokeWidth} color={composerQuiet} />
      <InnerStroke color={framedEdge} radius={radius} />
    </View>
  );
}
