import { useRouter } from 'expo-router';

import { useCreateSupportChat } from '@/modules/messenger/lib/support-chat-mutations';
import type { ShopOrder } from '@/shared/api/generated/endpoints/shop/shop';

/** Opens the support chat of an order, or a new one that begins with the order's number. */
export function useOrderSupport(): (order: ShopOrder) => void {
  const router = useRouter();
  const creation = useCreateSupportChat();

  return ({ orderNumber, supportTicketId }) => {
    if (supportTicketId) {
      router.push({
        pathname: '/messenger/support/[chatId]',
        params: { chatId: supportTicketId },
      });
    } else if (!creation.isRunning) {
      creation.run({ draft: `Здравствуйте! По заказу №${orderNumber}: ` });
    }
  };
}
