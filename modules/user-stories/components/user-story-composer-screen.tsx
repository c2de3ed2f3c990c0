/*
 * Lets a member compose a story: pick a file, add a caption, publish. `useStoryComposer` holds the
 * draft and the publishing state, and this screen maps them to fields, notices and buttons. The
 * leave guard is on as soon as a file is picked. After a successful publication the screen lifts
 * the guard and goes back on its own.
 */
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { StoryMediaField } from '@/modules/user-stories/components/story-media-field';
import {
  isTrimmedToMinute,
  STORY_CAPTION_MAX_LENGTH,
} from '@/modules/user-stories/lib/story-upload';
import { useStoryComposer } from '@/modules/user-stories/lib/use-story-composer';
import { useGoBack } from '@/shared/navigation/use-go-back';
import { useIsScreenWatched } from '@/shared/navigation/use-is-screen-watched';
import { useLeaveGuard } from '@/shared/navigation/use-leave-guard';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { LeaveEditorDialog } from '@/shared/ui/leave-editor-dialog';
import { LiveRegion } from '@/shared/ui/live-region';
import { Notice } from '@/shared/ui/notice';
import { PageIntro } from '@/shared/ui/page-intro';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { SheetActions } from '@/shared/ui/sheet-actions';
import { TextField } from '@/shared/ui/text-field';

export function UserStoryComposerScreen() {
  const goBack = useGoBack();
  const isFocused = useIsFocused();
  // The preview rests while the screen isn't watched, as it does during publishing and while the
  // leave dialog is open.
  const isWatched = useIsScreenWatched();
  const story = useStoryComposer();
  const { media, caption, isPicking, isPublishing, isPublished, progress, problem } = story;
  // Media alone decides whether there is something to lose, since the caption field appears only
  // once there is media.
  const guard = useLeaveGuard(media !== null);

  // The order matters: the media is still set after publishing, so going back before the guard is
  // lifted would meet the guard's question. As an effect event it stays out of the effect's
  // dependencies.
  const leave = useEffectEvent(() => {
    guard.lift();
    goBack();
  });
  // When publishing ends while another screen has the focus, nothing happens yet, as going back
  // then would concern that other screen. The effect runs again when the focus returns, and leaves
  // then.
  useEffect(() => {
    if (isPublished && isFocused) leave();
  }, [isPublished, isFocused]);

  // Cancelling uses plain `goBack` and leaves the guard on, so a picked file isn't dropped without
  // a question. Publishing needs media and no pick in progress. The caption, the pick and the
  // confirmation are all held while publishing, so the draft stays as it was sent. A problem takes
  // the place of the progress line, so the two don't show together.
  return (
    <CabinetScreen title="Новая история" isSectionHeader isPlayerHidden gutter={PAGE_GUTTER}>
      <ScrollPage keyboardGap={SPACE.xl} gutter={PAGE_GUTTER} gap={SPACE.lg}>
        <PageIntro
          note="история на 24 часа"
          title="Что показать?"
          hint="Фото или видео до минуты. История исчезнет через 24 часа."
        />
        <StoryMediaField
          media={media}
          isPicking={isPicking}
          isDisabled={isPublishing}
          isPaused={isPublishing || guard.isAsking || !isWatched}
          onPick={story.pick}
        />
        {media && isTrimmedToMinute(media) ? (
          <Notice tone="accent" message="В историю попадёт первая минута" />
        ) : null}
        {media ? (
          <TextField
            isLabelHidden
            label="Подпись"
            placeholder="Подпись (необязательно)"
            value={caption}
            maxLength={STORY_CAPTION_MAX_LENGTH}
            isDisabled={isPublishing}
            onChangeText={story.setCaption}
          />
        ) : null}
        {problem ? (
          <LiveRegion role="alert">
            <AppText variant="callout" tone="danger">
              {problem}
            </AppText>
          </LiveRegion>
        ) : null}
        {isPublishing && !problem ? <UploadProgress progress={progress} /> : null}
        <SheetActions
          confirmLabel={isPublishing ? 'Публикуем…' : 'Опубликовать'}
          isConfirming={isPublishing}
          isConfirmDisabled={!media || isPicking}
          onConfirm={story.publish}
          onCancel={goBack}
        />
      </ScrollPage>
      {guard.isAsking ? <LeaveEditorDialog onLeave={guard.leave} onStay={guard.stay} /> : null}
    </CabinetScreen>
  );
}

/**
 * The share runs from 0 to 1: 0.456 shows as 46%. At 1 the file is sent but publishing goes on, so
 * the text changes to the waiting message instead of standing at 100%.
 */
const UploadProgress = ({ progress }: { progress: number }) => (
  <LiveRegion>
    <AppText variant="callout" tone="secondary">
      {progress < 1
        ? `Загружаем ${Math.round(progress * 100)}%`
        : 'Сжимаем и публикуем — это займёт несколько секунд…'}
    </AppText>
  </LiveRegion>
);
