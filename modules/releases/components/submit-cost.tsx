/*
 * Shows what sending a release costs, from a quote query that the parent owns. The states are
 * taken in order: first load, failure or retry, then the answer, which is either a note that
 * payment is needed or the reason why nothing is due. The order matters, as `quote.data` is
 * certain to be there only after the first two returns.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import {
  describeFreeDistribution,
  PAID_SUBMIT_NOTE,
} from '@/modules/releases/lib/free-distribution';
import type { SubmitQuote } from '@/shared/api/generated/endpoints/release/release-records';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FactRow } from '@/shared/ui/fact-row';
import { RefreshSolidIcon } from '@/shared/ui/icons/refresh-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';

type SubmitCostProps = { quote: UseQueryResult<SubmitQuote> };

export function SubmitCost({ quote }: SubmitCostProps) {
  // After a failure the next attempt is pending as well: the chip shows that one.
  if (quote.isPending && quote.errorUpdateCount === 0) {
    return (
      <AppText variant="callout" tone="tertiary" style={styles.text}>
        Считаем стоимость…
      </AppText>
    );
  }
  // A retry without data is pending again, so it has to be caught here too; otherwise the text and
  // the button would vanish during the attempt. `isFetching` then marks the chip as busy.
  if (quote.isPending || quote.isError) {
    return (
      <View style={styles.failure}>
        <AppText variant="callout" tone="danger" style={styles.text}>
          Не удалось узнать стоимость.
        </AppText>
        <QuietChip
          label="Повторить"
          icon={RefreshSolidIcon}
          isInline
          isBusy={quote.isFetching}
          onPress={() => quote.refetch()}
        />
      </View>
    );
  }
  const reason = describeFreeDistribution(quote.data);
  if (!reason) {
    return (
      <AppText variant="callout" tone="secondary" style={styles.text}>
        {PAID_SUBMIT_NOTE}
      </AppText>
    );
  }
  // A tariff covers moderation and delivery, so «по тарифу» stands in two rows; a release with
  // `due` at 0 and no tariff gets one row, «оплачен».
  if (!quote.data.distribution.byTariff) return <FactRow label="Выпуск релиза" value={reason} />;
  return (
    <View>
      <FactRow label="Модерация" value={reason} />
      <FactRow label="Доставка на площадки" value={reason} />
    </View>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  failure: { alignItems: 'center', gap: SPACE.sm },
});
