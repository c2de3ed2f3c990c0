/*
 * Turns the form's values and the server's premoderation remarks into the lines of the review,
 * each with a done flag and the place where it can be mended. buildReview joins release rows, one
 * line per track and the server's errors into the blocking list, and sorts the other remarks into
 * warnings and hints. Remarks seen earlier stay in the lists as done once the current results no
 * longer hold them. The counts it returns then feed describeReviewHeading and
 * describeSubmitBlocker. Nothing here keeps state: the same input gives the same lines.
 */
import { isIsrcValidOrEmpty } from '@/modules/release-editor/lib/isrc-clock';
import { getLiveCheckKey } from '@/modules/release-editor/lib/live-checks';
import {
  APPLE_MUSIC_SLOW_REVIEW,
  shipsToAppleMusic,
} from '@/modules/release-editor/lib/platform-presets';
import type { ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';
import { listMissingTrackParts, type TrackEntry } from '@/modules/release-editor/lib/track-form';
import type { TrackPart } from '@/modules/release-editor/lib/track-part';
import { getCheckMessage } from '@/modules/releases/lib/premoderation-notes';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';
import { pluralRu } from '@/shared/lib/plural-ru';

/**
 * 'platforms' and 'cover' are reached just from the form's own rows, and 'label' just from server
 * fields.
 */
export type ReleaseFixField =
  'type' | 'title' | 'artists' | 'label' | 'genre' | 'date' | 'ai' | 'platforms' | 'cover';

/** What a line of the review opens in its place. */
export type ReviewFix =
  | { kind: 'release'; field: ReleaseFixField }
  /** Parts null: the whole track. */
  | { kind: 'track'; index: number; parts: TrackPart[] | null }
  | { kind: 'tracks' };

export type ReviewItem = {
  /**
   * Fixed words for release rows, the track id for tracks, and getLiveCheckKey for server remarks;
   * the last is also what decides whether a remark is done.
   */
  key: string;
  title: string;
  detail: string | null;
  isDone: boolean;
  fix: ReviewFix | null;
};

export type ReleaseReview = {
  blockingItems: ReviewItem[];
  appleMusicItem: ReviewItem;
  warnItems: ReviewItem[];
  hintItems: ReviewItem[];
  /** What the server says in all three lists, each remark in its place whatever its severity. */
  liveItems: ReviewItem[];
  blockingCount: number;
  /**
   * Counted from the current results, not from warnItems, which also holds mended lines.
   */
  warnCount: number;
  hasLiveErrors: boolean;
};

type ReviewInput = {
  values: ReleaseEditorValues;
  platformIds: number[];
  /** Why a save would refuse the choice of platforms. */
  platformProblem: string | null;
  isPlatformCatalogFailed: boolean;
  /** A live release keeps its platforms: nothing is said about them. */
  isLive: boolean;
  uploadingClipTrackIds: string[];
  /** What the server says now. */
  liveResults: PremoderationCheck[];
  /** What it has said since the review was opened, mended lines included. */
  shownChecks: PremoderationCheck[];
};

/**
 * Serves both as text in the "Не хватает" line and as a key of the map below, so the two can't
 * drift apart.
 */
const ISRC_PROBLEM = 'ISRC в верном формате';

/**
 * The keys have to equal the labels that listMissingTrackParts returns, letter for letter. A label
 * without an entry opens the track's name instead.
 */
const PART_OF_MISSING: Partial<Record<string, TrackPart>> = {
  аудио: 'audio',
  название: 'name',
  'автор слов': 'authors',
  'автор музыки': 'authors',
  нейросеть: 'ai',
  'начало отрывка': 'preview',
  'видео клипа': 'clip',
  'обложка клипа': 'clip',
  [ISRC_PROBLEM]: 'isrc',
};

/**
 * Several server fields share one editor field. The bare 'tracks', a remark about the list itself,
 * opens the release type; a field not listed here gets no fix.
 */
const FIX_OF_RELEASE_FIELD: Partial<Record<string, ReleaseFixField>> = {
  title: 'title',
  metadata_language: 'title',
  subtitle: 'title',
  version: 'title',
  main_artist: 'artists',
  additional_artist: 'artists',
  upc: 'label',
  copyright: 'label',
  release_date: 'date',
  yandex_presave_date: 'date',
  genre_id: 'genre',
  is_ai_generated: 'ai',
  type: 'type',
  tracks: 'type',
};

const PART_OF_TRACK_FIELD: Partial<Record<string, TrackPart>> = {
  audio: 'audio',
  title: 'name',
  version: 'name',
  author: 'authors',
  composer: 'authors',
  main_artist: 'artists',
  additional_artist: 'artists',
  vocalist: 'credits',
  producer: 'credits',
  remixer: 'credits',
  language: 'language',
  isrc: 'isrc',
  preview_start_sec: 'preview',
  ai_usage: 'ai',
  has_ai_artist: 'ai',
  lyrics: 'lyrics',
  has_profanity: 'flags',
  is_explicit: 'flags',
  is_live: 'flags',
  is_cover: 'flags',
  is_remix: 'flags',
  is_instrumental: 'flags',
};

/** The fix for a field as the server names it, or null where the editor has none. */
export function findFixForField(field: string): ReviewFix | null {
  // 'tracks.12.lyrics' yields '12' and 'lyrics'. The index is still a string when tested, so '0'
  // is truthy and the first track is not skipped. A bare 'tracks' doesn't match and goes on to the
  // release map.
  const [, index, trackField] = /^tracks\.(\d+)\.(.+)$/s.exec(field) ?? [];
  if (index && trackField) {
    const part = PART_OF_TRACK_FIELD[trackField] ?? 'name';
    return { kind: 'track', index: Number(index), parts: [part] };
  }
  const releaseField = FIX_OF_RELEASE_FIELD[field];
  return releaseField ? { kind: 'release', field: releaseField } : null;
}

/**
 * The order of the checks matters: a platform problem blocks even when ids are present, but is not
 * looked at for a live release or before the AI question is answered.
 */
function arePlatformsChosen({
  values,
  platformIds,
  platformProblem,
  isPlatformCatalogFailed,
  isLive,
}: ReviewInput) {
  // Which platforms there are to choose from follows from that answer.
  if (isLive || values.aiAnswer === null) return true;
  if (platformProblem) return false;
  if (platformIds.length > 0) return true;
  // When the catalog failed to load, the user can't be asked to wait for it, so an empty list
  // passes. In manual mode a choice is still required.
  return values.platformMode !== 'manual' && isPlatformCatalogFailed;
}

function listReleaseItems(input: ReviewInput): ReviewItem[] {
  const { values, platformProblem } = input;
  const platformsTitle =
    platformProblem ??
    (values.platformMode === 'manual' ? 'Выберите площадки' : 'Список площадок ещё загружается');
  // Finished rows stay in the list with isDone set, so the order doesn't shift as the form is
  // filled. Just the first main artist is checked, and either cover or coverImageKey satisfies the
  // cover row.
  const rows: [key: string, title: string, isDone: boolean, field: ReleaseFixField][] = [
    ['type', 'Выберите тип релиза', values.type !== null, 'type'],
    ['name', 'Укажите название релиза', values.name.trim() !== '', 'title'],
    ['language', 'Выберите язык названия', values.metadataLanguage !== '', 'title'],
    ['artists', 'Укажите исполнителя', !!values.mainArtists[0]?.name.trim(), 'artists'],
    ['genre', 'Выберите жанр', values.genreId !== null, 'genre'],
    ['date', 'Выберите дату релиза', values.releaseDate !== '', 'date'],
    ['ai', 'Ответьте, использовали ли вы нейросети', values.aiAnswer !== null, 'ai'],
    ['platforms', platformsTitle, arePlatformsChosen(input), 'platforms'],
    ['cover', 'Загрузите обложку', !!(values.cover ?? values.coverImageKey), 'cover'],
    [
      'cover-ai',
      'Ответьте, создала ли обложку нейросеть',
      values.aiArtworkAnswer !== null,
      'cover',
    ],
  ];
  // The tracks row asks only that the list isn't empty; what each track lacks is told by its own
  // line from createTrackItem.
  return [
    ...rows.map(([key, title, isDone, field]): ReviewItem => ({
      key,
      title,
      detail: null,
      isDone,
      fix: { kind: 'release', field },
    })),
    {
      key: 'tracks',
      title: 'Добавьте треки',
      detail: 'Загрузить аудио и указать авторов удобнее в разделе «Треки»',
      isDone: values.tracks.length > 0,
      fix: { kind: 'tracks' },
    },
  ];
}

function createTrackItem(track: TrackEntry, index: number, isClipUploading: boolean): ReviewItem {
  const missing = listMissingTrackParts(track, { isClipUploading });
  // This pushes into the array that listMissingTrackParts returned, so that function must hand out
  // a new array on each call.
  if (!isIsrcValidOrEmpty(track.isrc)) missing.push(ISRC_PROBLEM);

  const name = track.name.trim();
  // A track with no name, audio or author hasn't been begun, so its fix opens the whole track
  // (parts null) rather than a list of parts.
  const isBlank = !name && !track.hasAudio && !track.author.trim();
  // The set drops repeats: 'автор слов' and 'автор музыки' both give 'authors', which should open
  // once.
  const parts = new Set(missing.map((label) => PART_OF_MISSING[label] ?? 'name'));
  // The key uses the track id and so survives reordering, while the title and the fix use the
  // position: index 0 is shown as track 1.
  return {
    key: `track-${track.trackId}`,
    title: name ? `Трек ${index + 1}: «${name}»` : `Трек ${index + 1}`,
    detail: missing.length > 0 ? `Не хватает: ${missing.join(', ')}` : null,
    isDone: missing.length === 0,
    fix: { kind: 'track', index, parts: isBlank ? null : [...parts] },
  };
}

export function buildReview(input: ReviewInput): ReleaseReview {
  const { values, platformIds, isLive, uploadingClipTrackIds, liveResults, shownChecks } = input;
  const openKeys = new Set(liveResults.map(getLiveCheckKey));
  const findLiveFix = ({ field = '' }: PremoderationCheck) => {
    const fix = findFixForField(field);
    // A remark can outlive the track it names. With one track left, 'tracks.1.lyrics' points at
    // nothing, so the line is kept without a fix.
    const isTrackGone = fix?.kind === 'track' && !values.tracks[fix.index];
    return isTrackGone ? null : fix;
  };
  // Built from shownChecks rather than liveResults, so a mended remark keeps its line and is
  // marked done because its key is no longer open.
  const liveItems = shownChecks.map((check): ReviewItem => {
    const key = getLiveCheckKey(check);
    return {
      key,
      title: getCheckMessage(check),
      detail: check.subject_label || null,
      isDone: !openKeys.has(key),
      fix: findLiveFix(check),
    };
  });
  // ReviewItem carries no severity, so it is read from shownChecks at the same place. That works
  // because liveItems is mapped one to one from that list; filtering or sorting either one first
  // would mismatch them.
  const listLiveItems = (severity: PremoderationCheck['severity']) =>
    liveItems.filter((_, place) => shownChecks[place]?.severity === severity);

  const blockingItems = [
    ...listReleaseItems(input),
    ...values.tracks.map((track, index) =>
      createTrackItem(track, index, uploadingClipTrackIds.includes(track.trackId)),
    ),
    ...listLiveItems('error'),
  ];
  // The Apple Music line stands apart from blockingItems and enters neither count. For a blank
  // release the blocking count is 8: seven release rows and one track.
  return {
    blockingItems,
    appleMusicItem: {
      key: 'apple-music-review',
      title: APPLE_MUSIC_SLOW_REVIEW,
      detail: null,
      isDone: isLive || !shipsToAppleMusic(platformIds),
      fix: { kind: 'release', field: 'platforms' },
    },
    warnItems: listLiveItems('warn'),
    hintItems: listLiveItems('hint'),
    liveItems,
    blockingCount: blockingItems.filter(({ isDone }) => !isDone).length,
    warnCount: liveResults.filter(({ severity }) => severity === 'warn').length,
    hasLiveErrors: liveResults.some(({ severity }) => severity === 'error'),
  };
}

/**
 * Open items outrank warnings: with 21 items and 1 warning the heading speaks of the items alone.
 */
export function describeReviewHeading({
  blockingCount,
  warnCount,
}: Pick<ReleaseReview, 'blockingCount' | 'warnCount'>): { title: string; text: string } {
  if (blockingCount > 0) {
    return {
      title: 'Осталось заполнить',
      text: 'Нажмите «Исправить», и нужное поле откроется прямо здесь. Переходить в другие разделы не нужно.',
    };
  }
  if (warnCount > 0) {
    return {
      title: 'Почти готово',
      text: 'Всё обязательное заполнено. Проверьте замечания ниже: из-за них релизы чаще всего возвращают на доработку.',
    };
  }
  return {
    title: 'Всё готово к отправке',
    text: 'Посмотрите, как релиз увидят слушатели. Если всё верно, отправьте его на модерацию.',
  };
}

/** Why the release can't be sent yet. */
export function describeSubmitBlocker({
  blockingCount,
  hasLiveErrors,
}: Pick<ReleaseReview, 'blockingCount' | 'hasLiveErrors'>): string | null {
  // Warnings play no part here, so a release with remarks can still be sent. The noun agrees with
  // the number: 21 gives 'пункт'.
  if (blockingCount > 0) {
    const noun = pluralRu(blockingCount, ['пункт', 'пункта', 'пунктов']);
    return `Осталось заполнить ${blockingCount} ${noun}`;
  }
  // hasLiveErrors comes from the current results and blockingCount from the shown lines, so an
  // error not yet among the shown ones still blocks sending.
  return hasLiveErrors ? 'Заполните обязательные поля' : null;
}
