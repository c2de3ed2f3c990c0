/*
 * Holds the labels of the release statuses and their colours for both colour modes. One function
 * maps the statuses to the progress colours of a mode, a second takes that map and replaces three
 * entries for the details screen. Both tables are built once, when the module loads, so a
 * component picks by mode and then by status.
 */
import type { ReleaseStatus } from '@/shared/api/generated/endpoints/release/release-records';
import { MODE_COLORS, type ModeColors } from '@/shared/theme/mode-colors';
import type { ColorMode } from '@/shared/theme/palettes';

/**
 * The nested `Record` makes the compiler demand a colour for each status in each mode, so a status
 * added to the type breaks the build until it gets one.
 */
type StatusColors = Record<ColorMode, Record<ReleaseStatus, string>>;

/**
 * These are short names of the status alone. Unlike `getReleaseStatusView`, they take no account
 * of a change request.
 */
export const RELEASE_STATUS_LABEL: Record<ReleaseStatus, string> = {
  draft: 'Черновик',
  pending_review: 'На рассмотрении',
  under_review: 'На проверке',
  approved: 'Одобрен',
  rejected: 'Отклонён',
  ddex_generated: 'DDEX сгенерирован',
  ftp_uploaded: 'Загружен на FTP',
  published: 'Опубликован',
  taken_down: 'Снят с публикации',
  updated: 'Обновлён',
  failed: 'Ошибка обработки',
};

/**
 * 'rejected' and 'failed' share one colour, so the label has to tell them apart.
 */
const listCatalogColors = (colors: ModeColors['progress']): Record<ReleaseStatus, string> => ({
  draft: colors.draft,
  pending_review: colors.waiting,
  under_review: colors.inReview,
  approved: colors.approved,
  rejected: colors.refused,
  ddex_generated: colors.prepared,
  ftp_uploaded: colors.delivered,
  published: colors.published,
  taken_down: colors.withdrawn,
  updated: colors.changed,
  failed: colors.refused,
});

/** On the release's own screen the stages of delivery look like what they are: approved. */
const listDetailsColors = (colors: ModeColors['progress']): Record<ReleaseStatus, string> => ({
  ...listCatalogColors(colors),
  ddex_generated: colors.approved,
  ftp_uploaded: colors.approved,
  updated: colors.changedAndApproved,
});

export const CATALOG_STATUS_COLORS: StatusColors = {
  dark: listCatalogColors(MODE_COLORS.dark.progress),
  light: listCatalogColors(MODE_COLORS.light.progress),
};

/**
 * Differs from the catalog in 'ddex_generated', 'ftp_uploaded' and 'updated'. The overrides follow
 * the spread, since a later key wins.
 */
export const DETAILS_STATUS_COLORS: StatusColors = {
  dark: listDetailsColors(MODE_COLORS.dark.progress),
  light: listDetailsColors(MODE_COLORS.light.progress),
};
