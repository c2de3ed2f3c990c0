/*
 * Shows one direct conversation: header, thread, menu and deletion dialog. The id from the address
 * is checked first, and a wrong one leads to UnknownChat before any of the conversation's hooks
 * run. DirectChat then loads the conversation and picks out the peer for its parts. The thread
 * stays mounted in the same place whether loading works or fails; on failure it is just hidden.
 * Deletion goes from the menu to the dialog, then back to the previous screen, and the
 * conversation's data is forgotten at unmount.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CHAT_HEADER_AVATAR_SIZE, ChatHeader } from '@/modules/messenger/components/chat-header';
import { DeleteConversationDialog } from '@/modules/messenger/components/delete-conversation-dialog';
import { DirectChatMenu } from '@/modules/messenger/components/direct-chat-menu';
import { DirectThread } from '@/modules/messenger/components/direct-thread';
import { PersonAvatar } from '@/modules/messenger/components/person-avatar';
import { UnknownChat } from '@/modules/messenger/components/unknown-chat';
import { isChatId } from '@/modules/messenger/lib/chat-id';
import {
  useDeleteConversation,
  useForgetConversation,
} from '@/modules/messenger/lib/direct-actions';
import { useDirectConversation, useMyUserId } from '@/modules/messenger/lib/direct-queries';
import { getPeer, getPersonName, getProfileHandle } from '@/modules/messenger/lib/people';
import { useOpenChat } from '@/modules/messenger/lib/use-open-chat';
import { getProfileHref } from '@/modules/public-profile/lib/profile-href';
import type { ChatPerson } from '@/shared/api/generated/endpoints/direct/direct';
import { ApiError } from '@/shared/api/http-client';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { useGoBack } from '@/shared/navigation/use-go-back';
import { LoadError } from '@/shared/ui/load-error';

/** Stands in for the other member until the conversation has loaded. */
const NOBODY: ChatPerson = { id: '', pseudonym: null, publicSlug: null, avatar: null };

/**
 * These two statuses say that the conversation is no longer there for the user, so even a loaded
 * copy must give way to the error.
 */
const isClosedToUser = (error: unknown) =>
  error instanceof ApiError && [403, 404].includes(error.status);

export function DirectChatScreen() {
  const { conversationId } = useAddressParams<{ conversationId: string }>();
  return isChatId(conversationId) ? (
    <DirectChat conversationId={conversationId} />
  ) : (
    <UnknownChat />
  );
}

/** The conversation of the user with one other member. */
function DirectChat({ conversationId }: { conversationId: string }) {
  const myId = useMyUserId();
  const { data: conversation, error } = useDirectConversation(conversationId);
  const deletion = useDeletionOf(conversationId);
  const goBack = useGoBack();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Set from the menu, but the dialog also waits for isMenuOpen to turn false. The two overlays
  // therefore don't show together, whichever of onDelete and onClose is called first.
  const [isDeleting, setIsDeleting] = useState(false);
  useOpenChat('direct', conversationId);

  const peer = conversation ? getPeer(conversation, myId) : NOBODY;
  const isLeaving = deletion.isRunning || deletion.isDone;
  // Errors while the user is leaving are ignored, since requests for a deleted conversation may
  // well fail before the screen has gone. Otherwise a loaded conversation survives passing
  // trouble: a 500 on a later request leaves it on screen, while a 404 replaces it, and with
  // nothing loaded any error shows.
  const hasFailed = error !== null && !isLeaving && (!conversation || isClosedToUser(error));

  return (
    <View style={styles.fill}>
      {hasFailed ? (
        <>
          <ChatHeader avatar={null} title="" />
          <LoadError error={error} fallbackMessage="Ошибка загрузки диалога" />
        </>
      ) : (
        <PeerHeader
          peer={conversation && peer}
          onOpenMenu={conversation && (() => setIsMenuOpen(true))}
        />
      )}
      {/* What was typed there outlives a failure. */}
      <View style={hasFailed ? styles.hidden : styles.fill}>
        <DirectThread conversationId={conversationId} myId={myId} peer={peer} />
      </View>
      {isMenuOpen && conversation ? (
        <DirectChatMenu
          conversation={conversation}
          title={getPersonName(peer)}
          onDelete={() => setIsDeleting(true)}
          onClose={() => setIsMenuOpen(false)}
        />
      ) : null}
      {isDeleting && !isMenuOpen ? (
        <DeleteConversationDialog
          deletion={deletion}
          peerName={getPersonName(peer)}
          onDeleted={goBack}
          onClose={() => setIsDeleting(false)}
        />
      ) : null}
    </View>
  );
}

/** What the screen reads of a deleted conversation goes when the screen has gone. */
function useDeletionOf(conversationId: string) {
  const deletion = useDeleteConversation(conversationId);
  // An effect event, so the cleanup can call the latest function without listing it as a
  // dependency. As a dependency, a new function on a later render would run the cleanup early,
  // with the screen still there.
  const forget = useEffectEvent(useForgetConversation(conversationId));
  const { isDone } = deletion;

  // Nothing happens at the moment isDone turns true; that run just leaves a cleanup behind, which
  // forgets the conversation at unmount. If the deletion never finishes, there is no cleanup and
  // the data stays.
  useEffect(() => (isDone ? () => forget() : undefined), [isDone]);

  return deletion;
}

type PeerHeaderProps = {
  /** Not known until the conversation has loaded. */
  peer: ChatPerson | undefined;
  onOpenMenu: (() => void) | undefined;
};

function PeerHeader({ peer, onOpenMenu }: PeerHeaderProps) {
  const openInTab = useOpenInTab();
  // A slug of nothing but spaces becomes empty and gives no link to a profile, just like a missing
  // one.
  const slug = peer?.publicSlug?.trim();

  return (
    <ChatHeader
      avatar={<PersonAvatar person={peer} size={CHAT_HEADER_AVATAR_SIZE} />}
      title={peer ? getPersonName(peer) : ''}
      subtitle={getProfileHandle(peer) ?? undefined}
      onOpenMenu={onOpenMenu}
      onOpenProfile={slug ? () => openInTab(getProfileHref(slug)) : undefined}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { display: 'none' },
});
