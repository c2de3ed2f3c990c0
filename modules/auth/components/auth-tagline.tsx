/*
 * Draws the handwritten slogan with an underline image laid beneath its last word.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import underline from '@/assets/images/tagline-underline.png';
import { AuthHandwriting } from '@/modules/auth/components/auth-handwriting';
import { usePalette } from '@/shared/theme/appearance';
import { TEXT_STYLE } from '@/shared/theme/typography';

/** The underline was measured under the slogan's last word at this font size. */
const MEASURED_SIZE = 24;
const UNIT = TEXT_STYLE.handwriting.fontSize / MEASURED_SIZE;

export function AuthTagline() {
  const palette = usePalette();

  return (
    <View style={styles.note}>
      <AuthHandwriting isTilted={false}>запиши — выпустим!</AuthHandwriting>
      <Image
        source={underline}
        aria-hidden
        contentFit="fill"
        tintColor={palette.handwriting}
        style={styles.underline}
      />
    </View>
  );
}

/**
 * The rotation sits on the wrapper, and the text's own tilt is switched off, so slogan and
 * underline turn together and stay aligned.
 */
const styles = StyleSheet.create({
  note: { alignSelf: 'flex-start', transform: [{ rotate: '-1deg' }] },
  underline: {
    position: 'absolute',
    left: 73 * UNIT,
    top: 25.7 * UNIT,
    width: 77 * UNIT,
    height: 9 * UNIT,
  },
});
