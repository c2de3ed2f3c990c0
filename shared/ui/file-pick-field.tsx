/*
 * Shows a framed area that asks for a file, or the chosen file's preview, name and hint in the
 * same place. Which file is chosen is the owner's state: a tap calls `onPick`, the removal button
 * calls `onRemove`, and the field changes only when a new `file` comes back through the props. The
 * one thing it keeps itself is a count of removals, which renews the button.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { QuietChip } from '@/shared/ui/quiet-chip';

/**
 * Half of it is the radius that makes the tile a circle while no file is chosen; a chosen file has
 * a rounded square.
 */
const TILE_SIZE = 48;

type PickedFile = {
  name: string;
  /** A size, a state or a failure. */
  hint: string;
  /** Takes the icon's place in the tile. */
  preview?: ReactNode;
};

type FilePickFieldProps = {
  icon: IconView;
  title: string;
  hint: string;
  /**
   * Null while nothing is chosen: the field then shows its own icon, title and hint, and no
   * removal button.
   */
  file: PickedFile | null;
  /** Also called with a file chosen, to replace it. */
  onPick: () => void;
  /**
   * Without it a chosen file can be replaced but not removed.
   */
  onRemove?: () => void;
};

/** Asks for one file; its owner runs the picker and hands over what to show. */
export function FilePickField({
  icon: Icon,
  title,
  hint,
  file,
  onPick,
  onRemove,
}: FilePickFieldProps) {
  const palette = usePalette();
  // Serves only as the key of the removal button.
  const [removalCount, setRemovalCount] = useState(0);
  // A chosen file's hint replaces the field's even when it is empty, and then no line is drawn for
  // it.
  const shownHint = file ? file.hint : hint;

  // The removal button is a sibling of the pressable area, not its child, so that a tap on it
  // doesn't open the picker as well. The stroke comes last, to lie over the area's pressed fill.
  return (
    <View style={[styles.zone, { backgroundColor: palette.framedFill }]}>
      <Pressable
        role="button"
        onPress={() => onPick()}
        style={({ pressed }) => [styles.area, pressed && { backgroundColor: palette.neutralFill }]}
      >
        <View
          style={[
            styles.tile,
            !file && { borderRadius: TILE_SIZE / 2, backgroundColor: palette.tabSelected },
          ]}
        >
          {file?.preview ?? <Icon size={20} color={palette.handwriting} />}
        </View>
        <View style={styles.texts}>
          <AppText
            variant="contentName"
            numberOfLines={file ? 1 : 2}
            style={[styles.text, { color: palette.contentText }]}
          >
            {file ? file.name : title}
          </AppText>
          {shownHint ? (
            <AppText variant="composerChip" style={[styles.text, { color: palette.composerFaint }]}>
              {shownHint}
            </AppText>
          ) : null}
        </View>
      </Pressable>
      {file && onRemove ? (
        <QuietChip
          // An earlier file may come back, with a button of its own for a quick second tap to spare.
          key={removalCount}
          isInline
          icon={TrashSolidIcon}
          label="Удалить"
          onPress={() => {
            // The new key, say 1 after 0, makes React mount a fresh button if a file is still
            // shown after the removal, so nothing the old one remembered of its tap carries over.
            setRemovalCount(removalCount + 1);
            onRemove();
          }}
          style={styles.remove}
        />
      ) : null}
      <InnerStroke color={palette.composerEdge} radius={RADIUS.md} />
    </View>
  );
}

const styles = StyleSheet.create({
  zone: { borderRadius: RADIUS.md, overflow: 'hidden' },
  area: {
    alignItems: 'center',
    gap: SPACE.md,
    paddingTop: SPACE.xl,
    paddingHorizontal: SPACE.xl,
    paddingBottom: SPACE.lg,
  },
  tile: {
    width: TILE_SIZE,
    height: TILE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.md,
    overflow: 'hidden',
  },
  texts: { alignSelf: 'stretch', gap: 4 },
  text: { textAlign: 'center' },
  remove: { alignSelf: 'center', marginBottom: SPACE.lg },
});
