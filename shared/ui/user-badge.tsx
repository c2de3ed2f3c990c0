/*
 * Turns a badge code into an emoji, a logo or a check, or draws nothing. The parsed kind picks the
 * branch, and the palette is read before it because a hook has to run on every render.
 */
import { View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { MODE_COLORS } from '@/shared/theme/mode-colors';
import { AppText } from '@/shared/ui/app-text';
import { CheckIcon } from '@/shared/ui/icons/check-icon';
import { VuduvuMarkIcon } from '@/shared/ui/icons/vuduvu-mark-icon';
import { parseUserBadge, type UserBadgeCode } from '@/shared/ui/parse-user-badge';

type UserBadgeProps = {
  badge?: UserBadgeCode | null;
  size?: number;
};

/** The mark beside a person's name. */
export function UserBadge({ badge, size = 16 }: UserBadgeProps) {
  const { mode, accentText } = usePalette();
  const parsed = parseUserBadge(badge);

  switch (parsed?.kind) {
    // At the default size of 16 the letter size is 13, in a line of 16.
    case 'emoji':
      return (
        <AppText
          aria-hidden
          // As large as the other badges, whose size is fixed.
          allowFontScaling={false}
          style={{ fontSize: Math.round(size * 0.82), lineHeight: size }}
        >
          {parsed.emoji}
        </AppText>
      );
    case 'logo':
      return <VuduvuMarkIcon size={size} color={parsed.color} />;
    case 'check':
      return (
        <View accessible role="img" aria-label={parsed.title}>
          <CheckIcon
            size={size}
            strokeWidth={3}
            color={parsed.rank === 'team' ? accentText : MODE_COLORS[mode].verifiedMark}
          />
        </View>
      );
    // A code that parses to nothing has no kind, so it ends here too.
    default:
      return null;
  }
}
