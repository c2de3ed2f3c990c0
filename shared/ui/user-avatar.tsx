import type { ImageRef } from '@/shared/api/image-url';
import { usePalette } from '@/shared/theme/appearance';
import { FONT_WEIGHT, interWeight } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';
import { AvatarCircle } from '@/shared/ui/avatar-circle';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { getInitials } from '@/shared/ui/get-initials';

type UserAvatarProps = {
  name: string;
  imageKey?: ImageRef | null;
  size: number;
};

/** Another person's avatar: the initials stand in for a picture that there isn't. */
export function UserAvatar({ name, imageKey, size }: UserAvatarProps) {
  const { textSecondary } = usePalette();
  return (
    <AvatarCircle size={size}>
      <AppText
        // A part of the picture: it is as large as the circle wants it.
        allowFontScaling={false}
        style={[
          interWeight(FONT_WEIGHT.medium),
          // A line as high as the circle keeps the mark over an Й whole.
          { fontSize: Math.round(size * 0.38), lineHeight: size, color: textSecondary },
        ]}
      >
        {getInitials(name)}
      </AppText>
      <CoveringPicture imageKey={imageKey} size={size} fadeInMs={150} />
    </AvatarCircle>
  );
}
