/*
 * Shows the balance with its breakdown and a button to top it up, above the tariffs. BalanceHero
 * reads the summary query and shows one of three states: placeholders until there is data, a dash
 * with an error message on failure, or the formatted figures. The top-up itself is left to the
 * caller through onDeposit, and the button is there in all three states.
 */
import { View } from 'react-native';

import { TariffGroup } from '@/modules/payments/components/tariff-group';
import { formatBonuses, formatRubles } from '@/modules/payments/lib/payment-format';
import { useBalanceSummary } from '@/modules/payments/lib/payment-queries';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SECTION_GAP, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { LoadError } from '@/shared/ui/load-error';
import { PillAction } from '@/shared/ui/pill-action';

/**
 * Stands for a figure that isn't known yet. A zero here would read as a real balance.
 */
const UNKNOWN = '…';

type BalanceSummaryProps = { onDeposit: () => void };

/**
 * Only the balance depends on the query used here, so a failure there leaves the tariff group in
 * place.
 */
export function BalanceSummary({ onDeposit }: BalanceSummaryProps) {
  const styles = useThemedStyles();
  return (
    <View style={styles.summary}>
      <BalanceHero onDeposit={onDeposit} />
      <TariffGroup />
    </View>
  );
}

/**
 * The figures form one accessible element, so a screen reader goes through them together. The
 * error message and the button are outside that element and stay reachable on their own.
 */
function BalanceHero({ onDeposit }: BalanceSummaryProps) {
  const styles = useThemedStyles();
  const { data: balance, isError, error } = useBalanceSummary();
  // Gives way to a dash whenever the query reports an error, even if a balance is present, so an
  // amount that couldn't be confirmed isn't shown. The details are left out in that case too. The
  // amount being processed appears only when it is above zero.
  const value = balance ? formatRubles(balance.available) : UNKNOWN;

  return (
    <View style={styles.hero}>
      <View accessible style={styles.figures}>
        <AppText variant="dialogText" style={styles.faint}>
          Баланс
        </AppText>
        <AppText
          variant="heroValue"
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.heroValue}
        >
          {isError ? '—' : value}
        </AppText>
        {isError ? null : (
          <View style={styles.details}>
            <BalanceDetail
              label="Доходы"
              value={balance ? formatRubles(balance.revenue) : UNKNOWN}
            />
            <BalanceDetail
              label="Бонусы"
              value={balance ? formatBonuses(balance.bonus) : UNKNOWN}
            />
            {balance && balance.pending > 0 ? (
              <BalanceDetail label="В обработке" value={formatRubles(balance.pending)} />
            ) : null}
          </View>
        )}
      </View>
      {isError ? (
        <LoadError error={error} fallbackMessage="Ошибка загрузки баланса" style={styles.error} />
      ) : null}
      <PillAction tone="accent" label="Пополнить баланс" isInline onPress={onDeposit} />
    </View>
  );
}

/**
 * One label with its value. Plain spaces in the value become non-breaking ones, so an amount such
 * as 1 250 can't be split across two lines when the details wrap.
 */
function BalanceDetail({ label, value }: { label: string; value: string }) {
  const styles = useThemedStyles();
  return (
    <View style={styles.detail}>
      <AppText variant="composerChip" style={styles.muted}>
        {label}
      </AppText>
      <AppText variant="contentStatSmall" style={styles.detailValue}>
        {value.replaceAll(' ', '\u00A0')}
      </AppText>
    </View>
  );
}

/**
 * The maximum width on the main value gives the text a limit to shrink into, which together with
 * the single line keeps a long amount whole. The details wrap as whole pairs when they don't fit
 * in one row. The error drops its top and side padding because the gap of the hero already spaces
 * it.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  summary: { gap: SECTION_GAP },
  hero: { alignItems: 'center', gap: SPACE.xl, paddingTop: SPACE.lg },
  figures: { alignSelf: 'stretch', alignItems: 'center', gap: SPACE.xs },
  faint: { color: palette.contentMuted },
  heroValue: { maxWidth: '100%', color: palette.headingText },
  details: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: SPACE.lg,
    rowGap: SPACE.xs,
    paddingTop: SPACE.xs,
  },
  detail: { flexDirection: 'row', alignItems: 'baseline', gap: SPACE.xs + SPACE.xxs },
  muted: { color: palette.contentMuted },
  detailValue: { color: palette.contentBody },
  error: { alignSelf: 'stretch', paddingTop: 0, paddingHorizontal: 0 },
}));
