/*
 * Draws the row of tools under a post's text: bold, italic and link in one group, photos, videos
 * and a release in another, and a character counter at the far end. ComposerToolbar keeps no
 * state. Marks and link removal call the text state it is given, while everything that needs a
 * picker or a sheet goes out through callbacks. Its flags become the active, busy and disabled
 * props of Tool, the one button component, which turns them into colour, spinner and accessibility
 * state.
 */
import { ActivityIndicator, Pressable, View } from 'react-native';

import type { FormattedTextState } from '@/modules/post-composer/lib/use-formatted-text';
import { POST_MAX_LENGTH } from '@/modules/posts/lib/editable-post';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE, TOUCH_TARGET } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BoldIcon } from '@/shared/ui/icons/bold-icon';
import { ChainLinkIcon } from '@/shared/ui/icons/chain-link-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { ImageIcon } from '@/shared/ui/icons/image-icon';
import { ItalicIcon } from '@/shared/ui/icons/italic-icon';
import { MusicListIcon } from '@/shared/ui/icons/music-list-icon';
import { VideoIcon } from '@/shared/ui/icons/video-icon';

/**
 * Also the height of the separator and the size of the spinner, so a busy tool takes the same room
 * as an idle one.
 */
const ICON_SIZE = 17;
/**
 * Padding on both sides of an icon, which makes a tool 17 + 2 * 7 = 31 wide.
 */
const SIDE_ROOM = 7;

type ComposerToolbarProps = {
  text: FormattedTextState;
  hasPhotos: boolean;
  hasVideos: boolean;
  hasRelease: boolean;
  /**
   * Swaps the icon for a spinner and nothing more. The button is locked through isMediaLocked, so
   * the parent has to set that too while a choice is being made.
   */
  isPickingPhotos: boolean;
  isPickingVideos: boolean;
  /** The post holds as many photos and films as it may, or some are being chosen. */
  isMediaLocked: boolean;
  /** The post has its release or smart link. */
  isCardLocked: boolean;
  /**
   * Locks every tool at once, on top of the narrower media and card locks.
   */
  isDisabled: boolean;
  /**
   * Called only when the caret is not in a link. Inside one, the same button removes the link
   * instead.
   */
  onLinkRequest: () => void;
  onAddPhotos: () => void;
  onAddVideos: () => void;
  onPickRelease: () => void;
};

/** What can be done with the text of a post, and added to it. */
export function ComposerToolbar({
  text,
  hasPhotos,
  hasVideos,
  hasRelease,
  isPickingPhotos,
  isPickingVideos,
  isMediaLocked,
  isCardLocked,
  isDisabled,
  onLinkRequest,
  onAddPhotos,
  onAddVideos,
  onPickRelease,
}: ComposerToolbarProps) {
  const styles = useThemedStyles();
  // Counts UTF-16 units, as string length does, so one emoji may add two or more to the counter.
  const { length } = text.post.text;

  return (
    <View style={styles.row}>
      <View style={styles.group}>
        <Tool
          icon={BoldIcon}
          label="Жирный"
          isActive={text.isBold}
          isDisabled={isDisabled}
          onPress={() => text.toggleMark('isBold')}
        />
        <Tool
          icon={ItalicIcon}
          label="Курсив"
          isActive={text.isItalic}
          isDisabled={isDisabled}
          onPress={() => text.toggleMark('isItalic')}
        />
        <Tool
          icon={ChainLinkIcon}
          label={text.isLink ? 'Удалить ссылку' : 'Вставить ссылку'}
          isActive={text.isLink}
          isDisabled={isDisabled}
          onPress={text.isLink ? text.removeLinkAtCaret : onLinkRequest}
        />
      </View>
      <View style={styles.separator} />
      <View style={styles.group}>
        <Tool
          icon={ImageIcon}
          label="Добавить картинки"
          isActive={hasPhotos}
          isBusy={isPickingPhotos}
          isDisabled={isDisabled || isMediaLocked}
          onPress={onAddPhotos}
        />
        <Tool
          icon={VideoIcon}
          label="Добавить видео: MP4, MOV или WebM до 400 МБ и 30 минут"
          isActive={hasVideos}
          isBusy={isPickingVideos}
          isDisabled={isDisabled || isMediaLocked}
          onPress={onAddVideos}
        />
        <Tool
          icon={MusicListIcon}
          label="Прикрепить релиз"
          isActive={hasRelease}
          isDisabled={isDisabled || isCardLocked}
          onPress={onPickRelease}
        />
      </View>
      <AppText
        variant="composerCounter"
        aria-label={`Символов: ${length} из ${POST_MAX_LENGTH}`}
        style={styles.counter}
      >
        {`${length} из ${POST_MAX_LENGTH}`}
      </AppText>
    </View>
  );
}

type ToolProps = {
  icon: IconView;
  label: string;
  isActive?: boolean;
  /**
   * Busy doesn't disable the press by itself. The caller passes isDisabled along with it.
   */
  isBusy?: boolean;
  isDisabled: boolean;
  onPress: () => void;
};

function Tool({
  icon: Icon,
  label,
  isActive = false,
  isBusy = false,
  isDisabled,
  onPress,
}: ToolProps) {
  const styles = useThemedStyles();
  // The icon and the spinner share this colour, so an active tool keeps its tint while it is busy.
  const { color } = isActive ? styles.active : styles.quiet;

  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-pressed={isActive}
      // The phone's word for it; a browser ignores it.
      accessibilityState={{ selected: isActive }}
      aria-busy={isBusy}
      disabled={isDisabled}
      onPress={onPress}
      style={({ pressed }) => [styles.tool, (pressed || isDisabled) && styles.dimmed]}
    >
      {isBusy ? <ActivityIndicator size={ICON_SIZE} color={color} /> : null}
      {isBusy ? null : <Icon size={ICON_SIZE} color={color} />}
    </Pressable>
  );
}

/**
 * The negative group margin cancels the padding of the outer tools. Two neighbouring icons stand 7
 * + 7 = 14 apart, and an icon stands 14 from the separator as well, since that padding is
 * cancelled and only the separator's own 2 * 7 remains. Change SIDE_ROOM and all of these move
 * together.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    flexWrap: 'wrap',
    rowGap: SPACE.sm,
  },
  // The first icon stands where the text begins.
  group: { flexDirection: 'row', marginHorizontal: -SIDE_ROOM },
  separator: {
    width: 1,
    height: ICON_SIZE,
    marginHorizontal: 2 * SIDE_ROOM,
    backgroundColor: palette.composerSeparator,
  },
  counter: { marginLeft: 'auto', paddingLeft: SPACE.sm, color: palette.composerCounter },
  tool: {
    height: TOUCH_TARGET,
    // The tools are easy to hit, and take the room of their icons.
    marginVertical: (ICON_SIZE - TOUCH_TARGET) / 2,
    paddingHorizontal: SIDE_ROOM,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: { opacity: palette.disabledOpacity },
  active: { color: palette.contentBody },
  quiet: { color: palette.composerQuiet },
}));
