/*
 * Lets the author of a story pick its file and look at it before publishing. Without media there
 * is a large dashed zone to press; with media there is a cropped preview, a button to replace it
 * and the size of the file. The field keeps no state: a press calls `onPick`, and the new media
 * comes back through the props.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { StoryVideoPreview } from '@/modules/user-stories/components/story-video-preview';
import { describeStorySize, type StoryMedia } from '@/modules/user-stories/lib/story-upload';
import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ImagePlusIcon } from '@/shared/ui/icons/image-plus-icon';
import { RefreshSolidIcon } from '@/shared/ui/icons/refresh-solid-icon';
import { DashedButton } from '@/shared/ui/optional-add';
import { QuietChip } from '@/shared/ui/quiet-chip';

/**
 * A minimum, so the zone can grow when larger text needs more room.
 */
const ZONE_HEIGHT = 200;
/**
 * The height is fixed and the width follows from the ratio: 420 × 9 / 16 = 236.25.
 */
const PREVIEW_HEIGHT = 420;
const PREVIEW_RATIO = 9 / 16;

/**
 * This and the list of types below are both shown in the zone and joined for its accessibility
 * label, so the two can't drift apart.
 */
const PICK = 'Выбрать файл';
const TYPES = 'JPG, PNG, HEIC, MP4, MOV';

/**
 * `isPicking` marks the button as busy, `isDisabled` blocks replacement, and `isPaused` matters
 * for a video only.
 */
type StoryMediaFieldProps = {
  media: StoryMedia | null;
  isPicking: boolean;
  isDisabled: boolean;
  isPaused: boolean;
  onPick: () => void;
};

/** Asks for the photo or video of a story, and shows it in the shape that its viewers will see. */
export function StoryMediaField({ media, isPaused, ...picking }: StoryMediaFieldProps) {
  // The hook stands before the early return, because React needs the same hooks on each render,
  // with media or without.
  const palette = usePalette();
  const { isPicking, isDisabled, onPick } = picking;
  if (!media) return <PickZone isPicking={isPicking} onPick={onPick} />;

  // The video is keyed by the id of the media, so another pick mounts a new preview with its own
  // player. Photo and video both cover the frame, so whatever doesn't fit 9:16 is cut off at the
  // edges.
  return (
    <View style={styles.field}>
      <View style={[styles.preview, { backgroundColor: palette.neutralFill }]}>
        {media.isVideo ? (
          <StoryVideoPreview key={media.id} uri={media.uri} isPaused={isPaused} />
        ) : (
          <Image source={media.uri} contentFit="cover" style={StyleSheet.absoluteFill} />
        )}
      </View>
      <View style={styles.facts}>
        <QuietChip
          isInline
          icon={RefreshSolidIcon}
          label="Заменить"
          isBusy={isPicking}
          isDisabled={isDisabled}
          onPress={onPick}
        />
        <AppText variant="composerChip" style={{ color: palette.composerFaint }}>
          {describeStorySize(media.sizeBytes)}
        </AppText>
      </View>
    </View>
  );
}

/**
 * The empty state of the field. The icon changes colour while pressed, which is why the content is
 * a function of the press state.
 */
function PickZone({ isPicking, onPick }: Pick<StoryMediaFieldProps, 'isPicking' | 'onPick'>) {
  const palette = usePalette();
  return (
    <DashedButton
      aria-label={`${PICK}: ${TYPES}`}
      aria-busy={isPicking}
      onPress={onPick}
      style={styles.zone}
    >
      {({ pressed }) => (
        <>
          <ImagePlusIcon size={28} color={pressed ? palette.handwriting : palette.contentMuted} />
          <AppText variant="contentName" style={[styles.label, { color: palette.contentText }]}>
            {PICK}
          </AppText>
          <AppText variant="composerChip" style={[styles.label, { color: palette.composerFaint }]}>
            {TYPES}
          </AppText>
        </>
      )}
    </DashedButton>
  );
}

/**
 * `preview` needs `overflow: 'hidden'` for the rounded corners to clip the media, which fills it
 * absolutely. `facts` wraps, so on a narrow screen the size moves below the button.
 */
const styles = StyleSheet.create({
  zone: {
    flexDirection: 'column',
    justifyContent: 'center',
    gap: SPACE.sm,
    minHeight: ZONE_HEIGHT,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
  },
  label: { textAlign: 'center' },
  field: { alignItems: 'center', gap: SPACE.md },
  preview: {
    height: PREVIEW_HEIGHT,
    aspectRatio: PREVIEW_RATIO,
    borderRadius: RADIUS.lg,
    overflow: 'hidden',
  },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.md,
  },
});
