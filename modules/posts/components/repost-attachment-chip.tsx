/*
 * Shows the photo or release chosen for a repost, with a button to take it off. The kind of the
 * attachment decides both the two lines of text and which picture component is used. The chip
 * keeps no state: removal is reported to the owner, who drops the attachment.
 */
import { Image } from 'expo-image';
import { Pressable, View } from 'react-native';

import type { ChosenAttachment } from '@/modules/posts/lib/use-post-repost';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { ReleaseCover } from '@/shared/ui/release-cover';

/**
 * Shared by the photo and the release cover, so swapping one kind for the other doesn't change the
 * chip's height.
 */
const COVER_SIZE = 44;

type RepostAttachmentChipProps = {
  attachment: ChosenAttachment;
  /**
   * Stops the removal button alone; the chip looks the same.
   */
  isDisabled: boolean;
  onRemove: () => void;
};

/** What will go with a repost. */
export function RepostAttachmentChip({
  attachment,
  isDisabled,
  onRemove,
}: RepostAttachmentChipProps) {
  const styles = useThemedStyles();
  // The check on kind narrows the union, so the photo and release fields are reachable only in
  // their own branch. A photo is titled by its kind with the file name below. For a release, an
  // empty name or artist is replaced by 'Релиз'.
  const [title, details] =
    attachment.kind === 'photo'
      ? ['Фото', attachment.photo.name]
      : [attachment.release.name || 'Релиз', attachment.release.mainArtist || 'Релиз'];

  // The cross is just 14 across, and a hitSlop of 12 on each side widens its touch area to about
  // 38.
  return (
    <View style={styles.chip}>
      {attachment.kind === 'photo' ? (
        <Image source={attachment.photo.uri} contentFit="cover" style={styles.photo} />
      ) : (
        <ReleaseCover
          imageKey={attachment.release.imageThumbKey || attachment.release.imageKey}
          size={COVER_SIZE}
          radius={RADIUS.sm}
        />
      )}
      <View style={styles.texts}>
        <AppText variant="contentNameSmall" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <AppText variant="composerChip" numberOfLines={1} style={styles.quiet}>
          {details}
        </AppText>
      </View>
      <Pressable
        role="button"
        aria-label="Убрать вложение"
        disabled={isDisabled}
        hitSlop={12}
        onPress={onRemove}
      >
        <XmarkSolidIcon size={14} color={styles.quiet.color} />
      </Pressable>
      <InnerStroke color={styles.edge.borderColor} radius={RADIUS.lg} />
    </View>
  );
}

/**
 * The texts take the free width, which holds the cross at the right end and cuts long file names
 * to one line. The colour of quiet serves the second line and the cross alike.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.md,
    paddingRight: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: palette.framedFill,
  },
  photo: {
    width: COVER_SIZE,
    height: COVER_SIZE,
    borderRadius: RADIUS.sm,
    backgroundColor: palette.neutralFill,
  },
  texts: { flex: 1, gap: SPACE.xxs },
  title: { color: palette.contentText },
  quiet: { color: palette.composerQuiet },
  edge: { borderColor: palette.composerEdge },
}));
