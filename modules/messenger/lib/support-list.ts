import { SUPPORT_SEARCH_MIN_LENGTH } from '@/modules/messenger/lib/support-queries';
import type { SupportChat } from '@/shared/api/generated/endpoints/support/support';

export type SupportListMode = 'all' | 'archive' | 'search';

const isHeld = ({ isDeleted }: SupportChat) => !isDeleted;

export const listHeldChats = (chats: readonly SupportChat[] = []): SupportChat[] =>
  chats.filter(isHeld);

/** The chats of one tab, the latest first; those without messages last. */
export function listShownChats(
  chats: readonly SupportChat[] | undefined,
  isArchive: boolean,
): SupportChat[] {
  const getTime = ({ lastMessageAt }: SupportChat) => Date.parse(lastMessageAt ?? '') || 0;
  return listHeldChats(chats)
    .filter(({ userArchived }) => userArchived === isArchive)
    .sort((one, other) => getTime(other) - getTime(one));
}

/** A text that was shortened ends its search at once, before it has settled. */
export const isLongEnough = (text: string): boolean =>
  text.trim().length >= SUPPORT_SEARCH_MIN_LENGTH;
