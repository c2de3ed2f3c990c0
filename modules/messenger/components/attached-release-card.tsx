/*
 * Shows a release attached to a message as a pressable card with its cover, title and a line of
 * details. The texts come from a shared helper, and a long press is passed on to the handler
 * supplied by the message bubble.
 */
import { Pressable, View } from 'react-native';

import { useBubbleLongPress } from '@/modules/messenger/components/message-bubble';
import { describeAttachedRelease } from '@/modules/messenger/lib/describe-attached-release';
import type { SupportReleaseSummary } from '@/shared/api/generated/endpoints/support/support';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ReleaseCover } from '@/shared/ui/release-cover';

type AttachedReleaseCardProps = { release: SupportReleaseSummary; onPress: () => void };

export function AttachedReleaseCard({ release, onPress }: AttachedReleaseCardProps) {
  const styles = useThemedStyles();
  // The card takes the touches that land on it, so it has to carry the bubble's long press itself;
  // without this, holding the card would not open what holding the bubble opens.
  const openActions = useBubbleLongPress();
  const { title, meta } = describeAttachedRelease(release);

  // The label joins title and details into one phrase, so a screen reader gets the whole card at
  // once, including what the two-line limit cuts off.
  return (
    <Pressable
      role="button"
      aria-label={`Релиз ${title}. ${meta}`}
      onPress={onPress}
      onLongPress={openActions}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <ReleaseCover imageKey={release.coverUrl} size={56} radius={RADIUS.sm} />
      <View style={styles.texts}>
        <AppText variant="dialogSubject" numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
        <AppText variant="composerChip" numberOfLines={2} style={styles.meta}>
          {meta}
        </AppText>
      </View>
    </Pressable>
  );
}

/**
 * The card is 248 wide whatever its texts, but gives way in a narrower parent. The texts take what
 * the cover and the gap leave, and wrap there.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    width: 248,
    maxWidth: '100%',
    padding: SPACE.sm,
    borderRadius: RADIUS.md,
    backgroundColor: palette.neutralFill,
  },
  pressed: { backgroundColor: palette.neutralFillPressed },
  texts: { flex: 1, gap: SPACE.xxs },
  title: { color: palette.contentText },
  meta: { color: palette.composerFaint },
}));
