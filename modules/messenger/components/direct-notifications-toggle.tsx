/*
 * Shows one bell button in the look of the header, whose role follows the settings query. Without
 * a value it is either disabled during a fetch or offers to fetch again; with a value it flips the
 * setting.
 */
import { useDirectNotificationSettings } from '@/modules/messenger/lib/direct-actions';
import { IconButton } from '@/shared/ui/icon-button';
import { BellSlashSolidIcon } from '@/shared/ui/icons/bell-slash-solid-icon';
import { BellSolidIcon } from '@/shared/ui/icons/bell-solid-icon';
import { CircleWarningIcon } from '@/shared/ui/icons/circle-warning-icon';

/** Turns the notifications of all direct messages on and off. */
export function DirectNotificationsToggle() {
  const { settings, update } = useDirectNotificationSettings();
  // The data is the flag itself. False is a loaded answer, so only undefined may count as "not
  // known yet" in the check below.
  const isEnabled = settings.data;
  const look = { iconSize: 17, tone: 'header' } as const;

  if (isEnabled === undefined) {
    return settings.isFetching ? (
      <IconButton
        {...look}
        icon={BellSolidIcon}
        accessibilityLabel="Загрузка уведомлений директа"
        isDisabled
      />
    ) : (
      <IconButton
        {...look}
        icon={CircleWarningIcon}
        accessibilityLabel="Повторить загрузку уведомлений директа"
        onPress={settings.refetch}
      />
    );
  }
  return (
    <IconButton
      {...look}
      icon={isEnabled ? BellSolidIcon : BellSlashSolidIcon}
      accessibilityLabel={
        isEnabled ? 'Отключить уведомления директа' : 'Включить уведомления директа'
      }
      onPress={() => {
        // A press during a running update is dropped. Otherwise the opposite of the shown value is
        // sent: true on screen runs update with false.
        if (!update.isRunning) update.run(!isEnabled);
      }}
    />
  );
}
