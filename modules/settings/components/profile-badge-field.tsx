/*
 * Lets a member pick a badge kind by tab and then its colour or emoji, reporting each result
 * through onChange. The badge itself belongs to the parent; the component keeps only two flags:
 * whether the emoji tab was pressed and whether the last typed text was refused. Which controls
 * appear follows from the pressed tab first and from the badge second. An admin-only badge
 * replaces the whole form with a read-only note.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  BADGE_MODES,
  type BadgeMode,
  DEFAULT_LOGO_COLOR,
  emojiBadgeOf,
  getBadgeMode,
  getLogoColor,
  isAdminOnlyBadge,
  LOGO_COLORS,
  logoBadge,
} from '@/modules/settings/lib/profile-badges';
import type { UserBadgeCode } from '@/shared/api/generated/endpoints/user/user';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ColorSwatch, SwatchRow } from '@/shared/ui/color-swatch';
import { SegmentTab } from '@/shared/ui/segment-tab';
import { TextField } from '@/shared/ui/text-field';
import { UserBadge } from '@/shared/ui/user-badge';

const BADGE_SIZE = 24;
/** In UTF-16 units: the longest emoji has 15. */
const EMOJI_MAX_LENGTH = 16;

type ProfileBadgeFieldProps = {
  badge: UserBadgeCode | null;
  onChange: (badge: UserBadgeCode | null) => void;
};

/** What stands beside the member's name. */
export function ProfileBadgeField({ badge, onChange }: ProfileBadgeFieldProps) {
  // The badge stays what it was until an emoji is typed.
  const [isChoosingEmoji, setIsChoosingEmoji] = useState(false);
  const [isEmojiRefused, setIsEmojiRefused] = useState(false);
  // Read from the badge alone, so the preview and the "another emoji" label appear only once an
  // emoji badge is really set, not as soon as the tab is opened.
  const hasEmoji = getBadgeMode(badge) === 'emoji';
  // The local flag wins: with a logo badge and the emoji tab just pressed, mode is 'emoji' while
  // the badge is still the logo.
  const mode = isChoosingEmoji ? 'emoji' : getBadgeMode(badge);
  const color = getLogoColor(badge);

  // This return must stay below the useState calls, because React needs the same hooks in the same
  // order on every render, and the badge can change between renders.
  if (isAdminOnlyBadge(badge)) {
    return (
      <View style={styles.given}>
        <UserBadge badge={badge} size={BADGE_SIZE} />
        <AppText variant="callout" tone="secondary" style={styles.rest}>
          Этот бейдж выдан администрацией, поэтому изменить его нельзя
        </AppText>
      </View>
    );
  }

  // Pressing 'none' or 'logo' changes the badge at once, while 'emoji' only opens the text field.
  // Pressing 'logo' on a logo badge keeps its colour; the default is used only when getLogoColor
  // finds none.
  const choose = (chosen: BadgeMode) => {
    setIsChoosingEmoji(chosen === 'emoji');
    setIsEmojiRefused(false);
    if (chosen === 'none') onChange(null);
    if (chosen === 'logo') onChange(logoBadge(color ?? DEFAULT_LOGO_COLOR));
  };

  // Blank text is ignored, so emptying the field does not remove the badge; that takes the 'none'
  // tab. Refused text raises the error and leaves the last accepted badge in place.
  const typeEmoji = (text: string) => {
    if (!text.trim()) return;
    const accepted = emojiBadgeOf(text);
    setIsEmojiRefused(!accepted);
    if (accepted) onChange(accepted);
  };

  return (
    <View style={styles.field}>
      <View collapsable={false} role="tablist" aria-label="Вид бейджа" style={styles.modes}>
        {BADGE_MODES.map(({ value, label }) => (
          <SegmentTab
            key={value}
            label={label}
            isSelected={value === mode}
            onPress={() => choose(value)}
          />
        ))}
      </View>
      {mode === 'logo' ? (
        <SwatchRow role="radiogroup" aria-label="Цвет логотипа">
          {LOGO_COLORS.map((option) => (
            <ColorSwatch
              key={option}
              isRadio
              color={`#${option}`}
              isSelected={option === color}
              onPress={() => onChange(logoBadge(option))}
            />
          ))}
        </SwatchRow>
      ) : null}
      {mode === 'emoji' ? (
        <TextField
          label={hasEmoji ? 'Другой эмодзи' : 'Выбрать эмодзи'}
          placeholder="Один эмодзи с клавиатуры"
          maxLength={EMOJI_MAX_LENGTH}
          autoCorrect={false}
          onChangeText={typeEmoji}
          error={isEmojiRefused ? 'Такой бейдж выбрать нельзя' : undefined}
          trailing={hasEmoji ? <UserBadge badge={badge} size={BADGE_SIZE} /> : null}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: SPACE.lg },
  given: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  rest: { flex: 1 },
  modes: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.xs },
});
