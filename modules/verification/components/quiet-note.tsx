/*
 * Draws a framed note with a text, an optional icon before it and optional children below the
 * text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { InnerStroke } from '@/shared/ui/inner-stroke';

type QuietNoteProps = { icon?: IconView; text: string; children?: ReactNode };

/**
 * The icon is renamed with a capital letter because JSX takes a lowercase tag for a built-in
 * element, not a component held in a variable.
 */
export function QuietNote({ icon: Icon, text, children }: QuietNoteProps) {
  const palette = usePalette();
  return (
    <View style={[styles.note, { backgroundColor: palette.framedFill }]}>
      {Icon ? <Icon size={14} color={palette.handwriting} /> : null}
      <View style={styles.content}>
        <AppText variant="composerChip" style={{ color: palette.contentMuted }}>
          {text}
        </AppText>
        {children}
      </View>
      <InnerStroke color={palette.composerEdge} radius={RADIUS.md} />
    </View>
  );
}

/**
 * The corner radius here has to equal the one given to InnerStroke, or the border and the fill
 * would part at the corners. The content takes the remaining width, so long text wraps beside the
 * icon.
 */
const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: SPACE.sm,
    padding: SPACE.md,
    borderRadius: RADIUS.md,
  },
  content: { flex: 1, gap: SPACE.sm },
});
