/*
 * Shows picked files in a strip that scrolls sideways: images as square previews, other files as a
 * card with an icon and a name. It keeps no state: a press on a badge reports the file's id, and
 * the item goes once the caller passes a list without it.
 */
import { Image } from 'expo-image';
import { Pressable, ScrollView, View } from 'react-native';

import type { LocalAttachment } from '@/modules/messenger/lib/chat-attachments';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { REMOVE_BADGE_COLORS } from '@/shared/theme/mode-colors';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CloseIcon } from '@/shared/ui/icons/close-icon';
import { FileContentSolidIcon } from '@/shared/ui/icons/file-content-solid-icon';

/**
 * Photos and file cards share this height, so a mixed strip stays even.
 */
const HEIGHT = 56;
/**
 * Together with the hitSlop of 8 on both sides, the badge can be pressed over 22 + 2 * 8 = 38.
 */
const BADGE_SIZE = 22;

type PendingAttachmentsProps = {
  attachments: readonly LocalAttachment[];
  /** They are being sent: none can be taken away. */
  isLocked: boolean;
  onRemove: (id: string) => void;
};

/** The picked files that wait for the press of the send button. */
export function PendingAttachments({ attachments, isLocked, onRemove }: PendingAttachmentsProps) {
  const styles = useThemedStyles();

  // Handled taps let a badge work at once while the keyboard is open; by default the first tap
  // would only close the keyboard. Items are keyed by id, so two files of the same name stay
  // apart.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.items}
    >
      {attachments.map(({ id, uri, name, isImage }) => (
        <View key={id}>
          {isImage ? (
            <Image source={uri} accessibilityLabel={name} contentFit="cover" style={styles.photo} />
          ) : (
            <View style={styles.file}>
              <FileContentSolidIcon size={17} color={styles.icon.color} />
              <AppText variant="composerChip" numberOfLines={2} style={styles.name}>
                {name}
              </AppText>
            </View>
          )}
          {isLocked ? null : (
            <Pressable
              role="button"
              aria-label={`Убрать ${name}`}
              hitSlop={8}
              onPress={() => onRemove(id)}
              style={styles.badge}
            >
              <CloseIcon size={14} color={REMOVE_BADGE_COLORS.icon} />
            </Pressable>
          )}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The badge's negative offsets equal the padding of the items, so they have to change together, or
 * the scroll view cuts the badges off. Without flexGrow set to 0 the strip could stretch over free
 * height.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  strip: { flexGrow: 0 },
  // Room for the badges, which reach beyond the corners.
  items: { gap: SPACE.md, paddingTop: SPACE.xs, paddingRight: SPACE.xs },
  photo: { width: HEIGHT, height: HEIGHT, borderRadius: RADIUS.md },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    maxWidth: 180,
    height: HEIGHT,
    paddingLeft: SPACE.md,
    paddingRight: SPACE.lg,
    borderRadius: RADIUS.md,
    backgroundColor: palette.framedFill,
  },
  icon: { color: palette.composerQuiet },
  name: { flexShrink: 1, color: palette.contentText },
  badge: {
    position: 'absolute',
    top: -SPACE.xs,
    right: -SPACE.xs,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: REMOVE_BADGE_COLORS.fill,
  },
}));
