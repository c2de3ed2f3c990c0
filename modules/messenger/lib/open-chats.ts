export type ChatKind = 'support' | 'direct' | 'forum';

/** The chat of each kind that is on screen. */
const openChats = new Map<ChatKind, string>();

export const markChatOpen = (kind: ChatKind, id: string): void => void openChats.set(kind, id);

/** Leaves alone the chat that took its place meanwhile. */
export function markChatClosed(kind: ChatKind, id: string): void {
  if (isChatOpen(kind, id)) openChats.delete(kind);
}

export const isChatOpen = (kind: ChatKind, id: string): boolean => openChats.get(kind) === id;
