import type { SubmitQuote } from '@/shared/api/generated/endpoints/release/release-records';

export const PAID_SUBMIT_NOTE =
  'Выпуск этого релиза платный. Оплатить и отправить его можно на сайте Dorudiа';

/** Why nothing is to be paid for sending a release; null when something is. */
export function describeFreeDistribution({ distribution }: SubmitQuote): string | null {
  if (distribution.byTariff) return 'по тарифу';
  return distribution.due <= 0 ? 'оплачен' : null;
}
