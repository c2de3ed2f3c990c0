/*
 * Shows where a verification stands: the emblem, a title, a description and, beneath them,
 * whatever the caller passes as children. The caller names only a tone. `TONES` turns it into an
 * icon and a colour role, and the palette turns the role into the colour that the emblem is drawn
 * with.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VerificationEmblem } from '@/modules/verification/components/verification-emblem';
import type { ImageRef } from '@/shared/api/image-url';
import { usePalette } from '@/shared/theme/appearance';
import type { ColorRole } from '@/shared/theme/color-role';
import { AppText } from '@/shared/ui/app-text';
import { BadgeCheckSolidIcon } from '@/shared/ui/icons/badge-check-solid-icon';
import { CircleXmarkSolidIcon } from '@/shared/ui/icons/circle-xmark-solid-icon';
import { ClockSolidIcon } from '@/shared/ui/icons/clock-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { PassportSolidIcon } from '@/shared/ui/icons/passport-solid-icon';
import { useWholeWords } from '@/shared/ui/whole-words';

type Tone = 'approved' | 'pending' | 'rejected' | 'none';

/**
 * The colours are roles and not values, so they follow the current appearance. The `Record` type
 * makes the compiler ask for an entry as soon as a tone is added.
 */
const TONES: Record<Tone, { icon: IconView; color: ColorRole }> = {
  approved: { icon: BadgeCheckSolidIcon, color: 'handwriting' },
  pending: { icon: ClockSolidIcon, color: 'warning' },
  rejected: { icon: CircleXmarkSolidIcon, color: 'danger' },
  none: { icon: PassportSolidIcon, color: 'headerIcon' },
};

export type VerificationHeroProps = {
  tone: Tone;
  avatar: ImageRef | null;
  title: string;
  description: string;
  /** What there is to do about it. */
  children?: ReactNode;
};

export function VerificationHero({
  tone,
  avatar,
  title,
  description,
  children,
}: VerificationHeroProps) {
  const palette = usePalette();
  const { icon, color } = TONES[tone];
  // The style that comes with these props has to be merged by hand, since a `style` after the
  // spread replaces it. It goes first in the array, so the alignment and the colour given here
  // win.
  const wholeWords = useWholeWords(title, 'profileName');
  // The two texts form one accessible group, read in one go as "title. description". The children
  // stay outside it, because controls within an accessible view may not be reachable one by one.
  return (
    <View style={styles.hero}>
      <VerificationEmblem
        avatar={avatar}
        icon={icon}
        color={palette[color]}
        isWaiting={tone === 'pending'}
      />
      <View accessible role="group" aria-label={`${title}. ${description}`} style={styles.texts}>
        <AppText
          {...wholeWords}
          style={[wholeWords.style, styles.text, { color: palette.headingText }]}
        >
          {title}
        </AppText>
        <AppText variant="dialogText" style={[styles.description, { color: palette.contentMuted }]}>
          {description}
        </AppText>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: 20 },
  texts: { alignItems: 'center', gap: 6 },
  text: { textAlign: 'center' },
  description: { maxWidth: 320, textAlign: 'center' },
});
