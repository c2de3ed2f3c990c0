import { StyleSheet, View } from 'react-native';

import { getPersonInitial, getPersonName } from '@/modules/messenger/lib/people';
import type { ChatPerson } from '@/shared/api/generated/endpoints/direct/direct';
import { usePalette } from '@/shared/theme/appearance';
import { AppText } from '@/shared/ui/app-text';
import { CoveringPicture } from '@/shared/ui/covering-picture';

const INITIAL_SHARE = 0.42;

type PersonAvatarProps = {
  person: ChatPerson | null | undefined;
  /** The side of the circle. */
  size: number;
};

/** Somebody in a chat: the initial stands in for a picture that there isn't. */
export function PersonAvatar({ person, size }: PersonAvatarProps) {
  const palette = usePalette();
  return (
    <View
      collapsable={false}
      role="img"
      aria-label={getPersonName(person)}
      style={[
        styles.circle,
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: palette.framedFill,
        },
      ]}
    >
      <AppText
        aria-hidden
        // A part of the picture: it is as large as the circle wants it.
        allowFontScaling={false}
        variant="body"
        style={{
          fontSize: Math.round(size * INITIAL_SHARE),
          lineHeight: size,
          color: palette.composerQuiet,
        }}
      >
        {getPersonInitial(person)}
      </AppText>
      <CoveringPicture imageKey={person?.avatar} size={size} fadeInMs={150} />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});
