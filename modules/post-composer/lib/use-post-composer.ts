/*
 * Holds the draft of a post and takes it through publishing. A press checks the time, uploads the
 * missing media, checks the time again, builds the body and runs one of the two commands; the
 * screen closes only after success. Text, media, cards and the link preview live in their own
 * states, and a shared problem text reports whichever step failed.
 */
import { useEffect, useRef, useState } from 'react';

import {
  hasPostText,
  toCreatePostBody,
  toPostContent,
} from '@/modules/post-composer/lib/post-body';
import { PostMediaUploadError } from '@/modules/post-composer/lib/post-media';
import { usePublishPost, useSchedulePost } from '@/modules/post-composer/lib/publish-commands';
import {
  getDefaultScheduleTime,
  getScheduleTimeProblem,
} from '@/modules/post-composer/lib/schedule-time';
import { useDraftMedia } from '@/modules/post-composer/lib/use-draft-media';
import { useFormattedText } from '@/modules/post-composer/lib/use-formatted-text';
import { useLinkPreviewDraft } from '@/modules/post-composer/lib/use-link-preview-draft';
import { getFirstLink } from '@/modules/posts/lib/editable-post';
import type { MySmartLink } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { PhotoUploadError } from '@/shared/api/photo-upload';
import { useShownCommand } from '@/shared/lib/use-command';
import { useCloseScreen } from '@/shared/navigation/use-close-screen';
import { useLeaveGuard } from '@/shared/navigation/use-leave-guard';

export type PublishAction = 'now' | 'later';

const FAILURES: Record<PublishAction, string> = {
  now: 'Не удалось опубликовать пост',
  later: 'Не удалось запланировать пост',
};

/**
 * Only the two upload errors carry a message meant for the user; anything else gets the general
 * text of the action.
 */
const getUploadProblem = (error: unknown, action: PublishAction) =>
  error instanceof PostMediaUploadError || error instanceof PhotoUploadError
    ? error.message
    : FAILURES[action];

/** A post that is being written, and its way to the server. */
export function usePostComposer() {
  const text = useFormattedText();
  const { post } = text;
  // Read at the press: the buttons aren't drawn anew with every letter.
  const written = useRef(post);
  useEffect(() => {
    written.current = post;
  }, [post]);
  // Problems of picking, uploading and timing. They are shown ahead of the messages that the two
  // commands keep themselves.
  const [ownProblem, setOwnProblem] = useState<string | null>(null);
  const publication = usePublishPost();
  const schedule = useSchedulePost();
  useShownCommand(publication);
  useShownCommand(schedule);
  // One at a time: whatever begins now, the last refusal is out of date.
  const setProblem = (problem: string | null) => {
    publication.forget();
    schedule.forget();
    setOwnProblem(problem);
  };

  const media = useDraftMedia(setProblem);
  const [release, setRelease] = useState<Release | null>(null);
  const [smartLink, setSmartLink] = useState<MySmartLink | null>(null);
  // The initializer is a function, so the suggestion is worked out once, when the composer opens,
  // and doesn't move with later renders.
  const [scheduleTime, setScheduleTime] = useState(() => getDefaultScheduleTime());
  const [lastAction, setLastAction] = useState<PublishAction>('now');
  // A ref, because a publish already under way must notice that the user has left, which state
  // captured at the press wouldn't show it.
  const isStopped = useRef(false);
  const closeScreen = useCloseScreen();

  const hasCard = release !== null || smartLink !== null;
  const hasAttachments = media.media.length > 0 || hasCard;
  const hasContent = hasPostText(post) || hasAttachments;
  const guard = useLeaveGuard(hasContent);
  // Media, a release or a smart link rule out a link preview, and with it the link sent in the
  // body.
  const linkPreview = useLinkPreviewDraft(getFirstLink(post), !hasAttachments);
  const isBusy = media.isUploading || publication.isRunning || schedule.isRunning;

  // Also replaces the shown problem, clearing it when the time is fine or the post goes out now.
  // With a time of 14:00, a press at 13:50 passes, but if the upload ends at 13:59:30 the second
  // check refuses, as less than a minute is left.
  const isTooSoon = (action: PublishAction) => {
    const timeProblem = action === 'later' ? getScheduleTimeProblem(scheduleTime) : null;
    setProblem(timeProblem);
    return timeProblem !== null;
  };

  const publish = async (action: PublishAction) => {
    if (isBusy || isTooSoon(action)) return;
    setLastAction(action);
    isStopped.current = false;
    const stored = await media.uploadAll().catch((error: unknown) => {
      // A failure after leaving is not reported. Otherwise the result is undefined, which ends the
      // publish below.
      if (!isStopped.current) setProblem(getUploadProblem(error, action));
    });
    // The upload may have taken long.
    if (!stored || isStopped.current || isTooSoon(action)) return;
    // The text is read only now, so letters typed during the upload are still included.
    const body = toCreatePostBody(toPostContent(written.current), stored, {
      releaseId: release?.id ?? null,
      smartLinkId: smartLink?.id ?? null,
      linkPreviewUrl: linkPreview.linkPreviewUrl,
    });
    const isPublished = await (action === 'now'
      ? publication.run(body)
      : schedule.run({ ...body, scheduledAt: scheduleTime.toISOString() }));
    // After a refusal the composer stays open with everything in it, ready for another try.
    if (!isPublished || isStopped.current) return;
    // The draft still has content at this point, so the guard is lifted before the screen closes.
    guard.lift();
    closeScreen();
  };

  return {
    text,
    media,
    release,
    setRelease,
    smartLink,
    setSmartLink,
    hasCard,
    linkPreview,
    scheduleTime,
    setScheduleTime,
    canPublish: hasContent && media.pickingKind === null,
    busyAction: isBusy ? lastAction : null,
    problem: ownProblem ?? publication.errorMessage ?? schedule.errorMessage,
    publish,
    isAskingToLeave: guard.isAsking,
    stay: guard.stay,
    /** What isn't sent yet never is. A post on its way is still published. */
    leave: () => {
      // Set before the upload is stopped, so that the failure this may cause finds the flag
      // already up and shows no problem.
      isStopped.current = true;
      media.stop();
      guard.leave();
    },
  };
}
