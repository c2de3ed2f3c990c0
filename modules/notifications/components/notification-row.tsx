/*
 * Draws one notification as a pressable line with an icon circle, the message, an optional quote
 * and the time. It holds no state and sends each command back through `actions` with the whole
 * notification, so the parent decides what opening or removing means. A request to an artist about
 * a release also gets its answer buttons below the line. Those buttons bring their own logic and
 * do not go through `actions`.
 */
import { Pressable, View } from 'react-native';

import { ReleaseRequestActions } from '@/modules/notifications/components/release-request-actions';
import { formatNotificationTime } from '@/modules/notifications/lib/notification-days';
import {
  getNotificationKind,
  getNotificationTone,
} from '@/modules/notifications/lib/notification-kinds';
import { getReplyQuote } from '@/modules/notifications/lib/notification-payload';
import type { AppNotification } from '@/shared/api/generated/endpoints/notifications/notifications';
import { usePalette } from '@/shared/theme/appearance';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { IconButton } from '@/shared/ui/icon-button';
import { DotsVerticalSolidIcon } from '@/shared/ui/icons/dots-vertical-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';

/**
 * Sets the circle, its corner radius (36 / 2 = 18), the stroke inside it and the indent of the
 * answer buttons, so all of them follow one change.
 */
const CIRCLE_SIZE = 36;

/**
 * All four commands share one signature, which lets the row pick a command by name when an
 * accessibility action arrives.
 */
export type NotificationRowActions = Record<
  'open' | 'showMenu' | 'markAsRead' | 'remove',
  (notification: AppNotification) => void
>;

type NotificationRowProps = {
  notification: AppNotification;
  /**
   * The same date that the list groups by, so a row's time cannot disagree with the day title
   * above it.
   */
  today: Date;
  actions: NotificationRowActions;
};

export function NotificationRow({ notification, today, actions }: NotificationRowProps) {
  const styles = useThemedStyles();
  const { type, message, createdDate, isRead } = notification;
  const time = formatNotificationTime(createdDate, today);
  // Null for everything but a reply to a comment, and also for such a reply when its payload
  // carries no text.
  const quote = getReplyQuote(notification);

  // The pressable line is a single element for a screen reader, so the label spells out the unread
  // state that is otherwise shown by a dot and a text colour, and the accessibility actions repeat
  // the commands of the menu. Only two action names are ever offered, and `markAsRead` only while
  // unread, so any name other than `delete` can be treated as `markAsRead`. The answer buttons
  // stand outside the line, so that pressing them does not also open the notification.
  return (
    <View>
      <Pressable
        role="button"
        aria-label={`${message}. ${time}${isRead ? '' : ', не прочитано'}`}
        accessibilityActions={[
          ...(isRead ? [] : [{ name: 'markAsRead', label: 'Отметить прочитанным' }]),
          { name: 'delete', label: 'Удалить' },
        ]}
        onAccessibilityAction={({ nativeEvent }) =>
          actions[nativeEvent.actionName === 'delete' ? 'remove' : 'markAsRead'](notification)
        }
        onPress={() => actions.open(notification)}
        onLongPress={() => actions.showMenu(notification)}
        style={({ pressed }) => [styles.line, pressed && styles.pressed]}
      >
        <KindCircle type={type} />
        <View style={styles.texts}>
          <AppText variant="contentName" style={isRead ? styles.readMessage : styles.message}>
            {message}
          </AppText>
          {quote ? (
            <AppText variant="composerChip" numberOfLines={2} style={styles.quote}>
              {quote}
            </AppText>
          ) : null}
          <View style={styles.moment}>
            {isRead ? null : <View style={styles.dot} />}
            <AppText variant="composerChip" style={styles.time}>
              {time}
            </AppText>
          </View>
        </View>
        <IconButton
          icon={DotsVerticalSolidIcon}
          tone="header"
          accessibilityLabel="Действия с уведомлением"
          onPress={() => actions.showMenu(notification)}
        />
      </Pressable>
      {type === 'release_artist_request' ? (
        <ReleaseRequestActions notification={notification} style={styles.answer} />
      ) : null}
    </View>
  );
}

/**
 * Takes a plain string, since `getNotificationKind` has an icon and a tone even for a type it does
 * not know.
 */
function KindCircle({ type }: { type: string }) {
  const styles = useThemedStyles();
  const palette = usePalette();
  // Renamed with a capital letter because JSX treats a lowercase tag as a built-in element, not as
  // a component.
  const { icon: Icon, toneName } = getNotificationKind(type);
  return (
    <View style={styles.circle}>
      <Icon size={16} color={getNotificationTone(toneName, palette)} />
      <InnerStroke color={palette.composerEdge} radius={CIRCLE_SIZE / 2} />
    </View>
  );
}

/**
 * The indent in `answer` adds up the line's left padding, the circle and the gap after it. A
 * change to `line` has to be repeated there.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  line: {
    flexDirection: 'row',
    gap: SPACE.md,
    paddingVertical: 14,
    paddingLeft: SPACE.lg,
    paddingRight: SPACE.xs,
  },
  pressed: { backgroundColor: palette.neutralFillPressed },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderRadius: CIRCLE_SIZE / 2,
    backgroundColor: palette.framedFill,
  },
  texts: { flex: 1, gap: SPACE.xs },
  message: { color: palette.contentText },
  readMessage: { color: palette.contentBody },
  quote: { color: palette.composerQuiet },
  moment: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: palette.handwriting },
  time: { color: palette.composerFaint },
  // In line with the texts.
  answer: {
    marginLeft: SPACE.lg + CIRCLE_SIZE + SPACE.md,
    marginRight: SPACE.lg,
    marginBottom: 14,
  },
}));
