/*
 * Offers one chip that reads as busy while the request runs; the caller owns both the request and
 * its loading state.
 */
import { CheckDoubleSolidIcon } from '@/shared/ui/icons/check-double-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';

type MarkAllAsReadButtonProps = { isLoading: boolean; onPress: () => void };

export const MarkAllAsReadButton = ({ isLoading, onPress }: MarkAllAsReadButtonProps) => (
  <QuietChip
    isInline
    icon={CheckDoubleSolidIcon}
    label="Прочитать все"
    isBusy={isLoading}
    onPress={onPress}
  />
);
