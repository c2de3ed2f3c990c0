import type { ReactNode } from 'react';

import { isMissingLink } from '@/modules/smart-links/lib/link-format';
import { useSmartLink } from '@/modules/smart-links/lib/smart-link-queries';
import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import { QueryView } from '@/shared/ui/query-view';

type SmartLinkViewProps = {
  linkId: string;
  /** Shown for a link that the user no longer has, even where a copy is held. */
  missing: ReactNode;
  children: (link: SmartLink) => ReactNode;
};

export function SmartLinkView({ linkId, missing, children }: SmartLinkViewProps) {
  const query = useSmartLink(linkId);
  if (isMissingLink(query.error)) return missing;
  return (
    <QueryView query={query} errorMessage="Не удалось загрузить ссылку" waitingDelay={0}>
      {children}
    </QueryView>
  );
}
