/*
 * Asks for confirmation before emptying the cart and leaves the running, the result and the errors
 * to the dialog's command.
 */
import { useClearCart } from '@/modules/shop/lib/cart-queries';
import { CommandDialog } from '@/shared/ui/command-dialog';

export function ClearCartDialog({ onClose }: { onClose: () => void }) {
  return (
    <CommandDialog
      command={useClearCart()}
      note="Очистка"
      title="Вы уверены, что хотите очистить корзину?"
      confirmLabel="Очистить"
      confirmingLabel="Очищаем…"
      confirmVariant="softDanger"
      onClose={onClose}
    />
  );
}
