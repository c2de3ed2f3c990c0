import type { ReleaseStatus } from '@/shared/api/generated/endpoints/release/release-records';
import type { ColorMode } from '@/shared/theme/palettes';

type StatusColors = Record<ColorMode, Record<ReleaseStatus, string>>;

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

export const CATALOG_STATUS_COLORS: StatusColors = {
  dark: {
    draft: '#94a3b8',
    pending_review: '#f59e0b',
    under_review: '#3b82f6',
    approved: '#10b981',
    rejected: '#ef4444',
    ddex_generated: '#c084fc',
    ftp_uploaded: '#818cf8',
    published: '#059669',
    taken_down: '#9ca3af',
    updated: '#06b6d4',
    failed: '#ef4444',
  },
  light: {
    draft: '#475569',
    pending_review: '#b45309',
    under_review: '#1d4ed8',
    approved: '#047857',
    rejected: '#b91c1c',
    ddex_generated: '#7e22ce',
    ftp_uploaded: '#4338ca',
    published: '#047857',
    taken_down: '#4b5563',
    updated: '#0e7490',
    failed: '#b91c1c',
  },
};

/** On the release's own screen the stages of delivery look like what they are: approved. */
export const DETAILS_STATUS_COLORS: StatusColors = {
  dark: {
    ...CATALOG_STATUS_COLORS.dark,
    ddex_generated: CATALOG_STATUS_COLORS.dark.approved,
    ftp_uploaded: CATALOG_STATUS_COLORS.dark.approved,
    updated: '#00c996',
  },
  light: {
    ...CATALOG_STATUS_COLORS.light,
    ddex_generated: CATALOG_STATUS_COLORS.light.approved,
    ftp_uploaded: CATALOG_STATUS_COLORS.light.approved,
    updated: CATALOG_STATUS_COLORS.light.approved,
  },
};
