/*
 * Offers the kinds of things to attach as a menu in a bottom sheet. The rows come from one
 * constant table, which also gives the type of the answer. A press goes through the menu hook,
 * which shares the sheet's transition, and the caller then learns the chosen kind.
 */
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { BottomSheet } from '@/shared/ui/bottom-sheet';
import { FileContentSolidIcon } from '@/shared/ui/icons/file-content-solid-icon';
import { ImageMountainSolidIcon } from '@/shared/ui/icons/image-mountain-solid-icon';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { SheetMenuItem } from '@/shared/ui/sheet-menu-item';
import { useMenuChoice } from '@/shared/ui/use-menu-choice';
import type { OverlayTransition } from '@/shared/ui/use-overlay-transition';

/**
 * The order here is the order on the sheet. "as const" keeps each kind a literal; without it
 * AttachKind would widen to string.
 */
const CHOICES = [
  { kind: 'photos', label: 'Фото', icon: ImageMountainSolidIcon },
  { kind: 'files', label: 'Файл', icon: FileContentSolidIcon },
  { kind: 'release', label: 'Релиз', icon: MusicAlbumSolidIcon },
] as const;

export type AttachKind = (typeof CHOICES)[number]['kind'];

type AttachSheetProps = {
  transition: OverlayTransition;
  /**
   * Hides only the release row when false; an entry added to the table is shown regardless.
   */
  hasReleaseChoice: boolean;
  onChoose: (kind: AttachKind) => void;
};

export function AttachSheet({ transition, hasReleaseChoice, onChoose }: AttachSheetProps) {
  const { textPrimary, neutralFill } = usePalette();
  // Rows hand their callback to this function and don't call onChoose directly, so the choice
  // stays tied to the sheet's transition.
  const choose = useMenuChoice(transition);

  return (
    <BottomSheet isMenu transition={transition} title="Прикрепить">
      <View style={styles.items}>
        {CHOICES.filter(({ kind }) => kind !== 'release' || hasReleaseChoice).map(
          ({ kind, label, icon }) => (
            <SheetMenuItem
              key={kind}
              icon={icon}
              label={label}
              color={textPrimary}
              fill={neutralFill}
              onPress={() => choose(() => onChoose(kind))}
            />
          ),
        )}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ items: { gap: SPACE.xs } });
