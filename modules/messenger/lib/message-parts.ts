import {
  FALLBACK_FILE_NAME,
  getAttachmentName,
  getVisibleText,
} from '@/modules/messenger/lib/message-text';
import { hasReaction, QUICK_REACTIONS } from '@/modules/messenger/lib/reactions';
import type { MessageReaction } from '@/shared/api/generated/endpoints/direct/direct';

type MessageText = { message: string; messageType: string };

/** What a screen reader says of a message that isn't a text alone. */
export function describeAttachment({ message, messageType }: MessageText): string | null {
  if (messageType === 'image') return 'Изображение';
  if (messageType !== 'file') return null;
  const name = getAttachmentName(message);
  return name === FALLBACK_FILE_NAME ? name : `Файл ${name}`;
}

export const describePicture = (message: MessageText): string =>
  getVisibleText(message) || 'Изображение';

/** A press on a reaction: the user's own is taken back. */
export type ReactionChoice = { emoji: string; isMine: boolean };

/** The reactions that the actions of a message offer. */
export const offerReactions = (
  reactions: readonly MessageReaction[] = [],
  myId: string | null,
  toggle: (choice: ReactionChoice) => void,
) => ({
  emojis: QUICK_REACTIONS,
  selected: reactions.filter(({ userId }) => userId === myId).map(({ emoji }) => emoji),
  onReact: (emoji: string) =>
    toggle({ emoji, isMine: myId !== null && hasReaction(reactions, { userId: myId, emoji }) }),
});
