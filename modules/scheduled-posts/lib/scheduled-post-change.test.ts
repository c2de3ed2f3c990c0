/*
 * Checks what is sent when a scheduled post is edited and how its attachment is named. The first
 * table compares the stored content with the edited text and expects the request to hold the time
 * plus just the fields that changed. The second adds attachments to a bare post and expects one
 * label or null.
 */
import { toEditablePost } from '@/modules/posts/lib/editable-post';
import {
  buildScheduledPostChange,
  describeScheduledAttachment,
} from '@/modules/scheduled-posts/lib/scheduled-post-change';

const TIME = new Date('2026-08-01T09:30:00Z');
/**
 * The same moment as `TIME`, written with milliseconds as `toISOString` does.
 */
const scheduledAt = '2026-08-01T09:30:00.000Z';

const LINKED = '<b>Сингл</b> на https://example.com/one';

// Spaces added at the end count as no change. `linkPreviewUrl: null` is expected where the text
// had a link and lost it; a text that never had one is emptied without that field.
it.each([
  ['nothing but spaces changed', LINKED, 'Сингл на https://example.com/one  \n', {}],
  [
    'a word beside the link changed',
    LINKED,
    'Сингл уже на https://example.com/one',
    { content: '<b>Сингл</b> уже на https://example.com/one' },
  ],
  ['the link is gone', LINKED, 'Сингл', { content: '<b>Сингл</b>', linkPreviewUrl: null }],
  ['the text with its link is gone', LINKED, ' ', { content: '', linkPreviewUrl: null }],
  ['the text is gone', 'Сингл', '', { content: '' }],
  ['there was no text', '', '', {}],
])('a change says only what changed: %s', (_, content, edited, change) => {
  expect(buildScheduledPostChange(toEditablePost(content), edited, TIME)).toEqual({
    scheduledAt,
    ...change,
  });
});

/**
 * Nothing attached. Each case below overrides a few of these fields.
 */
const PLAIN = {
  mediaUrl: null,
  mediaUrls: [],
  mediaType: null,
  attachedReleaseId: null,
  smartLink: null,
};

// The first row has both photos and a release, and the photos win. A lone `mediaUrl` without a
// type counts as one photo, while a video is named without a number even when there are two
// addresses.
it.each([
  [{ mediaUrls: ['a', 'b', 'c'], mediaType: 'image' as const, attachedReleaseId: 'r' }, 'Фото: 3'],
  [{ mediaUrl: 'a' }, 'Фото: 1'],
  [{ mediaUrls: ['a', 'b'], mediaType: 'video' as const }, 'Видео'],
  [{ attachedReleaseId: 'r' }, 'Релиз'],
  [{ smartLink: {} }, 'Смарт-ссылка'],
  [{}, null],
])('%j goes with the post as "%s"', (attachments, label) => {
  expect(describeScheduledAttachment({ ...PLAIN, ...attachments })).toBe(label);
});
