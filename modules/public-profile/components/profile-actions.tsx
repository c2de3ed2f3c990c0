/*
 * Draws the row of buttons under a profile's name. The owner gets a single share button, a visitor
 * gets follow, write if allowed, and share. Nothing is decided or stored here: the state comes in
 * as props and taps go out through callbacks, except for sharing, which is done on the spot. The
 * buttons sit in Glass, which puts frosted glass behind them when there is a picture to show
 * through it.
 */
import type { ReactNode, RefObject } from 'react';
import { type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';

import { getProfileShareMessage } from '@/modules/public-profile/lib/profile-format';
import { shareLink } from '@/shared/lib/share-link';
import { usePalette } from '@/shared/theme/appearance';
import { PILL_RADIUS, SPACE } from '@/shared/theme/tokens';
import { CIRCLE_ACTION_SIZE, CircleAction } from '@/shared/ui/circle-action';
import { FrostedGlass } from '@/shared/ui/frosted-glass';
import { MessageIcon } from '@/shared/ui/icons/message-icon';
import { ShareIcon } from '@/shared/ui/icons/share-icon';
import { ShareRightSolidIcon } from '@/shared/ui/icons/share-right-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { restOfRow } from '@/shared/ui/rest-of-row';
import { useWordRoom } from '@/shared/ui/whole-words';

/**
 * A limit, not a fixed width: the follow button gives way on a narrow row and stops growing here
 * on a wide one.
 */
const FOLLOW_WIDTH = 240;
const FOLLOW_LABELS = { yes: 'Вы подписаны', no: 'Подписаться' };

type GlassTarget = RefObject<ViewInstance | null>;

/**
 * On the member's own page just the name, the slug and the glass target have an effect; the rest
 * is for visitors.
 */
export type ProfileActionsProps = {
  slug: string;
  name: string;
  isFollowing: boolean;
  isOwnProfile: boolean;
  /**
   * Without it the write button is left out, while isOpeningConversation keeps the button in place
   * and disables it.
   */
  canWrite: boolean;
  isOpeningConversation: boolean;
  onWrite: () => void;
  onToggleFollow: () => void;
  /** The picture behind, if there is one. */
  glassTarget?: GlassTarget;
};

/** What a visitor can do on a member's page, and the member on their own. */
export function ProfileActions({
  slug,
  name,
  isFollowing,
  isOwnProfile,
  canWrite,
  isOpeningConversation,
  onWrite,
  onToggleFollow,
  glassTarget,
}: ProfileActionsProps) {
  const { glassLabel } = usePalette();
  // Measured over both labels and not the current one, so that following or unfollowing doesn't
  // change the room the button asks for. SPACE.lg is added for its two sides.
  const labelRoom = useWordRoom(Object.values(FOLLOW_LABELS), 'dialogAction') + 2 * SPACE.lg;
  const share = () => shareLink(getProfileShareMessage(name, slug));

  // Has to stay below the hooks, which must run in the same order whichever set of buttons is
  // drawn.
  if (isOwnProfile) {
    return (
      <Glass target={glassTarget}>
        <QuietChip
          isInline
          isOnCover
          label="Поделиться"
          icon={ShareRightSolidIcon}
          onPress={share}
        />
      </Glass>
    );
  }
  return (
    <View style={styles.row}>
      <Glass target={glassTarget} style={[restOfRow(labelRoom), styles.follow]}>
        <PillAction
          // Another button, not the same one with another meaning: a quick second tap is not for it.
          key={String(isFollowing)}
          isOnCover
          tone={isFollowing ? 'quiet' : 'accent'}
          label={isFollowing ? FOLLOW_LABELS.yes : FOLLOW_LABELS.no}
          onPress={onToggleFollow}
        />
      </Glass>
      {canWrite ? (
        <Glass target={glassTarget}>
          <CircleAction
            label="Написать"
            icon={MessageIcon}
            iconColor={glassLabel}
            isDisabled={isOpeningConversation}
            onPress={onWrite}
          />
        </Glass>
      ) : null}
      <Glass target={glassTarget}>
        <CircleAction label="Поделиться" icon={ShareIcon} iconColor={glassLabel} onPress={share} />
      </Glass>
    </View>
  );
}

/**
 * Without a target the children are drawn on their own, with no glass. The style goes to the outer
 * view, so it places the button and its glass together.
 */
type GlassProps = { target?: GlassTarget; style?: StyleProp<ViewStyle>; children: ReactNode };

/** Its controls are as round as they can be, and take touches beyond their edges. */
const Glass = ({ target, style, children }: GlassProps) => (
  <View style={style}>
    {target ? (
      <View style={styles.glass}>
        <FrostedGlass target={{ ref: target, look: 'cover' }} />
      </View>
    ) : null}
    {children}
  </View>
);

/**
 * The rounded clipping belongs to the glass layer and not to the view around the button, which
 * would otherwise cut off the touch area beyond the button's edges. The layer fills that view and
 * ignores touches, so it never takes a tap meant for the button.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'stretch',
    gap: SPACE.sm,
  },
  follow: { maxWidth: FOLLOW_WIDTH, minHeight: CIRCLE_ACTION_SIZE },
  glass: {
    ...StyleSheet.absoluteFill,
    borderRadius: PILL_RADIUS,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});
