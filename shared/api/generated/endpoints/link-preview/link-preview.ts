/*
 * Declares the query that turns a web address into preview data.
 */
import type { ApiEnvelope } from '@/shared/api/envelope';
import { optional, record } from '@/shared/api/promised-answer';
import { defineQuery, type } from '@/shared/api/rest-operation';

export type LinkPreview = {
  url: string;
  siteName: string;
  title: string | null;
  description: string | null;
  imageUrl: string | null;
};

/**
 * `optional` wraps the record answer, and the envelope type admits null or undefined in place of a
 * preview, so callers must check before reading `url`.
 */
export const {
  getUrl: getLinkPreviewGetPreviewUrl,
  request: linkPreviewGetPreview,
  getQueryKey: getLinkPreviewGetPreviewQueryKey,
  getQueryOptions: getLinkPreviewGetPreviewQueryOptions,
  useOperation: useLinkPreviewGetPreview,
} = defineQuery('/link-previews', {
  answer: optional<ApiEnvelope<LinkPreview | null | undefined>>(record<LinkPreview>('url')),
  params: type<{ url: string }>(),
});
