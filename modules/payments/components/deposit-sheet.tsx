import { canOpenWebPayments } from '@/shared/config/build-flags';
import { openWebPage } from '@/shared/lib/external-links';
import { SITE_LINKS } from '@/shared/lib/site-links';
import { ConfirmDialog } from '@/shared/ui/confirm-dialog';

const DEPOSIT_ADDRESS = `${SITE_LINKS.cabinet}/me/balance`;

type DepositSheetProps = { isOpen: boolean; onClose: () => void };

/** Says where money is added to the balance: the app itself takes none. */
export function DepositSheet({ isOpen, onClose }: DepositSheetProps) {
  const dialog = { note: 'Баланс', title: 'Пополнение баланса', isOpen, onClose };

  if (!canOpenWebPayments) {
    return (
      <ConfirmDialog
        {...dialog}
        text="Пополнить баланс можно в личном кабинете Dorudiа. После оплаты деньги появятся здесь автоматически."
        confirmLabel="Понятно"
        confirmVariant="secondary"
        cancelLabel={null}
        onConfirm={onClose}
      />
    );
  }
  return (
    <ConfirmDialog
      {...dialog}
      text="Пополнить баланс можно на сайте Dorudiа. После оплаты деньги появятся здесь автоматически."
      confirmLabel="Пополнить на сайте"
      onConfirm={() => {
        onClose();
        // As a link of the cabinet the address would lead back to the app's own screen.
        openWebPage(DEPOSIT_ADDRESS).catch(() => undefined);
      }}
    />
  );
}
