/*
 * Draws the top bar of a chat: a back button, the avatar with title and subtitle, and a menu
 * button if there is a menu. The middle part doubles as a link to the profile when the caller
 * gives a handler for it. What is left out of the props decides what is drawn, so the bar has no
 * state of its own.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGoBack } from '@/shared/navigation/use-go-back';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SCREEN_HEADER_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { IconButton } from '@/shared/ui/icon-button';
import { ArrowLeftSolidIcon } from '@/shared/ui/icons/arrow-left-solid-icon';
import { DotsVerticalSolidIcon } from '@/shared/ui/icons/dots-vertical-solid-icon';

/**
 * The header places the avatar as it comes and doesn't size it, so whoever builds the node has to
 * set the size.
 */
export const CHAT_HEADER_AVATAR_SIZE = 36;

type ChatHeaderProps = {
  avatar: ReactNode;
  title: string;
  /**
   * The online dot sits in the subtitle's row, so without a subtitle, or with an empty one,
   * isOnline shows nothing.
   */
  subtitle?: string;
  /** Left out: no dot stands before the subtitle. */
  isOnline?: boolean;
  /**
   * Left out: the menu button isn't drawn, and the subject takes its space.
   */
  onOpenMenu?: () => void;
  /**
   * Left out: the subject looks the same but is disabled and has neither the link role nor the
   * hint.
   */
  onOpenProfile?: () => void;
};

export function ChatHeader({
  avatar,
  title,
  subtitle,
  isOnline,
  onOpenMenu,
  onOpenProfile,
}: ChatHeaderProps) {
  const styles = useThemedStyles();
  // The bar reaches under the status bar, and this inset pushes its content below it.
  const { top } = useSafeAreaInsets();
  const goBack = useGoBack();

  // The dot has three cases: undefined draws none, false a faint one, true the same dot with the
  // online colour laid over it.
  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <IconButton
        size="compact"
        tone="header"
        icon={ArrowLeftSolidIcon}
        accessibilityLabel="Назад"
        onPress={goBack}
      />
      <Pressable
        role={onOpenProfile && 'link'}
        accessibilityHint={onOpenProfile && 'Открыть профиль'}
        disabled={!onOpenProfile}
        onPress={onOpenProfile}
        style={({ pressed }) => [styles.subject, pressed && styles.pressed]}
      >
        {avatar}
        <View style={styles.titles}>
          <AppText variant="contentName" role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
          {subtitle ? (
            <View style={styles.subtitleRow}>
              {isOnline === undefined ? null : (
                <View style={[styles.dot, isOnline && styles.onlineDot]} />
              )}
              <AppText variant="composerChip" numberOfLines={1} style={styles.subtitle}>
                {subtitle}
              </AppText>
            </View>
          ) : null}
        </View>
      </Pressable>
      {onOpenMenu ? (
        <IconButton
          size="compact"
          tone="header"
          icon={DotsVerticalSolidIcon}
          iconSize={17}
          accessibilityLabel="Действия с чатом"
          onPress={onOpenMenu}
        />
      ) : null}
    </View>
  );
}

/**
 * The subject's minimum height lies below the inset, so the bar grows with it: an inset of 47 adds
 * 47 to the total. Both the subject and the titles have flex 1, which confines a long title to the
 * space between the buttons, where it is cut to one line.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.sm,
    paddingBottom: SPACE.sm,
    borderBottomWidth: 1,
    borderBottomColor: palette.contentSeparator,
  },
  subject: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: SCREEN_HEADER_HEIGHT,
  },
  pressed: { opacity: 0.6 },
  titles: { flex: 1, gap: 1 },
  title: { color: palette.contentText },
  subtitleRow: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs + SPACE.xxs },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: palette.composerFaint },
  onlineDot: { backgroundColor: palette.handwriting },
  subtitle: { flexShrink: 1, color: palette.composerFaint },
}));
