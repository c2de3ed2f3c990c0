/*
 * Gathers the notification switches in three sections: push on this phone, direct messages, and
 * emails. Each section reads its own source, so one that is loading or has failed leaves the
 * others usable. Push depends on the system permission and on the connection of the device, while
 * the other two are settings that are fetched and then toggled. The direct section is left out for
 * users whose community access is blocked.
 */
import { StyleSheet } from 'react-native';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { useDirectNotificationSettings } from '@/modules/messenger/lib/direct-actions';
import { getPushConnectionError } from '@/modules/push/lib/push-connection-error';
import { usePushPermission } from '@/modules/push/lib/push-permission';
import { registerPushToken, usePushConnection } from '@/modules/push/lib/push-token';
import { useEmailNotifications } from '@/modules/settings/lib/use-email-notifications';
import type { EmailNotificationSettings } from '@/shared/api/generated/endpoints/settings/settings';
import { SPACE } from '@/shared/theme/tokens';
import { BellSolidIcon } from '@/shared/ui/icons/bell-solid-icon';
import { CreditCardSolidIcon } from '@/shared/ui/icons/credit-card-solid-icon';
import { GearSolidIcon } from '@/shared/ui/icons/gear-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { LifeRingSolidIcon } from '@/shared/ui/icons/life-ring-solid-icon';
import { MegaphoneSolidIcon } from '@/shared/ui/icons/megaphone-solid-icon';
import { MobileSolidIcon } from '@/shared/ui/icons/mobile-solid-icon';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { NewspaperSolidIcon } from '@/shared/ui/icons/newspaper-solid-icon';
import { RefreshSolidIcon } from '@/shared/ui/icons/refresh-solid-icon';
import { QueryView } from '@/shared/ui/query-view';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { SettingsRow, SettingsSection, SettingsToggleRow } from '@/shared/ui/settings-list';

type EmailRow = {
  /**
   * Names the flag this row shows and changes; it serves as the React key of the row too.
   */
  key: keyof EmailNotificationSettings;
  icon: IconView;
  title: string;
  meta: string;
};

/**
 * The rows appear in this order. The type doesn't demand one for every setting, so a new field of
 * `EmailNotificationSettings` stays invisible until it gets an entry here.
 */
const EMAIL_ROWS: EmailRow[] = [
  {
    key: 'releaseUpdates',
    icon: MusicAlbumSolidIcon,
    title: 'Статус релизов',
    meta: 'Одобрение, отклонение и смена статуса',
  },
  {
    key: 'pitching',
    icon: MegaphoneSolidIcon,
    title: 'Питчинг',
    meta: 'Решение по заявке на питчинг',
  },
  {
    key: 'paymentAlerts',
    icon: CreditCardSolidIcon,
    title: 'Заказы и платежи',
    meta: 'Покупки, счета и финансовые операции',
  },
  {
    key: 'supportResponses',
    icon: LifeRingSolidIcon,
    title: 'Ответы поддержки',
    meta: 'Когда поддержка ответит в чате',
  },
  {
    key: 'marketingEmails',
    icon: NewspaperSolidIcon,
    title: 'Новости и маркетинг',
    meta: 'Новые функции и спецпредложения',
  },
];

export function NotificationSettingsScreen() {
  const { isBlocked } = useCommunityAccess();
  const { notifications, toggle } = useEmailNotifications();
  // Undefined until the first answer. Once there is data the rows stay, even if a later refetch
  // fails.
  const flags = notifications.data;

  // `key` is taken out of the row before the spread, because React wants it passed on its own.
  // `QueryView` stands in only while there are no flags, to show waiting or an error; that is why
  // its child renders nothing.
  return (
    <CabinetScreen title="Уведомления" isSectionHeader>
      <ScrollPage topSpace={SPACE.sm} gap={SPACE.xl}>
        <SettingsSection title="На телефоне">
          <PushNotificationRow />
        </SettingsSection>
        {isBlocked ? null : (
          <SettingsSection title="Директ">
            <DirectNotificationRow />
          </SettingsSection>
        )}
        <SettingsSection title="Письма на почту">
          {flags ? (
            EMAIL_ROWS.map(({ key, ...row }) => (
              <SettingsToggleRow
                key={key}
                {...row}
                isEnabled={flags[key]}
                onChange={(isEnabled) => toggle(key, isEnabled)}
              />
            ))
          ) : (
            <QueryView
              query={notifications}
              errorMessage="Ошибка загрузки настроек"
              errorStyle={styles.error}
              waitingDelay={0}
            >
              {() => null}
            </QueryView>
          )}
        </SettingsSection>
      </ScrollPage>
    </CabinetScreen>
  );
}

/**
 * The permission is looked at before the connection. A granted permission with a connection under
 * way shows the connecting text, a granted one with a failed connection offers a retry, and a
 * refused one offers to turn push on, whatever the connection says.
 */
function PushNotificationRow() {
  const { permission, enable } = usePushPermission();
  const connection = usePushConnection((state) => state.connection);
  const isGranted = permission === 'granted';
  // Without the permission a connection error is of no use to the user, so it isn't looked up and
  // the row goes on to the enabling chip.
  const error = isGranted ? getPushConnectionError(connection) : null;
  const row = { icon: MobileSolidIcon, title: 'Push-уведомления' };

  if (permission === 'loading') return <SettingsRow {...row} meta="Загружаем…" />;
  if (isGranted && connection === 'connecting') return <SettingsRow {...row} meta="Подключаем…" />;
  if (error) {
    // Retrying registers the push token again. A rejection is swallowed here, since the row takes
    // its text from the connection state and not from this call.
    return (
      <SettingsRow
        {...row}
        meta={error.short}
        trailing={<RetryChip onPress={() => void registerPushToken().catch(() => undefined)} />}
      />
    );
  }
  // Only two cases are left: granted without an error, and not granted. Both chips call the same
  // `enable`; just the label and the icon differ.
  return (
    <SettingsRow
      {...row}
      meta={
        isGranted
          ? 'Включены. Разделы можно выключить в настройках телефона'
          : 'Выключены. Сообщения и статус релизов не придут на телефон'
      }
      trailing={
        <QuietChip
          isInline
          label={isGranted ? 'Настроить' : 'Включить'}
          icon={isGranted ? GearSolidIcon : BellSolidIcon}
          onPress={() => void enable().catch(() => undefined)}
        />
      }
    />
  );
}

function DirectNotificationRow() {
  const { settings, update } = useDirectNotificationSettings();
  const row = { icon: BellSolidIcon, title: 'Уведомления директа' };

  // Compared with undefined because `false` is a loaded answer too: a plain truth test would show
  // a switched-off setting as still loading.
  if (settings.data !== undefined) {
    // The switch is locked while a change is being sent, so a second tap can't start another one
    // on top of it.
    return (
      <SettingsToggleRow
        {...row}
        meta="В кабинете, в Telegram и push. Сообщения и счётчики доступны и без уведомлений"
        isEnabled={settings.data}
        isDisabled={update.isRunning}
        onChange={update.run}
      />
    );
  }
  // Reached only without any data. An error after an earlier success leaves the switch in place
  // above.
  return settings.isError ? (
    <SettingsRow
      {...row}
      meta="Не удалось загрузить настройку"
      trailing={<RetryChip onPress={() => void settings.refetch()} />}
    />
  ) : (
    <SettingsRow {...row} meta="Загружаем…" />
  );
}

const RetryChip = ({ onPress }: { onPress: () => void }) => (
  <QuietChip isInline label="Повторить" icon={RefreshSolidIcon} onPress={onPress} />
);

const styles = StyleSheet.create({ error: { paddingBottom: SPACE.lg } });
