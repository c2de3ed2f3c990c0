import { cutText } from '@/shared/lib/whole-characters';

/** Records with a file or a release may come without a text. */
type MessageText = { message: string | null | undefined; messageType: string };

export type KnowledgeArticleRef = {
  /** Null: the article can't be opened. */
  id: string | null;
  title: string;
};

const PICTURE_TEXT = '📷 Изображение';
const FILE_PREFIX = '📎 ';
const NAMED_FILE_PREFIX = '📎 Файл: ';
const ARTICLE_PREFIX = '[KNOWLEDGE_ARTICLE]:';

export const FALLBACK_FILE_NAME = 'Файл';
const FALLBACK_ARTICLE_TITLE = 'Статья базы знаний';

const SNIPPET_LENGTH = 200;
const MAX_LARGE_EMOJI = 3;

/** The name of the file that the server wrote into the text of its message. */
export function getAttachmentName(text: string): string {
  const [line = ''] = text.split('\n');
  const prefix = [NAMED_FILE_PREFIX, FILE_PREFIX].find((start) => line.startsWith(start));
  return (prefix && line.slice(prefix.length).trim()) || FALLBACK_FILE_NAME;
}

const isAttachmentText = (text: string) => text === PICTURE_TEXT || text.startsWith(FILE_PREFIX);

/** What a bubble shows and copies: of a picture or file without a caption, nothing. */
export const getVisibleText = ({ message, messageType }: MessageText): string =>
  !message || (['image', 'file'].includes(messageType) && isAttachmentText(message)) ? '' : message;

function readArticle(json: string): { id?: unknown; title?: unknown } {
  try {
    return Object(JSON.parse(json));
  } catch {
    return {};
  }
}

/** The article that a message carries in place of a text, or null when it has a text. */
export function parseKnowledgeArticle(text: string | null | undefined): KnowledgeArticleRef | null {
  if (!text?.startsWith(ARTICLE_PREFIX)) return null;
  const { id, title } = readArticle(text.slice(ARTICLE_PREFIX.length));
  return {
    id: typeof id === 'string' ? id : null,
    title: (typeof title === 'string' && title) || FALLBACK_ARTICLE_TITLE,
  };
}

function describeArticle(text: string): string | null {
  const article = parseKnowledgeArticle(text);
  return article && `Статья: ${article.title}`;
}

/** A quoted message in one line. */
export function describeReplySnippet({ message, messageType }: MessageText): string {
  if (messageType === 'image') return '[Изображение]';
  const text = message ?? '';
  if (messageType === 'file') return getAttachmentName(text);
  return describeArticle(text) ?? cutText(text.trim(), SNIPPET_LENGTH);
}

/** The last message in a list of chats. */
export const describeLastMessage = (text: string | null | undefined): string =>
  text ? (describeArticle(text) ?? text) : 'Нет сообщений';

export const describeSupportAuthor = (isFromModerator: boolean): string =>
  isFromModerator ? 'Поддержка Vuduvu' : 'Вы';

const PICTOGRAPH = String.raw`\p{Extended_Pictographic}(?:\uFE0F|\p{Emoji_Modifier})?`;
const LARGE_EMOJI = new RegExp(
  String.raw`^(?:\p{Regional_Indicator}{2}|${PICTOGRAPH}(?:\u200D${PICTOGRAPH})*){1,${MAX_LARGE_EMOJI}}$`,
  'u',
);

/** Whether a bubble shows its text as large emoji. */
export const isEmojiOnly = (text: string): boolean => LARGE_EMOJI.test(text.replace(/\s/g, ''));
