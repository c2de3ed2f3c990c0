/*
 * Waits for the user to answer in the Telegram bot and reports the answer to the parent. The
 * status of the reset is read by its token, and each new piece of data passes through an effect
 * that calls one of two callbacks. Until then the step shows either a waiting line or an error,
 * along with a button to the bot and a way to pick another method.
 */
import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { AuthErrorLine } from '@/modules/auth/components/auth-error-line';
import { AuthQuietLink } from '@/modules/auth/components/auth-quiet-link';
import { getAuthErrorMessage } from '@/modules/auth/lib/auth-errors';
import { useResetStatus } from '@/modules/auth/lib/reset-status';
import { openInExternalApp } from '@/shared/lib/external-links';
import { SITE_LINKS } from '@/shared/lib/site-links';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Button } from '@/shared/ui/button';
import { TelegramIcon } from '@/shared/ui/icons/telegram-icon';
import { LiveRegion } from '@/shared/ui/live-region';

type TelegramConfirmationStepProps = {
  /** Names the reset that the user confirms in the bot. */
  token: string;
  onConfirmed: () => void;
  onRejected: () => void;
  onChooseAnotherMethod: () => void;
};

export function TelegramConfirmationStep({
  token,
  onConfirmed,
  onRejected,
  onChooseAnotherMethod,
}: TelegramConfirmationStepProps) {
  const palette = usePalette();
  const { data, error, failureReason } = useResetStatus(token);
  // A final error comes first, and otherwise the reason of the latest failed attempt is shown, so
  // trouble is visible before the checks give up.
  const failure = error ?? failureReason;

  // As an effect event it sees the parent's latest callbacks without being a dependency.
  // Confirmation must be tested first: an answer with confirmed true and valid false counts as
  // confirmed. Missing data calls neither callback.
  const handleAnswer = useEffectEvent(() => {
    // A confirmed reset may already count as used up.
    if (data?.confirmed) onConfirmed();
    else if (data?.valid === false) onRejected();
  });
  // Depends on the data alone, so a parent that passes new functions on each render doesn't cause
  // the same answer to be reported again.
  useEffect(() => handleAnswer(), [data]);

  return (
    <View style={styles.step}>
      <Button
        label="Открыть бота"
        icon={TelegramIcon}
        variant="tintedAccent"
        size="large"
        onPress={() => void openInExternalApp(SITE_LINKS.telegramBot).catch(() => undefined)}
      />
      {failure ? (
        <AuthErrorLine
          message={getAuthErrorMessage(
            failure,
            'Не удалось узнать ответ из\u00a0Telegram. Проверяем ещё раз',
          )}
        />
      ) : (
        <LiveRegion style={styles.waiting}>
          <ActivityIndicator size="small" color={palette.accent} />
          <AppText variant="footnote" tone="tertiary" style={styles.waitingText}>
            Экран обновится сам после ответа в боте
          </AppText>
        </LiveRegion>
      )}
      <AuthQuietLink label="Выбрать другой способ" onPress={onChooseAnotherMethod} />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: SPACE.lg },
  waiting: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: SPACE.sm },
  waitingText: { flexShrink: 1 },
});
