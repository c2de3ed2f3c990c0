/*
 * Draws a wrapping grid of chosen photos, with a tile for adding more and a caption telling how
 * many still fit. It holds no state: photos come from the parent, and presses go back through
 * onAdd and onRemove. Each photo's key and error decide whether its tile shows a spinner, a
 * message or just the picture.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import type { PitchingPhoto } from '@/modules/promo/lib/pitching-photos';
import { PITCHING_PHOTOS_MAX } from '@/modules/promo/lib/promo-rules';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { ICON, RADIUS, SMALL_ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { CloseIcon } from '@/shared/ui/icons/close-icon';
import { ImagePlusIcon } from '@/shared/ui/icons/image-plus-icon';

/**
 * Shared by the tiles, the picture inside and the column, so an error text wraps at the tile's
 * width.
 */
const TILE_SIZE = 96;
/**
 * Half of it serves as the corner radius, which makes the button a circle: 28 wide, radius 14.
 */
const REMOVE_SIZE = 28;

type PitchingPhotosProps = {
  photos: readonly PitchingPhoto[];
  /**
   * Blocks both adding and removing, while the photos stay visible.
   */
  isDisabled: boolean;
  onAdd: () => void;
  onRemove: (id: string) => void;
};

export function PitchingPhotos({ photos, isDisabled, onAdd, onRemove }: PitchingPhotosProps) {
  const styles = useThemedStyles();
  // With two places free the caption ends in "ещё 2". At zero the adding tile disappears, but the
  // caption stays.
  const left = PITCHING_PHOTOS_MAX - photos.length;

  return (
    <View style={styles.photos}>
      <View style={styles.grid}>
        {photos.map((photo) => (
          <PhotoTile
            key={photo.id}
            photo={photo}
            isDisabled={isDisabled}
            onRemove={() => onRemove(photo.id)}
          />
        ))}
        {left > 0 && (
          <Pressable
            role="button"
            aria-label="Нажмите, чтобы выбрать фото"
            disabled={isDisabled}
            onPress={onAdd}
            style={({ pressed }) => [styles.tile, styles.add, pressed && styles.pressed]}
          >
            <ImagePlusIcon size={ICON.size} color={styles.addIcon.color} />
          </Pressable>
        )}
      </View>
      <AppText variant="footnote" tone="tertiary">
        {`JPG, PNG или WebP до 15 МБ · ещё ${left}`}
      </AppText>
    </View>
  );
}

type PhotoTileProps = { photo: PitchingPhoto; isDisabled: boolean; onRemove: () => void };

/**
 * The remove button is drawn after the shade and therefore lies above it, so a photo can be taken
 * away while it is still uploading.
 */
export function PhotoTile({ photo: { uri, key, error }, isDisabled, onRemove }: PhotoTileProps) {
  const styles = useThemedStyles();
  // A photo with neither key nor error is still on its way. Either one ends the spinner, so a
  // failed upload shows its message instead of turning forever.
  const isUploading = !key && !error;

  return (
    <View style={styles.column}>
      <View style={styles.tile}>
        <CoveringPicture imageKey={uri} size={TILE_SIZE} />
        {isUploading && (
          <View style={styles.shade}>
            <ActivityIndicator color={styles.onShade.color} />
          </View>
        )}
        <Pressable
          role="button"
          aria-label="Убрать фото"
          disabled={isDisabled}
          hitSlop={SPACE.sm}
          onPress={onRemove}
          style={styles.remove}
        >
          <CloseIcon size={SMALL_ICON.size} color={styles.onShade.color} />
        </Pressable>
      </View>
      {error ? (
        <AppText variant="caption" tone="danger" numberOfLines={2} style={styles.error}>
          {error}
        </AppText>
      ) : null}
    </View>
  );
}

/**
 * The tile clips its content, which keeps the picture and the shade inside the rounded corners.
 * Entries holding just a colour are there to be read as values by the icons and the spinner, which
 * take a colour prop.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  photos: { gap: SPACE.sm },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.md },
  column: { width: TILE_SIZE, gap: SPACE.xs },
  tile: {
    width: TILE_SIZE,
    height: TILE_SIZE,
    borderRadius: RADIUS.md,
    backgroundColor: palette.neutralFill,
    overflow: 'hidden',
  },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: palette.fieldBorder,
    backgroundColor: palette.fieldFill,
  },
  pressed: { backgroundColor: palette.neutralFillPressed },
  addIcon: { color: palette.textSecondary },
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.coverShade,
  },
  onShade: { color: palette.onCoverShade },
  remove: {
    position: 'absolute',
    top: SPACE.xs,
    right: SPACE.xs,
    alignItems: 'center',
    justifyContent: 'center',
    width: REMOVE_SIZE,
    height: REMOVE_SIZE,
    borderRadius: REMOVE_SIZE / 2,
    backgroundColor: palette.coverShade,
  },
  error: { textAlign: 'center' },
}));
