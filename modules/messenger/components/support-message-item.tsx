/*
 * Draws one message of a support chat, as a centred chip for a system message or else as a bubble.
 * The message is first split into parts: an article found in the text, the text left to show, the
 * time, and a short description for screen readers. The bubble then receives each part in its own
 * place, with a picture as media and a file, release or article as the attachment. Replies, files
 * and actions are reported to the parent, while `Enclosure` opens releases and articles by itself.
 */
import { memo } from 'react';

import { AttachedReleaseCard } from '@/modules/messenger/components/attached-release-card';
import { AttachmentChip } from '@/modules/messenger/components/attachment-chip';
import { DayChip } from '@/modules/messenger/components/day-chip';
import { FileChip } from '@/modules/messenger/components/file-chip';
import { MessageBubble } from '@/modules/messenger/components/message-bubble';
import { MessageImage } from '@/modules/messenger/components/message-image';
import { ReplyQuote } from '@/modules/messenger/components/reply-quote';
import { SupportAvatar } from '@/modules/messenger/components/support-avatar';
import { formatClock } from '@/modules/messenger/lib/chat-time';
import { describeAttachment, describePicture } from '@/modules/messenger/lib/message-parts';
import {
  describeReplySnippet,
  describeSupportAuthor,
  getVisibleText,
  isEmojiOnly,
  parseKnowledgeArticle,
} from '@/modules/messenger/lib/message-text';
import type { SupportMessage } from '@/shared/api/generated/endpoints/support/support';
import { joinSentences } from '@/shared/lib/join-sentences';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { BookOpenSolidIcon } from '@/shared/ui/icons/book-open-solid-icon';

type SupportMessageItemProps = {
  message: SupportMessage;
  /**
   * A run is a row of messages from one sender. This flag, `isLastInRun` and `isHighlighted` reach
   * the bubble together through `place`.
   */
  isFirstInRun: boolean;
  isLastInRun: boolean;
  isHighlighted: boolean;
  /** The message whose file is being opened. */
  openingFileId: string | null;
  /**
   * This and the two callbacks below should stay the same functions between renders: `memo`
   * compares props by identity, so a new function would redraw each message.
   */
  onOpenActions: (message: SupportMessage) => void;
  onJumpTo: (messageId: string) => void;
  onOpenFile: (messageId: string) => void;
};

/** One message of a support chat. Only those that changed are drawn again. */
export const SupportMessageItem = memo(function SupportMessageItem({
  message,
  openingFileId,
  onOpenActions,
  onJumpTo,
  onOpenFile,
  ...place
}: SupportMessageItemProps) {
  const { id, messageType, isFromModerator, replyToMessage: parent, release } = message;
  // A system message has no bubble, so it offers no reply and no actions. Returning early is
  // allowed because this component calls no hooks.
  if (messageType === 'system') return <DayChip label={message.message} />;

  // An article is carried inside the message text. Once one is found the text is emptied, or the
  // bubble would repeat in words what the card already shows.
  const article = parseKnowledgeArticle(message.message);
  const text = article ? '' : getVisibleText(message);
  const time = formatClock(message.createdAt);
  const author = describeSupportAuthor(isFromModerator);
  // Heard by screen readers only. The first match wins: an attachment, then a release, then an
  // article. Without an attachment, a release named "Лето" gives "Релиз Лето"; a plain text
  // message has no kind.
  const kind =
    describeAttachment(message) ??
    (release ? `Релиз ${release.name}` : article && `Статья: ${article.title}`);

  // The author is spoken with each message but drawn only above the first moderator message of a
  // run. The avatar slot, in contrast, is asked for on all moderator messages. In the attachment
  // place a file comes before a release or an article.
  return (
    <MessageBubble
      {...place}
      isOwn={!isFromModerator}
      time={time}
      accessibilityLabel={`${author}: ${joinSentences([kind, text, time])}`}
      author={isFromModerator && place.isFirstInRun ? author : undefined}
      hasAvatarSlot={isFromModerator}
      avatar={<SupportAvatar size={32} />}
      reply={
        parent ? (
          <ReplyQuote
            author={describeSupportAuthor(parent.isFromModerator)}
            snippet={describeReplySnippet(parent)}
            onPress={() => onJumpTo(parent.id)}
          />
        ) : null
      }
      media={
        messageType === 'image' ? (
          <MessageImage messageId={id} description={describePicture(message)} />
        ) : null
      }
      attachment={
        messageType === 'file' ? (
          <FileChip
            text={message.message}
            isBusy={openingFileId === id}
            onPress={() => onOpenFile(id)}
          />
        ) : release || article ? (
          <Enclosure release={release} article={article} />
        ) : null
      }
      text={text}
      isEmojiOnly={isEmojiOnly(text)}
      onOpenActions={() => onOpenActions(message)}
    />
  );
});

type EnclosureProps = {
  release: SupportMessage['release'];
  /**
   * Takes its type from the parser, so it includes the result for a text that holds no article.
   */
  article: ReturnType<typeof parseKnowledgeArticle>;
};

/** What opens in the app: a release of the user, or an article. */
function Enclosure({ release, article }: EnclosureProps) {
  // Called before the returns below, since hooks must run in the same order on each render.
  const openInTab = useOpenInTab();

  // A release wins if the message has both, and the article card is then not drawn.
  if (release) {
    const { id } = release;
    return (
      <AttachedReleaseCard
        release={release}
        onPress={() => openInTab({ pathname: '/releases/[id]', params: { id } })}
      />
    );
  }
  // The bubble mounts this only with a release or an article; the check also narrows the type for
  // the lines below.
  if (!article) return null;
  const { id: articleId, title } = article;
  return (
    <AttachmentChip
      icon={BookOpenSolidIcon}
      label="База знаний"
      title={title}
      isAccent
      accessibilityLabel={`Статья базы знаний: ${title}`}
      onPress={() => {
        // An article may have a title but no id. Its card is still shown, and a press does
        // nothing.
        if (!articleId) return;
        openInTab({ pathname: '/knowledge/[articleId]', params: { articleId } });
      }}
    />
  );
}
