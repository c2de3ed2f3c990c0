/*
 * Lays out one pressable row of a chat list: an avatar, then a first line with title and time,
 * then a second with a status or a preview. The second line is left out when there is neither, and
 * the unread badge moves up to the first. The row holds no state and formats nothing; callers give
 * it finished texts. The size and the gap are exported so that avatars and skeletons can match it.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';

import { UnreadBadge } from '@/modules/messenger/components/unread-badge';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { StatusDot } from '@/shared/ui/status-dot';

export const CONVERSATION_AVATAR_SIZE = 48;
export const CONVERSATION_ROW_GAP = SPACE.md;

type ConversationRowProps = {
  avatar: ReactNode;
  title: string;
  /**
   * Renamed to TitleIcon when taken apart, since JSX reads a lower-case tag as a built-in element
   * and not as a component.
   */
  titleIcon?: IconView;
  /** Empty: none is shown. */
  time: string;
  preview: string;
  /** Takes the place of the preview. */
  status?: string;
  unreadCount: number;
  /** All that the row says to a screen reader. */
  accessibilityLabel: string;
  onPress: () => void;
};

/** A chat in a list: who or what it is about, and what was written last. */
export function ConversationRow({
  avatar,
  title,
  titleIcon: TitleIcon,
  time,
  preview,
  status,
  unreadCount,
  accessibilityLabel,
  onPress,
}: ConversationRowProps) {
  const styles = useThemedStyles();
  const isUnread = unreadCount > 0;
  // Made once and placed in one of two spots below, so it can't show twice. A count of 0 gives no
  // badge.
  const badge = isUnread ? <UnreadBadge count={unreadCount} /> : null;
  // Boolean matters here: with both texts empty, the bare expression could give an empty string,
  // and the && below would put it straight into a View, where React Native wants no text. With a
  // preview of "Hi" this is true and the badge stands on the second line; with neither text it is
  // false and the badge follows the time.
  const hasSecondLine = Boolean(preview || status);

  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {avatar}
      <View style={styles.lines}>
        <View style={styles.line}>
          <View style={styles.name}>
            <AppText variant="contentName" numberOfLines={1} style={styles.title}>
              {title}
            </AppText>
            {TitleIcon && <TitleIcon size={13} color={styles.faint.color} />}
          </View>
          {time ? (
            <AppText variant="contentMeta" style={isUnread ? styles.fresh : styles.faint}>
              {time}
            </AppText>
          ) : null}
          {hasSecondLine ? null : badge}
        </View>
        {hasSecondLine && (
          <View style={styles.line}>
            <View style={styles.preview}>
              {status ? (
                <StatusDot label={status} color={styles.faint.color} />
              ) : (
                <AppText
                  variant="dialogText"
                  numberOfLines={1}
                  style={isUnread ? styles.unread : styles.faint}
                >
                  {preview}
                </AppText>
              )}
            </View>
            {badge}
          </View>
        )}
      </View>
    </Pressable>
  );
}

/**
 * The name takes the free width and the title in it may shrink, so a long title is cut while its
 * icon and the time stay whole.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONVERSATION_ROW_GAP,
    paddingHorizontal: CONTENT_GUTTER,
    paddingVertical: SPACE.md,
  },
  pressed: { opacity: 0.6 },
  lines: { flex: 1, gap: SPACE.xxs },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  title: { flexShrink: 1, color: palette.contentText },
  preview: { flex: 1 },
  faint: { color: palette.composerFaint },
  fresh: { color: palette.handwriting },
  unread: { color: palette.contentBody },
}));
