/*
 * Lets the user answer a release request right in the list. It shows one of three things: the
 * outcome once there is an answer, nothing for a request that was read without one, or the two
 * buttons.
 */
import { type StyleProp, type ViewStyle } from 'react-native';

import { useReleaseRequestAnswer } from '@/modules/notifications/lib/use-release-request-answer';
import type { AppNotification } from '@/shared/api/generated/endpoints/notifications/notifications';
import { AppText } from '@/shared/ui/app-text';
import { LiveRegion } from '@/shared/ui/live-region';
import { PillAction } from '@/shared/ui/pill-action';
import { PillRow } from '@/shared/ui/pill-row';

const ANSWER_TEXTS = {
  accepted: 'Релиз появится в вашем профиле',
  declined: 'Запрос отклонён',
};

type ReleaseRequestActionsProps = {
  notification: AppNotification;
  /** Where the row places them. */
  style: StyleProp<ViewStyle>;
};

export function ReleaseRequestActions({ notification, style }: ReleaseRequestActionsProps) {
  const { answer, isAnswering, accept, decline } = useReleaseRequestAnswer(notification);

  // Checked before `isRead`, so the outcome stays in view even when the notification already
  // counts as read. The live region lets a screen reader announce it.
  if (answer) {
    return (
      <LiveRegion style={style}>
        <AppText variant="composerChip" tone="tertiary">
          {ANSWER_TEXTS[answer]}
        </AppText>
      </LiveRegion>
    );
  }
  if (notification.isRead) return null;
  // Both buttons are disabled while either answer is on its way, so a second, opposite answer
  // cannot be pressed meanwhile.
  return (
    <PillRow style={style}>
      <PillAction
        tone="accent"
        label="Показать в профиле"
        isDisabled={isAnswering}
        onPress={accept}
      />
      <PillAction tone="quiet" label="Отклонить" isDisabled={isAnswering} onPress={decline} />
    </PillRow>
  );
}
