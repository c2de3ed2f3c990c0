/*
 * Turns a release and the result of its automatic check into a tone, a title and optional text and
 * notes. An open change request is described first and hides the status; otherwise the status
 * picks the words. Readiness matters for drafts and rejected releases alone, the rest ignore it.
 * Everything here is a pure function, so the view has to be computed again when either input
 * changes.
 */
import { type CheckNote, countNotes } from '@/modules/releases/lib/premoderation-notes';
import { formatMomentDay, formatReleaseDate } from '@/modules/releases/lib/release-format';
import type { ReleaseReadiness } from '@/modules/releases/lib/release-readiness';
import type {
  Release,
  ReleaseChangeRequest,
} from '@/shared/api/generated/endpoints/release/release-records';
import { pluralRu } from '@/shared/lib/plural-ru';

/** Where a release stands and what is left to do, in words. */
export type ReleaseStatusView = {
  tone: 'error' | 'warn' | 'success' | 'neutral';
  title: string;
  text?: string;
  /**
   * Left undefined where the check has no part in the view or hasn't finished. It may also be an
   * empty list, when the check found nothing to say.
   */
  notes?: CheckNote[];
};

type ReleaseStanding = Pick<
  Release,
  'changeRequest' | 'status' | 'reviewNotes' | 'submittedAt' | 'releaseDate'
>;

const REVIEW_TIME = 'Проверка обычно занимает 1–3 рабочих дня.';

/**
 * Two questions pick the words: is it a takedown, and is it being processed. Every other type
 * reads as a change of data, and every status but 'processing' reads as waiting.
 */
function describeChange({ type, status, reason }: ReleaseChangeRequest): ReleaseStatusView {
  const isProcessing = status === 'processing';
  if (type === 'takedown') {
    return {
      tone: 'warn',
      title: isProcessing ? 'Релиз снимается с площадок' : 'Запрошен отзыв с площадок',
      text: reason ? `Причина: ${reason}` : undefined,
    };
  }
  return isProcessing
    ? {
        tone: 'neutral',
        title: 'Изменения отправляются на площадки',
        text: 'Модератор уже отправляет изменения. На площадках они появятся не сразу.',
      }
    : {
        tone: 'neutral',
        title: 'Изменения на проверке',
        text: 'На Dorudiе изменения уже видны. На площадки они попадут после проверки модератором.',
      };
}

/**
 * The order of the branches carries the meaning. A running or failed check comes with empty notes,
 * so testing the counts first would call such a draft ready to send.
 */
function describeDraft({ isChecking, failure, notes }: ReleaseReadiness): ReleaseStatusView {
  if (isChecking) return { tone: 'neutral', title: 'Проверяем релиз…' };
  if (failure) return { tone: 'neutral', title: 'Черновик', text: failure };
  // The count goes through the plural helper: 1 gives 'пункт', 3 gives 'пункта', 11 gives
  // 'пунктов'. Warnings aren't counted, but they are in `notes` and are shown along with the
  // errors.
  const errorCount = countNotes(notes, 'error');
  if (errorCount > 0) {
    return {
      tone: 'error',
      title: `Осталось исправить ${errorCount} ${pluralRu(errorCount, ['пункт', 'пункта', 'пунктов'])}`,
      text: 'Без этого релиз не отправить на модерацию.',
      notes,
    };
  }
  if (countNotes(notes, 'warn') > 0) {
    return {
      tone: 'warn',
      title: 'Почти готово',
      text: 'Отправить можно и сейчас. Но из-за таких замечаний модераторы часто возвращают релизы, лучше поправить заранее.',
      notes,
    };
  }
  // Reached with no errors and no warnings. Hints may remain, so the notes are passed on even
  // here.
  return { tone: 'success', title: 'Всё готово к отправке', text: REVIEW_TIME, notes };
}

/**
 * The moderator's words don't depend on the check and show at once, while the general advice and
 * the notes wait for it to end.
 */
function describeRejection(
  reviewNotes: string | null,
  { isChecking, notes }: ReleaseReadiness,
): ReleaseStatusView {
  const advice = isChecking ? undefined : 'Исправьте замечания и отправьте релиз ещё раз.';
  return {
    tone: 'error',
    title: 'Модератор вернул релиз',
    text: reviewNotes || advice,
    notes: isChecking ? undefined : notes,
  };
}

/** Null for a status that this version of the app doesn't know. */
export function getReleaseStatusView(
  release: ReleaseStanding,
  readiness: ReleaseReadiness,
): ReleaseStatusView | null {
  // Has to come before the switch. A live release with an open request may keep the status
  // 'published', whose text would say nothing of the request.
  if (release.changeRequest) return describeChange(release.changeRequest);
  // Null when there is no moment or when it is a placeholder, and the text then leaves the day
  // out. The day is that of the device's time zone.
  const submittedOn = formatMomentDay(release.submittedAt);
  // Unlike the moment above, this is a calendar day cut from the string before any 'T', so no time
  // zone can shift it.
  const releaseDate = formatReleaseDate(release.releaseDate);
  const releaseDateText = releaseDate ? `Дата релиза — ${releaseDate}` : undefined;

  switch (release.status) {
    case 'draft':
      return describeDraft(readiness);
    case 'rejected':
      return describeRejection(release.reviewNotes, readiness);
    case 'pending_review':
      return {
        tone: 'neutral',
        title: 'Релиз ждёт проверки',
        text: submittedOn ? `Отправлен ${submittedOn} ${REVIEW_TIME}` : REVIEW_TIME,
      };
    case 'under_review':
      return {
        tone: 'neutral',
        title: 'Модератор проверяет релиз',
        text: 'Пока идёт проверка, релиз нельзя изменить.',
      };
    // Three stages of one path that look the same to the user: approved, and then on the way to
    // the platforms.
    case 'approved':
    case 'ddex_generated':
    case 'ftp_uploaded':
      return {
        tone: 'success',
        title: 'Релиз прошёл модерацию',
        text: ['Отправляем его на площадки.', releaseDateText].filter(Boolean).join(' '),
      };
    case 'published':
    case 'updated':
      return { tone: 'success', title: 'Релиз вышел на площадках', text: releaseDateText };
    case 'taken_down':
      return { tone: 'neutral', title: 'Релиз снят с площадок' };
    case 'failed':
      return {
        tone: 'error',
        title: 'Не получилось обработать релиз',
        text: 'Напишите в поддержку, мы разберёмся.',
      };
    // The cases above cover the whole `ReleaseStatus` type, so just a value outside it, which can
    // still arrive at run time, ends here.
    default:
      return null;
  }
}
