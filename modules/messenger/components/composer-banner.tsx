/*
 * Shows a strip with an icon, a title, a snippet and a round cancel button. It keeps no state: the
 * texts come from the caller, and a press on the button just calls onCancel, so the caller has to
 * take the banner away.
 */
import { Pressable, View } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { touchSlop } from '@/shared/ui/touch-slop';

/**
 * Both the drawn circle and the touch area are worked out from this: the radius is 40 / 2 = 20,
 * and touchSlop gets the same 40. Change the size here, not in the style alone.
 */
const CANCEL_SIZE = 40;

type ComposerBannerProps = {
  icon: IconView;
  title: string;
  snippet: string;
  cancelLabel: string;
  onCancel: () => void;
};

/** Tells over the composer which message is being answered or edited. */
export function ComposerBanner({
  icon: Icon,
  title,
  snippet,
  cancelLabel,
  onCancel,
}: ComposerBannerProps) {
  const styles = useThemedStyles();

  return (
    <View style={styles.banner}>
      <Icon size={16} color={styles.title.color} />
      <View style={styles.texts}>
        <AppText variant="composerChip" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <AppText variant="composerChip" numberOfLines={1} style={styles.snippet}>
          {snippet}
        </AppText>
      </View>
      <Pressable
        role="button"
        aria-label={cancelLabel}
        hitSlop={touchSlop(CANCEL_SIZE)}
        onPress={onCancel}
        style={({ pressed }) => [styles.cancel, pressed && styles.pressed]}
      >
        <XmarkSolidIcon size={12} color={styles.snippet.color} />
      </Pressable>
    </View>
  );
}

/**
 * The title and snippet colours are also read by the two icons, which take a colour as a prop and
 * not as a style. Texts has flex 1, so long lines are cut to one row and the cancel button keeps
 * its place at the edge.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  banner: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, paddingLeft: SPACE.xs },
  texts: { flex: 1, gap: 2 },
  title: { color: palette.handwriting },
  snippet: { color: palette.composerQuiet },
  cancel: {
    width: CANCEL_SIZE,
    height: CANCEL_SIZE,
    borderRadius: CANCEL_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { backgroundColor: palette.neutralFill },
}));
