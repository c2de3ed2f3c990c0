/*
 * Draws the top row of an open story: the author with the story's age on the left, then the
 * buttons for sound, pause, menu and closing. It keeps no state and reports each press to its
 * owner. Sound and menu buttons appear only when the props call for them.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { StoryButton, StoryPauseButton } from '@/modules/stories/components/story-buttons';
import type { StoryPauses } from '@/modules/stories/lib/use-story-pauses';
import type { UserStoryView } from '@/modules/user-stories/lib/user-story-mappers';
import { formatRelativeTime } from '@/shared/lib/format-relative-time';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { DotsSolidIcon } from '@/shared/ui/icons/dots-solid-icon';
import { VolumeUpSolidIcon } from '@/shared/ui/icons/volume-up-solid-icon';
import { VolumeXmarkSolidIcon } from '@/shared/ui/icons/volume-xmark-solid-icon';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { UserAvatar } from '@/shared/ui/user-avatar';

type UserStoryHeaderProps = {
  story: UserStoryView;
  /**
   * Given from outside, so the age moves on whenever the owner's clock ticks.
   */
  now: Date;
  /**
   * Handed whole to the pause button, so both sides work on the same pause state.
   */
  pauses: StoryPauses;
  /** Null where there is nothing to hear. */
  isMuted: boolean | null;
  /**
   * Pressed on the avatar, the name or the age alike: they form one link.
   */
  onOpenAuthor: () => void;
  /**
   * It carries no value; the owner flips the flag and passes it back as `isMuted`.
   */
  onToggleSound: () => void;
  /** For one's own story. */
  onOpenMenu?: () => void;
  onClose: () => void;
};

/** Whose story it is, and the buttons over it. */
export function UserStoryHeader({
  story: { author, createdAt },
  now,
  pauses,
  isMuted,
  onOpenAuthor,
  onToggleSound,
  onOpenMenu,
  onClose,
}: UserStoryHeaderProps) {
  // Computed once for both the visible line and the accessibility label, so they say the same.
  const time = formatRelativeTime(createdAt, now);

  // A fragment without a container: the parent lays these out and has to be a row, in which the
  // author's block takes the free width and pushes the buttons to the end. The sound button's icon
  // shows the present state, while its label names what a press will do: when muted, a crossed
  // speaker labelled as turning the sound on. For null there is no button at all, which is
  // different from false.
  return (
    <>
      <Pressable
        role="link"
        aria-label={`${author.name}, ${time}`}
        onPress={onOpenAuthor}
        style={({ pressed }) => [styles.author, pressed && styles.pressed]}
      >
        <UserAvatar name={author.name} imageKey={author.avatarKey} size={32} />
        <View style={styles.texts}>
          <AppText variant="calloutStrong" numberOfLines={1}>
            {author.name}
          </AppText>
          <AppText variant="caption" tone="secondary" numberOfLines={1}>
            {time}
          </AppText>
        </View>
      </Pressable>
      {isMuted === null ? null : (
        <StoryButton
          icon={isMuted ? VolumeXmarkSolidIcon : VolumeUpSolidIcon}
          accessibilityLabel={isMuted ? 'Включить звук' : 'Выключить звук'}
          onPress={onToggleSound}
        />
      )}
      <StoryPauseButton {...pauses} />
      {onOpenMenu ? (
        <StoryButton icon={DotsSolidIcon} accessibilityLabel="Ещё" onPress={onOpenMenu} />
      ) : null}
      <StoryButton icon={XmarkSolidIcon} accessibilityLabel="Закрыть" onPress={onClose} />
    </>
  );
}

/**
 * `flex: 1` on `texts` limits the name to the width left beside the avatar, so a long one is cut
 * to one line and doesn't run under the buttons.
 */
const styles = StyleSheet.create({
  author: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  texts: { flex: 1 },
  pressed: { opacity: 0.7 },
});
