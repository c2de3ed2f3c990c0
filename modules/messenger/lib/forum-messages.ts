/*
 * Words the titles, authors and quotes of forums for display and decides which messages the user
 * may edit. The author's label and the right to edit rest on the same comparison of ids.
 */
import { describeReplySnippet } from '@/modules/messenger/lib/message-text';
import { getPersonName } from '@/modules/messenger/lib/people';
import type { Forum, ForumMessage } from '@/shared/api/generated/endpoints/chat/chat';

export const getForumTitle = (forum: Forum | null | undefined): string =>
  forum?.name?.trim() || 'Форум';

/** The author of a quoted message may be gone. */
type Authored = { user: ForumMessage['user'] | null };

/**
 * A missing author has no id and so never equals the user's; an unknown user owns nothing.
 */
export const isOwnForumMessage = ({ user }: Authored, myId: string | null): boolean =>
  myId !== null && user?.id === myId;

export const describeForumAuthor = (message: Authored, myId: string | null): string =>
  isOwnForumMessage(message, myId) ? 'Вы' : getPersonName(message.user);

export const describeForumQuote = (
  parent: Pick<
    NonNullable<ForumMessage['replyToMessage']>,
    'isDeleted' | 'message' | 'messageType'
  >,
): string => (parent.isDeleted ? 'Сообщение удалено' : describeReplySnippet(parent));

/**
 * Own messages of type "file" are shut out, while own pictures can be edited.
 */
export const canEditForumMessage = (
  message: Pick<ForumMessage, 'user' | 'messageType'>,
  myId: string | null,
): boolean => isOwnForumMessage(message, myId) && message.messageType !== 'file';
