/*
 * Gets a support file's address through the query cache, so one fetched less than 45 minutes ago
 * is reused, then opens it as a web page.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { supportFileQuery } from '@/modules/messenger/lib/use-support-file-url';
import { openWebPage } from '@/shared/lib/external-links';
import { showFailureToast } from '@/shared/lib/show-toast';

/** Opens the file of a support message in the browser. */
export function useOpenSupportFile() {
  const cache = useQueryClient();
  const [openingMessageId, setOpeningMessageId] = useState<string | null>(null);

  const openFile = async (messageId: string): Promise<void> => {
    setOpeningMessageId(messageId);
    try {
      await openWebPage(await cache.fetchQuery(supportFileQuery(messageId)));
    } catch (error) {
      showFailureToast(error, 'Ошибка скачивания файла');
    }
    // A later press may have taken over: if A ends while B is opening, B stays marked.
    setOpeningMessageId((current) => (current === messageId ? null : current));
  };

  return { openFile, openingMessageId };
}
