/*
 * Maps a forum message onto the shared MemberBubble. As a forum has many writers, messages of
 * others also get room for an avatar, a name at the start of a run and, where possible, a way to
 * the author's profile. Names of those who reacted are looked up in the reactions of the message
 * itself.
 */
import { memo } from 'react';

import {
  MemberBubble,
  type MemberMessageProps,
} from '@/modules/messenger/components/member-bubble';
import { PersonAvatar } from '@/modules/messenger/components/person-avatar';
import { ReplyQuote } from '@/modules/messenger/components/reply-quote';
import {
  describeForumAuthor,
  describeForumQuote,
  isOwnForumMessage,
} from '@/modules/messenger/lib/forum-messages';
import { getPersonName } from '@/modules/messenger/lib/people';
import type { ForumMessage } from '@/shared/api/generated/endpoints/chat/chat';

type ForumMessageItemProps = MemberMessageProps<ForumMessage> & {
  onOpenProfile: (slug: string) => void;
};

/** One message of a forum. Only those that changed are drawn again. */
export const ForumMessageItem = memo(function ForumMessageItem({
  onJumpTo,
  onOpenProfile,
  ...member
}: ForumMessageItemProps) {
  const { message, myId } = member;
  const { user, replyToMessage: parent, reactions = [] } = message;
  const isOwn = isOwnForumMessage(message, myId);
  // A slug that is missing or blank ends up falsy, and the author then can't be pressed.
  const slug = user?.publicSlug?.trim();

  // nameOf skips reactions that carry no user and takes the first match that has one; without a
  // match getPersonName gets undefined. The second message in a run of the same author shows no
  // name.
  return (
    <MemberBubble
      {...member}
      isOwn={isOwn}
      speaker={describeForumAuthor(message, myId)}
      pictureKey={`forum-file-${message.id}`}
      nameOf={(userId) =>
        getPersonName(reactions.find((each) => each.userId === userId && each.user)?.user)
      }
      author={!isOwn && member.isFirstInRun ? getPersonName(user) : undefined}
      hasAvatarSlot={!isOwn}
      avatar={<PersonAvatar person={user} size={32} />}
      onOpenAuthor={slug ? () => onOpenProfile(slug) : undefined}
      reply={
        parent ? (
          <ReplyQuote
            author={describeForumAuthor(parent, myId)}
            snippet={describeForumQuote(parent)}
            onPress={() => onJumpTo(parent.id)}
          />
        ) : null
      }
    />
  );
});
