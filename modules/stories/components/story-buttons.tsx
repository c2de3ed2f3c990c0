/*
 * Draws the compact buttons that lie over a story, with the pause button built on the plain one.
 */
import type { StoryPauses } from '@/modules/stories/lib/use-story-pauses';
import { IconButton } from '@/shared/ui/icon-button';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { MediaPauseSolidIcon } from '@/shared/ui/icons/media-pause-solid-icon';
import { MediaPlaySolidIcon } from '@/shared/ui/icons/media-play-solid-icon';

type StoryButtonProps = { icon: IconView; accessibilityLabel: string; onPress: () => void };

/** One of the buttons over a story. */
export const StoryButton = (button: StoryButtonProps) => (
  <IconButton size="compact" tone="secondary" {...button} />
);

/**
 * Icon and label tell what a press will do, not what is going on: play while paused. It follows
 * isPausedByButton, so a pause with another cause doesn't change the button.
 */
export const StoryPauseButton = ({ isPausedByButton, togglePause }: StoryPauses) => (
  <StoryButton
    icon={isPausedByButton ? MediaPlaySolidIcon : MediaPauseSolidIcon}
    accessibilityLabel={isPausedByButton ? 'Продолжить' : 'Пауза'}
    onPress={togglePause}
  />
);
