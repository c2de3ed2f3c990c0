import { daysFromNow } from '@/server/core/dates';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';
import type {
  Release,
  ReleaseTrack,
} from '@/shared/api/generated/endpoints/release/release-records';

type Rule<Subject> = [
  code: string,
  severity: 'hint' | 'warn' | 'error',
  message: string,
  hasPassed: (subject: Subject) => boolean,
];

const RELEASE_RULES: Rule<Release>[] = [
  ['release.title', 'error', 'Укажите название', ({ name }) => !!name?.trim()],
  ['cover.present', 'error', 'Добавьте обложку', ({ imageKey }) => !!imageKey],
  ['release.genre', 'error', 'Выберите жанр', ({ genreId }) => !!genreId],
  ['release.date', 'error', 'Выберите дату релиза', ({ releaseDate }) => !!releaseDate],
  ['track.present', 'error', 'Добавьте хотя бы один трек', ({ tracks }) => tracks.length > 0],
  [
    'release.date_soon',
    'warn',
    'До выхода меньше недели: площадки могут не успеть',
    ({ releaseDate }) => !releaseDate || releaseDate > daysFromNow(7),
  ],
  [
    'release.copyright',
    'hint',
    'Правообладатель не указан: напишем имя артиста',
    ({ copyright }) => !!copyright?.trim(),
  ],
];

const TRACK_RULES: Rule<ReleaseTrack>[] = [
  ['track.title', 'error', 'Укажите название', ({ name }) => !!name.trim()],
  [
    'audio.present',
    'error',
    'Загрузите аудио',
    ({ processedAudioFileId, audioKey }) => !!(processedAudioFileId ?? audioKey),
  ],
  ['track.composer', 'warn', 'Укажите автора музыки', ({ composer }) => !!composer.trim()],
  [
    'track.lyrics',
    'hint',
    'Добавьте слова песни, с ними проверка пройдёт быстрее',
    ({ text, isInstrumental }) => isInstrumental || !!text?.trim(),
  ],
];

const apply = <Subject>(
  rules: Rule<Subject>[],
  subject: Subject,
  about: Pick<PremoderationCheck, 'subject_type' | 'subject_id' | 'subject_label'>,
): PremoderationCheck[] =>
  rules.map(([check_code, severity, message, hasPassed]) => ({
    check_code,
    severity: hasPassed(subject) ? 'ok' : severity,
    message,
    ...about,
  }));

/** The automatic checks that a release meets before a moderator does. */
export const checkRelease = (release: Release): PremoderationCheck[] => [
  ...apply(RELEASE_RULES, release, { subject_type: 'release' }),
  ...release.tracks.flatMap((track, index) =>
    apply(TRACK_RULES, track, {
      subject_type: 'track',
      subject_id: track.id,
      subject_label: `Трек ${index + 1}`,
    }),
  ),
];
