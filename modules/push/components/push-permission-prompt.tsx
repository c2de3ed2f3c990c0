/*
 * Waits for the launch to end, then checks after a delay whether push can be offered, and opens
 * the dialog if so. A refusal closes it and starts the snooze. A grant switches the same dialog to
 * following the registration, which requestPushPermission has already started: busy, then closed
 * on success or offering a retry on failure.
 */
import { useEffect, useState } from 'react';

import { getIsLaunchShown, subscribeToLaunchShown } from '@/modules/launch/lib/launch-signals';
import { getPushConnectionError } from '@/modules/push/lib/push-connection-error';
import { readPushPermission, requestPushPermission } from '@/modules/push/lib/push-permission';
import { isPushPromptSnoozed, snoozePushPrompt } from '@/modules/push/lib/push-prompt-snooze';
import { registerPushToken, usePushConnection } from '@/modules/push/lib/push-token';
import { useOneShotSignal } from '@/shared/lib/one-shot-signal';
import { ConfirmDialog } from '@/shared/ui/confirm-dialog';

const DELAY_MS = 1500;

/**
 * Rejects when either read fails; the caller takes that as no offer.
 */
async function canOfferPush(): Promise<boolean> {
  const [permission, isSnoozed] = await Promise.all([readPushPermission(), isPushPromptSnoozed()]);
  return permission === 'askable' && !isSnoozed;
}

/** Offers to turn notifications on, a moment after the app has appeared. */
export function PushPermissionPrompt() {
  const isLaunchShown = useOneShotSignal(subscribeToLaunchShown, getIsLaunchShown);
  const connection = usePushConnection((state) => state.connection);
  // Stays true when a successful registration hides the dialog, so a later failure in the same
  // session shows it again.
  const [isShown, setIsShown] = useState(false);
  const [isRequesting, setIsRequesting] = useState(false);
  const [wasGranted, setWasGranted] = useState(false);

  useEffect(() => {
    if (!isLaunchShown) return undefined;
    // Clearing the timer can't stop a check that has already begun, so this flag drops its late
    // result.
    let isMounted = true;
    const timer = setTimeout(async () => {
      const canOffer = await canOfferPush().catch(() => false);
      if (isMounted) setIsShown(canOffer);
    }, DELAY_MS);
    return () => {
      isMounted = false;
      clearTimeout(timer);
    };
  }, [isLaunchShown]);

  const close = () => {
    // Once the permission is granted there is no refusal to remember, so closing after a failed
    // registration leaves the snooze unset.
    if (!wasGranted) snoozePushPrompt();
    setIsShown(false);
  };

  const request = async () => {
    setIsRequesting(true);
    // A request that throws is handled as a refusal, so the dialog closes and is snoozed.
    const permission = await requestPushPermission().catch(() => 'blocked');
    setIsRequesting(false);
    if (permission === 'granted') setWasGranted(true);
    else close();
  };

  const retry = () => {
    // The rejection can be dropped because the failure arrives through the connection state.
    registerPushToken().catch(() => undefined);
  };

  // After the grant the dialog stays until the device is registered.
  const error = wasGranted ? getPushConnectionError(connection) : null;

  // After the grant, any state without an error text, even one before the registration has begun,
  // keeps the confirm button busy.
  return (
    <ConfirmDialog
      isOpen={isShown && !(wasGranted && connection === 'connected')}
      note="уведомления"
      title={error ? 'Уведомления не подключились' : 'Включить уведомления?'}
      text={
        error?.text ??
        'Сообщения, ответы поддержки и статус релизов придут, даже когда приложение закрыто.'
      }
      confirmLabel={wasGranted ? 'Повторить' : 'Включить'}
      confirmingLabel="Включаем…"
      confirmVariant="primary"
      cancelLabel={wasGranted ? 'Закрыть' : 'Не сейчас'}
      recommended="confirm"
      // Also while the dialog leaves: there is nothing to repeat once the device is connected.
      isConfirming={isRequesting || (wasGranted && !error)}
      onConfirm={wasGranted ? retry : request}
      onClose={close}
    />
  );
}
