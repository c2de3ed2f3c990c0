/*
 * Shows the picture of an avatar in a circle, or a user icon when no picture address can be had
 * for it.
 */
import { getImageUrlForSize, type ImageRef } from '@/shared/api/image-url';
import { usePalette } from '@/shared/theme/appearance';
import { ICON } from '@/shared/theme/tokens';
import { AvatarCircle } from '@/shared/ui/avatar-circle';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { UserIcon } from '@/shared/ui/icons/user-icon';

type ProfileAvatarProps = {
  avatar: ImageRef | null | undefined;
  size: number;
};

/** The signed-in user's own avatar. */
export function ProfileAvatar({ avatar, size }: ProfileAvatarProps) {
  const { textTertiary } = usePalette();
  // The address is only tested here; the picture gets the reference itself. An avatar that yields
  // no address shows the icon, not an empty circle.
  const hasPicture = getImageUrlForSize(avatar, size) !== null;

  // The icon takes 45% of the circle, rounded to a whole number: 18 in a circle of 40.
  return (
    <AvatarCircle size={size}>
      {hasPicture ? (
        <CoveringPicture imageKey={avatar} size={size} />
      ) : (
        <UserIcon
          size={Math.round(size * 0.45)}
          strokeWidth={ICON.strokeWidth}
          color={textTertiary}
        />
      )}
    </AvatarCircle>
  );
}
