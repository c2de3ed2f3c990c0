/*
 * Puts together the screen where a post is written, and decides what is visible around the
 * keyboard. The post itself lives in usePostComposer. The screen keeps only view state: which
 * sheet is open, whether the text has focus and how tall the dock is. Values flow down into the
 * field, the toolbar, the attachments and the publish bar, and their callbacks either change the
 * composer or open a sheet.
 */
import { useEffect, useRef, useState } from 'react';
import { type ScrollViewInstance, useWindowDimensions } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { AttachChips } from '@/modules/post-composer/components/attach-chips';
import {
  type ComposerSheet,
  ComposerSheets,
} from '@/modules/post-composer/components/composer-sheets';
import { ComposerTextField } from '@/modules/post-composer/components/composer-text-field';
import { ComposerToolbar } from '@/modules/post-composer/components/composer-toolbar';
import { DraftAttachments } from '@/modules/post-composer/components/draft-attachments';
import { KeyboardToolbar } from '@/modules/post-composer/components/keyboard-toolbar';
import { LinkHint } from '@/modules/post-composer/components/link-hint';
import { PublishBar } from '@/modules/post-composer/components/publish-bar';
import { ScheduledPostsLink } from '@/modules/post-composer/components/scheduled-posts-link';
import { getScheduleTimeProblem } from '@/modules/post-composer/lib/schedule-time';
import { usePostComposer } from '@/modules/post-composer/lib/use-post-composer';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { EditorDock } from '@/shared/ui/editor-dock';
import { LeaveEditorDialog } from '@/shared/ui/leave-editor-dialog';
import { Notice } from '@/shared/ui/notice';
import { PageIntro } from '@/shared/ui/page-intro';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { TEXT_FRAME_INSET } from '@/shared/ui/text-frame';

/**
 * Used both as the gap above the keyboard and as the space at the end of the page while the
 * keyboard is open.
 */
const CARET_ROOM = 72;

export function PostComposerScreen() {
  const { width } = useWindowDimensions();
  const isKeyboardVisible = useKeyboardState(({ isVisible }) => isVisible);
  const [isTextFocused, setIsTextFocused] = useState(false);
  // One value for all sheets, so two can't be open at once; null means none.
  const [openSheet, setOpenSheet] = useState<ComposerSheet | null>(null);
  // Reported by the dock after layout and given back to the page as end space, so that the last
  // content can scroll clear of it.
  const [dockHeight, setDockHeight] = useState(0);
  const composer = usePostComposer();
  const {
    text,
    media,
    linkPreview,
    scheduleTime,
    busyAction,
    hasCard,
    problem,
    publish,
    setRelease,
    setSmartLink,
  } = composer;
  // One running action locks the text, the toolbar, the attachments and the chips together.
  const isBusy = busyAction !== null;
  // Both conditions are needed: the keyboard can be up for another input, such as the address in
  // the link sheet, and the toolbar then stays in the text's frame.
  const isToolbarOnKeyboard = isKeyboardVisible && isTextFocused;
  const scroller = useRef<ScrollViewInstance>(null);

  // It stands below whatever is attached, out of sight of whoever has pressed a button.
  useEffect(() => {
    // Runs when the problem changes, so the same message set twice in a row doesn't scroll again.
    if (problem) scroller.current?.scrollToEnd();
  }, [problem]);

  // The time is checked at the moment of the press, not only when it was picked. If there is a
  // problem with it, the schedule sheet opens and nothing is published.
  const publishLater = () => {
    if (getScheduleTimeProblem(scheduleTime)) setOpenSheet('schedule');
    else void publish('later');
  };

  // Built once and placed either in the text's frame or over the keyboard, never in both. A move
  // between them mounts it anew, which loses nothing, as the toolbar has no state of its own. The
  // media lock covers both kinds: while photos are being picked, videos can't be added either.
  const toolbar = (
    <ComposerToolbar
      text={text}
      hasPhotos={media.media.some(({ isVideo }) => !isVideo)}
      hasVideos={media.media.some(({ isVideo }) => isVideo)}
      hasRelease={composer.release !== null}
      isPickingPhotos={media.pickingKind === 'photos'}
      isPickingVideos={media.pickingKind === 'videos'}
      isMediaLocked={media.isFull || media.pickingKind !== null}
      isCardLocked={hasCard}
      isDisabled={isBusy}
      onLinkRequest={() => setOpenSheet('link')}
      onAddPhotos={() => media.add('photos')}
      onAddVideos={() => media.add('videos')}
      onPickRelease={() => setOpenSheet('release')}
    />
  );

  // The attachments get the window width less the page gutter and the frame inset on both sides.
  // The keyboard and the dock exclude each other, and the end space follows: CARET_ROOM with the
  // keyboard, the measured dock height without it. The busy label names a percentage only while
  // videoPercent is set. While hasCard is true, the chips are locked along with the toolbar's
  // release button.
  return (
    <CabinetScreen title="Коммьюнити" isSectionHeader isPlayerHidden gutter={PAGE_GUTTER}>
      <ScrollPage
        scroller={scroller}
        keyboardGap={CARET_ROOM}
        gutter={PAGE_GUTTER}
        gap={SPACE.lg}
        endSpace={isKeyboardVisible ? CARET_ROOM : dockHeight}
      >
        <PageIntro
          note="есть что рассказать?"
          title="Создание поста"
          hint="Поделитесь новостями, опытом, музыкой, ну или просто позовите людей на пикник."
          action={<ScheduledPostsLink />}
        />
        <ComposerTextField
          text={text}
          isDisabled={isBusy}
          attachments={
            <DraftAttachments
              media={media.media}
              release={composer.release}
              smartLink={composer.smartLink}
              linkPreview={linkPreview.preview}
              isLinkPreviewLoading={linkPreview.isLoading}
              width={width - 2 * (PAGE_GUTTER + TEXT_FRAME_INSET)}
              isDisabled={isBusy}
              onRemoveMedia={media.remove}
              onRemoveRelease={() => setRelease(null)}
              onRemoveSmartLink={() => setSmartLink(null)}
              onDismissLinkPreview={linkPreview.dismiss}
            />
          }
          toolbar={isToolbarOnKeyboard ? null : toolbar}
          onFocusChange={setIsTextFocused}
        />
        {text.link ? <LinkHint text={text.post.text} link={text.link} /> : null}
        {problem ? <Notice tone="danger" message={problem} /> : null}
        <AttachChips
          isDisabled={isBusy || hasCard}
          onPickSmartLink={() => setOpenSheet('smart-link')}
          onPickRelease={() => setOpenSheet('release')}
        />
      </ScrollPage>
      {isToolbarOnKeyboard ? <KeyboardToolbar>{toolbar}</KeyboardToolbar> : null}
      {isKeyboardVisible ? null : (
        <EditorDock onMeasure={setDockHeight}>
          <PublishBar
            scheduleTime={scheduleTime}
            busyAction={busyAction}
            busyLabel={
              media.videoPercent === null ? 'Публикуем…' : `Загружаем видео ${media.videoPercent}%`
            }
            canPublish={composer.canPublish}
            onPickTime={() => setOpenSheet('schedule')}
            onPublishLater={publishLater}
            onPublishNow={() => void publish('now')}
          />
        </EditorDock>
      )}
      <ComposerSheets
        openSheet={openSheet}
        composer={composer}
        onClose={() => setOpenSheet(null)}
      />
      {composer.isAskingToLeave ? (
        <LeaveEditorDialog onLeave={composer.leave} onStay={composer.stay} />
      ) : null}
    </CabinetScreen>
  );
}
