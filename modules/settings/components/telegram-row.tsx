/*
 * Renders one settings row with three faces: a loading line while the status is pending, a linked
 * row with a chip to unlink, and an unlinked row whose chip starts linking or cancels it. The
 * status, the code and the commands come from useTelegramLink, while this side keeps only whether
 * the unlink dialog is open. A code from generate opens the panel with the token and its
 * countdown, and a status that turns to linked replaces that panel. Unlinking takes two steps: the
 * chip only opens the dialog, which is handed the unlink command.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { formatSeconds } from '@/modules/releases/lib/release-format';
import { describeLink } from '@/modules/settings/lib/telegram-status';
import { useCopy } from '@/modules/settings/lib/use-copy';
import { type LinkCode, useTelegramLink } from '@/modules/settings/lib/use-telegram-link';
import { openInExternalApp } from '@/shared/lib/external-links';
import { SITE_LINKS } from '@/shared/lib/site-links';
import { useCurrentTime } from '@/shared/lib/use-current-time';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CommandDialog } from '@/shared/ui/command-dialog';
import { ArrowUpRightIcon } from '@/shared/ui/icons/arrow-up-right-icon';
import { ChainLinkIcon } from '@/shared/ui/icons/chain-link-icon';
import { CheckSolidIcon } from '@/shared/ui/icons/check-solid-icon';
import { CopySolidIcon } from '@/shared/ui/icons/copy-solid-icon';
import { RefreshSolidIcon } from '@/shared/ui/icons/refresh-solid-icon';
import { TelegramIcon } from '@/shared/ui/icons/telegram-icon';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { SettingsRow } from '@/shared/ui/settings-list';

/** Links the account to the service's Telegram bot, and takes the link away. */
export function TelegramRow() {
  const { status, linkCode, generate, unlink, cancelLinking } = useTelegramLink();
  // The dialog is rendered beside the linked and unlinked rows, not inside either, so a status
  // that flips to unlinked doesn't take it off the screen. It goes once it calls onClose.
  const [isUnlinking, setIsUnlinking] = useState(false);
  const row = { icon: TelegramIcon, title: 'Telegram' };

  // Returning here keeps the link chip from a member whose status isn't known yet. A status that
  // is no longer pending but has no data falls through to the unlinked row, because isLinked is
  // then undefined.
  if (status.isPending) return <SettingsRow {...row} meta="Загружаем…" />;
  return (
    <>
      {status.data?.isLinked ? (
        <SettingsRow
          {...row}
          meta={describeLink(status.data)}
          trailing={
            <QuietChip
              key="unlink"
              isInline
              label={unlink.isRunning ? 'Отвязка…' : 'Отвязать'}
              icon={XmarkSolidIcon}
              isBusy={unlink.isRunning}
              onPress={() => setIsUnlinking(true)}
            />
          }
        >
          {status.data.needsBotStart ? <BotStartPanel /> : null}
        </SettingsRow>
      ) : (
        <SettingsRow
          {...row}
          meta="Уведомления о релизах, статистике и важных событиях"
          trailing={
            linkCode ? (
              <QuietChip
                key="cancel"
                isInline
                label="Отмена"
                icon={XmarkSolidIcon}
                onPress={cancelLinking}
              />
            ) : (
              <QuietChip
                key="link"
                isInline
                label={generate.isRunning ? 'Подключаем…' : 'Подключить'}
                icon={ChainLinkIcon}
                isBusy={generate.isRunning}
                onPress={() => void generate.run()}
              />
            )
          }
        >
          {linkCode ? (
            <LinkCodePanel
              linkCode={linkCode}
              isGenerating={generate.isRunning}
              onRenew={() => void generate.run()}
            />
          ) : null}
        </SettingsRow>
      )}
      {isUnlinking ? (
        <CommandDialog
          command={unlink}
          note="Telegram"
          title="Отвязать Telegram?"
          text="Вы перестанете получать уведомления. Привязать снова можно в любой момент."
          confirmLabel="Отвязать"
          confirmingLabel="Отвязка…"
          confirmVariant="softDanger"
          onClose={() => setIsUnlinking(false)}
        />
      ) : null}
    </>
  );
}

/**
 * The code can't be null here: TelegramRow mounts the panel only while it has one. onRenew runs
 * the same generate command as the link chip.
 */
type LinkCodePanelProps = { linkCode: LinkCode; isGenerating: boolean; onRenew: () => void };

/**
 * Before the code expires, the second chip opens the bot; afterwards it asks for a new code, and
 * copying is disabled. No part of the code is kept in state, so a renewed linkCode prop resets the
 * countdown by itself.
 */
function LinkCodePanel({ linkCode, isGenerating, onRenew }: LinkCodePanelProps) {
  const styles = useThemedStyles();
  const now = useCurrentTime(1000);
  const { isCopied, copy } = useCopy();
  // expiresAt counts milliseconds, like getTime(). With 61500 ms left this gives 61; with 999 ms
  // left it gives 0, which already counts as expired, so the last second is never shown as a
  // running countdown.
  const secondsLeft = Math.floor((linkCode.expiresAt - now.getTime()) / 1000);
  // Also when the server's date can't be read.
  const isExpired = !(secondsLeft > 0);

  return (
    <View style={styles.panel}>
      <View style={styles.codeLine}>
        <AppText selectable variant="title" style={styles.code}>
          {linkCode.token}
        </AppText>
        <AppText variant="footnote" tone="tertiary" style={styles.countdown}>
          {isExpired ? 'Код истёк' : formatSeconds(secondsLeft)}
        </AppText>
      </View>
      <AppText variant="composerChip" style={styles.hint}>
        Отправьте код боту @vuduvu_bot. Страница обновится сама.
      </AppText>
      <View style={styles.chips}>
        <QuietChip
          isInline
          label={isCopied ? 'Скопировано' : 'Копировать'}
          icon={isCopied ? CheckSolidIcon : CopySolidIcon}
          isDisabled={isExpired}
          onPress={() => void copy(linkCode.token)}
        />
        {isExpired ? (
          <QuietChip
            isInline
            label={isGenerating ? 'Получаем…' : 'Новый код'}
            icon={RefreshSolidIcon}
            isBusy={isGenerating}
            onPress={onRenew}
          />
        ) : (
          <OpenBotChip />
        )}
      </View>
    </View>
  );
}

/**
 * Shown under a linked row when needsBotStart is set. The link itself stands, so there is no code
 * to copy, only a bot to open and start.
 */
function BotStartPanel() {
  const styles = useThemedStyles();
  return (
    <View style={styles.panel}>
      <AppText variant="composerChip" style={styles.hint}>
        Мы сменили бота. Откройте @vuduvu_bot и нажмите «Запустить», чтобы уведомления приходили.
      </AppText>
      <View style={styles.chips}>
        <OpenBotChip />
      </View>
    </View>
  );
}

/**
 * Shared by both panels. A rejected opening is swallowed, so it shows nothing and leaves no
 * unhandled rejection behind.
 */
const OpenBotChip = () => (
  <QuietChip
    isInline
    label="Открыть бота"
    icon={ArrowUpRightIcon}
    onPress={() => void openInExternalApp(SITE_LINKS.telegramBot).catch(() => undefined)}
  />
);

/**
 * The components above may call this const because they run only after the module has been
 * evaluated. The token takes the width that the countdown leaves, so tabular digits, all equally
 * wide, keep the line steady as the seconds change.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  panel: { gap: SPACE.md, paddingHorizontal: SPACE.lg, paddingBottom: SPACE.lg },
  codeLine: { flexDirection: 'row', alignItems: 'baseline', gap: SPACE.md },
  code: { flex: 1, letterSpacing: 2, color: palette.contentText },
  countdown: { fontVariant: ['tabular-nums'] },
  hint: { color: palette.composerQuiet },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
}));
