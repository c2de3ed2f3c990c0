import { useState } from 'react';

import type { PostComment } from '@/modules/comments/lib/comment-threads';
import { useCommentPhoto } from '@/modules/comments/lib/use-comment-photo';
import { useRefusedDraft } from '@/shared/lib/use-refused-draft';

type Writing = {
  /** As it was typed. */
  text: string;
  /** Whom the comment answers. */
  replyTo: PostComment | null;
  /** The comment that is being changed, in place of a new one. */
  edited: PostComment | null;
};

const NOTHING: Writing = { text: '', replyTo: null, edited: null };

/**
 * What the user is writing in a discussion. It belongs to whoever shows the discussion, as the window
 * around it may be drawn anew.
 */
export function useCommentWriting(postId: string) {
  const [writing, setWriting] = useState(NOTHING);
  const photo = useCommentPhoto();
  const isFree = !writing.text && !writing.replyTo && !writing.edited && photo.uri === null;
  const deliver = useRefusedDraft(`comment:${postId}`, {
    draft: { writing, image: photo.stored },
    isFree,
    take: (refused) => {
      setWriting(refused.writing);
      photo.giveBack(refused.image);
    },
  });

  return {
    ...writing,
    photo,
    type: (text: string) => setWriting((latest) => ({ ...latest, text })),
    reply: (replyTo: PostComment) =>
      setWriting(({ edited, text }) => ({ text: edited ? '' : text, replyTo, edited: null })),
    cancelReply: () => setWriting((latest) => ({ ...latest, replyTo: null })),
    edit: (edited: PostComment) => {
      photo.remove();
      setWriting({ text: edited.text, replyTo: null, edited });
    },
    cancelEditing: () => setWriting(NOTHING),
    /** Sends what is written, and yields whether that was done. */
    deliver,
    /** Lets go of what was sent. What was typed meanwhile stays, and so does another comment's text. */
    finish: () => {
      photo.remove();
      setWriting((latest) => {
        const { text, replyTo, edited } = latest;
        if (edited !== writing.edited) return latest;
        const isTypedOn = text !== writing.text;
        if (edited) return isTypedOn ? latest : NOTHING;
        return {
          text: isTypedOn ? text : '',
          replyTo: replyTo === writing.replyTo ? null : replyTo,
          edited,
        };
      });
    },
    /** What can no longer be changed or answered is gone. */
    forget: ({ id }: PostComment) =>
      setWriting((latest) => {
        if (latest.edited?.id === id) return NOTHING;
        return latest.replyTo?.id === id ? { ...latest, replyTo: null } : latest;
      }),
  };
}

export type CommentWriting = ReturnType<typeof useCommentWriting>;
