/*
 * Maps a direct message onto the shared MemberBubble. It first settles whether the message is the
 * user's own, and from that derives the speaker and the read mark. onJumpTo is taken out of the
 * thread's props for the reply quote; the rest pass on to the bubble in one spread.
 */
import { memo } from 'react';

import {
  MemberBubble,
  type MemberMessageProps,
} from '@/modules/messenger/components/member-bubble';
import { ReplyQuote } from '@/modules/messenger/components/reply-quote';
import { describeReplySnippet } from '@/modules/messenger/lib/message-text';
import { describeReplyAuthor, getPersonName } from '@/modules/messenger/lib/people';
import type { ChatPerson, DirectMessage } from '@/shared/api/generated/endpoints/direct/direct';

type DirectMessageItemProps = MemberMessageProps<DirectMessage> & { peer: ChatPerson };

/** One message between two people. Only those that changed are drawn again. */
export const DirectMessageItem = memo(function DirectMessageItem({
  peer,
  onJumpTo,
  ...member
}: DirectMessageItemProps) {
  const { message, myId } = member;
  const { replyToMessage: parent } = message;
  // While myId is null, a message with a sender id counts as the peer's: it is spoken under the
  // peer's name and gets no read mark, whatever isRead says.
  const isOwn = message.senderId === myId;

  return (
    <MemberBubble
      {...member}
      isOwn={isOwn}
      readMark={isOwn ? (message.isRead ? 'read' : 'sent') : undefined}
      speaker={isOwn ? 'Вы' : getPersonName(peer)}
      pictureKey={`direct-file-${message.id}`}
      nameOf={() => getPersonName(peer)}
      reply={
        parent ? (
          <ReplyQuote
            author={describeReplyAuthor(parent.senderId, { myId, peer })}
            snippet={describeReplySnippet(parent)}
            onPress={() => onJumpTo(parent.id)}
          />
        ) : null
      }
    />
  );
});
