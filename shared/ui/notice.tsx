/*
 * Draws a card with an icon beside a title, a message and any children, each of which may be
 * missing. The tone picks a row of `TONES`, and that row settles the default icon, the colours and
 * whether a screen reader is told of the card at once.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CircleInfoSolidIcon } from '@/shared/ui/icons/circle-info-solid-icon';
import { CircleXmarkSolidIcon } from '@/shared/ui/icons/circle-xmark-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { LineMark } from '@/shared/ui/line-mark';
import { LiveRegion } from '@/shared/ui/live-region';

/**
 * `icon` and `message` are keys of the palette, not colours, so the look follows the current
 * theme. `as const` keeps them literal, which lets them index the palette with their types
 * checked.
 */
const TONES = {
  danger: { Icon: CircleXmarkSolidIcon, icon: 'danger', message: 'danger', role: 'alert' },
  accent: {
    Icon: CircleInfoSolidIcon,
    icon: 'handwriting',
    message: 'contentMuted',
    role: undefined,
  },
} as const;

type NoticeProps = {
  tone: keyof typeof TONES;
  title?: string;
  /**
   * An empty string counts as missing here and in `title`: no text is drawn, so no gap is left for
   * it in the body.
   */
  message?: string;
  /**
   * Replaces the shape alone; size and colour still come from the tone.
   */
  icon?: IconView;
  children?: ReactNode;
};

export function Notice({ tone, title, message, icon, children }: NoticeProps) {
  const palette = usePalette();
  const look = TONES[tone];
  const Icon = icon ?? look.Icon;
  // Only the danger tone has the role "alert", which `LiveRegion` turns into an assertive
  // announcement. The accent tone stays a plain view and isn't announced by itself.
  const Card = look.role === 'alert' ? LiveRegion : View;

  return (
    <Card role={look.role} style={[styles.card, { backgroundColor: palette.framedFill }]}>
      <LineMark>
        <Icon size={16} color={palette[look.icon]} />
      </LineMark>
      <View style={styles.body}>
        {title ? (
          <AppText variant="dialogSubject" style={{ color: palette.contentText }}>
            {title}
          </AppText>
        ) : null}
        {message ? (
          <AppText variant="dialogText" style={{ color: palette[look.message] }}>
            {message}
          </AppText>
        ) : null}
        {children}
      </View>
      <InnerStroke color={palette.composerEdge} radius={RADIUS.md} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: SPACE.sm + SPACE.xxs,
    paddingVertical: SPACE.md,
    paddingHorizontal: SPACE.md + SPACE.xxs,
    borderRadius: RADIUS.md,
  },
  body: { flex: 1, gap: SPACE.xxs },
});
