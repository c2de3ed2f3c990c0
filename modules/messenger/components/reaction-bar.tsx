/*
 * Lays out the reactions to a message as a wrapping row of pills and passes a press on one to the
 * caller. Counts and the user's own mark are read from the groups, so a pill changes only when new
 * groups arrive.
 */
import { Pressable, View } from 'react-native';

import { describeReactionGroup, type ReactionGroup } from '@/modules/messenger/lib/reactions';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

type ReactionBarProps = {
  groups: ReactionGroup[];
  authors: Parameters<typeof describeReactionGroup>[1];
  /** The user's last press is on its way. */
  isBusy: boolean;
  /**
   * Gets the whole group, whose isMine tells whether the press gives or takes back.
   */
  onToggle: (group: ReactionGroup) => void;
};

/** The reactions to a message; a press gives the same one, or takes the user's own back. */
export function ReactionBar({ groups, authors, isBusy, onToggle }: ReactionBarProps) {
  const styles = useThemedStyles();

  // The emoji is the key, so a list needs one group per emoji. A count of 1 isn't written out;
  // from 2 on it stands beside the emoji.
  return (
    <View style={styles.bar}>
      {groups.map((group) => (
        <Pressable
          key={group.emoji}
          role="button"
          aria-label={describeReactionGroup(group, authors)}
          accessibilityHint={group.isMine ? 'Убрать реакцию' : 'Поставить такую же реакцию'}
          aria-selected={group.isMine}
          aria-disabled={isBusy}
          onPress={() => {
            // The aria-disabled above only describes the state and doesn't stop presses, so they
            // are dropped here.
            if (!isBusy) onToggle(group);
          }}
          style={({ pressed }) => [
            styles.pill,
            group.isMine && styles.ownPill,
            pressed && !isBusy && styles.pressed,
            isBusy && styles.busy,
          ]}
        >
          <AppText style={styles.emoji}>{group.emoji}</AppText>
          {group.count > 1 ? (
            <AppText variant="captionStrong" tone={group.isMine ? 'accent' : 'secondary'}>
              {group.count}
            </AppText>
          ) : null}
        </Pressable>
      ))}
    </View>
  );
}

/**
 * The transparent border keeps its width of 1 in the layout, so a pill that becomes the user's own
 * changes colour but not size.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  bar: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, paddingTop: SPACE.xs },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 26,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 13,
    backgroundColor: palette.neutralFill,
  },
  ownPill: { borderColor: palette.accentTintBorder, backgroundColor: palette.accentSoft },
  pressed: { backgroundColor: palette.neutralFillPressed },
  busy: { opacity: palette.disabledOpacity },
  emoji: { fontSize: 14 },
}));
