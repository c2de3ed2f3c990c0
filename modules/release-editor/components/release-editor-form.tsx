/*
 * Holds one editing session: a form in three steps, a footer that saves, a guard against leaving
 * with changes, and the question whether to send the release. The steps share one form through
 * `FormProvider`, so values outlive a step, although only the current one is mounted. A finished
 * save comes back to `finishSave`, which either replaces the screen with the editor of the newly
 * saved release or settles the form in place.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { BlurTargetView } from 'expo-blur';
import { useRef, useState } from 'react';
import { FormProvider, useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

import { EditorFooter } from '@/modules/release-editor/components/editor-footer';
import { type EditorStep, EditorSteps } from '@/modules/release-editor/components/editor-steps';
import { ReleaseStep } from '@/modules/release-editor/components/release-step';
import { ReviewStep } from '@/modules/release-editor/components/review-step';
import { TracksStep } from '@/modules/release-editor/components/tracks-step';
import type { EditorCatalogs } from '@/modules/release-editor/lib/editor-catalogs';
import {
  type ReleaseEditorValues,
  releaseEditorSchema,
  SUBMIT_REQUEST,
} from '@/modules/release-editor/lib/release-form';
import type { SavedReleaseInfo } from '@/modules/release-editor/lib/save-release-draft';
import { settleForm } from '@/modules/release-editor/lib/settle-form';
import { useEditorFiles } from '@/modules/release-editor/lib/use-editor-files';
import { useHasChanges } from '@/modules/release-editor/lib/use-has-changes';
import { useLineReveal } from '@/modules/release-editor/lib/use-line-reveal';
import { type FinishedSave, useSaveRequest } from '@/modules/release-editor/lib/use-save-request';
import { isEverythingSaved } from '@/modules/release-editor/lib/video-save';
import { useVideoSaving } from '@/modules/release-editor/lib/video-saving';
import { SubmitReleaseDialog } from '@/modules/releases/components/submit-release-dialog';
import { showToast } from '@/shared/lib/show-toast';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { useLeaveGuard } from '@/shared/navigation/use-leave-guard';
import { useReplaceScreen } from '@/shared/navigation/use-replace-screen';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { LeaveEditorDialog } from '@/shared/ui/leave-editor-dialog';

type ReleaseEditorFormProps = {
  /** Where the form begins; later ones change nothing. */
  initialValues: ReleaseEditorValues;
  /** Null for a new release. */
  savedRelease: SavedReleaseInfo | null;
  catalogs: EditorCatalogs;
  /**
   * Only decides whether the review step offers sending. The question at the start doesn't look at
   * it, so the caller must not request that for a release that can't be sent.
   */
  canSubmit: boolean;
  /** Opens with the question whether to send the release. */
  isSubmitRequested: boolean;
};

export function ReleaseEditorForm({
  initialValues,
  savedRelease,
  catalogs,
  canSubmit,
  isSubmitRequested,
}: ReleaseEditorFormProps) {
  const replaceScreen = useReplaceScreen();
  const openInTab = useOpenInTab();
  // Set by `BlurTargetView` and read by the footer, which blurs the page beneath it.
  const body = useRef<ViewInstance>(null);
  const { page, revealLine } = useLineReveal();
  // The schema checks all steps at once while one is mounted, so a wrong field may not be on the
  // screen to take the focus.
  const form = useForm({
    defaultValues: initialValues,
    resolver: zodResolver(releaseEditorSchema),
    shouldFocusError: false,
  });
  const trackCount = useWatch({
    control: form.control,
    name: 'tracks',
    // Watches the number alone: typing in a track leaves it the same and doesn't render the whole
    // editor again.
    compute: ({ length }) => length,
  });
  const [step, setStep] = useState<EditorStep>(isSubmitRequested ? 'review' : 'release');
  const [footerHeight, setFooterHeight] = useState(0);
  // The release that the dialog asks about, or null while it is closed. Sending needs an id, so a
  // request without a saved release opens nothing.
  const [submitRelease, setSubmitRelease] = useState(() =>
    isSubmitRequested && savedRelease
      ? { id: savedRelease.releaseId, name: initialValues.name }
      : null,
  );
  useEditorFiles(form);
  const guard = useLeaveGuard(useHasChanges(form));
  const videoSaving = useVideoSaving(form);

  // Runs after each finished save. `sent` holds the values as they were sent, which the form may
  // have moved on from since.
  const finishSave = ({ result, sent, isUpToDate, intent }: FinishedSave) => {
    const { releaseId, videoReport } = result;
    if (videoReport.failures.length === 0) {
      showToast(savedRelease ? 'Изменения сохранены' : 'Черновик сохранён');
    }
    // Both parts are needed before the form may be left: edits made after sending, or a video that
    // wasn't stored, exist only here.
    const isComplete = isUpToDate && isEverythingSaved(videoReport);
    if (!savedRelease && isComplete) {
      // Lifted first, or the guard could hold up the replacement of the screen.
      guard.lift();
      // This form goes away with its screen, so the wish to send travels in the address and the
      // next editor opens with the question.
      const submit = intent === 'submit' ? SUBMIT_REQUEST : undefined;
      replaceScreen('(top)/release-editor/[id]', { id: releaseId, submit });
      return;
    }
    // Reached by an existing release, and by a new one that isn't completely saved: it stays here
    // so that nothing is lost.
    settleForm(form, { sent, result });
    videoSaving.reportUnsavedVideos(videoReport);
    // Whoever was about to leave while it was saved would lose nothing any more.
    if (isComplete) guard.stay();
    // After an incomplete save the wish to send is dropped, as the release would go out without
    // the latest changes or a video.
    if (intent === 'submit' && isComplete) setSubmitRelease({ id: releaseId, name: sent.name });
  };

  const saving = useSaveRequest({
    form,
    savedRelease,
    videoSaving,
    onInvalid: (errors) => {
      // Changes the step only if the tracks are all that is wrong. Errors in `tracks` alone join
      // to 'tracks'; with `name` as well the result is 'name,tracks', and the step stays.
      if (Object.keys(errors).join() === 'tracks') setStep('tracks');
    },
    onSaved: finishSave,
  });

  const openSubmittedRelease = () => {
    if (!submitRelease) return;
    // The constant of this render keeps its value after the setter, so the id is still there for
    // the address below.
    setSubmitRelease(null);
    guard.lift();
    openInTab({ pathname: '/releases/[id]', params: { id: submitRelease.id } });
  };

  // The footer lies over the end of the page. Its measured height plus a gap keeps the last field
  // clear of it, and a focused field clear of the keyboard; until the first measure only the gap
  // counts.
  const endSpace = footerHeight + SPACE.lg;

  // The page is keyed by step, so each step mounts anew with its own scroll position. For a new
  // release `isDraft` is undefined rather than false, which gives the label for a draft.
  return (
    <FormProvider {...form}>
      <EditorSteps step={step} trackCount={trackCount} onChange={setStep} />
      <View style={styles.fill}>
        <BlurTargetView ref={body} style={styles.fill}>
          <ContentReveal key={step}>
            <KeyboardAwareScrollView
              ref={page}
              keyboardShouldPersistTaps="handled"
              bottomOffset={endSpace}
              contentContainerStyle={[styles.content, { paddingBottom: endSpace }]}
            >
              {step === 'release' ? <ReleaseStep catalogs={catalogs} /> : null}
              {step === 'tracks' ? <TracksStep /> : null}
              {step === 'review' ? (
                <ReviewStep
                  catalogs={catalogs}
                  onOpenTracks={() => setStep('tracks')}
                  revealLine={revealLine}
                />
              ) : null}
            </KeyboardAwareScrollView>
          </ContentReveal>
        </BlurTargetView>
        <EditorFooter
          catalogs={catalogs}
          isSubmitShown={step === 'review' && canSubmit}
          saveLabel={savedRelease?.isDraft === false ? 'Сохранить изменения' : 'Сохранить черновик'}
          saving={saving}
          videoSaving={videoSaving}
          blurTarget={body}
          onMeasure={setFooterHeight}
        />
      </View>
      {guard.isAsking ? <LeaveEditorDialog onLeave={guard.leave} onStay={guard.stay} /> : null}
      {submitRelease ? (
        <SubmitReleaseDialog
          release={submitRelease}
          onClose={() => setSubmitRelease(null)}
          onSubmitted={openSubmittedRelease}
        />
      ) : null}
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: SPACE.md, paddingHorizontal: PAGE_GUTTER },
});
