import { zodResolver } from '@hookform/resolvers/zod';
import { BlurTargetView } from 'expo-blur';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { FormProvider, useForm, useFormState, useWatch } from 'react-hook-form';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

import { useLeaveGuard } from '@/modules/navigation/lib/use-leave-guard';
import { EditorFooter } from '@/modules/release-editor/components/editor-footer';
import { type EditorStep, EditorSteps } from '@/modules/release-editor/components/editor-steps';
import { ReleaseStep } from '@/modules/release-editor/components/release-step';
import { TracksStep } from '@/modules/release-editor/components/tracks-step';
import type { EditorCatalogs } from '@/modules/release-editor/lib/editor-catalogs';
import {
  type ReleaseEditorValues,
  releaseEditorSchema,
  SUBMIT_REQUEST,
} from '@/modules/release-editor/lib/release-form';
import type { SavedReleaseInfo } from '@/modules/release-editor/lib/save-release-draft';
import { isSameValue, settleForm } from '@/modules/release-editor/lib/settle-form';
import { type FinishedSave, useSaveRequest } from '@/modules/release-editor/lib/use-save-request';
import { showToast } from '@/shared/lib/show-toast';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { LeaveEditorDialog } from '@/shared/ui/leave-editor-dialog';

type ReleaseEditorFormProps = {
  /** Where the form begins; later ones change nothing. */
  initialValues: ReleaseEditorValues;
  /** Null for a new release. */
  savedRelease: SavedReleaseInfo | null;
  catalogs: EditorCatalogs;
  canSubmit: boolean;
  isSubmitRequested: boolean;
};

export function ReleaseEditorForm({
  initialValues,
  savedRelease,
  catalogs,
}: ReleaseEditorFormProps) {
  const router = useRouter();
  const body = useRef<ViewInstance>(null);
  const form = useForm({
    defaultValues: initialValues,
    resolver: zodResolver(releaseEditorSchema),
    shouldFocusError: false,
  });
  const { control } = form;
  const { isDirty } = useFormState({ control });
  const trackCount = useWatch({ control, name: 'tracks', compute: ({ length }) => length });
  const [step, setStep] = useState<EditorStep>('release');
  const [footerHeight, setFooterHeight] = useState(0);
  const guard = useLeaveGuard(isDirty);

  const finishSave = ({ result: { releaseId }, sent, intent }: FinishedSave) => {
    showToast(savedRelease ? 'Изменения сохранены' : 'Черновик сохранён');
    if (!savedRelease && isSameValue(form.getValues(), sent)) {
      guard.lift();
      const submit = intent === 'submit' ? SUBMIT_REQUEST : undefined;
      router.replace({ pathname: '/release-editor/[id]', params: { id: releaseId, submit } });
      return;
    }
    settleForm(form, { sent, saved: sent });
  };

  const saving = useSaveRequest({
    form,
    savedRelease,
    onInvalid: (errors) => {
      if (Object.keys(errors).join() === 'tracks') setStep('tracks');
    },
    onSaved: finishSave,
  });

  const endSpace = footerHeight + SPACE.lg;

  return (
    <FormProvider {...form}>
      <EditorSteps step={step} trackCount={trackCount} onChange={setStep} />
      <View style={styles.fill}>
        <BlurTargetView ref={body} style={styles.fill}>
          <ContentReveal key={step}>
            <KeyboardAwareScrollView
              keyboardShouldPersistTaps="handled"
              bottomOffset={endSpace}
              contentContainerStyle={[styles.content, { paddingBottom: endSpace }]}
            >
              {step === 'release' ? <ReleaseStep catalogs={catalogs} /> : <TracksStep />}
            </KeyboardAwareScrollView>
          </ContentReveal>
        </BlurTargetView>
        <EditorFooter
          saveLabel={savedRelease?.isDraft === false ? 'Сохранить изменения' : 'Сохранить черновик'}
          isBusy={saving.isBusy}
          saveError={saving.error}
          blurTarget={body}
          onMeasure={setFooterHeight}
          onSave={() => saving.request('save')}
        />
      </View>
      {guard.isAsking ? <LeaveEditorDialog onLeave={guard.leave} onStay={guard.stay} /> : null}
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: SPACE.md, paddingHorizontal: PAGE_GUTTER },
});
