import { MEGABYTE } from '@/shared/lib/format-megabytes';

export type PhotoRules = {
  /** Left out: any image. */
  mimeTypes?: readonly string[];
  maxBytes: number;
  tooLargeMessage: string;
  notImageMessage: string;
};

export const COMMENT_PHOTO_RULES: PhotoRules = {
  maxBytes: 25 * MEGABYTE,
  tooLargeMessage: 'Файл слишком большой — максимум 25 МБ',
  notImageMessage: 'К комментарию можно приложить только изображение',
};

export const REPOST_PHOTO_RULES: PhotoRules = {
  maxBytes: 15 * MEGABYTE,
  tooLargeMessage: 'Файл слишком большой — максимум 15 МБ',
  notImageMessage: 'Можно прикрепить только изображение',
};

/** Why a photo may not be attached, or null when it may. A size that nobody knows passes. */
export function getPhotoProblem(
  { mimeType, size }: { mimeType: string; size: number | null },
  rules: PhotoRules,
): string | null {
  const isAccepted = rules.mimeTypes?.includes(mimeType) ?? mimeType.startsWith('image/');
  if (!isAccepted) return rules.notImageMessage;
  return size !== null && size > rules.maxBytes ? rules.tooLargeMessage : null;
}
