/*
 * Runs a release through tables of rules and reports the outcome of each rule, passed ones
 * included. An unsaved draft meets only the rules that both forms share; a saved release is first
 * converted to the draft's shape for those, then meets the rules for its genre, cover and audio.
 * Nothing here refuses a release: callers read the severities and decide.
 */
import { daysFromNow } from '@/server/core/dates';
import type {
  PremoderationCheck,
  PremoderationDraft,
  PremoderationDraftTrack,
} from '@/shared/api/generated/endpoints/release/premoderation';
import type {
  Release,
  ReleaseTrack,
} from '@/shared/api/generated/endpoints/release/release-records';

type CheckedTrack = Pick<
  PremoderationDraftTrack,
  'id' | 'title' | 'composer' | 'lyrics' | 'is_instrumental'
>;

/** What the rules read of a release, whether it is saved or still in the editor. */
type CheckedRelease = Pick<PremoderationDraft, 'title' | 'release_date' | 'copyright'> & {
  tracks: CheckedTrack[];
};

/**
 * The severity is what a failure is reported with. The predicate answers whether the subject is
 * fine, so a rule about something optional has to return true when that is absent.
 */
type Rule<Subject> = [
  code: string,
  field: string,
  severity: 'hint' | 'warn' | 'error',
  message: string,
  hasPassed: (subject: Subject) => boolean,
];

/** Four letters in a row: shorter ones may be initials. */
const isShouted = (title: string) => title === title.toUpperCase() && /\p{Lu}{4}/u.test(title);

/**
 * A missing date passes the rule on nearness, because release.date already reports it. Dates are
 * compared as strings, which works while both start with year, month and day. For the title case,
 * "ABC" passes and "ABCD" gets a warning.
 */
const RELEASE_RULES: Rule<CheckedRelease>[] = [
  ['release.title', 'title', 'error', 'Укажите название', ({ title }) => !!title.trim()],
  [
    'release.title_case',
    'title',
    'warn',
    'Название целиком из заглавных букв: площадки такое возвращают',
    ({ title }) => !isShouted(title),
  ],
  [
    'release.date',
    'release_date',
    'error',
    'Выберите дату релиза',
    ({ release_date }) => !!release_date,
  ],
  [
    'release.tracks',
    'tracks',
    'error',
    'Добавьте хотя бы один трек',
    ({ tracks }) => tracks.length > 0,
  ],
  [
    'release.date_soon',
    'release_date',
    'warn',
    'До выхода меньше недели: площадки могут не успеть',
    ({ release_date }) => !release_date || release_date > daysFromNow(7),
  ],
  [
    'release.copyright',
    'copyright',
    'hint',
    'Правообладатель не указан: напишем имя артиста',
    ({ copyright }) => !!copyright.trim(),
  ],
];

const TRACK_RULES: Rule<CheckedTrack>[] = [
  ['track.title', 'title', 'error', 'Укажите название', ({ title }) => !!title.trim()],
  [
    'track.composer',
    'composer',
    'warn',
    'Укажите автора музыки',
    ({ composer }) => !!composer.trim(),
  ],
  [
    'track.lyrics',
    'lyrics',
    'hint',
    'Добавьте слова песни, с ними проверка пройдёт быстрее',
    ({ lyrics, is_instrumental }) => is_instrumental || !!lyrics.trim(),
  ],
];

/** What only a saved release is asked for. */
const SAVED_RELEASE_RULES: Rule<Release>[] = [
  ['release.genre', 'genre_id', 'error', 'Выберите жанр', ({ genreId }) => !!genreId],
  ['cover.present', 'cover', 'error', 'Добавьте обложку', ({ imageKey }) => !!imageKey],
];

/**
 * Either the id of the processed file or a sound key is enough.
 */
const SAVED_TRACK_RULES: Rule<ReleaseTrack>[] = [
  [
    'audio.present',
    'audio',
    'error',
    'Загрузите аудио',
    ({ processedAudioFileId, audioKey }) => !!(processedAudioFileId ?? audioKey),
  ],
];

/**
 * The place is put before the field name, which lets a check point at one track: "tracks.0." and
 * "title" give "tracks.0.title". A passed rule keeps its message and only its severity turns into
 * "ok".
 */
const apply = <Subject>(
  rules: Rule<Subject>[],
  subject: Subject,
  about: Pick<PremoderationCheck, 'subject_type' | 'subject_id' | 'subject_label'>,
  place = '',
): PremoderationCheck[] =>
  rules.map(([check_code, field, severity, message, hasPassed]) => ({
    check_code,
    field: place + field,
    severity: hasPassed(subject) ? 'ok' : severity,
    message,
    ...about,
  }));

/**
 * Field paths count tracks from 0 and labels from 1, so the first track has "tracks.0." and "Трек
 * 1".
 */
const checkTracks = <Track extends { id: string }>(
  rules: Rule<Track>[],
  tracks: Track[],
): PremoderationCheck[] =>
  tracks.flatMap((track, index) =>
    apply(
      rules,
      track,
      { subject_type: 'track', subject_id: track.id, subject_label: `Трек ${index + 1}` },
      `tracks.${index}.`,
    ),
  );

/** The automatic checks of a release that isn't saved yet. */
export const checkDraft = (draft: CheckedRelease): PremoderationCheck[] => [
  ...apply(RELEASE_RULES, draft, { subject_type: 'release' }),
  ...checkTracks(TRACK_RULES, draft.tracks),
];

/**
 * The shared rules call trim on these texts, so null has to become an empty string before they
 * run.
 */
const toDraft = (release: Release): CheckedRelease => ({
  title: release.name ?? '',
  release_date: release.releaseDate ?? '',
  copyright: release.copyright ?? '',
  tracks: release.tracks.map(({ id, name, composer, text, isInstrumental }) => ({
    id,
    title: name,
    composer,
    lyrics: text ?? '',
    is_instrumental: isInstrumental,
  })),
});

/** The automatic checks that a release meets before a moderator does. */
export const checkRelease = (release: Release): PremoderationCheck[] => [
  ...checkDraft(toDraft(release)),
  ...apply(SAVED_RELEASE_RULES, release, { subject_type: 'release' }),
  ...checkTracks(SAVED_TRACK_RULES, release.tracks),
];
